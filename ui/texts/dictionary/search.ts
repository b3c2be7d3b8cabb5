import type { TextPairs } from "../pairs"

/** The search tab and the people search: Chinese, English. */
export const search = {
  title: ["搜索同学", "Search Classmates"],
  subtitle: ["按名字 · 公司 · 方向 · 标签", "By name · company · field · tags"],
  placeholder: ["搜圈子里的人 · 名字 / 公司 / 方向", "Search the circle · name / company / field"],
  clearA11y: ["清空", "Clear"],
  searching: ["搜索中…", "Searching…"],
  recentlyJoined: ["最近加入", "Recently joined"],
  noResultsFor: ["没找到「{{query}}」", 'No results for "{{query}}"'],
  noClassmatesYet: ["圈子刚起步 · 还没有匹配的同学", "Circle just starting · no matching classmates yet"],
  readFailed: ["没搜出来", "Search didn't load"],
  readFailedHint: [
    "这不代表圈子里没有人 · 只是这次没读到",
    "This doesn't mean the circle is empty · the request just failed",
  ],
  readFailedRetry: ["重新搜一次 →", "Search again →"],
  tryAgainHint: ["换个公司 / 方向 / 名字再搜搜", "Try a different company / field / name"],
  inviteHint: ["把同学拉进来 · 圈子越大越好找", "Bring classmates in · bigger circle, easier to find"],
  inviteCardA11y: ["生成邀请名片", "Generate invite card"],
  inviteCta: ["邀请同学加入 →", "Invite classmates →"],
  seedingHint: ["圈子刚起步 · 就这些同学", "Circle just starting · that's everyone for now"],
  viewProfileA11y: ["{{name}} · 查看主页", "{{name}} · view profile"],
  matchLabel: ["match", "match"],
} satisfies TextPairs

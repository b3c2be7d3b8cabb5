import { useLocale } from "@/ui/texts/locale"

const zh = {
  kicker: "✦ 匹配推荐",
  source: (count: number) => `服务端匹配 · ${count}位`,
  title: "AI 撮合简报",
  summary: (count: number) => `按档案、方向和近期行为，从圈子里挑了 ${count} 位——点开看理由。`,
  weakSummary: (count: number) => `这个方向圈子还早——最接近的 ${count} 位在这里，匹配值都还不高，仅供参考。`,
  nobody: "圈子里暂时没有对口的人——这个方向还早。可以扩大范围，或邀请你认识的人进来。",
  tellMore: "说说你的方向和想认识的人——圈子进人后第一时间帮你匹配。",
  addDirection: "补充方向",

  topPick: "首荐",
  verified: "✓ 认证",
  scoreName: "匹配值",
  unscored: "未计分",
  lead: (points: number) => (points > 0 ? `领先 ${points} 分` : "并列首位"),

  why: "为什么是 TA",
  reasons: {
    hit: "命中需求",
    complement: "互补视角",
    behavior: "行为证明",
    context: "关系钩子",
    other: "理由",
  },
  lately: "近期动作 · ",
  rareView: (company: string, role: string) => `「${company}${role}，圈子里少有的视角」`,
  overlap: "「档案和你的方向有重叠」",
  profile: "看档案",
  opener: "写开场白",

  invite: {
    ready: "☕ 约咖啡",
    sending: "发送中",
    queued: "⏳ 已入队",
    replayed: "↺ 已发过",
    delivered: "✓ 已送达",
  },
  sent: {
    queued: (name: string) => `暂时离线 · 联网后自动补发给 ${name}`,
    replayed: (name: string) => `这条邀约刚才已经发给 ${name} 了 · 没有重复打扰 TA`,
    delivered: (name: string) => `已送达 ${name} · 60s 内可撤回 →`,
  },
  onlyPreview: "预览模式 · 不发送",
}

const en: typeof zh = {
  kicker: "✦ MATCHES",
  source: (count) => `Matched by the service · ${count}`,
  title: "The captain's shortlist",
  summary: (count) =>
    `${count} from the circle, by profile, direction and what they did lately. Tap a name to see why.`,
  weakSummary: (count) =>
    `Few sail this way yet. These ${count} come closest; their scores are low, so take them as a hint.`,
  nobody: "Nobody in the circle sails this way yet. Widen the search, or bring aboard someone you know.",
  tellMore: "Tell me your direction and whom you hope to meet; I'll look as soon as new people come aboard.",
  addDirection: "Say more",

  topPick: "TOP",
  verified: "✓ Verified",
  scoreName: "Match",
  unscored: "No score",
  lead: (points) => (points > 0 ? `${points} ahead` : "Tied for first"),

  why: "WHY THIS PERSON",
  reasons: {
    hit: "On target",
    complement: "New angle",
    behavior: "In deeds",
    context: "In common",
    other: "Reason",
  },
  lately: "Lately · ",
  rareView: (company, role) => `${role}, ${company}: a rare view in this circle`,
  overlap: "Their profile overlaps with your direction",
  profile: "Profile",
  opener: "Opener",

  invite: {
    ready: "☕ Coffee?",
    sending: "Sending",
    queued: "⏳ Queued",
    replayed: "↺ Already sent",
    delivered: "✓ Delivered",
  },
  sent: {
    queued: (name) => `Offline for now · goes to ${name} once you are back`,
    replayed: (name) => `${name} has this invitation already · nothing was sent twice`,
    delivered: (name) => `Delivered to ${name} · can be taken back for 60 s`,
  },
  onlyPreview: "Preview · nothing is sent",
}

/** The match card's texts in the member's language. */
export const useMatchTexts = (): typeof zh => (useLocale()[0] === "zh" ? zh : en)

/**
 * Holds the wording of the highlights editor as pairs, Chinese first, for `useOwnTexts` to pick
 * from. `HighlightFields` and `useHighlightsForm` both read it, the first for labels and examples,
 * the second for messages about drafting and saving. The list labels are functions because the
 * number of entries comes from the limits, not from the text. `pointsExample` and
 * `interestsExample` are looked up by a name put together from the list's name, so a list and its
 * example must be renamed together. The line breaks in those examples show the rule of one entry a
 * line.
 */
export const HIGHLIGHTS_TEXTS = {
  kicker: ["✦ 经历亮点", "✦ HIGHLIGHTS"],
  title: ["名片上的经历亮点", "Highlights on your card"],
  guidance: [
    "✦ 经历亮点 = 亮眼经历 / 成就 / 学校职务（如 P4 班长 / XX 奖）。\n✦ 兴趣 / 特长 = 长期坚持的事（如连续读书 / 跑步 1000+ 天、半马 PB137）。\n公司职务 / 现居 / 学校 名片别处已展示，别在这儿重复。",
    "✦ Highlights are what stands out: an achievement, an award, an office at school.\n✦ Interests are what you have kept up for long, such as 1,000 days of reading or running.\nYour job, city and school are elsewhere on the card; no need to repeat them.",
  ],
  loadFailed: {
    title: ["亮点没读出来", "Your highlights could not be loaded"],
    note: [
      "这里先不放表单，免得一张空表把已有的亮点覆盖掉",
      "The form stays hidden so an empty save cannot erase them",
    ],
  },
  headline: ["标题（一句钩子）", "Headline (one hook)"],
  headlineExample: ["如：10 年军旅，上尉参谋退役", "e.g. Ten years in uniform"],
  points: [
    (n: number) => `经历亮点（每行一条，最多 ${n} 条）`,
    (n: number) => `Highlights (one a line, up to ${n})`,
  ],
  pointsExample: [
    "P4 班长\n带过 100+ 人团队\n0-1 组建 40+ 人 PM 团队",
    "Class president\nLed a team of 100+\nBuilt a 40-person PM team",
  ],
  interests: [
    (n: number) => `兴趣 / 特长（每行一条，最多 ${n} 条 · 没有就空着）`,
    (n: number) => `Interests (one a line, up to ${n} · optional)`,
  ],
  interestsExample: [
    "连续读书+跑步各 1000+ 天，半马 PB137\n摄影 / 滑雪",
    "1,000 days of running\nPhotography / skiing",
  ],
  draft: ["✨ AI 重新抓取", "✨ Redraft with AI"],
  drafting: ["↻ AI 抓取中…", "↻ Drafting…"],
  drafted: ["AI 已重新抓取 · 可再改后保存", "AI has redrafted · edit and save"],
  tooThin: [
    "资料还太薄 · 先去名片资料补点方向 / 简介",
    "Too little to go on · add your focus or bio to your card first",
  ],
  draftFailed: ["抓取失败", "Drafting failed"],
  save: ["存为我的亮点", "Save my highlights"],
  saving: ["存中…", "Saving…"],
  saved: ["亮点已存", "Highlights saved"],
  saveFailed: ["保存失败", "Save failed"],
  footer: [
    "存后即时同步到分享名片 · 改基础资料去「名片资料」",
    "Shows on your share card at once · edit the basics in Card details",
  ],
} as const

/**
 * Holds the recap card's wording in pairs, Chinese first and English second, for `useOwnTexts` to
 * choose from. An entry is a pair of functions where the sentence takes a value: the English
 * headline for 12 reads "12 active moments this week". Two groups are looked up by key: `counts`
 * by the kinds that WeekSummary lists, and `seeds` by the member's kind, with `none` used when
 * there is no kind. The seeds are what the "See more" button passes to `askCaptain`, so rewording
 * one changes the question and not just a label.
 */
export const RECAP_TEXTS = {
  mutedLabel: ["✦ 周报", "✦ WEEKLY RECAP"],
  muted: ["周报已关 · 不会再主动弹出。", "Weekly recap is off · it will not appear automatically."],
  turnOn: ["再打开", "Turn on"],
  turnedOn: ["周报已重新开启", "Weekly recap is back on"],
  turnOff: ["关周报", "Turn off"],
  turnedOff: ["周报已关 · 随时可在这里再打开", "Weekly recap is off · turn it back on here anytime"],
  label: ["✦ 本周回顾", "✦ WEEKLY RECAP"],
  compiling: ["聚合中…", "Compiling…"],
  failed: ["本周回顾没加载出来", "The weekly recap could not be loaded"],
  headline: [
    (total: number) => `你这一周，漾了 ${total} 次`,
    (total: number) => `${total} active moments this week`,
  ],
  moves: [
    "主动动作 · 记笔记 / 答问 / 约 / 借桥 / 立场",
    "ACTIVE MOVES · MEMOS / PROBES / MEETUPS / INTROS / STANCES",
  ],
  counts: {
    memos: ["笔记", "Memos"],
    probes: ["今日一问", "Probes"],
    outbox: ["约", "Meetups"],
    intros: ["借桥", "Intros"],
    mind: ["立场", "Stances"],
  },
  rhythm: ["● 过去 7 天节奏", "● LAST 7 DAYS"],
  noRhythm: ["本周还没节奏 · 去「聊」里抛个想法就有了", "No rhythm yet · cast an idea in Chat to begin"],
  footprint: [
    "● 本周足迹 · 跨产品（被动浏览，不计入「漾」）",
    "● CROSS-PRODUCT FOOTPRINT (BROWSING, NOT ACTIVE MOVES)",
  ],
  vexo: ["Vexo.|闸 看课", "Vexo.|闸 courses"],
  tolva: ["Tolva 逛场", "Tolva events"],
  tags: ["● 重心标签", "● FOCUS TAGS"],
  insight: ["● AI 观察", "● AI INSIGHT"],
  more: ["看更多", "See more"],
  seeds: {
    builder: [
      "把这周的备忘里找一个还没行动的，帮我推一下",
      "Find one memo from this week that still needs action and help me move it forward",
    ],
    scout: [
      "这周有没有我错过的人或方向，帮我挖一下",
      "What people or directions did I miss this week? Help me investigate",
    ],
    mover: [
      "看看这周约成的几次，有没有值得跟进的",
      "Review the meetings I arranged this week and find what deserves a follow-up",
    ],
    thinker: [
      "把这周回顾展开讲讲 · 找一处我观点自相矛盾的",
      "Expand this weekly recap and find one place where my views contradict each other",
    ],
    curator: [
      "这周我引荐的人有没有聊起来，帮我看看",
      "Did the people I introduced this week actually connect? Help me review",
    ],
    lurker: ["帮我看看这周圈子里有什么", "Show me what happened in the circle this week"],
    none: [
      "把这周的回顾展开讲讲 · 挑 3 个最该留意的信号",
      "Expand this weekly recap and choose the three signals I should watch most closely",
    ],
  },
} as const

/**
 * Holds the yearly snapshot's wording as pairs, Chinese first and English second, with a follow-up
 * question for each of several member kinds. Two small helpers word the year within those
 * questions: without an argument they say "this year", with one they name it. The Chinese one
 * brings its own spaces, so that 2025 gives "从 2025 年的快照" without further care in the sentence.
 */
const yearZh = (past?: number) => (past === undefined ? "今年" : ` ${past} 年`)
/**
 * Brings its own "in", so a sentence must not add one: 2025 gives "missed in 2025", and no year
 * gives "missed this year".
 */
const yearEn = (past?: number) => (past === undefined ? "this year" : `in ${past}`)

/**
 * The keys under `counts` are those of the snapshot's own counts, by which the card looks up its
 * labels. The builder's English seed needs the year as an adjective, so it skips the helper: "my
 * 2025 snapshot" or "my annual snapshot".
 */
export const SNAPSHOT_TEXTS = {
  failed: ["年度快照没加载出来", "Your year didn't load"],
  title: [(year: number) => `你的 ${year}`, (year: number) => `Your ${year}`],
  counts: {
    badges: ["徽章", "Badges"],
    memos: ["记了", "Memos"],
    outboxAccept: ["约成", "Meetups"],
    mind: ["立场", "Stances"],
    capsules: ["胶囊", "Capsules"],
    introsSent: ["借桥", "Intros"],
  },
  topics: ["最常聊的话题", "MOST DISCUSSED TOPICS"],
  people: ["最常想起", "MOST REMEMBERED PEOPLE"],
  onDevice: [
    (badges: number, stances: number, capsules: number) =>
      `本地记录 · 徽章 ${badges} · 立场 ${stances} · 胶囊 ${capsules}`,
    (badges: number, stances: number, capsules: number) =>
      `Local records · badges ${badges} · stances ${stances} · capsules ${capsules}`,
  ],
  analyse: ["展开分析 →", "Expand analysis →"],
  /** They name a year that is over: the captain would look into the one in which he is asked. */
  seeds: {
    builder: [
      (past?: number) => `帮我从${yearZh(past)}的快照里提取最值得跟进的 3 个行动线索`,
      (past?: number) => `Extract the three most actionable leads from my ${past ?? "annual"} snapshot`,
    ],
    scout: [
      (past?: number) => `帮我看看${yearZh(past)}有哪些我本可以认识但错过的人`,
      (past?: number) => `Show me the people I could have met but missed ${yearEn(past)}`,
    ],
    thinker: [
      (past?: number) => `帮我找出${yearZh(past)}数据里最明显的一处思维盲点或自我矛盾`,
      (past?: number) => `Find the clearest blind spot or contradiction in my data ${yearEn(past)}`,
    ],
    curator: [
      (past?: number) => `帮我回顾${yearZh(past)}我引荐的链条，哪几条真正跑通了`,
      (past?: number) =>
        `Review the introductions I made ${yearEn(past)} and show which chains actually worked`,
    ],
    mover: [
      (past?: number) => `帮我数一下${yearZh(past)}约成了几次，成功率最高的是什么模式`,
      (past?: number) =>
        `Count the meetups I arranged ${yearEn(past)} and identify my highest-success pattern`,
    ],
  },
} as const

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
  inYear: [(year: number) => ` ${year} 年`, (year: number) => `in ${year}`],
  analyse: ["展开分析 →", "Expand analysis →"],
  seeds: {
    builder: [
      "帮我从今年的快照里提取最值得跟进的 3 个行动线索",
      "Extract the three most actionable leads from my annual snapshot",
    ],
    scout: [
      "帮我看看今年有哪些我本可以认识但错过的人",
      "Show me the people I could have met but missed this year",
    ],
    thinker: [
      "帮我找出今年数据里最明显的一处思维盲点或自我矛盾",
      "Find the clearest blind spot or contradiction in my data this year",
    ],
    curator: [
      "帮我回顾今年我引荐的链条，哪几条真正跑通了",
      "Review the introductions I made this year and show which chains actually worked",
    ],
    mover: [
      "帮我数一下今年约成了几次，成功率最高的是什么模式",
      "Count the meetups I arranged this year and identify my highest-success pattern",
    ],
  },
} as const

/**
 * Holds the wording of the daily divide and of its reveal in Chinese and English. Every leaf is a
 * pair with the Chinese first and the English second, and that order has to be kept in new
 * entries. Groups such as `take` and `stances` are keyed by the same values as the sides and
 * stances, so that components can look a text up with the value itself. Where a number or phrase
 * has to go inside a sentence, the pair holds two functions in place of two strings.
 */
export const DIVIDE_TEXTS = {
  title: ["⚔ 今日分水岭", "⚔ DAILY DIVIDE"],
  stances: { accept: ["正方", "For"], reject: ["反方", "Against"], note: ["弃权", "Abstain"] },
  prompts: {
    prop: [
      "你站哪边？站队那一下，把你的立场存进画像",
      "Which side are you on? Your choice becomes part of your profile",
    ],
    predict: ["再押一把 · 你这边是多数还是少数？", "One more guess · is your side the majority or minority?"],
    settled: ["开牌 · 看清北怎么裂", "Reveal · see how opinions split"],
  },
  take: { accept: ["站正方", "Take the for side"], reject: ["站反方", "Take the against side"] },
  plainHint: { accept: ["认同", "Agree"], reject: ["反对", "Disagree"] },
  abstain: ["这题我弃权 · 不站队 ›", "Abstain from this one ›"],
  yourSide: ["你已站", "Your side"],
  guessNext: ["· 押哪边是多数？读心 +1", "· Guess the majority · read-mind +1"],
  guess: {
    accept: ["押 · 多数在正方", "Guess · For is majority"],
    reject: ["押 · 多数在反方", "Guess · Against is majority"],
  },
  guessHint: ["押大盘", "Guess"],
  already: ["· 你已站过队 · 这是你当时的开牌", "· You already chose a side · this is your original result"],
  poster: ["生成我的立场光谱海报", "Generate my stance poster"],
  preparingPoster: ["生成中…", "Generating…"],
  posterFailed: ["生成失败 · 稍后再试", "Generation failed · try again later"],
  done: ["✓ 今日分水岭已站队", "✓ Daily divide answered"],
  review: ["重看开牌 ›", "Review result ›"],
  tomorrow: ["明天见新分水岭", "A new divide arrives tomorrow"],
} as const

/**
 * One heading serves both sides, because it speaks of "your side" without naming it. An abstainer
 * has no side, so `note` has a heading about the for side instead.
 */
const OWN_SIDE = ["✦ 部落切片 · 谁站你这边", "✦ COHORT SLICES · WHO IS ON YOUR SIDE"] as const

/**
 * Some entries are fragments, so their spaces and stops count: `minority` opens with a space and
 * closes the sentence itself. `betterThan` has no capital or stop in English, which lets it fit
 * into `right`: with "80%" the two give "Correct — you read the group better than 80% (read-mind
 * +1)."
 */
export const REVEAL_TEXTS = {
  votes: [" 人已站队", " votes"],
  youAreOn: ["你在 ", "You are on the "],
  side: [" 这边", " side"],
  minority: [" —— 你敢站清醒的少数派。", " — a clear-eyed minority."],
  fullStop: ["。", "."],
  ordinal: [
    (place: number) => `◈ 你是第 ${place} 个站这道分水岭的人`,
    (place: number) => `◈ You are voter No. ${place} on this divide`,
  ],
  willUpdate: [" · 大盘随真实作答更新", " · results update with real votes"],
  slices: {
    accept: OWN_SIDE,
    reject: OWN_SIDE,
    note: ["✦ 部落切片 · 谁站正方", "✦ COHORT SLICES · WHO IS FOR"],
  },
  readMind: ["✦ 读心结算", "✦ READ-MIND RESULT"],
  right: [
    (how: string) => `你押对了 —— ${how}（读心 +1）。`,
    (how: string) => `Correct — ${how} (read-mind +1).`,
  ],
  betterThan: [
    (share: string) => `你比 ${share} 更懂大家会怎么想`,
    (share: string) => `you read the group better than ${share}`,
  ],
  readCorrectly: ["你读懂了大盘", "you read the group correctly"],
  wrong: ["你押错了 —— 你以为的常识，不是常识。", "Wrong — what felt like common sense was not common."],
  rare: ["罕见立场入账", "RARE STANCE RECORDED"],
  rareShare: [(pct: number) => `你是仅 ${pct}% 站这边的人`, (pct: number) => `Only ${pct}% chose your side`],
  sameSide: ["✦ 和你站同一边 · 亮身份才能互见", "✦ SAME SIDE · REVEAL IDENTITY TO CONNECT"],
  echo: ["也站这边", "same side"],
} as const

/*
 * Turns the chosen options into a scored portrait. Each answer speaks for two traits, one more
 * strongly; the points are summed per trait, the highest gives the label and text, the lowest the
 * advice on whom to look for.
 */
import type { TraitPortrait } from "@/features/cards/trait/traitPortrait"

const TRAITS = {
  drive: { bar: "驱动力", label: "实干家", says: "事情悬着你就不踏实，宁可先做出一个粗糙的，再慢慢改。" },
  curiosity: {
    bar: "探索性",
    label: "探路人",
    says: "没走过的路对你有引力，答案还没到手，下一个问题已经来了。",
  },
  calm: { bar: "稳定感", label: "压舱石", says: "你不急着表态，想清楚才动，所以别人乱的时候会看向你。" },
  company: { bar: "连接倾向", label: "牵线人", says: "你在和人说话时才把事情想明白，也总记得谁该认识谁。" },
  pace: { bar: "决策速度", label: "抢风手", says: "比起选错，你更怕错过，风一来就先把帆升上去。" },
}
type Trait = keyof typeof TRAITS

/** What each option of each question speaks for, the stronger first; in the order of `TRAIT_Q`. */
const LEANINGS: [Trait, Trait][][] = [
  [
    ["drive", "pace"],
    ["curiosity", "pace"],
    ["company", "curiosity"],
    ["calm", "curiosity"],
  ],
  [
    ["calm", "curiosity"],
    ["pace", "drive"],
    ["company", "calm"],
    ["drive", "calm"],
  ],
  [
    ["drive", "company"],
    ["pace", "curiosity"],
    ["curiosity", "company"],
    ["calm", "company"],
  ],
]
/**
 * With three questions a trait lies between 36, never chosen, and 96, the stronger one each time.
 */
const POINTS = { base: 36, stronger: 20, weaker: 9 }

export function portraitFrom(answers: number[]): TraitPortrait {
  // An answer without an entry in the table adds no points.
  const leanings = answers.map((option, question) => LEANINGS[question]?.[option] ?? [])
  const times = (trait: string, place: number) =>
    leanings.filter((leaning) => leaning[place] === trait).length
  const scored = Object.entries(TRAITS).map(([trait, words]) => ({
    ...words,
    value: POINTS.base + times(trait, 0) * POINTS.stronger + times(trait, 1) * POINTS.weaker,
  }))
  // Ties go to the trait listed first in `TRAITS`. Answers 0, 0, 0 give drive 36 + 2 × 20 = 76,
  // calm 56 and the other three 36 + 9 = 45, so drive is strongest and curiosity weakest.
  const strongest = scored.reduce((best, one) => (one.value > best.value ? one : best))
  const weakest = scored.reduce((least, one) => (one.value < least.value ? one : least))
  return {
    label: strongest.label,
    description: `${strongest.says}这三题里最少露面的是${weakest.bar}，找同伴时可以找个${weakest.label}。`,
    bars: scored.map(({ bar, value }) => ({ label: bar, value })),
  }
}

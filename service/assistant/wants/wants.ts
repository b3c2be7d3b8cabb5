import { type ClassWeights, rowsOf, scoresOf } from "./classes"
import { type Below, FIRST_WISHES, type FirstWish, featuresOfLater, LATER_WISHES, TALKS } from "./kinds"
import learnt from "./weights.json"

function bestOf<Name>(
  names: readonly [Name, ...Name[]],
  features: readonly string[],
  weights: ClassWeights,
): Name {
  const scores = scoresOf(features, weights, names.length)
  return names[scores.indexOf(Math.max(...scores))] ?? names[0]
}

/**
 * By how much "none" must lead, for the root of the number of features. An answer to a question may speak of people without
 * asking for any, and one clause of a story asks for somebody only where that is plain.
 */
const LEAST_LEAD = { ofWhole: 0, ofClause: -8, ofAnswer: -6 }

const CLAUSES = /[，,。.!！?？;；\n…]+|\s+(?=[\u4e00-\u9fff])/

type Judged = { wish: Exclude<FirstWish, "none">; lead: number }

/** The likeliest wish for somebody, and by how much "none" leads it. */
function judge(text: string): Judged {
  const rows = rowsOf(text)
  const [none = 0, ...others] = scoresOf(rows, learnt.first, FIRST_WISHES.length)
  const best = Math.max(...others)
  const [, ...wishes] = FIRST_WISHES
  return { wish: wishes[others.indexOf(best)] ?? "people", lead: (none - best) / Math.sqrt(rows.length) }
}

export function firstWishOf(text: string, { isAnswer = false } = {}): FirstWish {
  const whole = judge(text)
  if (whole.lead <= (isAnswer ? LEAST_LEAD.ofAnswer : LEAST_LEAD.ofWhole)) return whole.wish
  if (isAnswer) return "none"
  // "室友都走了，我又刚分手，想找两三个人一起看个电影": a long story ends in a wish.
  const [plainest] = text
    .split(CLAUSES)
    .filter((clause) => clause.trim().length > 2)
    .map(judge)
    .sort((one, other) => one.lead - other.lead)
  return plainest && plainest.lead < LEAST_LEAD.ofClause ? plainest.wish : "none"
}

const COMMON = new Set(learnt.common)

/** What so many members say that it tells nobody apart: "一起", "周末". */
export const isCommon = (word: string): boolean => COMMON.has(word)

export const laterWishOf = (text: string, below: Below) =>
  bestOf(LATER_WISHES, featuresOfLater(text, below), learnt.later)

/** "你没写攀岩" is no thanks. */
const COMPLAINS = /^(?!.*(谢|thank|thx)).*([没不](?!错)|什么)/i

export function talkOf(text: string): (typeof TALKS)[number] {
  const talk = bestOf(TALKS, rowsOf(text), learnt.talk)
  return talk === "thanks" && COMPLAINS.test(text) ? "story" : talk
}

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
 * By how much "none" must lead, for the root of the number of features. Who wants nobody must say so plainly, since people are
 * soon sent away; an answer to a question may speak of people without asking for any.
 */
const LEAST_LEAD = { ofFirst: 1, ofAnswer: -6 }

export function firstWishOf(text: string, { isAnswer = false } = {}): FirstWish {
  const rows = rowsOf(text)
  const [none = 0, ...others] = scoresOf(rows, learnt.first, FIRST_WISHES.length)
  const best = Math.max(...others)
  const [, ...wishes] = FIRST_WISHES
  const least = isAnswer ? LEAST_LEAD.ofAnswer : LEAST_LEAD.ofFirst
  return none - best > least * Math.sqrt(rows.length) ? "none" : (wishes[others.indexOf(best)] ?? "none")
}

export const laterWishOf = (text: string, below: Below) =>
  bestOf(LATER_WISHES, featuresOfLater(text, below), learnt.later)

export const talkOf = (text: string) => bestOf(TALKS, rowsOf(text), learnt.talk)

import { type ClassWeights, scoresOf } from "../../service/assistant/wants/classes"

export type ClassExample = { features: readonly string[]; right: number }

const ROUNDS = 12
const RATE = 0.5
/** Pulls weights back to nothing, so that no single message decides what a rare row says. */
const DECAY = 1e-4
/** Weights are told in fifths, and a row that hardly tells the classes apart is forgotten. */
const PARTS = 5
const LEAST = 5

/** In another order every round, and in the same ones each time: files hold one kind after the other. */
function mixed<T>(all: readonly T[], round: number): T[] {
  const placeOf = (at: number) => Math.imul(at + 1, 0x9e3779b1 ^ (round * 0x85ebca6a)) >>> 0
  return all
    .map((one, at) => ({ one, place: placeOf(at) }))
    .sort((one, other) => one.place - other.place)
    .map(({ one }) => one)
}

function softmax(scores: readonly number[]): number[] {
  const highest = Math.max(...scores)
  const powers = scores.map((score) => Math.exp(score - highest))
  const sum = powers.reduce((one, other) => one + other)
  return powers.map((power) => power / sum)
}

/**
 * Learns to tell `count` classes apart, by a logistic regression with AdaGrad's steps. A text's scores are divided by the root
 * of its number of features, so that a long one is no surer than a short one.
 */
export function learnClasses(examples: readonly ClassExample[], count: number): ClassWeights {
  const weights: Record<string, number[]> = Object.create(null)
  const squares: Record<string, number[]> = Object.create(null)
  for (const feature of examples.flatMap(({ features }) => features)) {
    weights[feature] ??= Array<number>(count).fill(0)
    squares[feature] ??= Array<number>(count).fill(0.01)
  }

  for (let round = 0; round < ROUNDS; round++)
    for (const { features, right } of mixed(examples, round)) {
      const share = 1 / Math.sqrt(features.length)
      const scores = scoresOf(features, weights, count).map((score) => score * share)
      const errors = softmax(scores).map((chance, at) => (chance - (at === right ? 1 : 0)) * share)
      for (const feature of features) {
        const [weight = [], square = []] = [weights[feature], squares[feature]]
        for (const [at, error] of errors.entries()) {
          const slope = error + DECAY * (weight[at] ?? 0)
          square[at] = (square[at] ?? 0) + slope ** 2
          weight[at] = (weight[at] ?? 0) - (RATE * slope) / Math.sqrt(square[at] ?? 1)
        }
      }
    }
  const told = Object.entries(weights).map(
    ([feature, all]) => [feature, all.map((weight) => Math.round(PARTS * weight))] as const,
  )
  return Object.fromEntries(told.filter(([, all]) => Math.max(...all) - Math.min(...all) >= LEAST))
}

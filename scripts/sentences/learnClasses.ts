import type { ClassWeights } from "../../service/assistant/wants/classes"

export type ClassExample = { features: readonly string[]; right: number }

const ROUNDS = 12
const RATE = 0.5
/** Pulls weights back to nothing, so that no single message decides what a rare row says. */
const DECAY = 1e-4
/** Weights are told in fifths, and a row that hardly tells the classes apart is forgotten. */
const PARTS = 5
const LEAST = 7

/** In another order every round, and in the same ones each time: files hold one kind after the other. */
function mixed<T>(all: readonly T[], round: number): T[] {
  const placeOf = (at: number) => Math.imul(at + 1, 0x9e3779b1 ^ (round * 0x85ebca6a)) >>> 0
  return all
    .map((one, at) => ({ one, place: placeOf(at) }))
    .sort((one, other) => one.place - other.place)
    .map(({ one }) => one)
}

/** Counts from 0 in the order in which they are first met. */
function numbered(features: Iterable<string>): Map<string, number> {
  const numbers = new Map<string, number>()
  for (const feature of features) if (!numbers.has(feature)) numbers.set(feature, numbers.size)
  return numbers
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
  const numbers = numbered(examples.flatMap(({ features }) => features))
  // A feature's weights stand side by side in one typed array: records of arrays take ten times as long.
  const weights = new Float64Array(numbers.size * count)
  const squares = new Float64Array(numbers.size * count).fill(0.01)
  const texts = examples.map(({ features, right }) => ({
    starts: features.map((feature) => (numbers.get(feature) ?? 0) * count),
    right,
  }))

  for (let round = 0; round < ROUNDS; round++)
    for (const { starts, right } of mixed(texts, round)) {
      const share = 1 / Math.sqrt(starts.length)
      const scores = Array<number>(count).fill(0)
      for (const start of starts)
        for (let at = 0; at < count; at++) scores[at] = (scores[at] ?? 0) + (weights[start + at] ?? 0) * share
      const errors = softmax(scores).map((chance, at) => (chance - (at === right ? 1 : 0)) * share)
      for (const start of starts)
        for (let at = 0; at < count; at++) {
          const [place, weight] = [start + at, weights[start + at] ?? 0]
          const slope = (errors[at] ?? 0) + DECAY * weight
          const square = (squares[place] ?? 0) + slope ** 2
          squares[place] = square
          weights[place] = weight - (RATE * slope) / Math.sqrt(square)
        }
    }
  const told = [...numbers].map(
    ([feature, number]) =>
      [
        feature,
        Array.from(weights.subarray(number * count, (number + 1) * count), (weight) =>
          Math.round(PARTS * weight),
        ),
      ] as const,
  )
  return Object.fromEntries(told.filter(([, all]) => Math.max(...all) - Math.min(...all) >= LEAST))
}

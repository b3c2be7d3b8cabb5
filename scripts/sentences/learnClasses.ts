import { type ClassWeights, scoresOf } from "../../service/assistant/wants/classes"

export type ClassExample = { features: readonly string[]; right: number }

const ROUNDS = 8
/** By so much the right class must lead, for the root of the number of features. */
const MARGIN = 2
/** Weights are told in halves, and a row that hardly tells the classes apart is forgotten. */
const HALVES = 2
const LEAST = 5

/** In another order every round, and in the same ones each time: files hold one kind after the other. */
function mixed<T>(all: readonly T[], round: number): T[] {
  const placeOf = (at: number) => Math.imul(at + 1, 0x9e3779b1 ^ (round * 0x85ebca6a)) >>> 0
  return all
    .map((one, at) => ({ one, place: placeOf(at) }))
    .sort((one, other) => one.place - other.place)
    .map(({ one }) => one)
}

/**
 * Learns to tell `count` classes apart, by an averaged perceptron: where the right one doesn't lead the next best by enough,
 * its weights gain and the other's lose.
 */
export function learnClasses(examples: readonly ClassExample[], count: number): ClassWeights {
  const weights: Record<string, number[]> = Object.create(null)
  const sums: Record<string, number[]> = Object.create(null)
  function add(feature: string, at: number, change: number, step: number): void {
    const weight = weights[feature] ?? Array<number>(count).fill(0)
    const sum = sums[feature] ?? Array<number>(count).fill(0)
    weight[at] = (weight[at] ?? 0) + change
    sum[at] = (sum[at] ?? 0) + change * step
    weights[feature] = weight
    sums[feature] = sum
  }

  let step = 0
  for (let round = 0; round < ROUNDS; round++)
    for (const { features, right } of mixed(examples, round)) {
      step++
      const scores = scoresOf(features, weights, count)
      const lead = scores[right] ?? 0
      const others = scores.map((score, at) => (at === right ? Number.NEGATIVE_INFINITY : score))
      const best = Math.max(...others)
      if (lead - best > MARGIN * Math.sqrt(features.length)) continue
      const other = others.indexOf(best)
      for (const feature of features) {
        add(feature, right, 1, step)
        add(feature, other, -1, step)
      }
    }
  const averages: Record<string, number[]> = {}
  for (const [feature, last] of Object.entries(weights)) {
    const average = last.map((weight, at) =>
      Math.round(HALVES * (weight - (sums[feature]?.[at] ?? 0) / step)),
    )
    if (Math.max(...average) - Math.min(...average) >= LEAST) averages[feature] = average
  }
  return averages
}

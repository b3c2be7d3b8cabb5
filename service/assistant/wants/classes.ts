import { alike } from "@/core/sentences/alike"

/** How much each feature speaks for each of a few classes, in their order. */
export type ClassWeights = Readonly<Record<string, readonly number[]>>

export function scoresOf(features: readonly string[], weights: ClassWeights, count: number): number[] {
  const scores = Array<number>(count).fill(0)
  for (const feature of features) {
    if (!Object.hasOwn(weights, feature)) continue
    for (const [at, weight] of (weights[feature] ?? []).entries()) scores[at] = (scores[at] ?? 0) + weight
  }
  return scores
}

const LONGEST_ROW = 3

/** A text's words and all its rows of one to three characters. A figure counts as "#", and both ends are marked. */
export function rowsOf(text: string): string[] {
  const plain = alike(text)
    .replace(/\d/g, "#")
    .replace(/[\s，,。.；;、]+/g, " ")
    .trim()
  const rows = new Set(plain.match(/[a-z']{2,}/g)?.map((word) => `${word}_`))
  const characters = [...`^${plain}$`]
  for (let length = 1; length <= LONGEST_ROW; length++)
    for (let at = 0; at + length <= characters.length; at++)
      rows.add(characters.slice(at, at + length).join(""))
  return [...rows]
}

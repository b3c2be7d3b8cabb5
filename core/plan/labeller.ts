import type { AnyWord } from "../sentences/wordKinds"
import { LABELS, type Label, rowsOf, TURNS } from "./labels"

/** A table of weights as it is kept: by how much a step counts, and a character for each weight. */
type Kept = { step: number; text: string }
type Reader<T> = { words: T; own: T; shift: T }
type Model<T> = {
  rows: T
  onwards: Reader<T>
  backwards: Reader<T>
  labels: T
  turns: T
  /** By how much one label follows another; the last row is for the first word. */
  follow: T
}
export type KeptModel = Model<Kept>
export type LabelModel = Model<Float32Array>

/** The character of a weight of 0. Those from 28 below it to 28 above need no escaping in JSON. */
const MIDDLE = 63

const readTable = ({ step, text }: Kept): Float32Array =>
  Float32Array.from({ length: text.length }, (_, at) => (text.charCodeAt(at) - MIDDLE) * step)

const readReader = ({ words, own, shift }: Reader<Kept>): Reader<Float32Array> => ({
  words: readTable(words),
  own: readTable(own),
  shift: readTable(shift),
})

export const readModel = (kept: KeptModel): LabelModel => ({
  rows: readTable(kept.rows),
  onwards: readReader(kept.onwards),
  backwards: readReader(kept.backwards),
  labels: readTable(kept.labels),
  turns: readTable(kept.turns),
  follow: readTable(kept.follow),
})

/** Adds to `sums` what each of the table's rows gives with `values`. */
function addProduct(sums: Float32Array, table: Float32Array, values: Float32Array): void {
  const width = values.length
  for (let row = 0, at = 0; row < sums.length; row++) {
    let sum = 0
    for (let column = 0; column < width; column++, at++)
      sum += (table[at] as number) * (values[column] as number)
    sums[row] = (sums[row] as number) + sum
  }
}

const gate = (value = 0) => 1 / (1 + Math.exp(-value))

/** Goes through the words with a short and a long memory (LSTM), and tells what it has in mind at each. */
function goThrough(words: readonly Float32Array[], { words: ofWord, own, shift }: Reader<Float32Array>) {
  const size = shift.length / 4
  const long = new Float32Array(size)
  let short = new Float32Array(size)
  return words.map((word) => {
    const sums = shift.slice()
    addProduct(sums, ofWord, word)
    addProduct(sums, own, short)
    short = new Float32Array(size)
    for (let at = 0; at < size; at++) {
      const kept = gate(sums[size + at]) * (long[at] as number)
      long[at] = kept + gate(sums[at]) * Math.tanh(sums[2 * size + at] as number)
      short[at] = gate(sums[3 * size + at]) * Math.tanh(long[at] as number)
    }
    return short
  })
}

/** With a last column of its own, which counts in any case. */
function scoresOf(table: Float32Array, values: readonly number[]): number[] {
  const columns = [...values, 1]
  return Array.from({ length: table.length / columns.length }, (_, row) =>
    columns.reduce((sum, value, at) => sum + value * (table[row * columns.length + at] ?? 0), 0),
  )
}

/** The best row of labels, by Viterbi's algorithm. */
function bestRow(ofWords: readonly (readonly number[])[], follow: Float32Array): number[] {
  const count = LABELS.length
  const ways: number[][] = []
  let sums = Array.from(follow.slice(count * count))
  for (const [at, own] of ofWords.entries()) {
    const way: number[] = []
    sums = own.map((score, label) => {
      if (at === 0) return score + (sums[label] ?? 0)
      const all = sums.map((sum, before) => sum + (follow[before * count + label] ?? 0))
      const best = Math.max(...all)
      way[label] = all.indexOf(best)
      return best + score
    })
    ways.push(way)
  }
  const row: number[] = []
  let label = sums.indexOf(Math.max(...sums))
  for (let at = ways.length - 1; at >= 0; at--) {
    row[at] = label
    label = ways[at]?.[label] ?? 0
  }
  return row
}

/** What each word does to the plan, and the message as a whole. */
export function labelWords(
  words: readonly AnyWord[],
  model: LabelModel,
): { labels: Label[]; turn: (typeof TURNS)[number] } {
  const width = model.onwards.words.length / model.onwards.shift.length
  const known = words.map((word) => {
    const sum = new Float32Array(width)
    for (const row of rowsOf(word))
      for (let at = 0; at < width; at++)
        sum[at] = (sum[at] as number) + (model.rows[row * width + at] as number)
    return sum
  })
  const onwards = goThrough(known, model.onwards)
  const backwards = goThrough(known.slice().reverse(), model.backwards).reverse()
  const inMind = onwards.map((one, at) => [...one, ...(backwards[at] ?? [])])
  const strongest = (inMind[0] ?? []).map((_, at) => Math.max(...inMind.map((one) => one[at] ?? 0)))
  const turns = scoresOf(model.turns, strongest)
  const row = bestRow(
    inMind.map((one) => scoresOf(model.labels, one)),
    model.follow,
  )
  return {
    labels: row.map((label) => LABELS[label] ?? "none"),
    turn: TURNS[turns.indexOf(Math.max(...turns))] ?? "none",
  }
}

import { type AnyWord, is, mayBeName } from "../sentences/wordKinds"
import { LABELS, type Label } from "./pieces"

const textOf = (word: AnyWord): string => {
  if (mayBeName(word)) return "@"
  return is(word, "clock", "span", "hour", "date", "length", "figure") ? "#" : word.plain
}

/** What each word of a message is known by: its neighbours, and the words of its clause and of those beside it. */
export function featuresOfWords(words: readonly AnyWord[]): string[][] {
  const texts = words.map(textOf)
  const kinds = words.map((word) => (mayBeName(word) ? "@" : word.kind))
  const clauses: Set<string>[] = []
  for (const [at, word] of words.entries()) {
    if (is(word, "space", "mark")) continue
    const clause = clauses[word.clause] ?? new Set()
    clauses[word.clause] = clause.add(texts[at] ?? "")
    // Unknown text is in single characters.
    if (is(word, "unknown") && words[at + 1]?.clause === word.clause)
      clause.add(`${texts[at]}${texts[at + 1]}`)
  }
  const names = Math.min(kinds.filter((kind) => kind === "@").length, 3)
  const text = (at: number) => texts[at] ?? (at < 0 ? "^" : "$")
  const kind = (at: number) => kinds[at] ?? (at < 0 ? "^" : "$")
  /** The last known word before it in its clause: of "加一句我带了琴" that is the same for all that is to be written. */
  const leadOf = (at: number) => {
    const lead = words.findLastIndex(
      (word, place) =>
        place < at && word.clause === words[at]?.clause && !is(word, "unknown", "space", "mark"),
    )
    return text(lead < 0 ? -1 : lead)
  }
  const wordsOf = (clause: number, sign: string) => Array.from(clauses[clause] ?? [], (one) => sign + one)
  return words.map(({ clause }, at) => [
    "",
    `t${text(at)}`,
    `k${kind(at)}`,
    `b${text(at - 1)}`,
    `a${text(at + 1)}`,
    `B${kind(at - 1)} ${kind(at)}`,
    `A${kind(at)} ${kind(at + 1)}`,
    `c${text(at - 1)} ${text(at)}`,
    `d${text(at)} ${text(at + 1)}`,
    `e${text(at - 2)} ${text(at - 1)}`,
    `f${text(at + 1)} ${text(at + 2)}`,
    `g${text(at - 2)}`,
    `h${text(at + 2)}`,
    `i${text(at - 3)} ${text(at - 2)} ${text(at - 1)}`,
    `j${text(at - 1)} ${text(at)} ${text(at + 1)}`,
    `C${Math.min(clause, 3)}${kind(at)}`,
    `N${names}${kind(at)}`,
    `q${leadOf(at)}`,
    `Q${leadOf(at)} ${kind(at)}`,
    ...wordsOf(clause, "o"),
    ...wordsOf(clause, `O${kind(at)} `),
    ...wordsOf(clause - 1, "l"),
    ...wordsOf(clause + 1, "n"),
  ])
}

/** What a message does to the plan as a whole. */
export const TURNS = ["none", "off", "on"] as const

/** What that is known by. */
export function featuresOfMessage(words: readonly AnyWord[]): string[] {
  const said = words.filter((word) => !is(word, "space", "mark", "particle")).map(textOf)
  const rows = said.flatMap((text, at) => [
    text,
    `${text} ${said[at + 1]}`,
    `${text} ${said[at + 1]} ${said[at + 2]}`,
  ])
  const kinds = words.map((word) => `kind ${word.kind}`)
  const all = ["", `first ${said[0]}`, `length ${Math.min(said.length, 9)}`, ...rows, ...kinds]
  return [...new Set(all)].map((feature) => `*${feature}`)
}

const SLOTS = 2 ** 20

/** Where a feature's weights stand. A few share a slot, which does no harm and saves the features' names. */
export function slotOf(feature: string): number {
  let hash = 0x811c9dc5
  for (let at = 0; at < feature.length; at++) hash = Math.imul(hash ^ feature.charCodeAt(at), 0x01000193)
  return (hash ^ (hash >>> 15)) & (SLOTS - 1)
}

/** By how much a slot speaks for each label, or for each turn. */
export type Weights = { get: (slot: number) => ArrayLike<number> | undefined }

export function scoresOf(slots: Iterable<number>, weights: Weights): number[] {
  const scores = LABELS.map(() => 0)
  for (const slot of slots) {
    const weight = weights.get(slot)
    if (weight) for (let at = 0; at < scores.length; at++) scores[at] = (scores[at] ?? 0) + (weight[at] ?? 0)
  }
  return scores
}

/** A feature of a word: the label before it. */
export const behind = (label?: number) => slotOf(`>${LABELS[label ?? LABELS.length] ?? ""}`)
const BEHIND = [...LABELS, ""].map((_, label) => behind(label))

/** The best row of labels for words with such scores, by Viterbi's algorithm. */
export function bestRow(scores: readonly (readonly number[])[], weights: Weights): number[] {
  const after = BEHIND.map((slot) => scoresOf([slot], weights))
  const ways: number[][] = []
  let sums = after[LABELS.length] ?? []
  for (const [at, own] of scores.entries()) {
    const way: number[] = []
    sums = own.map((score, label) => {
      let [best, from] = [at === 0 ? (sums[label] ?? 0) : Number.NEGATIVE_INFINITY, 0]
      for (let before = 0; at > 0 && before < sums.length; before++) {
        const sum = (sums[before] ?? 0) + (after[before]?.[label] ?? 0)
        if (sum > best) [best, from] = [sum, before]
      }
      way[label] = from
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

/** Weights as they are kept: the steps from slot to slot, and a character for each weight. */
export type KeptWeights = { steps: readonly number[]; weights: string }

const NO_WEIGHT = 78
const UNIT = 2
const MOST = 40

export function keepWeights(all: ReadonlyMap<number, ArrayLike<number>>): KeptWeights {
  const slots = [...all.keys()].sort((one, other) => one - other)
  const charOf = (weight: number) =>
    String.fromCharCode(NO_WEIGHT + Math.max(-MOST, Math.min(MOST, Math.round(weight / UNIT))))
  return {
    steps: slots.map((slot, at) => slot - (slots[at - 1] ?? 0)),
    weights: slots.flatMap((slot) => Array.from(all.get(slot) ?? [], charOf)).join(""),
  }
}

export function readWeights({ steps, weights }: KeptWeights): Weights {
  const all = new Map<number, Int8Array>()
  let slot = 0
  for (const [at, step] of steps.entries()) {
    slot += step
    all.set(
      slot,
      Int8Array.from(LABELS, (_, label) => weights.charCodeAt(at * LABELS.length + label) - NO_WEIGHT),
    )
  }
  return all
}

export const labelsOf = (row: readonly number[]): Label[] => row.map((label) => LABELS[label] ?? "none")

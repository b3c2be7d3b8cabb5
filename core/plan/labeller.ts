import { type AnyWord, is, mayBeName } from "../sentences/wordKinds"
import { LABELS, type Label } from "./pieces"

const textOf = (word: AnyWord): string => {
  if (mayBeName(word)) return "@"
  return is(word, "clock", "span", "hour", "date", "length", "figure") ? "#" : word.plain
}

const WHOM = "(他们|她们|大家|各位|对方|人家|他俩|她俩|[他她]|ta|佢哋?|@|him|her|them)?"
/** What leads to a part of a message, or stands behind it, and tells what becomes of it. */
const CUES = Object.entries({
  out: `(别|不要|不用|不能|不许|不必|甭|莫|唔好|不想|don't)(再|又|把|就|也|先|${WHOM})*(写|说|提|讲|告诉|加|扯|谈|问|聊|say|mention|write|tell)|去掉|删掉?|拿掉|划掉|不[写提说讲]|take out|without|instead of`,
  change: "(换|改)(成|到|为|作|回)?|\\bto\\b",
  write:
    "(写|加|补|添|注|标|放|附)(上去?|充|进去?|明|清楚|在|一?[句条个下])*|说明|交代|\\b(add|write|put|mention|note)\\b",
  tell: `([跟和对同向给把]${WHOM}(说|讲|提)|告诉|通知|提醒|转告|畀|说|讲|提|\\b(tell|say|let)\\b)${WHOM}(一?[声下句哈]|清楚|明白?|知道?)*`,
  ask: `问(问|清楚|[一下哈])*${WHOM}|\\bask\\b`,
  talk: "聊一?聊|请教|讨论|谈谈?|商量|讲讲|说说|听听|了解|学学?|看看|about",
  why: "因为|不然|省得|怕|免得|否则|毕竟|because|since|so ",
  not: "不是|而是|是|\\bnot\\b",
}).map(([cue, words]) => [cue, new RegExp(words, "gi")] as const)

/** For each word the cue before it, with how many clauses lie between, and the one behind it in its clause. */
function cuesOf(words: readonly AnyWord[], texts: readonly string[]): string[][] {
  const starts: number[] = []
  let text = ""
  for (const one of texts) {
    starts.push(text.length)
    text += one
  }
  const found = CUES.flatMap(([cue, pattern]) =>
    [...text.matchAll(pattern)].map((match) => ({
      cue,
      from: match.index,
      to: match.index + match[0].length,
    })),
  )
    .sort((one, other) => one.from - other.from || other.to - one.to)
    .filter((one, at, all) => !all.slice(0, at).some(({ to }) => one.from < to))
  return words.map(({ clause }, at) => {
    const place = starts[at] ?? 0
    const own = found.find(({ from, to }) => from <= place && place < to)
    const before = found.findLast(({ to }) => to <= place)
    const behind = found.find(({ from }) => from > place)
    const clauseAt = (index: number) => words[starts.findLastIndex((start) => start <= index)]?.clause ?? 0
    const since = before ? Math.min(clause - clauseAt(before.from), 3) : ""
    const until = behind ? Math.min(clauseAt(behind.from) - clause, 2) : ""
    return [own?.cue ?? "", `${before?.cue}${since}`, `${behind?.cue}${until}`]
  })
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
  const cues = cuesOf(words, texts)
  return words.map(({ clause }, at) => [
    ...cueFeatures(cues[at] ?? [], kind(at)),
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

const cueFeatures = ([own, before, behind]: readonly string[], kind: string): string[] => [
  `x${own}`,
  `y${before}`,
  `z${behind}`,
  `Y${before} ${kind}`,
  `X${own} ${before} ${behind}`,
]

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

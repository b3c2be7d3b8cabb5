import { type AnyWord, is, mayBeName } from "../sentences/wordKinds"

/** What a word of a message does to the plan; "none" is said to the captain, or a reason. */
export const LABELS = [
  ...(["none", "time", "place", "deed", "matter", "sentence", "length"] as const),
  ...(["out", "added", "instead", "left"] as const),
] as const
export type Label = (typeof LABELS)[number]

const ROWS = 2 ** 13

/** Where what a word is known by stands. A few share a row, which does no harm and saves their names. */
function rowOf(feature: string): number {
  let hash = 0x811c9dc5
  for (let at = 0; at < feature.length; at++) hash = Math.imul(hash ^ feature.charCodeAt(at), 0x01000193)
  return ((hash ^ (hash >>> 15)) >>> 0) % ROWS
}

/** What a word is known by: its kind, its text, and its characters, or of Latin ones three at a time. */
export function rowsOf(word: AnyWord): number[] {
  if (mayBeName(word)) return ["k@", "t@"].map(rowOf)
  const kind = `k${word.kind}`
  if (is(word, "clock", "span", "hour", "date", "length", "figure")) return [kind, "t#"].map(rowOf)
  const text = word.plain.slice(0, 16)
  const isLatin = /^[a-z'’-]{3,}$/.test(text)
  const parts = isLatin
    ? Array.from(text, (_, at) => `g${`<${text}>`.slice(at, at + 3)}`)
    : Array.from(text, (one) => `c${one}`)
  return [kind, `t${text}`, ...parts].map(rowOf)
}

/** What a message does to the plan as a whole. */
export const TURNS = ["none", "off", "on"] as const

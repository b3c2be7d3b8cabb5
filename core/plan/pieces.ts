import type { Word } from "../sentences/cut"
import { is } from "../sentences/wordKinds"

/** What a word of a message does to the plan; "none" is said to the captain, or a reason. */
export const LABELS = [
  ...(["none", "time", "place", "deed", "matter", "sentence", "length"] as const),
  ...(["out", "added", "instead", "left"] as const),
] as const
export type Label = (typeof LABELS)[number]

/** Words in a row with one label. */
export type Piece<P> = {
  label: Exclude<Label, "none">
  text: string
  words: readonly Word<P>[]
  /** The rest of its clause. */
  before: string
  after: string
}

const isGap = (word: Word<unknown>) => is(word, "mark", "space")

/** The pieces of a message. */
export function piecesOf<P>(words: readonly Word<P>[], labels: readonly Label[]): Piece<P>[] {
  const pieces: Piece<P>[] = []
  const said = (from: number, to: number) =>
    words
      .slice(from, to)
      .map(({ text }) => text)
      .join("")
  for (let at = 0; at < words.length; at++) {
    const label = labels[at] ?? "none"
    if (label === "none") continue
    let end = at + 1
    while (labels[end] === label) end++
    const clauseAt = (place: number) => words[place]?.clause
    let [from, to] = [at, end]
    while (from > 0 && clauseAt(from - 1) === clauseAt(at)) from--
    while (to < words.length && clauseAt(to) === clauseAt(end - 1)) to++
    const own = words.slice(at, end)
    while (own[0] && isGap(own[0])) own.shift()
    const text = own
      .map((word) => word.text)
      .join("")
      .trim()
    if (text) pieces.push({ label, text, words: own, before: said(from, at), after: said(end, to) })
    at = end - 1
  }
  return pieces
}

/*
 * Compares two plans and lists the parts that differ, with what has gone in `from` and what has
 * come in `to`. Names and the time come first; then, if the later plan has a new wording, that
 * follows alone, or else the other parts, the matters and the written lines. Neither plan is
 * altered.
 */
import type { Person } from "../sentences/names"
import type { Plan } from "./plan"
import { tellWhen } from "./when"

const PARTS = ["place", "meetingPoint", "deed", "length"] as const

/** One thing that differs between two plans; `to` is missing where it has gone. */
export type Change = {
  part: "people" | "when" | (typeof PARTS)[number] | "matters" | "sentences"
  to?: string
  from?: string
}

/** What a message has changed in a plan. */
export function whatChanged<P extends Person>(before: Plan<P>, after: Plan<P>): Change[] {
  const namesIn = ({ people }: Plan<P>) => people.flatMap(([one]) => one?.name ?? [])
  const [names, newNames] = [namesIn(before), namesIn(after)]
  const differing = (part: Change["part"], from: readonly string[], to: readonly string[]): Change[] => {
    // Order and repeats don't count: from A, B to B, C the change is A gone and C come, while B, A
    // after A, B is no change.
    const [gone, come] = [from.filter((one) => !to.includes(one)), to.filter((one) => !from.includes(one))]
    if (gone.length + come.length === 0) return []
    return [
      { part, ...(gone.length && { from: gone.join("、") }), ...(come.length && { to: come.join("、") }) },
    ]
  }
  // An empty or missing text becomes an empty list, so a part that is newly set yields `to`
  // without `from`.
  const said = (text?: string) => (text ? [text] : [])
  const linesOf = ({ opening, sentences }: Plan<P>) => [...said(opening), ...sentences]
  const beside = [
    ...differing("people", names, newNames),
    ...differing("when", said(tellWhen(before.when)), said(tellWhen(after.when))),
  ]
  // It stands in place of all that was written.
  if (after.wording && after.wording !== before.wording)
    return [...beside, { part: "matters", to: after.wording }]
  return [
    ...beside,
    ...PARTS.flatMap((part) => differing(part, said(before[part]), said(after[part]))),
    ...differing("matters", before.matters, after.matters),
    ...differing("sentences", linesOf(before), linesOf(after)),
  ]
}

import type { Four } from "../dimensions/dimensionTest"

type CardTemplate = "spec" | "medical" | "manual" | "fieldguide" | "receipt" | "pass" | "card"

type CardSpecEntry = {
  rows: Four<readonly [label: string, value: string]>
  /** Within one test either every entry has one or none has. */
  verdict?: string
}

/** A test's result dressed up as a document: a spec sheet, a check-up, a receipt … */
type CardSpec = {
  template: CardTemplate
  /** The two-letter model code of a spec sheet. */
  unit?: string
  tagline?: string
  /** By archetype key, in the test's order. */
  byKey: Readonly<Record<string, CardSpecEntry>>
}

/** By test id. */
export type CardSpecs = Readonly<Record<string, CardSpec>>

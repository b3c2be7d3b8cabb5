import type { PersonaProbe } from "../dimensions/dimensionTest"

export type SocialFamily = "connect" | "deep" | "explore" | "drive"

/** The result of one test. */
export type Persona = {
  title: string
  /** The lead-in that the title completes. */
  kicker: string
  subtitle: string
  /** Empty for a social result that is known by its key alone: it is put together from the answers. */
  desc: string
  glyph: string
  accent: string
  blindspot: string
  matchWith: string
  quote: string
  /** The percentage said to share the result; smaller is rarer. */
  rarity: number
  /** Its place among the test's results, such as "03 / 16". */
  serial: string
  /** Of the social test only. */
  fam?: SocialFamily
  /** Of the dimension tests only. */
  key?: string
  motif?: string
}

/** A persona with the tags of the answers that led to it, or with typical ones. */
export type PersonaResult = { persona: Persona; tags: readonly string[] }

export type PersonaTest = {
  id: string
  label: string
  teaser: string
  probes: readonly PersonaProbe[]
  /** Scores the tags of the chosen options, one for each question. */
  build: (answers: readonly string[]) => Persona
  /** Of all its results, in the order of their serials. */
  resultKeys: readonly string[]
  personaOf: (resultKey: string) => Persona | null
  tagsOf: (resultKey: string) => string[]
}

/** What is stored and sent for a result. The hand-built tests have no keys, and go by their titles. */
export const resultKeyOf = ({ key, title }: Pick<Persona, "key" | "title">): string => key || title

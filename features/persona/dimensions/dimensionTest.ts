/** The five colours an archetype may wear. The four archetypes of one test never share one. */
export const ACCENTS = {
  clay: "#cf8a64",
  mist: "#8fa9c4",
  sage: "#83b08c",
  gold: "#d6b46c",
  red: "#9b1e26",
} as const

type Accent = (typeof ACCENTS)[keyof typeof ACCENTS]

export type Four<T> = readonly [T, T, T, T]

export type PersonaProbe = {
  id: string
  emoji: string
  /** Ends in "——", which the test screen strips. */
  q: string
  sub: string
  /** `tag` is what the scorer reads and what the poster prints. */
  opts: readonly { t: string; tag: string }[]
}

export type DimensionArchetype = {
  /** Stored and sent as the member's result: changing one orphans those results. */
  key: string
  title: string
  sub: string
  desc: string
  accent: Accent
  blindspot: string
  /** Who suits the member, " —— ", and why. */
  matchWith: string
  quote: string
  /** The percentage said to share the result. Set by hand, never measured. */
  rarity: number
}

export type DimensionTest = {
  id: string
  label: string
  teaser: string
  /** The lead-in that the result's title completes. */
  kicker: string
  /** `tone` is a brief for whoever draws the poster; no screen shows it. */
  share: { motif: string; tone: string }
  /** Their order decides ties and serials. */
  archetypes: Four<DimensionArchetype>
  probes: readonly PersonaProbe[]
  /** Option tag to archetype key. The tags of one archetype stand in question order. */
  score: Readonly<Record<string, string>>
}

type WrittenProbe = Omit<PersonaProbe, "opts"> & { opts: Four<readonly [text: string, tag: string]> }
type WrittenTest = Omit<DimensionTest, "probes" | "score"> & { probes: readonly WrittenProbe[] }

/** Completes a test as it is written down: in every question the nth option votes for the nth archetype. */
export function dimensionTest({ probes, ...test }: WrittenTest): DimensionTest {
  const votes = test.archetypes.flatMap(({ key }, place) =>
    probes.flatMap(({ opts }) => opts.slice(place, place + 1).map(([, tag]) => [tag, key] as const)),
  )
  return {
    ...test,
    probes: probes.map((probe) => ({ ...probe, opts: probe.opts.map(([t, tag]) => ({ t, tag })) })),
    score: Object.fromEntries(votes),
  }
}

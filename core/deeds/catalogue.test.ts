/*
 * Guards the written catalogue and the rules that assemble it. Most tests run over the real deeds
 * and pin their totals, text lengths and links, so that adding or changing a deed can mean
 * updating numbers here. The last one uses made-up tables to check which decision a deed receives.
 */
import { assembleDeed, proposal } from "./assembly"
import * as catalogue from "./catalogue"
import { CHAIN_BY_DEED_ID } from "./chains"
import { COMMUNITY_SOURCE, type Deed, type DeedDecision, NO_FIXED_COST } from "./deed"
import { matchesDeedMode, matchesDeedRadius } from "./vocabulary"

const { ALL_DEEDS, VERIFIED_DEEDS } = catalogue

/**
 * Lays each decision's fields beside the deed's own, so that tests can look up either kind by
 * name.
 */
const written = ALL_DEEDS.map((deed) => ({ ...deed, ...deed.decision }))

function tally(field: keyof (typeof written)[number]) {
  const counts: Record<string, number> = {}
  for (const deed of written) counts[String(deed[field])] = (counts[String(deed[field])] ?? 0) + 1
  return counts
}

test("the catalogue holds exactly the deeds that the chains walk, and counts them honestly", () => {
  // Map keys are unique, so an id used twice in the catalogue would fail here as well.
  expect(ALL_DEEDS.map(({ id }) => id).sort()).toEqual([...CHAIN_BY_DEED_ID.keys()].sort())
  expect(catalogue).toMatchObject({
    DEEDS_CURATED: 100,
    DEEDS_VERIFIED: 36,
    DEEDS_COMMUNITY: 64,
    DEEDS_ACTION_READY: 100,
    DEEDS_VERIFIED_ACTION_READY: 36,
    DEEDS_COMMUNITY_SCENE_REFERENCED: 53,
  })
  // Each of these three tallies adds up to the 100 deeds; one without the field would appear under
  // "undefined".
  expect(tally("category")).toEqual({ daily: 44, ritual: 23, cross: 13, season: 9, nearby: 7, sport: 4 })
  expect(tally("school")).toEqual({ ZUR: 13, DOD: 13, BOTH: 74 })
  expect(tally("crew")).toEqual({ 1: 4, 2: 67, 6: 29 })
  // A deed is solo exactly when its crew is 1.
  expect(written.filter(({ crew, mode }) => (crew === 1) !== (mode === "solo"))).toEqual([])
})

test.each([
  ["title", 7, 17],
  ["blurb", 22, 87],
  ["shoutSeed", 23, 46],
  ["window", 5, 39],
  ["cost", 4, 13],
  ["firstStep", 19, 25],
  ["notice", 19, 28],
] as const)("every %s is its own and fits the card, at %i to %i characters", (field, least, most) => {
  // A missing field adds nothing to the list. NO_FIXED_COST is left out because several deeds may
  // share it.
  const texts = written.flatMap((deed) => deed[field] ?? []).filter((text) => text !== NO_FIXED_COST)
  expect(texts.filter(({ length }) => length < least || length > most)).toEqual([])
  // indexOf finds the first occurrence, so any later copy of a text is listed.
  expect(texts.filter((text, index) => texts.indexOf(text) !== index)).toEqual([])
})

test("every seed ends in a question", () => {
  expect(ALL_DEEDS.filter(({ shoutSeed }) => !shoutSeed.endsWith("？"))).toEqual([])
})

test("only verified deeds link a page of their own, and a setting is shown at both universities", () => {
  // Equality works both ways: every verified deed has an https link, and no community deed has
  // one.
  expect(ALL_DEEDS.filter(({ sourceUrl }) => sourceUrl?.startsWith("https://"))).toEqual(VERIFIED_DEEDS)
  for (const { sceneReferences } of ALL_DEEDS)
    if (sceneReferences) expect(sceneReferences.map(({ label }) => label.slice(0, 2))).toEqual(["zu", "北大"])
})

test("the filters count a deed that suits either way twice, and one without a decision only under ALL", () => {
  // The empty object stands for a deed without a decision and makes 101 under ALL.
  const deeds = [...ALL_DEEDS, {}]
  const modes = ["ALL", "solo", "companion", "either"] as const
  const radii = ["ALL", "campus", "campus_edge", "city_half_day"] as const
  // Solo and companion add up to 124, which is the 100 deeds plus the 24 that suit either way and
  // count in both.
  expect(modes.map((mode) => deeds.filter((deed) => matchesDeedMode(deed, mode)).length)).toEqual([
    101, 28, 96, 24,
  ])
  // The three radii don't overlap: 76, 19 and 5 make 100.
  expect(radii.map((radius) => deeds.filter((deed) => matchesDeedRadius(deed, radius)).length)).toEqual([
    101, 76, 19, 5,
  ])
})

test("a deed keeps what it carries, and never takes a decision from the other kind's table", () => {
  const decision = (firstStep: string): DeedDecision => ({
    mode: "solo",
    radius: "campus",
    time: "",
    cost: "",
    firstStep,
    notice: "",
  })
  const verified: Deed = {
    id: "walk",
    title: "",
    school: "BOTH",
    crew: 1,
    category: "daily",
    blurb: "",
    shoutSeed: "",
    source: "校报",
    verified: true,
  }
  const tables = {
    verifiedDecisions: {},
    communityDecisions: { walk: decision("listed") },
    sceneReferences: {},
  }

  // The community table lists the same id, yet the verified deed gets nothing from it. The strict
  // comparison would also reject a decision key set to undefined.
  expect(assembleDeed(verified, tables)).toStrictEqual(verified)
  // proposal overrides the source and the verified flag, and that flag switches the lookup to the
  // community table.
  expect(assembleDeed(proposal(verified), tables)).toMatchObject({
    source: COMMUNITY_SOURCE,
    verified: false,
    decision: { firstStep: "listed" },
  })
  expect(assembleDeed(proposal({ ...verified, decision: decision("own") }), tables).decision?.firstStep).toBe(
    "own",
  )
})

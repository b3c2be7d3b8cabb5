/*
 * Checks how address parameters become a view and how filters count and mark deeds, using real
 * entries of the catalogue, so a change to those entries can move the expected numbers.
 */
import { DEED_BY_ID } from "@/core/deeds/catalogue"
import { type DeedsParams, isExplorationMatch, offeredChains, viewFromParams } from "./deedFilters"

const ALL = { school: "ALL", category: "ALL", mode: "ALL", radius: "ALL" } as const

// The names constructor and toString exist on every plain object, so they show that neither lookup
// finds inherited members. BOTH is a school of deeds but no filter option, and falls back to ALL.
test.each<[DeedsParams, object]>([
  [
    { deed: "both-midnight-walk", school: "DOD", chain: "other" },
    { filters: ALL, chainId: "lamplit-night", focusedDeedId: "both-midnight-walk" },
  ],
  [
    { deed: "constructor", school: "DOD", category: "sport", mode: "solo", radius: "campus" },
    { filters: { school: "DOD", category: "sport", mode: "solo", radius: "campus" } },
  ],
  [{ school: "BOTH", category: "toString", mode: "either", radius: "moon" }, { filters: ALL }],
])("the parameters %j", (params, view) => {
  expect(viewFromParams(params)).toEqual(view)
})

test("a school's filter counts its own deeds and those of both, and only way and radius mark a station", () => {
  const night = (school: "ZUR" | "DOD") => offeredChains({ ...ALL, school })[0]?.matchCount
  // Four of the five stations are open to DOD; the remaining one belongs to ZUR alone.
  expect([night("ZUR"), night("DOD")]).toEqual([5, 4])

  const deed = DEED_BY_ID.get("zur-yejiaxuan-allnight")!
  expect(isExplorationMatch(deed, { ...ALL, school: "ZUR" })).toBe(false)
  expect(isExplorationMatch(deed, { ...ALL, radius: "campus" })).toBe(true)
  // The radius fits, as the line before shows, so it is the school that turns this deed down.
  expect(isExplorationMatch(deed, { ...ALL, radius: "campus", school: "DOD" })).toBe(false)
})

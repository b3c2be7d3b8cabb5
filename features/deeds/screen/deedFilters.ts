/*
 * Holds the rules of the deeds page's filters without any state of its own. Address parameters are
 * turned into a view; its filters then reduce the chains to those with at least one matching
 * station, and one of these is picked to be shown. Counting chains and marking stations go through
 * the same match, so a marked station is also one that was counted. School is tested separately as
 * well, because the category counts need it alone.
 */
import { ALL_DEEDS, DEED_BY_ID } from "@/core/deeds/catalogue"
import { CHAIN_BY_DEED_ID, DEED_CHAINS, type DeedChain } from "@/core/deeds/chains"
import type { Deed, DeedCategory } from "@/core/deeds/deed"
import { DEED_CATEGORIES, matchesDeedMode, matchesDeedRadius } from "@/core/deeds/vocabulary"

export const SCHOOL_FILTER_OPTIONS = [
  { value: "ALL", label: "全部" },
  { value: "ZUR", label: "zu" },
  { value: "DOD", label: "北大" },
] as const

export const MODE_FILTER_OPTIONS = [
  { value: "ALL", label: "不限方式" },
  { value: "solo", label: "独自先试" },
  { value: "companion", label: "约人同行" },
] as const

export const RADIUS_FILTER_OPTIONS = [
  { value: "ALL", label: "不限半径" },
  { value: "campus", label: "校园内" },
  { value: "campus_edge", label: "校门附近" },
  { value: "city_half_day", label: "城市半日" },
] as const

/** They decide which chains are offered, and never hide a station of the one that is shown. */
export type DeedFilters = {
  school: (typeof SCHOOL_FILTER_OPTIONS)[number]["value"]
  category: DeedCategory | "ALL"
  mode: (typeof MODE_FILTER_OPTIONS)[number]["value"]
  radius: (typeof RADIUS_FILTER_OPTIONS)[number]["value"]
}

/**
 * These come from the address as free strings, so they may be missing or hold anything until
 * viewFromParams has read them.
 */
export type DeedsParams = Partial<Record<keyof DeedFilters | "deed" | "chain", string>>

export type DeedsView = { filters: DeedFilters; chainId?: string; focusedDeedId?: string }

const NO_FILTERS: DeedFilters = { school: "ALL", category: "ALL", mode: "ALL", radius: "ALL" }

/**
 * A missing or unknown value becomes ALL, so a stale link widens the choice instead of failing: a
 * radius of moon gives ALL.
 */
const optionOf = <Value>(options: readonly { value: Value }[], given: string | undefined) =>
  options.find(({ value }) => value === given)?.value ?? "ALL"

/** A deed of the catalogue outweighs all other parameters. */
export function viewFromParams({ deed = "", chain, school, category, mode, radius }: DeedsParams): DeedsView {
  // A deed that belongs to no chain is dropped here, and the other parameters are read as if it
  // had not been given.
  const ownChain = CHAIN_BY_DEED_ID.get(deed)
  // The filters are cleared so that none of them can take the linked deed's chain out of the
  // offer, which would put another chain in its place.
  if (ownChain) return { filters: NO_FILTERS, chainId: ownChain.id, focusedDeedId: deed }
  const filters: DeedFilters = {
    school: optionOf(SCHOOL_FILTER_OPTIONS, school),
    category: DEED_CATEGORIES.find((known) => known === category) ?? "ALL",
    mode: optionOf(MODE_FILTER_OPTIONS, mode),
    radius: optionOf(RADIUS_FILTER_OPTIONS, radius),
  }
  // The chain id is passed on unchecked; shownChain falls back to the first offered chain when it
  // matches none.
  return { filters, chainId: chain }
}

const matchesSchool = (deed: Deed, school: DeedFilters["school"]) =>
  school === "ALL" || deed.school === school || deed.school === "BOTH"

/**
 * All four conditions must hold for the same deed. A chain with one sport deed and another,
 * different deed on campus does not match sport and campus together.
 */
const matchesFilters = (deed: Deed, { school, category, mode, radius }: DeedFilters) =>
  matchesSchool(deed, school) &&
  (category === "ALL" || deed.category === category) &&
  matchesDeedMode(deed, mode) &&
  matchesDeedRadius(deed, radius)

export const deedsOfSchool = (school: DeedFilters["school"]): Deed[] =>
  ALL_DEEDS.filter((deed) => matchesSchool(deed, school))

/**
 * An id without a catalogue entry is skipped, so the result can be shorter than deedIds and later
 * stations then move up one place.
 */
export const stationsOf = ({ deedIds }: DeedChain): Deed[] =>
  deedIds.flatMap((id) => DEED_BY_ID.get(id) ?? [])

/** School and category alone mark no station. */
export const isExplorationMatch = (deed: Deed, filters: DeedFilters): boolean =>
  (filters.mode !== "ALL" || filters.radius !== "ALL") && matchesFilters(deed, filters)

export type OfferedChain = { chain: DeedChain; matchCount: number }

/**
 * The counts are taken first and chains with none are dropped afterwards. The order of DEED_CHAINS
 * is kept, and it decides which chain stands in as the first.
 */
export const offeredChains = (filters: DeedFilters): OfferedChain[] =>
  DEED_CHAINS.map((chain) => ({
    chain,
    matchCount: stationsOf(chain).filter((deed) => matchesFilters(deed, filters)).length,
  })).filter(({ matchCount }) => matchCount > 0)

/** The first one stands in while the filters leave out the member's choice. */
export const shownChain = (
  offered: readonly OfferedChain[],
  chainId: string | undefined,
): DeedChain | undefined => (offered.find(({ chain }) => chain.id === chainId) ?? offered[0])?.chain

// All the deeds' texts come with this file: only screens that load on demand may import it.

import { assembleDeed } from "./assembly"
import type { Deed } from "./deed"
import { BOTH_DEEDS } from "./tables/bothDeeds"
import { COMMUNITY_DEED_DECISIONS } from "./tables/communityDecisions"
import { COMMUNITY_DEEDS } from "./tables/communityDeeds"
import { DOD_DEEDS } from "./tables/dodDeeds"
import { COMMUNITY_SCENE_REFERENCES } from "./tables/sceneReferences"
import { VERIFIED_DEED_DECISIONS } from "./tables/verifiedDecisions"
import { ZUR_DEEDS } from "./tables/zurDeeds"

/**
 * assembleDeed picks one of the two decision tables by a deed's verified flag; scene references
 * are looked up for either kind.
 */
const SIDE_TABLES = {
  verifiedDecisions: VERIFIED_DEED_DECISIONS,
  communityDecisions: COMMUNITY_DEED_DECISIONS,
  sceneReferences: COMMUNITY_SCENE_REFERENCES,
}

/**
 * Assembled once, when the module loads. The order of the four tables is the order of the list and
 * of everything filtered from it.
 */
export const ALL_DEEDS: readonly Deed[] = [...ZUR_DEEDS, ...DOD_DEEDS, ...BOTH_DEEDS, ...COMMUNITY_DEEDS].map(
  (deed) => assembleDeed(deed, SIDE_TABLES),
)

/**
 * For a repeated id the Map would keep the later deed, so ids must be unique across all four
 * tables.
 */
export const DEED_BY_ID: ReadonlyMap<string, Deed> = new Map(ALL_DEEDS.map((deed) => [deed.id, deed]))

export const VERIFIED_DEEDS: readonly Deed[] = ALL_DEEDS.filter((deed) => deed.verified)

export const DEEDS_CURATED = ALL_DEEDS.length
export const DEEDS_VERIFIED = VERIFIED_DEEDS.length
/**
 * Whatever isn't verified counts as community.
 */
export const DEEDS_COMMUNITY = DEEDS_CURATED - DEEDS_VERIFIED
export const DEEDS_ACTION_READY = ALL_DEEDS.filter((deed) => deed.decision).length
export const DEEDS_VERIFIED_ACTION_READY = VERIFIED_DEEDS.filter((deed) => deed.decision).length
/**
 * An empty list of references doesn't count, since its length is 0.
 */
export const DEEDS_COMMUNITY_SCENE_REFERENCED = ALL_DEEDS.filter(
  (deed) => !deed.verified && deed.sceneReferences?.length,
).length

import { CHAIN_STOPS, type FiveStops } from "./chainStops"
import { CHAIN_TEXTS, type ChainTexts } from "./chainTexts"

/** Five deeds through which two people grow closer, the lightest first. */
export type DeedChain = ChainTexts & { id: string; deedIds: FiveStops }

export const DEEDS_RELATIONSHIP_CHAINS_MARKER = "deeds_relationship_chains_v1"

/** With their texts, for screens. What runs at start-up takes the ids from `chainStops.ts`. */
export const DEED_CHAINS: readonly DeedChain[] = CHAIN_STOPS.map((stops) => ({
  ...stops,
  ...CHAIN_TEXTS[stops.id],
}))

export const CHAIN_BY_DEED_ID: ReadonlyMap<string, DeedChain> = new Map(
  DEED_CHAINS.flatMap((chain) => chain.deedIds.map((deedId) => [deedId, chain] as const)),
)

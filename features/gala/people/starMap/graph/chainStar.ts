import type { GalaTicket } from "../../../records/wall"
import type { GalaRelationshipDepth } from "../../../rules/relationships"

/** Somebody on the orbit round the member. */
export type ChainStar = {
  ticket: GalaTicket
  /** Absent for somebody who is only suggested. */
  depth?: GalaRelationshipDepth
  isSelected: boolean
  /** The filter hides the relationship. */
  isDimmed: boolean
}

/** A star's place is kept apart from the rest, so that dragging one draws no other anew. */
export type PlacedStar = { star: ChainStar; x: number; y: number }

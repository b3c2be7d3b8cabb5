import type { GalaTone } from "../../look/GalaCopy"
import { GOLD, INK, ZUR_BLUE } from "../../look/palette"
import type { GalaTicket } from "../../records/wall"
import type { GalaRelationshipDepth } from "../../rules/relationships"

export const DEPTHS = [1, 2, 3, 4] as const

/** `color` is for lines and discs, `tone` for words: the gold of a line is too pale to be read. */
export const DEPTH_LOOKS: Record<GalaRelationshipDepth, { color: string; tone: GalaTone }> = {
  1: { color: ZUR_BLUE, tone: "blue" },
  2: { color: ZUR_BLUE, tone: "blue" },
  3: { color: GOLD, tone: "gold" },
  4: { color: INK, tone: "ink" },
}

export const starName = (ticket: GalaTicket | undefined): string => ticket?.name || ticket?.classLabel || ""

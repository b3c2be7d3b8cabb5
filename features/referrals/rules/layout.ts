/*
 * Derives the columns, widths and heights of the referral pages from the available width. The
 * other column counts build on that of the wall, and card widths and media heights follow from the
 * columns.
 */
import { clamp } from "@/core/numbers"

export type WallLayout = "cards" | "list"

export const COLUMN_GAP = 12

/** Below this width, tabs and post buttons stand two to a line. */
export const ROOMY_WIDTH = 520
export const TWO_COLUMNS_WIDTH = 640
const THREE_COLUMNS_WIDTH = 960
const FOUR_COLUMNS_WIDTH = 1280

export function getReferralWallColumns(width: number, layout: WallLayout): number {
  if (layout === "list") return 1
  // One column plus one for each breakpoint reached: 1000 passes 640 and 960, so it gives 3.
  return (
    1 + [TWO_COLUMNS_WIDTH, THREE_COLUMNS_WIDTH, FOUR_COLUMNS_WIDTH].filter((from) => width >= from).length
  )
}

export const getReferralCompanyBoardColumns = (width: number): number =>
  getReferralWallColumns(width, "cards")

export const getReferralCompanyOfferColumns = (width: number): number =>
  getReferralWallColumns(width, "cards")

/**
 * Never more columns than pictures, and still 1 where there are none.
 */
export const getReferralGalleryColumns = (width: number, imageCount: number): number =>
  Math.max(1, Math.min(3, imageCount, getReferralWallColumns(width, "cards")))

export const getReferralSidePadding = (width: number): number => (width >= ROOMY_WIDTH ? 20 : 14)

/**
 * For 700 and two columns: 700 - 40 - 12 = 648, so 324 each.
 */
export const getReferralCardWidth = (width: number, columns: number): number =>
  Math.floor((width - 2 * getReferralSidePadding(width) - COLUMN_GAP * (columns - 1)) / columns)

export function getReferralWallCardMinHeight(columns: number): number {
  if (columns >= 4) return 400
  return columns === 3 ? 414 : 428
}

export function getReferralWallMediaHeight(columns: number, cardWidth = 0): number {
  if (columns < 4) return columns === 3 ? 174 : 190
  return clamp(Math.round(cardWidth * 0.48), 158, 210)
}

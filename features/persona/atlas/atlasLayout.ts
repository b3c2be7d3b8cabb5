import { clamp } from "@/core/numbers"

export const CARD_GAP = 10
const WIDEST_WALL = 920
const SIDE_MARGIN = 16
const PHONE_WIDTH = 390

/** The width of the page's column, which has margins of its own. */
export const ATLAS_PAGE_WIDTH = WIDEST_WALL + 40

export function atlasLayout(reportedWidth: number) {
  const windowWidth = reportedWidth || PHONE_WIDTH
  const contentWidth = clamp(windowWidth - 2 * SIDE_MARGIN, 0, WIDEST_WALL)
  const columns = windowWidth >= 900 ? 3 : windowWidth >= 620 ? 2 : 1
  return { contentWidth, columns, cardWidth: Math.floor((contentWidth - CARD_GAP * (columns - 1)) / columns) }
}

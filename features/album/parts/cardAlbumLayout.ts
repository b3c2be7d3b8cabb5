export const CARD_ALBUM_MAX_CONTENT_WIDTH = 1280
export const CARD_ALBUM_GRID_GAP = 8
/** On each side. */
export const CARD_ALBUM_PANEL_PADDING = 16
/** Both sides together. */
const CARD_ALBUM_PANEL_BORDER = 2
const CARD_ALBUM_TARGET_CARD_WIDTH = 148
const CARD_ALBUM_MAX_COLUMNS = 7

const USUAL_PHONE_WIDTH = 390

export type CardAlbumLayout = {
  contentPadding: number
  maxContentWidth: number
  columns: number
  cardWidth: number
}

/** The grid that all cards of the album share. `nativePhone` keeps a narrow window to two large cards a row. */
export function cardAlbumLayoutForWidth(given: number, { nativePhone = false } = {}): CardAlbumLayout {
  const width = Number.isFinite(given) && given > 0 ? given : USUAL_PHONE_WIDTH
  const isNarrow = width < 520
  const contentPadding = isNarrow ? 14 : 20
  const frame = 2 * (contentPadding + CARD_ALBUM_PANEL_PADDING) + CARD_ALBUM_PANEL_BORDER
  const available = Math.max(0, Math.min(width, CARD_ALBUM_MAX_CONTENT_WIDTH) - frame)
  const fitting = Math.floor(
    (available + CARD_ALBUM_GRID_GAP) / (CARD_ALBUM_TARGET_CARD_WIDTH + CARD_ALBUM_GRID_GAP),
  )
  const columns =
    nativePhone && isNarrow ? 2 : Math.max(width < 360 ? 2 : 3, Math.min(CARD_ALBUM_MAX_COLUMNS, fitting))
  const cardWidth = Math.floor((available - CARD_ALBUM_GRID_GAP * (columns - 1)) / columns)
  return { contentPadding, maxContentWidth: CARD_ALBUM_MAX_CONTENT_WIDTH, columns, cardWidth }
}

import { clamp } from "@/core/numbers"
import { DIM_CARD_ASPECT_RATIO, litCardDims } from "@/features/persona/personaCardArt"

export const SLOT_GAP = 7
/** The screen's margins, the panel's padding and its border. */
const BESIDE_SLOTS = 74
const WIDEST_SLOT = 148
const NARROWEST_SLOT = 44
const ROOMY_WINDOW = 520
const NARROW_WINDOW = 360

/** How many cards stand side by side in a window of this width, and their size. */
export function albumSlots(windowWidth: number, maxContentWidth = windowWidth) {
  const usable = Math.max(0, Math.min(windowWidth, maxContentWidth) - BESIDE_SLOTS)
  const isRoomy = windowWidth >= ROOMY_WINDOW
  const fitting = Math.floor((usable + SLOT_GAP) / (WIDEST_SLOT + SLOT_GAP))
  const count = isRoomy ? clamp(fitting, 5, 10) : windowWidth < NARROW_WINDOW ? 2 : 3
  const share = Math.floor((usable - (count - 1) * SLOT_GAP) / count)
  const width = isRoomy ? Math.min(share, WIDEST_SLOT) : Math.max(share, NARROWEST_SLOT)
  return { count, width, height: Math.round(width / DIM_CARD_ASPECT_RATIO) }
}

/** What fills the slots: cards, then one tile for the `rest` of those done, then blanks. */
export function albumContent(litDims: readonly string[], done: number, slots: number) {
  const cards = litCardDims(litDims, done > slots ? slots - 1 : slots)
  const rest = Math.max(0, done - cards.length)
  return { cards, rest, blanks: slots - cards.length - (rest > 0 ? 1 : 0) }
}

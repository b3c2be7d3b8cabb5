/**
 * Holds the top bar's measurements for three window widths and picks one set. A width goes through
 * sizeClassFor to a class name, and barSizes turns that name into its row of numbers. Both types
 * are derived from the table, so a new row widens them by itself.
 */
const BAR_SIZES = {
  regular: {
    wordmark: 19,
    tagline: 9,
    taglineSpacing: 1.5,
    hit: 40,
    circle: 36,
    back: 32,
    gap: 10,
    minHeight: 0,
    glyphs: { create: 20, search: 22, channel: 21 },
    avatar: { emoji: 17, initial: 12 },
  },
  narrow: {
    wordmark: 16,
    tagline: 8,
    taglineSpacing: 1,
    hit: 32,
    circle: 30,
    back: 30,
    gap: 6,
    minHeight: 0,
    glyphs: { create: 17, search: 19, channel: 18 },
    avatar: { emoji: 15, initial: 12 },
  },
  wide: {
    wordmark: 28,
    tagline: 9,
    taglineSpacing: 2,
    hit: 40,
    circle: 36,
    back: 34,
    gap: 10,
    minHeight: 70,
    glyphs: { create: 20, search: 22, channel: 21 },
    avatar: { emoji: 17, initial: 12 },
  },
} as const

export type SizeClass = keyof typeof BAR_SIZES
export type BarSizes = (typeof BAR_SIZES)[SizeClass]

/** A window that hasn't been measured yet is 0 wide and counts as regular. */
export function sizeClassFor(windowWidth: number): SizeClass {
  // The bounds are 360 and 760: 359 is narrow, 360 and 759 are regular, 760 is wide.
  if (windowWidth >= 760) return "wide"
  return windowWidth > 0 && windowWidth < 360 ? "narrow" : "regular"
}

export const barSizes = (sizeClass: SizeClass): BarSizes => BAR_SIZES[sizeClass]

// The grid of a persona poster. Every length is in layout units, from the top left corner.
import { BRAND } from "@/shell/links/brand"

export const PROFILE_POSTER_WIDTH = 344
export const PROFILE_POSTER_HEIGHT = 548
/** Pixels of the exported picture for each layout unit. */
export const PROFILE_POSTER_EXPORT_SCALE = 2

export const PROFILE_POSTER_RARITY_ACCENT = "#a51f2d"
export const PROFILE_POSTER_BRAND_REVERSE_INK = "#fff8eb"
export const PROFILE_POSTER_BRAND_DIVIDER = "#a89d87"
export const PROFILE_POSTER_EXCLUSIVE_GOLD = "#f0c96f"
export const PROFILE_POSTER_EXCLUSIVE_LABEL = "清北校友专属"
export const PROFILE_POSTER_BRAND_SIGNATURE = `${BRAND} · ${PROFILE_POSTER_EXCLUSIVE_LABEL}`

export const PROFILE_POSTER_LAYOUT = {
  title: { x: 42, top: 68, width: 138 },
  rule: { x: 42, top: 121, width: 104 },
  english: { x: 42, top: 127, width: 138 },
  kicker: { x: 42, top: 145, width: 138 },
  subtitle: { x: 42, top: 163, width: 138 },
  badge: { x: 47, top: 207, width: 120, height: 58, labelCenterY: 220, valueCenterY: 244 },
  quote: { x: 56, top: 401, width: 226, maxHeight: 66 },
  tags: { top: 481, left: [25, 100, 175, 250], width: 60, height: 24, textOffsetY: -1.5 },
  footer: {
    titleX: 69,
    titleTop: 510,
    titleHeight: 19,
    metaX: 69,
    metaTop: 529,
    metaHeight: 14,
    textWidth: 172,
    serialX: 292,
    serialTop: 520,
    serialHeight: 12,
  },
} as const

/** `size` is the preferred size, `minSize` the smallest that fitting may choose. */
export const PROFILE_POSTER_TYPE = {
  title: { size: 26, lineHeight: 31, minSize: 20 },
  english: { size: 7.5, lineHeight: 10, minSize: 6.4, letterSpacing: 0.9 },
  kicker: { size: 11, lineHeight: 15, minSize: 9 },
  subtitle: { size: 12.5, lineHeight: 17, minSize: 10.5 },
  badgeLabel: { size: 7.5, lineHeight: 10 },
  badgeValue: { size: 9, lineHeight: 12 },
  badgeMetric: { size: 18, lineHeight: 21 },
  badgeSuffix: { size: 9, lineHeight: 12 },
  quote: { size: 14, lineHeight: 22, minSize: 11.5 },
  tag: { size: 7.5, lineHeight: 10, minSize: 6.5 },
  footerTitle: { size: 15, lineHeight: 19 },
  footerMeta: { size: 7.8, lineHeight: 14, letterSpacing: 0.2 },
  footerExclusive: { size: 10.5, lineHeight: 14, letterSpacing: 0.2 },
  footerSerial: { size: 9, lineHeight: 12, letterSpacing: 0.5 },
} as const

/** What a test's background asks to have added to the tops of the layout; `contentTop` moves all of them. */
export type PosterOffsets = { contentTop: number; quoteTop: number; tagsTop: number; footerTitleTop: number }

const OFFSETS_BY_DIM = new Map<string | undefined, Partial<PosterOffsets>>([
  ["conflict", { contentTop: -8 }],
  ["friendship", { contentTop: -8 }],
  ["futurefear", { quoteTop: 4 }],
])

export const profilePosterOffsets = (dim: string | undefined): PosterOffsets => ({
  contentTop: 0,
  quoteTop: 0,
  tagsTop: 0,
  footerTitleTop: 0,
  ...OFFSETS_BY_DIM.get(dim),
})

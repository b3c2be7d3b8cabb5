import * as v from "valibot"
import { statedText } from "./queries/recordFields"
import { coerceHighlights } from "./textLists"

/** Lengths are in UTF-16 units. */
export const HIGHLIGHT_LIMITS = {
  headline: { length: 28 },
  points: { entries: 6, length: 24 },
  interests: { entries: 4, length: 28 },
} as const

const lines = v.pipe(v.optional(v.unknown(), []), v.transform(coerceHighlights))
export const HighlightsSchema = v.object({ headline: statedText, points: lines, interests: lines })

/** What the member's name card tells of their experience. */
export type Highlights = v.InferOutput<typeof HighlightsSchema>

/** Interests alone don't make highlights: the card had too little to draw on. */
export const isThinDraft = ({ headline, points }: Highlights) => !headline.trim() && points.length === 0

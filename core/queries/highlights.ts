import * as v from "valibot"
import { postAction } from "../api/actions"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { coerceHighlights } from "../textLists"
import { looseText } from "./readableList"
import { serverQuery } from "./serverQuery"

const PATH = "/api/me/highlights"
const FRESH_MS = 60_000

/** Lengths are in UTF-16 units. */
export const HIGHLIGHT_LIMITS = {
  headline: { length: 28 },
  points: { entries: 6, length: 24 },
  interests: { entries: 4, length: 28 },
} as const

const lines = v.pipe(v.optional(v.unknown(), []), v.transform(coerceHighlights))
const HighlightsSchema = v.object({ headline: looseText, points: lines, interests: lines })

/** What the member's name card tells of their experience. */
export type Highlights = v.InferOutput<typeof HighlightsSchema>

export const highlightsQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", userId || SIGNED_OUT_OWNER, "highlights"],
    path: PATH,
    schema: HighlightsSchema,
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
  })

/** Has the assistant draw the highlights anew from the member's card. */
export const regenerateHighlights = async (): Promise<Highlights> =>
  v.parse(HighlightsSchema, await postAction(PATH, { regenerate: true }))

/** Interests alone don't make highlights: the card had too little to draw on. */
export const isThinDraft = ({ headline, points }: Highlights) => !headline.trim() && points.length === 0

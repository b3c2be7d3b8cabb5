import * as v from "valibot"
import { listOrNone, looseText } from "@/core/queries/recordFields"

export const GALA_MESSAGE_PATH = "/api/gala/broadcast-message"
export const GALA_MESSAGE_REVIEW_PATH = "/api/gala/broadcast-message/review"

/** In UTF-16 units. */
export const GALA_MESSAGE_LENGTH = { least: 2, most: 80 }

/** Others would make an empty slide. */
export const hasWords = (content: string): boolean => /[\p{L}\p{N}]/u.test(content)

export const GALA_MESSAGE_DECISIONS = ["approved", "rejected", "archived"] as const
export const GALA_MESSAGE_STATUSES = ["pending", ...GALA_MESSAGE_DECISIONS] as const
export type GalaMessageDecision = (typeof GALA_MESSAGE_DECISIONS)[number]

const GalaBroadcastMessageSchema = v.object({
  id: v.string(),
  content: looseText,
  /** One of `GALA_MESSAGE_STATUSES`; another is shown as it came. */
  status: looseText,
  /** Only in the host's list. */
  classLabel: looseText,
})

export const GalaMessageListSchema = v.fallback(listOrNone(GalaBroadcastMessageSchema), [])

export type GalaBroadcastMessage = v.InferOutput<typeof GalaBroadcastMessageSchema>

/** What the host can make of a message, by its status. */
export const OPEN_DECISIONS: Record<string, GalaMessageDecision[]> = {
  pending: ["approved", "rejected"],
  approved: ["archived"],
}

import * as v from "valibot"
import { looseFlag, looseText } from "@/core/queries/readableList"

const text = v.fallback(v.optional(v.string()), undefined)

const VerificationSchema = v.object({
  verifiedAt: text,
  validUntil: text,
  accessRule: text,
  registrationState: text,
})

/** The catalog is gathered from other people's pages: a field of the wrong type counts as absent. */
export const CatalogActivitySchema = v.object({
  id: v.string(),
  title: v.string(),
  /** The place band: "zu", "北大", "北京校外", "京", "京津" or any other. */
  school: text,
  /** The service's short wording of the time, with "今天" or "明天" where that holds. */
  when: looseText,
  location: text,
  speaker: text,
  org: text,
  category: text,
  tag: text,
  url: text,
  startsAt: text,
  endsAt: text,
  sourceUpdatedAt: text,
  sourceObservedAt: text,
  entryGuide: text,
  transitGuide: text,
  /** Time, place and access are verified, so that company can be sought for it. */
  companionEligible: looseFlag,
  companionVerification: v.fallback(v.optional(VerificationSchema), undefined),
})

type Read = v.InferOutput<typeof CatalogActivitySchema>

export type CatalogActivity = Pick<Read, "id" | "title" | "when" | "companionEligible"> & Partial<Read>

/** The current catalog, or the archive. */
export type ActivityScope = "now" | "past"

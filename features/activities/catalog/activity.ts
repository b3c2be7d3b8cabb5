import * as v from "valibot"
import { looseFlag, looseText, optionalText, orUndefined } from "@/core/queries/recordFields"

const VerificationSchema = v.object({
  verifiedAt: optionalText,
  validUntil: optionalText,
  accessRule: optionalText,
  registrationState: optionalText,
})

/** The catalog is gathered from other people's pages: a field of the wrong type counts as absent. */
export const CatalogActivitySchema = v.object({
  id: v.string(),
  title: v.string(),
  /** The place band: "zu", "北大", "北京校外", "京", "京津" or any other. */
  school: optionalText,
  /** The service's short wording of the time, with "今天" or "明天" where that holds. */
  when: looseText,
  location: optionalText,
  speaker: optionalText,
  org: optionalText,
  category: optionalText,
  tag: optionalText,
  url: optionalText,
  startsAt: optionalText,
  endsAt: optionalText,
  sourceUpdatedAt: optionalText,
  sourceObservedAt: optionalText,
  entryGuide: optionalText,
  transitGuide: optionalText,
  /** Time, place and access are verified, so that company can be sought for it. */
  companionEligible: looseFlag,
  companionVerification: orUndefined(VerificationSchema),
})

type Read = v.InferOutput<typeof CatalogActivitySchema>

export type CatalogActivity = Pick<Read, "id" | "title" | "when" | "companionEligible"> & Partial<Read>

/** The current catalog, or the archive. */
export type ActivityScope = "now" | "past"

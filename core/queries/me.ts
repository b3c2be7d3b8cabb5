import * as v from "valibot"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { VoyageStatusSchema } from "../voyageStatus"
import { looseFlag, looseText, looseTexts, orNull, orUndefined, statedText } from "./readableList"
import { serverQuery } from "./serverQuery"

const PROFILE_FRESH_MS = 30_000

const MeSchema = v.looseObject({
  name: statedText,
  nickname: looseText,
  englishName: looseText,
  avatarUrl: looseText,
  school: looseText,
  grade: looseText,
  role: looseText,
  company: looseText,
  hometown: looseText,
  city: looseText,
  workCity: looseText,
  bio: looseText,
  /** A list, or one text: read it through `coerceTags`. */
  tags: v.optional(v.unknown()),
  voyage: orNull(VoyageStatusSchema),
  /** The finished persona tests, and the result key of each. */
  portraitDims: looseTexts,
  portraitDimKeys: v.fallback(v.record(v.string(), looseText), {}),
  /** The member has put away the mutual-signal card of the chat's home. */
  glowCabinHidden: looseFlag,
  /** Whether the signature is in the glow pool. Absent is not false: the member has yet to choose. */
  glowMatchingActive: orUndefined(v.boolean()),
})

/** The member's own account record. */
export type Me = v.InferOutput<typeof MeSchema>

const ME = { path: "/api/me", schema: MeSchema }

export const meQuery = () => serverQuery({ key: ["me"], ...ME })

/** The same record under its owner's name, for what is passed on to others. */
export const meProfileQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", userId || SIGNED_OUT_OWNER, "profile"],
    ...ME,
    staleTime: PROFILE_FRESH_MS,
    enabled: Boolean(userId),
  })

/** The same record for what depends on the finished tests and the choice to be in the glow pool: never fresh. */
export const glowReadinessQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", "glow-readiness", userId || SIGNED_OUT_OWNER],
    ...ME,
    staleTime: 0,
    retry: false,
    enabled: Boolean(userId),
  })

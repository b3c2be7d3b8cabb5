import * as v from "valibot"
import { isRecord } from "../json"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { VoyageStatusSchema } from "../voyageStatus"
import {
  looseFlag,
  looseText,
  looseTexts,
  orNull,
  orUndefined,
  readableList,
  statedText,
} from "./recordFields"
import { serverQuery } from "./serverQuery"

const PROFILE_FRESH_MS = 30_000

const textsOf = (record: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(isRecord(record) ? record : {}).filter(
      (entry): entry is [string, string] => typeof entry[1] === "string",
    ),
  )

const PortraitSchema = v.object({
  /** The finished persona tests. */
  portraitDims: readableList(v.string()),
  /** The key of each one's result. */
  portraitDimKeys: v.pipe(v.optional(v.unknown(), {}), v.transform(textsOf)),
  /** The member has put away the mutual-signal card of the chat's home. */
  glowCabinHidden: looseFlag,
  /** Whether the signature is in the glow pool. Absent is not false: the member has yet to choose. */
  glowMatchingActive: orUndefined(v.boolean()),
})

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
  /** A list, or one text: `coerceTags` reads both. */
  tags: v.optional(v.unknown()),
  /** Those of the tags that answers to daily questions have brought. They are for the member alone. */
  probeTags: looseTexts,
  voyage: orNull(VoyageStatusSchema),
  ...PortraitSchema.entries,
})

/** The member's own account record. */
export type Me = v.InferOutput<typeof MeSchema>

const ME = { path: "/api/me", schema: MeSchema }

/** For queries that are kept on the device, where the rest of the account must not be. */
const PORTRAIT = { ...ME, schema: PortraitSchema }

export const meQuery = () => serverQuery({ key: ["me"], ...ME })

/** The same record under its owner's name, for what is passed on to others. */
export const meProfileQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", userId || SIGNED_OUT_OWNER, "profile"],
    ...ME,
    staleTime: PROFILE_FRESH_MS,
    enabled: Boolean(userId),
  })

/** The persona tests that the service knows as finished. */
export const ownPortraitQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", "portrait", userId || SIGNED_OUT_OWNER],
    ...PORTRAIT,
    staleTime: PROFILE_FRESH_MS,
    enabled: Boolean(userId),
    keptOnDevice: true,
  })

/** The same for what depends on the finished tests and the choice to be in the glow pool: never fresh. */
export const glowReadinessQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", "glow-readiness", userId || SIGNED_OUT_OWNER],
    ...PORTRAIT,
    staleTime: 0,
    retry: false,
    enabled: Boolean(userId),
    keptOnDevice: true,
  })

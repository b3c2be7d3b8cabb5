import * as v from "valibot"
import { apiPath } from "../apiPath"
import { USER_KINDS } from "./portraitPct"
import {
  looseFlag,
  looseNumber,
  looseText,
  looseTexts,
  optionalNumber,
  optionalText,
  orNull,
  orUndefined,
  peerName,
  readableList,
  statedText,
} from "./recordFields"
import { readFromService, serverQuery } from "./serverQuery"

const FRESH_MS = 60_000

const listOf = <Item>(item: v.GenericSchema<unknown, Item>) => v.fallback(readableList(item), [])

const HelpedSchema = v.object({
  total: looseNumber,
  byKind: listOf(v.object({ kind: looseText, n: looseNumber, phrase: looseText })),
  /** Received as thanks for solved bounties. */
  coffee: looseNumber,
})

const SharedBadgeSchema = v.object({
  id: v.string(),
  createdAt: looseText,
  kind: looseText,
  place: looseText,
  occasion: looseText,
})

export const ProfileSchema = v.object({
  id: statedText,
  /** "self" on the member's own record, "member" on anybody else's. */
  tone: looseText,
  /** The service sent a sample in place of the real record. */
  isFallback: looseFlag,
  name: looseText,
  nickname: looseText,
  englishName: looseText,
  avatarUrl: looseText,
  /** "—" when it isn't set. */
  school: looseText,
  grade: looseText,
  city: looseText,
  company: looseText,
  role: looseText,
  bio: looseText,
  tags: looseTexts,
  /** Those of the tags that came from persona tests. */
  probeTags: looseTexts,
  title: orUndefined(v.object({ pinText: looseText, isCurrent: looseFlag })),
  /** The finished persona tests. */
  litDims: looseTexts,
  /** The key of each one's result. */
  dimKeys: v.fallback(v.record(v.string(), looseText), {}),
  portraitPct: optionalNumber,
  kind: orNull(v.picklist(USER_KINDS)),
  memberNo: optionalNumber,
  joinedAt: looseText,
  voyage: orUndefined(v.object({ k: looseText, customText: optionalText })),
  helped: v.fallback(HelpedSchema, { total: 0, byKind: [], coffee: 0 }),

  // On the member's own record alone.
  email: looseText,
  /** Hidden from the circle; undefined where the service didn't say. */
  shadow: orUndefined(v.boolean()),
  creditTier: looseText,
  /** The meetups that came about. */
  creditAccepted: looseNumber,

  // Between the viewer and another member.
  shared: orUndefined(v.object({ memories: looseTexts })),
  sharedBadges: listOf(SharedBadgeSchema),
  myMemo: looseText,
  latestMemo: orUndefined(v.object({ createdAt: looseText, text: v.string() })),
  opener: looseText,
  recommendReason: looseText,
  reason: looseText,
})

/** A member's card, as the viewer may see it. */
export type ProfileView = v.InferOutput<typeof ProfileSchema>
export type SharedBadge = v.InferOutput<typeof SharedBadgeSchema>

/** A missing name becomes a stand-in, but not on the member's own record: their screens must know of it. */
const AnyProfileSchema = v.pipe(
  ProfileSchema,
  v.transform((profile) =>
    profile.tone === "self" ? profile : { ...profile, name: v.parse(peerName, profile.name) },
  ),
)

const OWN_PATH = "/api/profile/me"

export const ownProfileQuery = () =>
  serverQuery({ key: ["profile", "me"], path: OWN_PATH, schema: ProfileSchema, keptOnDevice: true })

/** Past the cache, for a write that builds on what the service holds at this moment. */
export const readOwnProfile = () => readFromService(OWN_PATH, ProfileSchema)

/** `context` is the question or search that led to the member; the service words its reason for it. */
export const profileQuery = (id: string, context?: string) =>
  serverQuery({
    key: ["profile", id, context || null],
    path: () => apiPath`/api/profile/${id}` + (context ? `?q=${encodeURIComponent(context)}` : ""),
    schema: AnyProfileSchema,
    staleTime: FRESH_MS,
    retry: false,
    keptOnDevice: true,
  })

/** A member's records of all contexts. */
export const profilesOf = (id: string) => ({ queryKey: ["profile", id] })

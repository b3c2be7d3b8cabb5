import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { podListQuery } from "@/core/queries/pods"
import {
  listOrNone,
  looseFlag,
  looseNumber,
  looseText,
  numberOrNull,
  orNull,
  readableList,
} from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const trimmedText = v.fallback(v.pipe(v.string(), v.trim()), "")

const PodRosterEntrySchema = v.object({
  /** The code that a member goes by until they reveal. */
  ref: looseText,
  me: looseFlag,
  revealed: looseFlag,
  /** These four come for revealed members. */
  name: trimmedText,
  userId: looseText,
  avatarUrl: looseText,
  school: looseText,
  /** How many persona cards the member has lit. */
  litCount: looseNumber,
})

export type PodRosterEntry = v.InferOutput<typeof PodRosterEntrySchema>

const PodMeetupSchema = v.object({
  /** 0 without a limit. */
  maxMembers: looseNumber,
  /** "open" while recruiting. */
  recruitStatus: looseText,
  createdAt: looseText,
  expiresAt: looseText,
  venueId: looseText,
  whenText: looseText,
  body: looseText,
})

/** The recruit that founded a group. */
export type PodMeetup = v.InferOutput<typeof PodMeetupSchema>

const PodDetailSchema = v.object({
  id: v.string(),
  /** "meetup" for the group of a recruit, whose members go by their names; anything else is a code room. */
  kind: looseText,
  status: v.fallback(v.string(), "active"),
  myRevealed: looseFlag,
  title: looseText,
  anchor: looseText,
  memberCount: numberOrNull,
  roster: readableList(PodRosterEntrySchema),
  /** Why these members were put together. */
  reason: orNull(v.object({ headline: looseText, sub: looseText })),
  /** For `resolvePodCommon`. */
  common: listOrNone(v.unknown()),
  /** For `podLifeCopy`. */
  life: v.optional(v.unknown()),
  meetup: orNull(PodMeetupSchema),
})

export type PodDetail = v.InferOutput<typeof PodDetailSchema>

export const podQuery = (id: string) =>
  serverQuery({
    // The address /pod/list must not find the list of pods under its key.
    key: ["pod", id === "list" ? { id } : id],
    path: () => apiPath`/api/pod/${id}`,
    schema: PodDetailSchema,
    staleTime: 30_000,
    keptOnDevice: true,
  })

export const PodMessageSchema = v.object({
  id: v.string(),
  content: looseText,
  createdAt: looseText,
  /** "system" for a notice of the pod itself, "outcome" for a result that it has recorded. */
  kind: looseText,
  fromMe: looseFlag,
  /** A revealed author; the others have their `ref`. */
  author: orNull(v.object({ name: trimmedText, school: looseText })),
  ref: looseText,
})

export type PodMessage = v.InferOutput<typeof PodMessageSchema>

const PodMessagePageSchema = v.object({ messages: readableList(PodMessageSchema) })

/** The newest 50, the newest first. Reading them marks them as read. */
export const podMessagesQuery = (id: string) =>
  serverQuery({
    key: ["pod-msgs", id],
    path: () => `${apiPath`/api/pod/${id}/messages`}?limit=50`,
    schema: PodMessagePageSchema,
    staleTime: 5_000,
    keptOnDevice: true,
  })

/** What a change in a pod puts out of date. */
export const podAndMessages = (id: string) => [podQuery(id), podMessagesQuery(id), podListQuery()]

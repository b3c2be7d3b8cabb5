import type { QueryClient } from "@tanstack/react-query"
import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { PeerSummarySchema } from "@/core/queries/dmList"
import { looseFlag, looseText, orNull, readableList, textOrNull } from "@/core/queries/recordFields"
import { readFromService, serverQuery } from "@/core/queries/serverQuery"

const DmOriginSchema = v.object({
  /** The occasion's name, shown as it comes, and its opening text. */
  kind: looseText,
  message: looseText,
  /** Leads back to the course planner that the conversation came from. */
  returnUrl: textOrNull,
  /** Present in a relay thread, where a plan is a proposal until the other member confirms it. */
  relayCaseId: textOrNull,
  /** An old relay request that both sides never confirmed. */
  relayUnlinked: looseFlag,
  /** "proposed" or "confirmed" in a relay thread. */
  planStatus: textOrNull,
  planMeetingAt: textOrNull,
  planMeetingLocation: textOrNull,
  /** Names the current proposal; goes back unchanged with its confirmation. */
  planVersion: orNull(v.union([v.string(), v.number()])),
  canConfirm: looseFlag,
  agreedAt: textOrNull,
  agreedLocation: textOrNull,
  /** The plan as something to report, and whether the viewer wrote it; null when the service doesn't say. */
  planUgcTargetId: textOrNull,
  planViewerIsAuthor: orNull(v.boolean()),
})

/** What began a conversation, with its meetup plan. */
export type DmOrigin = v.InferOutput<typeof DmOriginSchema>

const DmReviewSchema = v.object({
  /** "great", "normal" or "noshow"; anything else is shown as it comes. */
  sentiment: looseText,
  notes: looseText,
})

/** The member's own note about a meetup. */
export type DmReview = v.InferOutput<typeof DmReviewSchema>

export const WechatHandoffStateSchema = v.object({
  myOffered: looseFlag,
  myConsented: looseFlag,
  peerConsented: looseFlag,
  /** Set once both have consented. */
  confirmedAt: textOrNull,
})

/** How far the two members of a relay thread are with moving their talk elsewhere. */
export type WechatHandoffState = v.InferOutput<typeof WechatHandoffStateSchema>

export const BrinnContinuationSchema = v.object({
  itemId: v.string(),
  title: looseText,
  relevanceCode: looseText,
  canonicalUrl: looseText,
  joined: looseFlag,
  shown: looseFlag,
})

/** A community where the two can go on after their meetup. */
export type BrinnContinuation = v.InferOutput<typeof BrinnContinuationSchema>

const DmThreadMetaSchema = v.object({
  /** Names the meetup that the record describes: two members can have several. */
  meetupId: textOrNull,
  peer: v.fallback(PeerSummarySchema, v.getFallbacks(PeerSummarySchema)),
  origin: orNull(DmOriginSchema),
  myReview: orNull(DmReviewSchema),
  peerReviewed: looseFlag,
  /** The open call that the conversation began with. */
  shoutId: textOrNull,
  wechatHandoff: orNull(WechatHandoffStateSchema),
  brinnContinuation: orNull(BrinnContinuationSchema),
  /** The conversation began anonymously: the other member's profile stays closed. */
  undertowMasked: looseFlag,
})

/** The record of a conversation: who the other member is, why it began, what was planned. */
export type DmThreadMeta = v.InferOutput<typeof DmThreadMetaSchema>

/** Every record of a conversation, whichever relay case it describes: for what a write refreshes. */
export const everyDmMeta = (id: string) => ({ queryKey: ["dm-meta", id] })

/** Which meetup of which conversation; null as long as the service doesn't name it. */
export type MeetupAddress = { conversationId: string; meetupId: string | null }

/** Names a meetup, also one without a relay, in a thread's request. Without it the service takes the current one. */
export const ofMeetup = (id: string | null | undefined): string =>
  id ? `?relayCaseId=${encodeURIComponent(id)}` : ""

export const dmMetaQuery = (id: string, relayCaseId?: string) =>
  serverQuery({
    key: [...everyDmMeta(id).queryKey, relayCaseId || "active"],
    path: () => apiPath`/api/dm/${id}` + ofMeetup(relayCaseId),
    schema: DmThreadMetaSchema,
    staleTime: 60_000,
    keptOnDevice: true,
  })

/** What the service holds of a meetup now, whichever one the thread shows. */
export const readMeetup = (cache: QueryClient, { conversationId, meetupId }: MeetupAddress) =>
  cache.fetchQuery({ ...dmMetaQuery(conversationId, meetupId ?? undefined), staleTime: 0, retry: false })

export const DM_PAGE_SIZE = 50

export const DmMessageSchema = v.object({
  id: v.string(),
  content: looseText,
  createdAt: looseText,
  fromMe: looseFlag,
})

export type DmMessage = v.InferOutput<typeof DmMessageSchema>

const DmMessagePageSchema = v.object({ messages: readableList(DmMessageSchema) })

/** Up to 50 messages, the newest first. */
export type DmMessagePage = v.InferOutput<typeof DmMessagePageSchema>

/** What a conversation's page reads. */
export const ALL_TALKS = [{ queryKey: ["dm-meta"] }, { queryKey: ["dm-msgs"] }]

const pagePath = (id: string) => `${apiPath`/api/dm/${id}/messages`}?limit=${DM_PAGE_SIZE}`

/** The newest page. */
export const dmMessagesQuery = (id: string) =>
  serverQuery({
    key: ["dm-msgs", id],
    path: () => pagePath(id),
    schema: DmMessagePageSchema,
    staleTime: 5_000,
    keptOnDevice: true,
  })

export const readMessagesBefore = (id: string, time: string) =>
  readFromService(`${pagePath(id)}&before=${encodeURIComponent(time)}`, DmMessagePageSchema)

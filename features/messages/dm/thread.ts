import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "@/core/api/api"
import { apiPath } from "@/core/apiPath"
import { PeerSummarySchema } from "@/core/queries/dmList"
import { readableList, looseText as text } from "@/core/queries/readableList"

const optionalText = v.fallback(v.nullable(v.string()), null)
const flag = v.fallback(v.boolean(), false)

const DmOriginSchema = v.object({
  /** The occasion's name, shown as it comes, and its opening text. */
  kind: text,
  message: text,
  /** Leads back to the course planner that the conversation came from. */
  returnUrl: optionalText,
  /** Present in a relay thread, where a plan is a proposal until the other member confirms it. */
  relayCaseId: optionalText,
  /** An old relay request that both sides never confirmed. */
  relayUnlinked: flag,
  /** "proposed" or "confirmed" in a relay thread. */
  planStatus: optionalText,
  planMeetingAt: optionalText,
  planMeetingLocation: optionalText,
  /** Names the current proposal; goes back unchanged with its confirmation. */
  planVersion: v.fallback(v.nullable(v.union([v.string(), v.number()])), null),
  canConfirm: flag,
  agreedAt: optionalText,
  agreedLocation: optionalText,
  /** The plan as something to report, and whether the viewer wrote it; null when the service doesn't say. */
  planUgcTargetId: optionalText,
  planViewerIsAuthor: v.fallback(v.nullable(v.boolean()), null),
})

/** What began a conversation, with its meetup plan. */
export type DmOrigin = v.InferOutput<typeof DmOriginSchema>

const DmReviewSchema = v.object({
  /** "great", "normal" or "noshow"; anything else is shown as it comes. */
  sentiment: text,
  notes: text,
})

/** The member's own note about a meetup. */
export type DmReview = v.InferOutput<typeof DmReviewSchema>

const WechatHandoffStateSchema = v.object({
  myOffered: flag,
  myConsented: flag,
  peerConsented: flag,
  /** Set once both have consented. */
  confirmedAt: optionalText,
})

/** How far the two members of a relay thread are with moving their talk elsewhere. */
export type WechatHandoffState = v.InferOutput<typeof WechatHandoffStateSchema>

const BrinnContinuationSchema = v.object({
  itemId: v.string(),
  title: text,
  relevanceCode: text,
  canonicalUrl: text,
  joined: flag,
  shown: flag,
})

/** A community where the two can go on after their meetup. */
export type BrinnContinuation = v.InferOutput<typeof BrinnContinuationSchema>

const DmThreadMetaSchema = v.object({
  peer: v.fallback(PeerSummarySchema, v.getFallbacks(PeerSummarySchema)),
  origin: v.fallback(v.nullable(DmOriginSchema), null),
  myReview: v.fallback(v.nullable(DmReviewSchema), null),
  peerReviewed: flag,
  /** The open call that the conversation began with. */
  shoutId: optionalText,
  wechatHandoff: v.fallback(v.nullable(WechatHandoffStateSchema), null),
  brinnContinuation: v.fallback(v.nullable(BrinnContinuationSchema), null),
  /** The conversation began anonymously: the other member's profile stays closed. */
  undertowMasked: flag,
})

/** The record of a conversation: who the other member is, why it began, what was planned. */
export type DmThreadMeta = v.InferOutput<typeof DmThreadMetaSchema>

/** The first part of every key of a conversation's record, whichever relay case it describes. */
export const dmMetaKeys = (id: string) => ["dm-meta", id] as const

export const dmMetaQuery = (id: string, relayCaseId?: string) =>
  queryOptions({
    queryKey: [...dmMetaKeys(id), relayCaseId || "active"],
    queryFn: async () => {
      const relay = relayCaseId ? `?relayCaseId=${encodeURIComponent(relayCaseId)}` : ""
      return v.parse(DmThreadMetaSchema, await api(apiPath`/api/dm/${id}` + relay))
    },
  })

export const DM_PAGE_SIZE = 50

export const DmMessageSchema = v.object({
  id: v.string(),
  content: text,
  createdAt: text,
  fromMe: flag,
})

export type DmMessage = v.InferOutput<typeof DmMessageSchema>

const DmMessagePageSchema = v.object({ messages: readableList(DmMessageSchema) })

/** Up to 50 messages, the newest first. */
export type DmMessagePage = v.InferOutput<typeof DmMessagePageSchema>

/** A page of messages: the newest ones, or those older than a time. */
export async function requestDmMessages(id: string, before?: string): Promise<DmMessagePage> {
  const older = before === undefined ? "" : `&before=${encodeURIComponent(before)}`
  const path = `${apiPath`/api/dm/${id}/messages`}?limit=${DM_PAGE_SIZE}${older}`
  return v.parse(DmMessagePageSchema, await api(path))
}

export const dmMessagesQuery = (id: string) =>
  queryOptions({ queryKey: ["dm-msgs", id], queryFn: () => requestDmMessages(id) })

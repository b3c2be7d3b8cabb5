/*
 * Reads the list of the member's conversations, each with a summary of the other person and of the
 * last message. An answer is fresh for ten seconds only, and is flagged to be kept on the device.
 */
import * as v from "valibot"
import { looseFlag, looseNumber, looseText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

export const PeerSummarySchema = v.object({
  id: looseText,
  name: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  avatarUrl: looseText,
})

/** The other person of a conversation. */
export type PeerSummary = v.InferOutput<typeof PeerSummarySchema>

/**
 * `id` and `peer` have no fallback here: an entry without a text `id` or a `peer` object does not
 * fit.
 */
const DmConversationSchema = v.object({
  id: v.string(),
  peer: PeerSummarySchema,
  lastMsgPreview: looseText,
  lastMsgFromMe: looseFlag,
  /** That message's `createdAt`, by which the list knows one that the member has reported. */
  lastMsgAt: looseText,
  unread: looseNumber,
})

export type DmConversation = v.InferOutput<typeof DmConversationSchema>

const DmListSchema = v.object({ conversations: readableList(DmConversationSchema) })

export type DmList = v.InferOutput<typeof DmListSchema>

export const dmListQuery = () =>
  serverQuery({
    key: ["dm-list"],
    path: "/api/dm/list",
    schema: DmListSchema,
    staleTime: 10_000,
    keptOnDevice: true,
  })

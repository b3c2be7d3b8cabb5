import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import { looseText, readableList } from "./readableList"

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

const DmConversationSchema = v.object({
  id: v.string(),
  peer: PeerSummarySchema,
  lastMsgPreview: looseText,
  lastMsgFromMe: v.fallback(v.boolean(), false),
  lastMsgAt: looseText,
  unread: v.fallback(v.number(), 0),
})

export type DmConversation = v.InferOutput<typeof DmConversationSchema>

const DmListSchema = v.object({ conversations: readableList(DmConversationSchema) })

export type DmList = v.InferOutput<typeof DmListSchema>

export const dmListQuery = () =>
  queryOptions({
    queryKey: ["dm-list"],
    queryFn: async () => v.parse(DmListSchema, await api("/api/dm/list")),
  })

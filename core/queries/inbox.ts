import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"

const InviteSchema = v.looseObject({ id: v.string(), read: v.optional(v.boolean()) })

const NoticeSchema = v.looseObject({
  id: v.string(),
  kind: v.string(),
  read: v.optional(v.boolean()),
  payload: v.nullish(v.record(v.string(), v.unknown())),
})

const InboxSchema = v.object({
  incoming: v.optional(v.array(InviteSchema), []),
  sys: v.optional(v.array(NoticeSchema), []),
})

export type InboxNotice = v.InferOutput<typeof NoticeSchema>
export type InboxPayload = v.InferOutput<typeof InboxSchema>

export const inboxQuery = () =>
  queryOptions({ queryKey: ["inbox"], queryFn: async () => v.parse(InboxSchema, await api("/api/inbox")) })

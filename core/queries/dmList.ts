import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"

const DmListSchema = v.object({
  conversations: v.optional(v.array(v.looseObject({ id: v.string(), unread: v.optional(v.number()) })), []),
})

export type DmList = v.InferOutput<typeof DmListSchema>

export const dmListQuery = () =>
  queryOptions({
    queryKey: ["dm-list"],
    queryFn: async () => v.parse(DmListSchema, await api("/api/dm/list")),
  })

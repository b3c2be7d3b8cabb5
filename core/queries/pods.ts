import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"

const PodListSchema = v.object({
  items: v.optional(v.array(v.looseObject({ podId: v.string(), unread: v.optional(v.number()) })), []),
})

export type PodList = v.InferOutput<typeof PodListSchema>

/** The member's small groups. */
export const podListQuery = () =>
  queryOptions({
    queryKey: ["pod", "list"],
    queryFn: async () => v.parse(PodListSchema, await api("/api/pod")),
  })

import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import { readableList } from "./readableList"

const PodSummarySchema = v.looseObject({ podId: v.string(), unread: v.optional(v.number()) })

export type PodSummary = v.InferOutput<typeof PodSummarySchema>

const PodListSchema = v.object({ items: readableList(PodSummarySchema) })

export type PodList = v.InferOutput<typeof PodListSchema>

/** The member's small groups. */
export const podListQuery = () =>
  queryOptions({
    queryKey: ["pod", "list"],
    queryFn: async () => v.parse(PodListSchema, await api("/api/pod")),
  })

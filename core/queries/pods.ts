import * as v from "valibot"
import { readableList } from "./readableList"
import { serverQuery } from "./serverQuery"

const PodSummarySchema = v.looseObject({ podId: v.string(), unread: v.optional(v.number()) })

export type PodSummary = v.InferOutput<typeof PodSummarySchema>

const PodListSchema = v.object({ items: readableList(PodSummarySchema) })

export type PodList = v.InferOutput<typeof PodListSchema>

/** The member's small groups. */
export const podListQuery = () =>
  serverQuery({ key: ["pod", "list"], path: "/api/pod", schema: PodListSchema })

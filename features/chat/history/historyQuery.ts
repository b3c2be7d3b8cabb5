/*
 * Describes the request for a member's earlier questions, grouped into labelled periods, and the
 * shape its answer must have. The member's id is part of the key, which keeps histories of
 * different members apart.
 */
import * as v from "valibot"
import { looseText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const PeriodSchema = v.object({
  label: v.string(),
  items: readableList(v.object({ q: v.string(), label: looseText })),
})
const HistorySchema = v.object({ periods: readableList(PeriodSchema) })

/**
 * Derived from the schema, so a change there reaches `HistorySection` through the type checker.
 */
export type HistoryPeriod = v.InferOutput<typeof PeriodSchema>

/** What the member asked before today. */
export const historyQuery = (memberId: string | undefined) =>
  serverQuery({
    key: ["history", memberId],
    path: "/api/history",
    schema: HistorySchema,
    staleTime: 600_000,
    retry: false,
    keptOnDevice: true,
  })

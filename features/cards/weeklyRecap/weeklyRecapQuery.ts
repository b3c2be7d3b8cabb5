/*
 * Describes the weekly recap answer and the query that reads it; `WeeklyRecap` is derived from the
 * schema, so a field changed there changes what the components may use.
 */
import * as v from "valibot"
import { listOrNone, looseNumber, looseText, orUndefined, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

/**
 * Shared by the week's `counts` and each day of `pastWeek`; `intros` and `mind` exist for the week
 * alone.
 */
const DAILY_COUNTS = { memos: looseNumber, probes: looseNumber, outbox: looseNumber }

const WeeklyRecapSchema = v.object({
  weekNo: v.number(),
  counts: v.object({ ...DAILY_COUNTS, total: looseNumber, intros: looseNumber, mind: looseNumber }),
  pastWeek: readableList(v.object({ day: v.string(), ...DAILY_COUNTS })),
  topTags: listOrNone(v.string()),
  observation: looseText,
  /** Browsing in the sister products; no part of the total. */
  matrix: orUndefined(v.object({ total: looseNumber, vexo: looseNumber, tolva: looseNumber })),
})

export type WeeklyRecap = v.InferOutput<typeof WeeklyRecapSchema>

/**
 * `staleTime` is in milliseconds, so a recap counts as fresh for one minute.
 */
export const weeklyRecapQuery = () =>
  serverQuery({
    key: ["recap", "weekly"],
    path: "/api/recap/weekly",
    schema: WeeklyRecapSchema,
    staleTime: 60_000,
    keptOnDevice: true,
  })

/*
 * Reads the member's trajectory page by page, following the cursor that each answer carries until
 * one gives none. An event with an unusable time gets an empty one instead of being refused,
 * whereas its title must be text.
 */
import * as v from "valibot"
import { looseText, readableList } from "@/core/queries/recordFields"
import { pagedQuery } from "@/core/queries/serverQuery"

const FRESH_MS = 60_000

const textOrNumber = v.union([v.string(), v.number()])

const TrajectoryEventSchema = v.object({
  kind: looseText,
  /** An ISO time, or milliseconds. */
  ts: v.fallback(textOrNumber, ""),
  title: v.string(),
  detail: looseText,
  peerUserId: looseText,
})

const TrajectoryPageSchema = v.object({
  items: readableList(TrajectoryEventSchema),
  nextBefore: v.nullish(textOrNumber),
})

export type TrajectoryEvent = v.InferOutput<typeof TrajectoryEventSchema>
export type TrajectoryPage = v.InferOutput<typeof TrajectoryPageSchema>

export const trajectoryQuery = () =>
  pagedQuery({
    key: ["me", "trajectory"],
    // The first page has no cursor and so no query string. The cursor is encoded because it may be
    // free text, in which "&" or "+" would change the query.
    path: (cursor) => `/api/me/trajectory${cursor ? `?before=${encodeURIComponent(cursor)}` : ""}`,
    schema: TrajectoryPageSchema,
    // 0 and "" are no cursors: they would ask for the first page again.
    nextCursor: ({ nextBefore }) => (nextBefore ? String(nextBefore) : null),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

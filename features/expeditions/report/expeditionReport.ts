import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { campusText } from "@/core/queries/expeditionCampus"
import {
  looseFlag,
  looseText,
  numberOrNull,
  optionalText,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"
import { expeditionReportQueryKey } from "../rules/report"

const MateSchema = v.object({
  /** A masked number, which stands for the mate until both have revealed themselves. */
  ref: looseText,
  revealed: looseFlag,
  name: optionalText,
  school: optionalText,
  convId: optionalText,
  userId: optionalText,
  matchId: optionalText,
})

const ReportSchema = v.object({
  id: v.string(),
  campus: campusText,
  mode: looseText,
  title: looseText,
  /** The host's report, unless the host played. */
  organizer: looseFlag,
  cleared: looseFlag,
  /** The order of arrival at the treasure, from 1. */
  rank: numberOrNull,
  timeMs: numberOrNull,
  foundCount: numberOrNull,
  pointTotal: numberOrNull,
  /** For the host, the players on site. */
  matesCount: numberOrNull,
  mates: readableList(MateSchema),
  badges: readableList(v.object({ id: v.string(), label: v.string() })),
  isUserAuthored: looseFlag,
  viewerIsAuthor: orUndefined(v.boolean()),
  /** The source of the member's reflection. */
  signupId: optionalText,
})

/** One member's view of one settled game. */
export type ExpeditionReport = v.InferOutput<typeof ReportSchema>
export type ExpeditionReportMate = ExpeditionReport["mates"][number]
export type ExpeditionReportBadge = ExpeditionReport["badges"][number]

const NoReportSchema = v.pipe(
  v.nullish(v.strictObject({})),
  v.transform(() => null),
)

/** Null until the game is settled. */
export const expeditionReportQuery = (userId: OwnerUserId, id: string) =>
  serverQuery({
    key: expeditionReportQueryKey(userId || SIGNED_OUT_OWNER, id),
    path: () => apiPath`/api/expedition/${id}/report`,
    schema: v.union([ReportSchema, NoReportSchema]),
    staleTime: 60_000,
    enabled: Boolean(userId && id),
  })

/*
 * Describes the service's answer for one expedition as a valibot schema and infers the record
 * types from it, so that a changed field changes its type too. Two helpers read the parsed record:
 * one finds the point to check in at, the other tells whether the member has been given a role.
 */
import * as v from "valibot"
import { campusText } from "@/core/queries/expeditionCampus"
import {
  filledText,
  listOrNone,
  looseFlag,
  looseNumber,
  looseText,
  optionalNumber,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"

const PointSchema = v.object({
  id: v.string(),
  /** From 0. */
  seq: looseNumber,
  /** A locked point comes without its position and clue. */
  lat: optionalNumber,
  lng: optionalNumber,
  radiusM: optionalNumber,
  isTreasure: looseFlag,
  checked: looseFlag,
  locked: looseFlag,
  clueText: looseText,
  themeTag: looseText,
})

const MateSchema = v.object({
  me: looseFlag,
  /** The code that stands for the teammate until both have revealed themselves. */
  ref: looseText,
  revealed: looseFlag,
  name: looseText,
  school: looseText,
  userId: looseText,
  roleLabel: looseText,
})

const ParticipationSchema = v.object({ role: looseText, roleLabel: looseText, teamNo: optionalNumber })

/**
 * A status that `filledText` rejects becomes "open" instead of failing the whole record.
 */
export const ExpeditionDetailSchema = v.object({
  id: v.string(),
  title: looseText,
  mode: looseText,
  campus: campusText,
  timeMode: looseText,
  status: v.fallback(filledText, "open"),
  theme: looseText,
  startAt: looseText,
  isUserAuthored: looseFlag,
  viewerIsAuthor: orUndefined(v.boolean()),
  isHost: looseFlag,
  /** There exactly when the viewer is in the game. */
  me: v.nullish(ParticipationSchema),
  teamLabel: looseText,
  mates: listOrNone(MateSchema),
  podId: looseText,
  progress: orUndefined(v.object({ done: looseNumber, total: looseNumber })),
  points: readableList(PointSchema),
  radiusM: optionalNumber,
  needMore: looseNumber,
})

export type ExpeditionDetail = v.InferOutput<typeof ExpeditionDetailSchema>
export type ExpeditionPoint = v.InferOutput<typeof PointSchema>
export type ExpeditionMate = v.InferOutput<typeof MateSchema>
export type ExpeditionParticipation = v.InferOutput<typeof ParticipationSchema>

/** The one point at which the member may check in now. */
export function currentExpeditionPointId(
  points: readonly Pick<ExpeditionPoint, "id" | "seq" | "checked" | "locked">[],
): string | null {
  // `filter` makes a new array, so the sort leaves the caller's points in their order. With seq 0
  // checked and 1 and 2 open, the point of seq 1 is taken; with none open the result is null.
  const open = points.filter(({ checked, locked }) => !checked && !locked)
  return open.sort((a, b) => a.seq - b.seq)[0]?.id ?? null
}

/**
 * Both the role and its label must hold more than blanks; a missing participation counts as no
 * role.
 */
export const hasAssignedExpeditionRole = (me: ExpeditionParticipation | null | undefined): boolean =>
  Boolean(me?.role.trim() && me.roleLabel.trim())

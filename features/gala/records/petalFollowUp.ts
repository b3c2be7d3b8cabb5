import * as v from "valibot"
import { readRecord } from "@/core/json"
import { timeText } from "@/core/queries/recordFields"
import { RECORD_UUID } from "@/core/uuid"

/** In the order in which they are offered. */
export const GALA_PETAL_FOLLOWUP_KINDS = [
  "send_material",
  "make_intro",
  "meet_again",
  "continue_topic",
  "other",
] as const
const GALA_PETAL_OUTCOMES = ["fulfilled", "continued", "scheduled", "not_needed"] as const
export const GALA_FOLLOWUP_NOTE_LIMIT = 280

const DUE_HOUR = 10

export const GalaPetalFollowUpSchema = v.object({
  id: v.pipe(v.string(), v.regex(RECORD_UUID)),
  kind: v.picklist(GALA_PETAL_FOLLOWUP_KINDS),
  note: v.pipe(v.string(), v.maxLength(GALA_FOLLOWUP_NOTE_LIMIT)),
  dueAt: timeText,
  status: v.picklist(["open", "done", "dismissed"]),
  outcome: v.nullable(v.picklist(GALA_PETAL_OUTCOMES)),
  /** Quoted as `expectedRevision` by the next write. */
  revision: v.pipe(v.number(), v.integer(), v.minValue(1)),
  completedAt: v.nullable(timeText),
  createdAt: timeText,
  updatedAt: timeText,
})

/** The one thing that a member means to do for somebody with whom they traded a petal. Private to its author. */
export type GalaPetalFollowUp = v.InferOutput<typeof GalaPetalFollowUpSchema>
export type GalaPetalFollowUpKind = GalaPetalFollowUp["kind"]
export type GalaPetalOutcome = (typeof GALA_PETAL_OUTCOMES)[number]
export type GalaFollowUpAction = "done" | "dismiss" | "reopen"
export type GalaFollowUpDuePreset = "tomorrow" | "three_days" | "next_week"
export type GalaFollowUpDraft = Pick<GalaPetalFollowUp, "kind" | "note" | "dueAt"> & {
  /** Null for a new follow-up. */
  expectedRevision: number | null
}

export const normalizeGalaPetalFollowUp = (value: unknown): GalaPetalFollowUp | null =>
  readRecord(GalaPetalFollowUpSchema, value) ?? null

const DUE_IN_DAYS: Record<GalaFollowUpDuePreset, number> = { tomorrow: 1, three_days: 3, next_week: 7 }

/** At 10:00 by the device's own calendar, not Shanghai's: it is the author's reminder. */
export function galaFollowUpDueAt(preset: GalaFollowUpDuePreset, now: number | Date = Date.now()): string {
  const due = new Date(now)
  due.setDate(due.getDate() + DUE_IN_DAYS[preset])
  due.setHours(DUE_HOUR, 0, 0, 0)
  return due.toISOString()
}

/** What completing a follow-up of this kind records. */
function galaPetalOutcomeFor(kind: string): GalaPetalOutcome {
  if (kind === "meet_again") return "scheduled"
  return kind === "continue_topic" || kind === "other" ? "continued" : "fulfilled"
}

export function galaOutcomeOfAction(action: GalaFollowUpAction, kind: string): GalaPetalOutcome | null {
  if (action === "reopen") return null
  return action === "done" ? galaPetalOutcomeFor(kind) : "not_needed"
}

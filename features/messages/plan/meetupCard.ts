import type { SentForm, Write } from "@/ui/useWrite"
import type { DmOrigin, DmThreadMeta } from "../dm/thread"
import { isQuickTime } from "./meetingTime"
import type { Meetup } from "./planState"
import type { PlanWrite } from "./usePlanWrite"

/** What the member has entered for a new plan and not sent yet. */
export type PlanDraft = {
  choice?: { by: "quick"; time: Date } | { by: "custom"; text: string }
  place: string
}

/** The draft as time goes on: a quick time that is no longer offered counts as not chosen. */
export function draftAt(draft: PlanDraft, now: number): PlanDraft {
  const { choice, place } = draft
  return choice?.by === "quick" && !isQuickTime(choice.time, new Date(now)) ? { place } : draft
}

/** What the member has begun to note about a meetup and not sent yet. */
export type ReviewDraft = { sentiment?: string; notes: string }

/** What every card of the meetup plan is given. */
export type MeetupCardProps = {
  conversationId: string
  peerName: string
  thread: DmThreadMeta
  origin: DmOrigin
  /** Without its place once the member has reported the plan. */
  meetup: Meetup
  /** In milliseconds. */
  now: number
  /** The member is changing what was planned already. */
  isEditing: boolean
  onEdit: () => void
  onKeep: () => void
  /** Outlasts its form, which gives way as soon as the service reports a plan. */
  draft: PlanDraft
  onDraft: (draft: PlanDraft) => void
  planWrite: Write<PlanWrite>
  /** Holds both drafts. */
  form: SentForm
  /** Outlasts its card too: after a refusal the record may show another one for a while. */
  reviewDraft: ReviewDraft
  onReviewDraft: (draft: ReviewDraft) => void
  /** The note of this visit earned a badge. */
  hasNewBadge: boolean
  onReviewed: (outcome: { hasNewBadge: boolean }) => void
  /** Whether the sheet is open in which the member reflects on the meetup. */
  onReflecting: (isOpen: boolean) => void
  /** The plan as something that the member can report; null when it's the member's own. */
  reportId: string | null
  onReported: () => void
}

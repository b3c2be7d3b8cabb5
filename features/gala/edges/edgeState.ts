/*
 * Turns the two ways to a meeting, a coffee invitation and a set of times through the secretary,
 * into one status line and a list of steps for a row. Both functions read the same edge and ask
 * `answerPlaceOf` whether the viewer owes an answer, so line and buttons agree on that. They keep
 * no state; the phase affects the steps but not the line.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { ownValue } from "@/core/ownValue"
import type { GalaEdge } from "../records/me"
import { answerPlaceOf } from "../rules/meetings"
import { type GalaLookUp, galaText } from "../texts/galaText"

const OUTCOME_LINES = {
  met: "gala.edge.statusMet",
  noshow: "gala.edge.statusNoshow",
  later: "gala.edge.statusLater",
} as const

/**
 * A status without an entry, such as "closed", gives no line here and lets the secretary's status
 * speak.
 */
const COFFEE_LINES = {
  accept: "gala.edge.statusAccepted",
  pending: "gala.edge.statusPending",
  decline: "gala.edge.statusDeclined",
  recalled: "gala.edge.statusRecalled",
} as const

const SECRETARY_LINES = {
  chosen: "gala.edge.statusChosen",
  pending: "gala.edge.statusSecretaryPending",
  declined: "gala.edge.statusSecretaryClosed",
  expired: "gala.edge.statusSecretaryClosed",
} as const

const ASKED_LINES = {
  invitations: "gala.edge.statusAsked",
  notices: "gala.edge.statusSecretaryAsked",
} as const

/**
 * A meeting that does not exist has none of the statuses, so callers need no null check of their
 * own.
 */
const hasStatus = (meeting: { status: string } | null, ...statuses: string[]): boolean =>
  !!meeting && statuses.includes(meeting.status)

/** Where the meeting of the two stands. */
export function edgeStatusLine(edge: GalaEdge, t: GalaLookUp = galaText): string | null {
  // An answer owed by the viewer comes before any other state, even an older coffee that has
  // ended.
  const { followUp: coffee, secretary } = edge
  const askedAt = answerPlaceOf(edge)
  if (askedAt) return t(ASKED_LINES[askedAt])
  if (coffee?.status === "accept" && coffee.direction === "in" && !coffee.outcome)
    return t("gala.edge.statusAnswered")
  // After a coffee that did not come about times can be offered, and even chosen.
  const isOvertaken = hasStatus(coffee, "decline", "recalled") && hasStatus(secretary, "pending", "chosen")
  // The first table with a match wins: outcome, then coffee, then secretary. A declined coffee
  // with pending times counts as overtaken, so its own line is passed over and the line for the
  // pending times is shown.
  const key =
    ownValue(OUTCOME_LINES, coffee?.outcome ?? "") ??
    ownValue(COFFEE_LINES, (!isOvertaken && coffee?.status) || "") ??
    ownValue(SECRETARY_LINES, secretary?.status ?? "")
  return key ? t(key, { slot: secretary?.chosenSlot || "—" }) : null
}

export type MeetingStep = "dm" | "outcome" | "answer" | "inbox" | "coffee" | "secretary"

/** What a row offers towards a meeting. An open conversation is there in any phase; all else waits for the evening's end. */
export function meetingStepsOf(edge: GalaEdge, phase: GalaPhase): MeetingStep[] {
  const { mutual, peer, followUp: coffee, secretary } = edge
  if (!mutual || !peer?.onboard) return []
  const coffeeIs = (...statuses: string[]) => hasStatus(coffee, ...statuses)
  const secretaryIs = (...statuses: string[]) => hasStatus(secretary, ...statuses)

  // An accepted coffee without a conversation id gets no "dm", as there would be nothing to open.
  const steps: MeetingStep[] = coffeeIs("accept") && coffee?.convId ? ["dm"] : []
  if (phase !== "after") return steps
  if (coffeeIs("accept") && !coffee?.outcome) steps.push("outcome")
  // "answer" and "inbox" exclude each other: a pending meeting leads to the inbox just when the
  // viewer is not the one to answer.
  if (answerPlaceOf(edge)) steps.push("answer")
  else if (coffeeIs("pending") || secretaryIs("pending", "chosen")) steps.push("inbox")
  // A coffee can follow times that were declined or expired, but not pending or chosen ones, and
  // any earlier coffee rules it out.
  if (!coffee && (!secretary || secretaryIs("declined", "expired"))) steps.push("coffee")
  // The reverse way: times can follow a coffee that ended without a meeting, and any earlier
  // secretary record rules them out. With neither on record both steps are offered.
  if (!secretary && (!coffee || coffeeIs("decline", "recalled", "closed"))) steps.push("secretary")
  return steps
}

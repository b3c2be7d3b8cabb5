import type { DmOrigin, DmThreadMeta } from "../dm/thread"

export type DmPlanState = "none" | "unlinked" | "proposed" | "agreed-future" | "agreed-past" | "reviewed"

/** A time and a place as the service has them; an empty text counts as none. */
export type Meetup = { time: string | null; place: string | null }

/** In a relay thread a plan counts only once the other member has confirmed it. */
export const isRelayPlan = (origin: DmOrigin): boolean => !!origin.relayCaseId || origin.relayUnlinked

/** What is planned: agreed on, or proposed in a relay thread. */
export function meetupOf(origin: DmOrigin): Meetup {
  if (!isRelayPlan(origin)) return { time: origin.agreedAt, place: origin.agreedLocation }
  const proposal = { time: origin.planMeetingAt, place: origin.planMeetingLocation }
  if (origin.planStatus === "proposed") return proposal
  if (origin.planStatus !== "confirmed") return { time: null, place: null }
  return { time: origin.agreedAt || proposal.time, place: origin.agreedLocation || proposal.place }
}

/** Names a relay thread's proposal towards the service; undefined as long as the record doesn't. */
export const proposalNameOf = ({ relayCaseId, planVersion }: DmOrigin) =>
  relayCaseId && planVersion !== null && planVersion !== "" ? { relayCaseId, planVersion } : undefined

type PlanRecord = Pick<DmThreadMeta, "origin" | "myReview">

/** The one state that doesn't depend on the time. */
export const isReviewed = ({ origin, myReview }: PlanRecord): boolean =>
  !!origin && !origin.relayUnlinked && !!myReview

/** How far the meetup of a conversation is; `now` in milliseconds. */
export function planStateOf(record: PlanRecord, now: number): DmPlanState {
  const { origin } = record
  if (!origin) return "none"
  if (origin.relayUnlinked) return "unlinked"
  if (isReviewed(record)) return "reviewed"
  if (isRelayPlan(origin) && origin.planStatus === "proposed") return "proposed"
  const time = Date.parse(meetupOf(origin).time ?? "")
  if (Number.isNaN(time)) return "none"
  return time > now ? "agreed-future" : "agreed-past"
}

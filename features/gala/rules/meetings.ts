import { type Href, SENT_INVITATIONS, threadHref } from "@/ui/navigation"
import type { GalaEdge } from "../records/me"

/** Somebody has asked the member, and waits for an answer. */
export const awaitsAnswer = (meeting: { status: string; direction: string } | null): boolean =>
  meeting?.status === "pending" && meeting.direction === "in"

/** Where an invitation is answered: the ten minutes in the page's own ledger, all else in the inbox. */
export type AnswerPlace = "ledger" | "invitations" | "notices"

type Meetings = Pick<GalaEdge, "followUp" | "secretary">

export function answerPlaceOf({ followUp: coffee, secretary }: Meetings): "invitations" | "notices" | null {
  if (awaitsAnswer(coffee)) return "invitations"
  return awaitsAnswer(secretary) ? "notices" : null
}

export const ANSWER_PAGES = {
  invitations: { pathname: "/(tabs)/inbox", params: { tab: "in" } },
  notices: { pathname: "/(tabs)/inbox", params: { tab: "sys" } },
} as const

/** The assistant answers it with the card of all proposals, where the member sees their own. */
export const PROPOSALS_QUESTION = "秘书，给我看看我约的时间定了没有"

/**
 * Where a meeting that is under way goes on: what waits for the member comes first, and what is agreed is in the thread.
 * Undefined for times that the member has proposed, which the assistant shows.
 */
export function meetingPageOf(meetings: Meetings): Href | undefined {
  const { followUp: coffee, secretary } = meetings
  const place = answerPlaceOf(meetings)
  if (place) return ANSWER_PAGES[place]
  const agreed = coffee?.status === "accept" && coffee.convId ? coffee : secretary
  if (agreed?.convId) return threadHref({ id: agreed.convId, meetupId: agreed.meetupId })
  if (coffee?.status === "pending") return SENT_INVITATIONS
  return secretary?.status === "pending" ? undefined : ANSWER_PAGES.notices
}

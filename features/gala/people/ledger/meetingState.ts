import type { GalaMutualPerson } from "../../records/me"
import type { PersonActionState } from "../usePersonAction"

type Meetup = GalaMutualPerson["meetup"]
export type MeetAnswer = GalaMutualPerson & { action: "accept" | "decline" }

const ENDED = ["decline", "recalled", "closed"]

/**
 * Where two guests stand with their ten minutes: by the lists, and by the member's last request and answer for as
 * long as the lists have nothing newer to say.
 */
export function meetingState(
  meetup: Meetup,
  lastRequest?: PersonActionState<GalaMutualPerson>,
  lastAnswer?: PersonActionState<MeetAnswer>,
) {
  const hasEnded = ENDED.includes(meetup?.status ?? "")
  const isPending = meetup?.status === "pending"
  // The query cache keeps an unchanged invitation's identity, so another object means that the lists have moved on.
  const request =
    lastRequest?.kind === "busy" || lastRequest?.input.meetup === meetup ? lastRequest : undefined
  const isAnswerAbout =
    lastAnswer?.kind === "error"
      ? lastAnswer.input.meetup === meetup
      : lastAnswer?.input.meetup?.inboxId === meetup?.inboxId
  const answer = isAnswerAbout ? lastAnswer : undefined
  const answered = answer?.kind === "done" ? answer.input.action : undefined
  return {
    request,
    answer,
    accepted: meetup?.status === "accept" || (answered === "accept" && !hasEnded),
    incoming: isPending && meetup.direction === "in" && !!meetup.inboxId && !answered,
    waiting: request?.kind === "done" || (isPending && meetup.direction !== "in"),
    retry: request?.kind === "error" || hasEnded,
    declined: answered === "decline" && request?.kind !== "done",
  }
}

export type MeetingState = ReturnType<typeof meetingState>

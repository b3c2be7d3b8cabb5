/*
 * Checks how meetingState weighs the lists' meetup against the member's last request and answer.
 * Settled requests and failed answers are matched by object identity, other answers by inboxId, so
 * reusing a constant or building a fresh invitation is part of what a case says. The table rows
 * compare the flags that come out true, while the first test looks at the kept answer itself.
 */
import type { GalaMutualPerson } from "../../records/me"
import { meetingState } from "./meetingState"

type Meetup = GalaMutualPerson["meetup"]

const invitation = (status: string, direction: string, inboxId = "first"): Meetup => ({
  status,
  direction,
  inboxId,
  meetupId: null,
})
const guest = (meetup: Meetup) => ({
  ticketId: "t",
  name: "许念安",
  classLabel: "5班",
  color: "c5",
  convId: "c",
  meetup,
})
const asked = (meetup: Meetup) => ({ kind: "done" as const, input: guest(meetup) })
const answered = (action: "accept" | "decline") => ({
  kind: "done" as const,
  input: { ...guest(invitation("pending", "in")), action },
})

const PENDING = invitation("pending", "in")
const refused = {
  kind: "error" as const,
  msg: "已经处理过",
  input: { ...guest(PENDING), action: "accept" as const },
}

test("a refused answer's failure goes once the lists tell how the invitation stands", () => {
  expect(meetingState(PENDING, undefined, refused).answer).toBe(refused)
  expect(meetingState(invitation("accept", "in"), undefined, refused).answer).toBeUndefined()
})

/**
 * Shared so that the meetup and the request's input are one object. A fresh invitation with equal
 * fields would make the request look outdated and drop "waiting".
 */
const DECLINED = invitation("decline", "out")

test.each([
  ["a request holds until the lists know of it", null, asked(null), undefined, ["waiting"]],
  ["so does a second one", DECLINED, asked(DECLINED), undefined, ["waiting", "retry"]],
  ["a declined request frees the card", DECLINED, asked(null), undefined, ["retry"]],
  [
    "an answer holds until the lists know of it",
    invitation("pending", "in"),
    undefined,
    answered("accept"),
    ["accepted"],
  ],
  ["an accepted invitation can end", invitation("closed", "in"), undefined, answered("accept"), ["retry"]],
  ["one's own no stays", invitation("decline", "in"), undefined, answered("decline"), ["retry", "declined"]],
  [
    "the next invitation can be answered",
    invitation("pending", "in", "second"),
    undefined,
    answered("decline"),
    ["incoming"],
  ],
])("%s", (_, meetup, request, answer, flags) => {
  // Flag names keep the order in which meetingState returns them, so ["waiting", "retry"] passes
  // and the reverse fails. The request and answer objects are not `true` and drop out.
  const state = Object.entries(meetingState(meetup, request, answer))
  expect(state.flatMap(([flag, value]) => (value === true ? flag : []))).toEqual(flags)
})

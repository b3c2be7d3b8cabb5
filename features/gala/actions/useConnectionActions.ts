/*
 * Sends greetings, invites mutual contacts to ten minutes and answers such invitations. Each
 * action checks what it can locally, writes, and reloads the member record before it resolves, so
 * a caller that awaits it continues after that reload. The two meeting writes fall back on the
 * reloaded record when their answer fails, and `sendGalaGreeting` does the same for greetings.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { WordedError } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { events, track } from "@/core/telemetry/track"
import { createWriteState } from "@/core/writes/writeState"
import type { GalaFacts } from "../page/galaFacts"
import { reloadGalaMe } from "../page/useMemberRecords"
import type { GalaMe, GalaMutualPerson } from "../records/me"
import { meetupPostErrorCopy } from "../request/errorCopy"
import { galaTenMinuteInvitation } from "../rules/invitationTexts"
import { galaText } from "../texts/galaText"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { galaWrite } from "./galaWrite"
import { type GalaGreetingAnswer, sendGalaGreeting } from "./greeting"
import { memberBehind } from "./memberBehind"

/**
 * Gives undefined where the two aren't mutual; the callers read that as not allowed or not
 * recorded.
 */
const mutualPersonIn = ({ mutualPeople }: GalaMe, ticketId: string) =>
  mutualPeople.find((person) => person.ticketId === ticketId)

/** Greetings and ten-minute meetings. Each throws for a failure, which `usePersonAction` words and keeps. */
export function useConnectionActions({ wall, me, phase }: GalaFacts) {
  const cache = useQueryClient()
  // The function is passed uncalled, so React runs it once and keeps the result. A state made anew
  // on each render would forget the request id that a retry needs.
  const [meets] = useState(createWriteState)
  const reportStep =
    (step: string) =>
    ({ ok, status }: { ok: boolean; status: number }) =>
      track(events.galaPhaseAction, { phase, step, surface: "mutual_connections", ok, status })

  /** Greets whoever holds the ticket. */
  async function greet(ticketId: string): Promise<GalaGreetingAnswer> {
    const { userId } = await memberBehind(ticketId, wall, cache)
    const answer = await sendGalaGreeting({ ticketId, userId }, cache)
    // A failed greeting skips this line, but `sentOrRecorded` has reloaded the record by then.
    await reloadGalaMe(cache)
    return answer
  }

  /** Asks somebody with whom greetings are mutual for ten minutes. */
  async function planMeet(ticketId: string): Promise<void> {
    // This looks at the record the page holds, without a reload, so somebody who isn't in it yet
    // is refused before any request goes out.
    const person = mutualPersonIn(me, ticketId)
    if (!person) throw new WordedError(galaText("gala.connection.notMutual"))
    const { userId, name } = await memberBehind(ticketId, wall, cache)
    const { kind, message } = galaTenMinuteInvitation(name, phase)
    // Only a retry keeps its id: after an invitation has ended, the same words are a new one.
    const clientRequestId = meets.requestId(ticketId, [message, person.meetup?.inboxId ?? ""])
    const write = galaWrite("/api/meetup", {
      body: { toUserId: userId, kind, message, clientRequestId },
      report: reportStep("connection_10m"),
      refused: ({ status, body }) => meetupPostErrorCopy(status, body),
    })
    // Direction matters: a pending meetup with "in" is the other member's invitation and doesn't
    // show that this one was sent.
    await failsUnlessRecorded(write, cache, (latest) => {
      const meetup = mutualPersonIn(latest, ticketId)?.meetup
      return meetup?.status === "pending" && meetup.direction === "out"
    })
    // Reached only after an answer or a recorded outcome. A throw above skips it, so the id is
    // still there for the retry.
    meets.endRequestId(ticketId)
    await reloadGalaMe(cache)
  }

  async function respondToMeet(
    { ticketId, meetup }: GalaMutualPerson,
    action: "accept" | "decline",
  ): Promise<void> {
    // Covers a missing meetup too, since undefined isn't "in". An invitation that the member sent
    // can't be answered here.
    if (meetup?.direction !== "in" || !meetup.inboxId) {
      throw new WordedError(galaText("gala.connection.respondMissing"))
    }
    const write = galaWrite(apiPath`/api/inbox/${meetup.inboxId}/respond`, {
      body: { action },
      needsOk: true,
      report: reportStep(`connection_10m_${action}`),
      // The service's own message isn't used: 409 gives `respondFinal`, and another status such as
      // 500 gives `respondFailed`.
      refused({ status }) {
        if (status === 401) return galaText("gala.err.meetup401")
        return galaText(`gala.connection.${status === 409 ? "respondFinal" : "respondFailed"}`)
      },
    })
    await failsUnlessRecorded(write, cache, (latest) => {
      // The inbox id has to match as well, or the answer to a different invitation from the same
      // person would pass for this one.
      const answered = mutualPersonIn(latest, ticketId)?.meetup
      return answered?.inboxId === meetup.inboxId && answered?.status === action
    })
    await reloadGalaMe(cache)
  }

  return { greet, planMeet, respondToMeet }
}

import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { WordedError } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { events, track } from "@/core/telemetry/track"
import { createWriteState } from "@/core/writes/writeState"
import type { GalaFacts } from "../page/galaFacts"
import { reloadGalaMe } from "../page/useMemberRecords"
import type { GalaMutualPerson } from "../records/me"
import { meetupPostErrorCopy } from "../request/errorCopy"
import { type GalaGreetingOutcome, type GalaOutcome, sendGalaGreeting } from "../request/greeting"
import { galaTenMinuteInvitation } from "../rules/invitationTexts"
import { galaText } from "../texts/galaText"
import { failureCopy, galaWrite, outcomeOf } from "./galaWrite"
import { memberBehind } from "./memberBehind"

/** Greetings and ten-minute meetings. Each answers how it ended, for the section that keeps a state per person. */
export function useConnectionActions({ wall, me, phase }: GalaFacts) {
  const cache = useQueryClient()
  const [meets] = useState(createWriteState)
  const mutualPerson = (ticketId: string) => me.mutualPeople.find((person) => person.ticketId === ticketId)
  const reportStep =
    (step: string) =>
    ({ ok, status }: { ok: boolean; status: number }) =>
      track(events.galaPhaseAction, { phase, step, surface: "mutual_connections", ok, status })

  async function greet(ticketId: string): Promise<GalaGreetingOutcome> {
    const outcome = await memberBehind(ticketId, wall, cache).then(
      ({ userId }) => sendGalaGreeting(userId),
      (error): GalaGreetingOutcome => ({ ok: false, msg: failureCopy(error) }),
    )
    if (outcome.ok) await reloadGalaMe(cache)
    return outcome
  }

  async function requestMeet(ticketId: string): Promise<void> {
    const person = mutualPerson(ticketId)
    if (!person) throw new WordedError(galaText("gala.connection.notMutual"))
    const { userId, name } = await memberBehind(ticketId, wall, cache)
    const { kind, message } = galaTenMinuteInvitation(name, phase)
    // Only a retry keeps its id: after an invitation has ended, the same words are a new one.
    const clientRequestId = meets.requestId(ticketId, [message, person.meetup?.inboxId ?? ""])
    await galaWrite("/api/meetup", {
      body: { toUserId: userId, kind, message, clientRequestId },
      report: reportStep("connection_10m"),
      refused: ({ status, body }) => meetupPostErrorCopy(status, body),
    })
    meets.endRequestId(ticketId)
    await reloadGalaMe(cache)
  }

  async function respond({ meetup }: GalaMutualPerson, action: "accept" | "decline"): Promise<void> {
    if (meetup?.direction !== "in" || !meetup.inboxId) {
      throw new WordedError(galaText("gala.connection.respondMissing"))
    }
    await galaWrite(apiPath`/api/inbox/${meetup.inboxId}/respond`, {
      body: { action },
      needsOk: true,
      report: reportStep(`connection_10m_${action}`),
      async refused({ status }) {
        if (status === 401) return galaText("gala.err.meetup401")
        if (status !== 409) return galaText("gala.connection.respondFailed")
        await reloadGalaMe(cache)
        return galaText("gala.connection.respondFinal")
      },
    })
    await reloadGalaMe(cache)
  }

  return {
    /** Greets whoever holds the ticket, and reloads the member's record. */
    greet,
    /** Asks somebody with whom greetings are mutual for ten minutes. */
    planMeet: (ticketId: string): Promise<GalaOutcome> => outcomeOf(requestMeet(ticketId)),
    respondToMeet: (person: GalaMutualPerson, action: "accept" | "decline"): Promise<GalaOutcome> =>
      outcomeOf(respond(person, action)),
  }
}

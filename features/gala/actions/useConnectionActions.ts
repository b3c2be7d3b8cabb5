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
import { galaTenMinuteInvitation } from "../rules/invitationTexts"
import { galaText } from "../texts/galaText"
import { failsUnlessRecorded } from "./failsUnlessRecorded"
import { galaWrite } from "./galaWrite"
import { type GalaGreetingAnswer, sendGalaGreeting } from "./greeting"
import { memberBehind } from "./memberBehind"

/** Greetings and ten-minute meetings. Each throws for a failure, which `usePersonAction` words and keeps. */
export function useConnectionActions({ wall, me, phase }: GalaFacts) {
  const cache = useQueryClient()
  const [meets] = useState(createWriteState)
  const mutualPerson = (ticketId: string) => me.mutualPeople.find((person) => person.ticketId === ticketId)
  const reportStep =
    (step: string) =>
    ({ ok, status }: { ok: boolean; status: number }) =>
      track(events.galaPhaseAction, { phase, step, surface: "mutual_connections", ok, status })

  /** Greets whoever holds the ticket. */
  async function greet(ticketId: string): Promise<GalaGreetingAnswer> {
    const { userId } = await memberBehind(ticketId, wall, cache)
    const answer = await sendGalaGreeting(userId)
    await reloadGalaMe(cache)
    return answer
  }

  /** Asks somebody with whom greetings are mutual for ten minutes. */
  async function planMeet(ticketId: string): Promise<void> {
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

  async function respondToMeet({ meetup }: GalaMutualPerson, action: "accept" | "decline"): Promise<void> {
    if (meetup?.direction !== "in" || !meetup.inboxId) {
      throw new WordedError(galaText("gala.connection.respondMissing"))
    }
    const write = galaWrite(apiPath`/api/inbox/${meetup.inboxId}/respond`, {
      body: { action },
      needsOk: true,
      report: reportStep(`connection_10m_${action}`),
      refused({ status }) {
        if (status === 401) return galaText("gala.err.meetup401")
        return galaText(status === 409 ? "gala.connection.respondFinal" : "gala.connection.respondFailed")
      },
    })
    await failsUnlessRecorded(write, cache, ({ mutualPeople }) =>
      mutualPeople.some(({ meetup: now }) => now?.inboxId === meetup.inboxId && now.status === action),
    )
    await reloadGalaMe(cache)
  }

  return { greet, planMeet, respondToMeet }
}

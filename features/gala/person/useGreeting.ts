/*
 * Sends a greeting to the person of the sheet and boils its course down to one state. The
 * callbacks given to useWrite track the result and report progress, set the settled outcome, and
 * open the conversation when the greeting was mutual and came back with a conversation id.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import type { GalaPhase } from "@/core/gala/clock"
import { track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import { openTalk } from "../actions/departures"
import { alertFailure } from "../actions/galaWrite"
import { sendGalaGreeting } from "../actions/greeting"
import type { GalaTicket } from "../records/wall"
import { galaConnectionDraftForPeer } from "../rules/openers"
import { galaText } from "../texts/galaText"

export type GreetingState = "idle" | "busy" | "sent" | "already" | "failed"

/** The greeting of one opening of the person sheet. One that makes the pair mutual leads on to their conversation. */
export function useGreeting(person: GalaTicket, phase: GalaPhase, onProgressChange?: () => void) {
  const cache = useQueryClient()
  const [settled, setSettled] = useState<GreetingState>("idle")
  const write = useWrite({
    send: (userId: string) =>
      sendGalaGreeting({ ticketId: person.id, userId }, cache, galaText("gala.person.greetFailed")),
    failed: alertFailure,
    onFailed: () => setSettled("failed"),
    onDone({ mutual }) {
      track("visitor_wave_back", { mutual })
      onProgressChange?.()
    },
    onDoneHere: ({ already }) => setSettled(already ? "already" : "sent"),
    opensPage({ mutual, convId }) {
      if (mutual && convId) openTalk(convId, galaConnectionDraftForPeer(person, phase))
    },
  })
  // A running write outranks the settled outcome, so a second try after "failed" shows "busy"
  // until it ends.
  const state: GreetingState = write.isRunning ? "busy" : settled
  // A person without a userId is never written to: send does nothing and the state stays as it
  // was.
  return { state, send: () => person.userId && write.run(person.userId) }
}

import { useState } from "react"
import { WordedError } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import type { GalaPhase } from "@/core/gala/clock"
import { track } from "@/core/telemetry/track"
import { uiAlert } from "@/ui/dialogs"
import { useWrite } from "@/ui/useWrite"
import { openThreadWithDraft } from "../actions/departures"
import type { GalaTicket } from "../records/wall"
import { sendGalaGreeting } from "../request/greeting"
import { galaConnectionDraftForPeer } from "../rules/openers"
import { galaText } from "../texts/galaText"

export type GreetingState = "idle" | "busy" | "sent" | "already" | "failed"

async function greet(userId: string) {
  const outcome = await sendGalaGreeting(userId, galaText("gala.person.greetFailed"))
  if (!outcome.ok) throw new WordedError(outcome.msg)
  return outcome
}

/** The greeting of one opening of the person sheet. One that makes the pair mutual leads on to their conversation. */
export function useGreeting(person: GalaTicket, phase: GalaPhase, onProgressChange?: () => void) {
  const [settled, setSettled] = useState<GreetingState>("idle")
  const write = useWrite({
    send: greet,
    failed: () => undefined,
    onFailed(error) {
      setSettled("failed")
      uiAlert(failureText(error, galaText("gala.person.greetFailed")))
    },
    onDone({ mutual }) {
      track("visitor_wave_back", { mutual })
      onProgressChange?.()
    },
    onDoneHere: ({ already }) => setSettled(already ? "already" : "sent"),
    opensPage({ mutual, convId }) {
      if (mutual && convId) openThreadWithDraft(convId, galaConnectionDraftForPeer(person, phase))
    },
  })
  const state: GreetingState = write.isRunning ? "busy" : settled
  return { state, send: () => person.userId && write.run(person.userId) }
}

/*
 * Carries one sheet from the chosen goal and item to the service's answer. On mount it either
 * previews at once, when both are already known, or loads the options to choose from. Each send
 * goes through the same write: success fills the result, and certain refusals shut or recheck the
 * gate that was passed in. Outcomes are reported to the session as well. Whether activation is
 * possible follows from the gate and, for one source, from the adult confirmation kept here.
 */
import { useEffect, useEffectEvent, useState } from "react"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import type { RelaySource } from "@/core/relaySources"
import { trackMatrixGoalSelected } from "@/core/telemetry/matrixEntry"
import type { CourseRelayHandoff } from "@/shell/links/courseRelay"
import { ownTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import { RELAY_CONTRACTS, type RelayGoal, type RelayMode, relayGoalOf } from "../protocol/contracts"
import { relayErrorCode, relayFailureMessage } from "../protocol/failures"
import { holdHandoffs } from "../protocol/heldHandoffs"
import type { ContextRelayResult } from "../protocol/relayResult"
import { readRelayOptions, sendRelay } from "../protocol/requests"
import { GATE_TEXTS } from "./gateTexts"
import type { RelayEntrySession } from "./useEntrySession"
import type { RelayGate } from "./useRelayGate"
import { useUncachedRead } from "./useUncachedRead"

/** The lists that show who is searching. */
const SHOWING_INTENTS = [ALL_CURRENT_ACTIONS, { queryKey: ["event-peers"] }, { queryKey: ["course-peers"] }]

export type RelayStart = {
  source: RelaySource
  initialItemId: string | undefined
  initialGoal: string | null | undefined
  courseHandoff: CourseRelayHandoff | undefined
  session: RelayEntrySession
  gate: RelayGate
}

export type RelayChoice = { itemId: string; goal: RelayGoal }
type RelayWrite = RelayChoice & { mode: RelayMode }

/** What the member has chosen so far, and what the service has answered to it. */
export function useRelayPlan({
  source,
  initialItemId,
  initialGoal,
  courseHandoff,
  session,
  gate,
}: RelayStart) {
  // With an item already given, the source's first goal fills in when relayGoalOf yields none, so
  // the sheet can preview without asking. Without an item no goal is assumed.
  const usualGoal = initialItemId ? RELAY_CONTRACTS[source].goals[0] : undefined
  const [goal, setGoal] = useState(relayGoalOf(source, initialGoal) ?? usualGoal)
  const [itemId, setItemId] = useState(initialItemId)
  const [result, setResult] = useState<ContextRelayResult>()
  const [isAdult, setIsAdult] = useState(false)
  // The initializer runs on the first render only, so one holder serves every send and a handoff
  // prop that changes later is ignored.
  const [handoffFor] = useState(() => holdHandoffs(courseHandoff))
  const isMounted = useIsMounted()
  const options = useUncachedRead(
    () => readRelayOptions(source),
    (error) => session.failed("load", error),
  )
  // For tolva an enabled gate is not enough: with isAdult still false this is false. The other
  // sources need the gate alone.
  const mayActivate = gate.status === "enabled" && (source !== "tolva" || isAdult)

  // A closed feature is noted locally without another request, while a missing adult confirmation
  // asks the gate again. Both also take back the confirmation, so tolva needs it anew. Any other
  // code leaves gate and confirmation as they are.
  function followRefusal(code: string | undefined): void {
    if (code === "matrix_event_companion_disabled" || code === "matrix_course_relay_disabled") gate.shut()
    else if (code === "adult_safety_confirmation_required") gate.check()
    else return
    setIsAdult(false)
  }

  const write = useWrite({
    check({ mode }: RelayWrite) {
      // Modes other than activate pass even when the gate is closed, and brinn passes whatever the
      // gate says.
      if (mode !== "activate" || mayActivate || source === "brinn") return undefined
      return ownTexts(GATE_TEXTS)[source].notReady
    },
    send: (input) => sendRelay({ source, ...input, handoff: handoffFor(input.itemId, input.goal) }),
    // A preview names no lists to refresh; the other modes name those that show the member's
    // intent.
    refreshes: ({ mode }) => (mode === "preview" ? [] : SHOWING_INTENTS),
    refreshesOnFailure: true,
    showsFailure: "inline",
    failed: (error) => (isMounted() ? relayFailureMessage(error, "write") : undefined),
    onDoneHere(answer, { mode }) {
      setResult(answer)
      session.succeeded(mode)
    },
    onFailed(error, { mode }) {
      // Once the sheet is gone, a late failure neither touches the gate nor is reported to the
      // session.
      if (!isMounted()) return
      followRefusal(relayErrorCode(error))
      session.failed(mode, error)
    },
  })

  function send(choice: RelayChoice, mode: RelayMode): void {
    setItemId(choice.itemId)
    // The earlier answer goes before the write starts, so it cannot stand beside a choice it does
    // not belong to.
    setResult(undefined)
    write.run({ ...choice, mode })
  }

  // As an effect event this reads the current goal and item, although the effect that calls it has
  // no dependencies and belongs to the mount.
  const begin = useEffectEvent(() => {
    if (goal) session.prefilled(goal)
    if (goal && itemId) send({ itemId, goal }, "preview")
    else options.load()
  })
  useEffect(() => begin(), [])

  return {
    goal,
    itemId,
    options: options.state,
    /** Neither a result nor a failure while a write is under way. */
    result,
    failure: write.isRunning ? undefined : write.failure,
    isAdult,
    mayActivate,
    send,
    toggleAdult: () => setIsAdult(!isAdult),
    chooseGoal(chosen: RelayGoal) {
      setGoal(chosen)
      trackMatrixGoalSelected(source, chosen)
    },
    resetPlan() {
      setGoal(undefined)
      setItemId(undefined)
      // When the sheet opened with a preview, the options are still idle and are read only now. A
      // loaded list with entries is reused; an empty one is asked for again.
      if (options.state.status !== "loaded" || options.state.value.length === 0) options.load()
    },
  }
}

export type RelayPlan = ReturnType<typeof useRelayPlan>

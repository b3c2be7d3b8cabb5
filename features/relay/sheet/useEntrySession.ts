import { useLayoutEffect, useState } from "react"
import type { RelaySource } from "@/core/relaySources"
import {
  classifyMatrixEntryError,
  trackMatrixEntryStage,
  trackMatrixGoalSelected,
} from "@/core/telemetry/matrixEntry"
import type { RelayGoal, RelayMode } from "../protocol/contracts"

const ORIGIN = "relay_sheet"

function createEntrySession(source: RelaySource) {
  let terminal = false
  let prefilledGoalTracked = false
  return {
    open: () => trackMatrixEntryStage(source, "sheet_open", ORIGIN),
    prefilled(goal: RelayGoal) {
      if (!prefilledGoalTracked) trackMatrixGoalSelected(source, goal)
      prefilledGoalTracked = true
    },
    succeeded(mode: RelayMode) {
      if (mode !== "preview") terminal = true
      trackMatrixEntryStage(source, `${mode}_ok`, ORIGIN)
    },
    failed: (step: RelayMode | "load", error: unknown) =>
      trackMatrixEntryStage(source, `${step}_error`, ORIGIN, classifyMatrixEntryError(error)),
    close() {
      if (!terminal) trackMatrixEntryStage(source, "abandon", ORIGIN)
    },
  }
}

/** Reports one stay in the sheet. One that ends without an activation or a pause was abandoned. */
export type RelayEntrySession = ReturnType<typeof createEntrySession>

export function useEntrySession(source: RelaySource): RelayEntrySession {
  const [session] = useState(() => createEntrySession(source))
  // A layout effect, so that the opening is reported before what the effects of the steps report.
  useLayoutEffect(() => {
    session.open()
    return session.close
  }, [session])
  return session
}

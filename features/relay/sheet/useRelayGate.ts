/*
 * Turns the service's capabilities into one status for a relay source and lets other hooks correct
 * it. A check passes through loading to the service's answer or to error. A refusal met elsewhere
 * sets disabled at once, which also makes any check still under way void.
 */
import { useEffectEvent, useLayoutEffect } from "react"
import { CAPABILITIES_PATH } from "@/core/api/contractVersions"
import { readFromService } from "@/core/queries/serverQuery"
import type { RelaySource } from "@/core/relaySources"
import { GATE_OF_SOURCE, type RelayGateStatus, RelayGatesSchema } from "../protocol/capabilities"
import { useUncachedRead } from "./useUncachedRead"

export type RelayGate = {
  status: RelayGateStatus
  check: () => void
  /** The service has just refused an activation as closed. */
  shut: () => void
}

async function readGate(source: RelaySource): Promise<RelayGateStatus> {
  // No capability is looked up for this source, so its check sends no request and cannot fail.
  if (source === "brinn") return "enabled"
  const gates = await readFromService(CAPABILITIES_PATH, RelayGatesSchema)
  return gates[GATE_OF_SOURCE[source]]
}

/** Whether the service takes activations for the source, asked anew at each opening. */
export function useRelayGate(source: RelaySource): RelayGate {
  const { state, load, set } = useUncachedRead(() => readGate(source))
  const checkOnOpening = useEffectEvent(load)
  useLayoutEffect(() => checkOnOpening(), [])

  // Idle counts as loading too, so the first render before the effect does not look like a
  // failure.
  const unanswered = state.status === "failed" ? "error" : "loading"
  return {
    status: state.status === "loaded" ? state.value : unanswered,
    check: load,
    shut: () => set("disabled"),
  }
}

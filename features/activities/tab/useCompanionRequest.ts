import { useEffect, useState } from "react"
import type { ContextRelayOption } from "@/features/relay/contextRelayOption"
import { firstText } from "@/shell/links/address"
import { isTolvaActivityPilotRelay } from "@/shell/links/relayItems"
import { clearPendingRelay } from "@/shell/pending/contextRelay"
import { useRawRouteParams, useSetOwnRouteParams } from "@/ui/navigation"
import { linkedRelayOption } from "../catalog/relayOptions"

/** Without an option the sheet offers the service's. */
export type CompanionRequest = { initialOption?: ContextRelayOption }

const RELAY_TAKEN = {
  relaySource: undefined,
  relayItem: undefined,
  relayGoal: undefined,
  journeyHandoff: undefined,
}

/** What the tab's relay sheet is open for: an activity of the list, or one that a link names. */
export function useCompanionRequest() {
  const [request, setRequest] = useState<CompanionRequest>()
  const params = useRawRouteParams()
  const setParams = useSetOwnRouteParams()
  const itemId = firstText(params.relayItem)
  const isRelay = isTolvaActivityPilotRelay(
    firstText(params.relaySource),
    itemId,
    firstText(params.relayGoal),
  )

  useEffect(() => {
    if (!isRelay) return
    // They would stay with the tab, where the same link changes nothing the next time.
    setParams(RELAY_TAKEN)
    clearPendingRelay()
    setRequest({ initialOption: linkedRelayOption(itemId) })
  }, [isRelay, itemId, setParams])

  return [request, setRequest] as const
}

import { useEffect, useRef, useState } from "react"
import { JOURNEY_HANDOFF_RE } from "@/core/telemetry/journey"
import type { ContextRelayOption } from "@/features/relay/contextRelayOption"
import { firstText } from "@/shell/links/address"
import { isTolvaActivityPilotRelay } from "@/shell/links/relayItems"
import { clearPendingRelay } from "@/shell/pending/contextRelay"
import { useRawRouteParams } from "@/ui/navigation"
import { linkedRelayOption } from "../catalog/relayOptions"

/** Without an option the sheet offers the service's. */
export type CompanionRequest = { initialOption?: ContextRelayOption }

/** What the tab's relay sheet is open for. A link's relay opens it once, although its parameters stay with the tab. */
export function useCompanionRequest() {
  const [request, setRequest] = useState<CompanionRequest>()
  const params = useRawRouteParams()
  const itemId = firstText(params.relayItem)
  const isRelay = isTolvaActivityPilotRelay(
    firstText(params.relaySource),
    itemId,
    firstText(params.relayGoal),
  )
  const token = firstText(params.journeyHandoff)
  const journeyHandoff = JOURNEY_HANDOFF_RE.test(token) ? token : undefined

  // Another hand-off token is another visit from the sister product, also for the same activity.
  const lastRelayKey = useRef("")
  useEffect(() => {
    const key = `${itemId}|${journeyHandoff ?? "unsigned"}`
    if (!isRelay || key === lastRelayKey.current) return
    lastRelayKey.current = key
    clearPendingRelay()
    setRequest({ initialOption: linkedRelayOption(itemId) })
  }, [isRelay, itemId, journeyHandoff])

  return [request, setRequest] as const
}

import { parseUrl } from "@/core/parseUrl"
import {
  clearJourneyHandoff,
  clearUnsignedJourneyClaim,
  rememberJourneyHandoff,
  rememberUnsignedJourneyClaim,
} from "@/core/telemetry/journey"
import { events, track } from "@/core/telemetry/track"
import { webStorage } from "@/platform/webStorage"
import { readAddress } from "../links/address"
import { pendingRelayFromUrl } from "../pending/contextRelay"

/** Remembers which visit to a sister product led to the page at this address. */
export function noteJourney(address: string): void {
  const url = parseUrl(address)
  const relay = url && pendingRelayFromUrl(readAddress(url))
  if (!relay) return
  const store = webStorage.perTab
  if (relay.source === "tolva" && relay.journeyHandoff) {
    rememberJourneyHandoff(store, { token: relay.journeyHandoff })
    clearUnsignedJourneyClaim(store)
    track(events.matrixHandoffLand, { source: relay.source })
    return
  }
  clearJourneyHandoff(store)
  const journeyId = url.searchParams.get("relayJourney") ?? ""
  if (!rememberUnsignedJourneyClaim(store, { journeyId })) clearUnsignedJourneyClaim(store)
}

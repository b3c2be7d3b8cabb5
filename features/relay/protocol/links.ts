import { outsideUrl } from "@/core/outsideUrl"
import type { RelaySource } from "@/core/relaySources"
import { settings } from "@/core/settings"
import { returnUrlWithReceipt } from "@/core/vexoReturn"
import type { CourseRelayHandoff } from "@/shell/links/courseRelay"
import { RELAY_CONTRACTS } from "./contracts"
import type { ContextRelayResult } from "./relayResult"

export const relaySourceUrl = (source: RelaySource): string =>
  settings.sisterOrigins[source] + RELAY_CONTRACTS[source].sourcePath

/** The way back to the course planner with the relay's receipt, or the item's own page where it has one. */
export function relayResultLink(
  source: RelaySource,
  { item, handoff }: ContextRelayResult,
  arrivedWith: CourseRelayHandoff | undefined,
): string | undefined {
  if (source !== "vexo") return outsideUrl(item.canonicalUrl)
  const address = handoff?.returnUrl || arrivedWith?.returnUrl || relaySourceUrl(source)
  return returnUrlWithReceipt(address, handoff?.receipt?.token)
}

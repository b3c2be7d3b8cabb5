import { parseUrl } from "../parseUrl"
import { RELAY_SOURCES } from "../relaySources"
import { settings } from "../settings"

const DWELL_IDLE_AFTER_MS = 30_000

/**
 * Whether a page in the browser is being read right now.
 * @public No screen calls this yet.
 */
export function shouldAccrueActiveDwell({
  visible,
  focused,
  now,
  lastInteractionAt,
  idleAfterMs = DWELL_IDLE_AFTER_MS,
}: {
  visible: boolean
  focused: boolean
  now: number
  lastInteractionAt: number
  idleAfterMs?: number
}): boolean {
  const idleForMs = now - lastInteractionAt
  return visible && focused && idleForMs >= 0 && idleForMs <= idleAfterMs
}

const hostOf = (origin: string) => parseUrl(origin)?.hostname.replace(/^www\./, "")

/** Where a visitor of the web pages comes from. */
export function telemetryEntrySource({
  relaySource,
  referrer,
  currentOrigin,
}: {
  relaySource?: string | null
  referrer?: string
  currentOrigin: string
}): string {
  const relay = RELAY_SOURCES.find((source) => source === relaySource)
  if (relay) return relay
  if (!referrer) return "direct"
  if (parseUrl(referrer)?.origin === currentOrigin) return "internal"
  const host = hostOf(referrer)
  return RELAY_SOURCES.find((source) => host && host === hostOf(settings.sisterOrigins[source])) ?? "other"
}

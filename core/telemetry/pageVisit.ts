import { parseUrl } from "../parseUrl"

const DWELL_IDLE_AFTER_MS = 30_000

/** Whether a page in the browser is being read right now. */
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

const RELAY_SOURCES = ["tolva", "vexo", "brinn"]

const SOURCE_BY_HOST = new Map([
  ["tolva.example", "tolva"],
  ["vexo.example", "vexo"],
  ["www.vexo.example", "vexo"],
  ["brinn.example", "brinn"],
])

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
  if (relaySource && RELAY_SOURCES.includes(relaySource)) return relaySource
  if (!referrer) return "direct"
  const url = parseUrl(referrer)
  if (!url) return "other"
  return url.origin === currentOrigin ? "internal" : (SOURCE_BY_HOST.get(url.hostname) ?? "other")
}

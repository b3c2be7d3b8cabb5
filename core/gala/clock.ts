import { shanghaiDayNumber, shanghaiInstant } from "../shanghaiTime"

export const GALA_SHOW_FROM = shanghaiInstant(2026, 8, 21)
/** The doors open. */
export const GALA_LIVE_FROM = shanghaiInstant(2026, 8, 28, 17)
export const GALA_EVENT_AT = shanghaiInstant(2026, 8, 28, 19)
export const GALA_AFTER_FROM = shanghaiInstant(2026, 8, 28, 21, 30)
/** The first instant without the entry cards. */
const GALA_SHOW_UNTIL = shanghaiInstant(2026, 9, 16)

export const GALA_PHASES = ["before", "live", "after"] as const
export type GalaPhase = (typeof GALA_PHASES)[number]

export function galaPhaseLocal(now: number): GalaPhase {
  if (now >= GALA_AFTER_FROM) return "after"
  return now >= GALA_LIVE_FROM ? "live" : "before"
}

/** The later of the service's phase, which can run ahead, and the clock's. An unknown one is ignored. */
export const galaPhaseMax = (first: unknown, second: GalaPhase): GalaPhase =>
  GALA_PHASES.slice(GALA_PHASES.indexOf(second)).find((phase) => phase === first) ?? second

export const galaEntryVisible = (now: number): boolean => GALA_SHOW_FROM <= now && now < GALA_SHOW_UNTIL

/** By Shanghai's calendar: 0 through the whole of the gala's day, negative after it. */
export const galaDaysLeft = (now: number): number => shanghaiDayNumber(GALA_EVENT_AT) - shanghaiDayNumber(now)

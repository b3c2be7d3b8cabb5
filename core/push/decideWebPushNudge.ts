import type { WebPushPermission } from "@/platform/types"

const MAX_NUDGES = 2
const NUDGE_COOLDOWN_MS = 1_209_600_000

export type WebPushNudgeInput = {
  platformWeb: boolean
  supported: boolean
  /** Whether the service can send notices to browsers. */
  configured: boolean
  signedIn: boolean
  permission: WebPushPermission
  enabledLocally: boolean
  /** Whether the member has just sent something that will be answered later. */
  armed: boolean
  dismissCount: number
  /** Milliseconds; 0 when the offer was never turned down. */
  lastDismissAt: number
  now: number
}

/** The first reason that holds against an offer, by name. */
const OBJECTIONS = {
  native: ({ platformWeb }) => !platformWeb,
  unsupported: ({ supported }) => !supported,
  "not-configured": ({ configured }) => !configured,
  "signed-out": ({ signedIn }) => !signedIn,
  denied: ({ permission }) => permission === "denied",
  granted: ({ permission }) => permission === "granted",
  "already-enabled": ({ enabledLocally }) => enabledLocally,
  "not-armed": ({ armed }) => !armed,
  "dismissed-enough": ({ dismissCount }) => dismissCount >= MAX_NUDGES,
  cooldown: ({ lastDismissAt, now }) => lastDismissAt > 0 && now - lastDismissAt < NUDGE_COOLDOWN_MS,
} satisfies Record<string, (input: WebPushNudgeInput) => boolean>

type Objection = keyof typeof OBJECTIONS

/** Whether to offer notices in the browser now, and why not. */
export function decideWebPushNudge(input: WebPushNudgeInput): { show: boolean; reason: Objection | "show" } {
  const reason = (Object.keys(OBJECTIONS) as Objection[]).find((name) => OBJECTIONS[name](input))
  return reason ? { show: false, reason } : { show: true, reason: "show" }
}

/** A browser is asked only once: afterwards the answer stands in its own settings. */
export const mayRequestPermission = (permission: WebPushPermission): boolean => permission === "default"

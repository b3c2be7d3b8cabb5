import { Platform } from "react-native"
import { createListeners } from "../listeners"

/** What a member has just sent, and may want to hear the answer to. */
export type WebPushNudge = "idea" | "bounty" | "meetup" | "bottle" | "du"

let armed: WebPushNudge | null = null
let listeners = createListeners()

function setArmed(nudge: WebPushNudge | null): void {
  armed = nudge
  listeners.tell()
}

/** Notes that the browser may offer its notices now. The phone has asked already. */
export function armWebPushNudge(kind: WebPushNudge): void {
  if (Platform.OS === "web") setArmed(kind)
}

export const currentWebPushArm = (): WebPushNudge | null => armed

export const disarmWebPushNudge = (): void => setArmed(null)

export const subscribeWebPushArm = (listener: () => void): (() => void) => listeners.subscribe(listener)

/** For tests. */
export function _resetWebPushArm(): void {
  armed = null
  listeners = createListeners()
}

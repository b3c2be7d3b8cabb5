import { AppState } from "react-native"
import { location } from "@/platform/location"
import { api } from "../api/api"
import { createListeners } from "../listeners"
import { holdIdentity } from "../session/session"
import { type OwnerUserId, validOwnerUserId } from "../stores/owner"
import { beginNearMissRun, isNearMissEnabled, setNearMissEnabled, stopNearMiss } from "./nearMissRun"

const PING_INTERVAL_MS = 300_000

const pings = createListeners()

/** Calls back when a ping has reached the service, and returns what unsubscribes. */
export const onNearMissPing = pings.subscribe

const getLocationPermissionStatus = () => location.permission().catch(() => "undetermined" as const)

const requestLocationPermission = (): Promise<boolean> => location.askPermission().catch(() => false)

const isPermitted = async () => (await getLocationPermissionStatus()) === "granted"

/** "stopped" when something else has ended the pings before they began. */
type NearMissStart = "started" | "denied" | "stopped"

async function start(ownerUserId: string, isAllowed: () => Promise<boolean>): Promise<NearMissStart> {
  const identity = holdIdentity()
  if (identity.userId !== ownerUserId) return "stopped"
  const run = beginNearMissRun(ownerUserId)
  const mayGoOn = () => run.isCurrent() && identity.isCurrent()

  const allowed = await isAllowed()
  if (!mayGoOn()) return "stopped"
  if (!allowed) {
    stopNearMiss(ownerUserId)
    return "denied"
  }
  setNearMissEnabled(ownerUserId, true)

  async function ping(): Promise<void> {
    if (AppState.currentState !== "active" || !mayGoOn()) return
    const { latitude, longitude } = await location.position()
    if (!mayGoOn()) return
    const body = JSON.stringify({ lat: latitude, lng: longitude })
    await api("/api/nearmiss/ping", { method: "POST", body, identity })
    if (mayGoOn()) pings.tell()
  }
  /** A ping that fails is not repeated: the next one makes up for it. */
  const tryPing = () => void ping().catch(() => {})

  tryPing()
  const timer = setInterval(tryPing, PING_INTERVAL_MS)
  const subscription = AppState.addEventListener("change", tryPing)
  run.onEnd(() => {
    clearInterval(timer)
    subscription.remove()
  })
  return "started"
}

/** Tells the service every five minutes roughly where the member is, as long as the app is in front. */
export async function startNearMiss(ownerUserId: OwnerUserId): Promise<NearMissStart> {
  if (!validOwnerUserId(ownerUserId)) throw new Error("nearmiss_requires_authenticated_owner")
  return start(ownerUserId, async () => (await isPermitted()) || requestLocationPermission())
}

/** Goes on after a start of the app, without asking for anything. */
export async function resumeNearMissIfEnabled(ownerUserId: string): Promise<void> {
  if (isNearMissEnabled(ownerUserId)) await start(ownerUserId, isPermitted)
}

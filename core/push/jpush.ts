import { loadJPush } from "@/platform/jpush"
import type { JPushClient, JPushEvent } from "@/platform/types"
import { withinTime } from "../api/timedFetch"
import { createListeners } from "../listeners"
import { settings } from "../settings"

const CHANNEL = "production"
const ID_TIMEOUT_MS = 5_000

const { subscribe, tell } = createListeners<[JPushEvent]>()
let client: Promise<JPushClient | undefined> | undefined
let isStarted = false

export const isJPushConfigured = (): boolean => settings.jpushAppKey !== ""

/** Once for good: the client tells its listeners apart by their source text, and so can't remove one. */
function listenTo(jpush: JPushClient): void {
  try {
    jpush.addNotificationListener(tell)
  } catch (error) {
    console.warn("[jpush] addNotificationListener failed:", error)
  }
}

/** The client with the app listening to it; undefined where there is none. */
function getClient(): Promise<JPushClient | undefined> {
  client ??= (async () => {
    if (!isJPushConfigured()) return undefined
    const loaded = await loadJPush()
    if (loaded) listenTo(loaded)
    return loaded
  })().catch((error) => {
    console.warn("[jpush] not available:", error)
    return undefined
  })
  return client
}

/** Starts the client, once. Only then does JPush tell of the tap on a notice that started the app. */
export async function initJPush(): Promise<void> {
  const jpush = await getClient()
  if (!jpush || isStarted) return
  try {
    jpush.setLoggerEnable(false)
    jpush.init({ appKey: settings.jpushAppKey, channel: CHANNEL, production: true })
    isStarted = true
  } catch (error) {
    console.warn("[jpush] init failed:", error)
  }
}

/** "" as long as there is none. */
export async function getJPushRegistrationId(): Promise<string> {
  const jpush = await getClient()
  if (!jpush) return ""
  const answer = () =>
    new Promise<string>((resolve) => jpush.getRegistrationID(({ registerID }) => resolve(registerID ?? "")))
  return withinTime(ID_TIMEOUT_MS, answer).catch((error) => {
    if (!error.timedOut) console.warn("[jpush] getRegistrationID error:", error.cause)
    return ""
  })
}

/** Calls back for every event of a notice; returns what unsubscribes. */
export function addJPushNotificationListener(listener: (event: JPushEvent) => void): () => void {
  void getClient()
  return subscribe(listener)
}

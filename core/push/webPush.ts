import { browserPush } from "@/platform/browserPush"
import { api } from "../api/api"
import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { withinTime } from "../api/timedFetch"
import { createListeners } from "../listeners"
import { createSerialQueue } from "../serialQueue"
import { type HeldIdentity, holdIdentity } from "../session/session"
import { settings } from "../settings"
import { mayRequestPermission } from "./decideWebPushNudge"
import { enqueuePushRegistration } from "./pushQueue"
import { PUSH_TOKEN_PATH, UPLOAD_KEPT_MS } from "./pushRegistrations"
import {
  cachedWebPushRegistrations,
  cachedWebPushUpload,
  clearCachedWebPushRegistration,
  markWebPushDisabled,
  saveWebPushRegistration,
  webPushDisabledLocally,
} from "./webPushRegistration"

type WebPushFailure = "unsupported" | "not-configured" | "no-owner" | "denied" | "error" | "no-network"

type WebPushResult = { ok: true } | { ok: false; reason: WebPushFailure }

const failed = (reason: WebPushFailure): WebPushResult => ({ ok: false, reason })

export const webPushPermission = () => browserPush.permission()

export const webPushSupported = (): boolean => webPushPermission() !== "unsupported"

export const webPushConfigured = (): boolean => Boolean(settings.webPushKey)

/** The member can take the permission back in the browser's settings, which leaves the registration behind. */
export const webPushEnabledLocally = (ownerUserId: string): boolean =>
  webPushPermission() === "granted" && cachedWebPushUpload(ownerUserId) !== null

const listeners = createListeners()

export const onWebPushChange = (listener: () => void): (() => void) => listeners.subscribe(listener)

// Subscribing may take long, so it stays out of the queue in which a sign-out waits.
const inTurn = createSerialQueue()

function upload(endpoint: string, ownerUserId: string, identity: HeldIdentity): Promise<WebPushResult> {
  return enqueuePushRegistration(async () => {
    if (!identity.isCurrent()) return failed("no-owner")
    const body = JSON.stringify({ token: endpoint, platform: "web", vendor: "webpush" })
    try {
      await api(PUSH_TOKEN_PATH, { method: "POST", body, identity })
    } catch {
      return failed("no-network")
    }
    const isSaved = saveWebPushRegistration(ownerUserId, endpoint)
    listeners.tell()
    return isSaved ? { ok: true } : failed("error")
  })
}

const findEndpoint = () =>
  withinTime(REQUEST_TIMEOUT_MS, () => browserPush.subscribe(settings.webPushKey ?? "")).catch(
    () => undefined,
  )

/** Has the service send notices to this browser, which asks the member first. Never fails. */
export async function enableWebPush(ownerUserId: string): Promise<WebPushResult> {
  const identity = holdIdentity()
  if (!webPushSupported()) return failed("unsupported")
  if (!webPushConfigured()) return failed("not-configured")
  if (identity.userId !== ownerUserId) return failed("no-owner")
  if (mayRequestPermission(webPushPermission())) await browserPush.askPermission().catch(() => {})
  if (webPushPermission() === "denied") return failed("denied")
  // The browser's question was closed without an answer.
  if (webPushPermission() !== "granted") return failed("error")
  return inTurn(async () => {
    const endpoint = await findEndpoint()
    return endpoint ? upload(endpoint, ownerUserId, identity) : failed("error")
  })
}

/** Renews the registration without a question: a sign-out revokes it, and a browser may change its endpoint. */
export function syncWebPushSubscription(ownerUserId: string): Promise<void> {
  const identity = holdIdentity()
  return inTurn(async () => {
    if (webPushPermission() !== "granted" || webPushDisabledLocally(ownerUserId)) return
    const endpoint = await findEndpoint()
    const last = cachedWebPushUpload(ownerUserId)
    const isKnown =
      last !== null && last.endpoint === endpoint && Date.now() - last.uploadedAt < UPLOAD_KEPT_MS
    if (endpoint && !isKnown) await upload(endpoint, ownerUserId, identity)
  })
}

/** Ends the member's notices in this browser; false when the service has not agreed to it. */
export function unregisterCurrentWebPush(ownerUserId: string): Promise<boolean> {
  const identity = holdIdentity()
  return inTurn(async () => {
    try {
      await enqueuePushRegistration(async () => {
        const body = JSON.stringify({ registrations: cachedWebPushRegistrations(ownerUserId) })
        await api(PUSH_TOKEN_PATH, { method: "DELETE", body, identity })
        clearCachedWebPushRegistration(ownerUserId)
        markWebPushDisabled(ownerUserId)
      })
    } catch {
      return false
    }
    listeners.tell()
    await browserPush.unsubscribe().catch(() => {})
    return true
  })
}

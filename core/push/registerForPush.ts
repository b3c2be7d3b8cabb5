import { push } from "@/platform/push"
import { api } from "../api/api"
import { REQUEST_TIMEOUT_MS } from "../api/fetchWithRetry"
import { type UnansweredError, withinTime } from "../api/timedFetch"
import { pause } from "../pause"
import { createSerialQueue } from "../serialQueue"
import { type HeldIdentity, holdIdentity } from "../session/session"
import { settings } from "../settings"
import { unlessRefused } from "../stores/unlessRefused"
import { getJPushRegistrationId, initJPush, isJPushConfigured } from "./jpush"
import { enqueuePushRegistration } from "./pushQueue"
import {
  cachedPushRegistrations,
  clearCachedPushRegistrations,
  type DeviceVendor,
  lastPushUpload,
  PUSH_TOKEN_PATH,
  savePushUpload,
  UPLOAD_KEPT_MS,
} from "./pushRegistrations"

const ID_TRIES = 3
const ID_PAUSE_MS = 1_000

const CHANNEL = { id: "default", name: "默认", vibrationPattern: [0, 200, 100, 200], lightColor: "#0a0a0a" }

type PushFailure = "no-owner" | "simulator" | "denied" | "no-project-id" | "error" | "no-regid" | "no-network"

export type VendorResult =
  | { ok: true; vendor: DeviceVendor; token: string; cached: boolean }
  | { ok: false; vendor: DeviceVendor; reason: PushFailure; error?: string }

/** `jpush` is there only when the build has a key for it and the member allows notices. */
export type PushResult = { expo: VendorResult; jpush?: VendorResult }

const failed = (vendor: DeviceVendor, reason: PushFailure, error?: unknown): VendorResult => ({
  ok: false,
  vendor,
  reason,
  ...(error !== undefined && { error: error instanceof Error ? error.message : String(error) }),
})

/** Tells the service of the token, once a day for each member. */
function upload(vendor: DeviceVendor, token: string, identity: HeldIdentity): Promise<VendorResult> {
  return enqueuePushRegistration(async () => {
    const ownerUserId = identity.userId ?? ""
    const last = lastPushUpload(vendor)
    const isKnown = last.ownerUserId === ownerUserId && last.token === token
    if (isKnown && Date.now() - last.uploadedAt < UPLOAD_KEPT_MS)
      return { ok: true, vendor, token, cached: true }
    try {
      const body = JSON.stringify({ token, platform: "android", vendor })
      await api(PUSH_TOKEN_PATH, { method: "POST", body, identity })
    } catch (error) {
      return failed(vendor, "no-network", error)
    }
    // Without the note, the next registration uploads the token once more.
    unlessRefused(() => savePushUpload(vendor, { token, ownerUserId, uploadedAt: Date.now() }))
    return { ok: true, vendor, token, cached: false }
  })
}

async function registerPlatform(identity: HeldIdentity): Promise<VendorResult> {
  const projectId = settings.pushProjectId
  if (!projectId) return failed("expo", "no-project-id")
  try {
    const token = await withinTime(REQUEST_TIMEOUT_MS, () => push.fetchToken(projectId))
    return await upload("expo", token, identity)
  } catch (error) {
    const { cause } = error as UnansweredError
    return failed("expo", "error", cause ?? error)
  }
}

async function registerJPush(identity: HeldIdentity): Promise<VendorResult> {
  await initJPush()
  for (let attempt = 0; attempt < ID_TRIES; attempt++) {
    const id = await getJPushRegistrationId()
    if (id) return upload("jpush", id, identity)
    await pause(ID_PAUSE_MS)
  }
  return failed("jpush", "no-regid")
}

// The device's part of a registration may take long, so it stays out of the queue in which a sign-out waits.
const inTurn = createSerialQueue()

/** Has the service send notices to this device, as long as the member is signed in. Never fails. */
export function registerForPush(ownerUserId: string): Promise<PushResult> {
  return inTurn(async () => {
    const identity = holdIdentity()
    if (!ownerUserId || identity.userId !== ownerUserId) return { expo: failed("expo", "no-owner") }
    if (!(await push.isPhysicalDevice())) return { expo: failed("expo", "simulator") }
    await push.openChannel(CHANNEL).catch(() => {})
    if (!(await push.askPermission().catch(() => false))) return { expo: failed("expo", "denied") }
    const [expo, jpush] = await Promise.all([
      registerPlatform(identity),
      isJPushConfigured() ? registerJPush(identity) : undefined,
    ])
    return { expo, ...(jpush && { jpush }) }
  })
}

/** Ends the member's notices on this device; false when the service has not agreed to it. */
export function unregisterCurrentDevicePush(ownerUserId: string): Promise<boolean> {
  return inTurn(() =>
    enqueuePushRegistration(async () => {
      const identity = holdIdentity()
      const registrations = cachedPushRegistrations(ownerUserId)
      if (registrations.length === 0) return true
      if (identity.userId !== ownerUserId) return false
      try {
        await api(PUSH_TOKEN_PATH, { method: "DELETE", body: JSON.stringify({ registrations }), identity })
      } catch {
        return false
      }
      return clearCachedPushRegistrations(ownerUserId, registrations)
    }),
  )
}

import { createListeners } from "../listeners"
import { DAY_MS } from "../shanghaiTime"
import { KEYS } from "../stores/keys"
import { kv } from "../stores/kv"
import { getOwnedPreference, removeOwnedPreference, setOwnedPreference } from "../stores/ownedPreference"

export const PUSH_TOKEN_PATH = "/api/push-token"

/** A registration is told to the service again after a day. */
export const UPLOAD_KEPT_MS = DAY_MS

/** A push address of this device that the service may hold, and who delivers to it. */
export type PushRegistration = { token: string; vendor: "expo" | "jpush" | "webpush" }

export type DeviceVendor = "expo" | "jpush"

const DEVICE_VENDORS: readonly DeviceVendor[] = ["expo", "jpush"]

/** Where earlier versions of the app kept the platform's token, without its owner. */
const ANONYMOUS_TOKEN_KEY = KEYS.pushToken

const keysOf = (vendor: DeviceVendor) => ({
  token: `${KEYS.pushToken}_${vendor}`,
  uploadedAt: `${KEYS.pushToken}_${vendor}_ts`,
  owner: `${KEYS.pushToken}_${vendor}_owner`,
})

const MIN_LENGTH = 10
const PLATFORM_TOKEN = /^Exp(?:onent|o)PushToken\[[^\]]+\]$/
const JPUSH_ID = /^\S{10,512}$/

function cachedToken(vendor: DeviceVendor, ownerUserId: string): string | null {
  const keys = keysOf(vendor)
  return (ownerUserId && kv.getString(keys.owner) === ownerUserId && kv.getString(keys.token)) || null
}

export function cachedPlatformPushToken(ownerUserId: string): string | null {
  const token = cachedToken("expo", ownerUserId)
  return token && PLATFORM_TOKEN.test(token) ? token : null
}

export function cachedJPushRegistrationId(ownerUserId: string): string | null {
  const id = cachedToken("jpush", ownerUserId)
  return id && JPUSH_ID.test(id) ? id : null
}

/** What the service may hold for the member, odd tokens included. */
export function cachedPushRegistrations(ownerUserId: string): PushRegistration[] {
  return DEVICE_VENDORS.map((vendor) => ({ vendor, token: cachedToken(vendor, ownerUserId) ?? "" })).filter(
    ({ token }) => token.length >= MIN_LENGTH,
  )
}

/** Whether the member wants no notices on this phone; then no start of the app registers it again. */
export const pushSwitchedOff = (ownerUserId: string): boolean =>
  getOwnedPreference(KEYS.pushSwitchedOff, ownerUserId, false, (value) => value === true)

export function keepPushSwitchedOff(ownerUserId: string, isOff: boolean): void {
  if (isOff) setOwnedPreference(KEYS.pushSwitchedOff, ownerUserId, true)
  else removeOwnedPreference(KEYS.pushSwitchedOff, ownerUserId)
}

const { subscribe, tell: tellOfChange } = createListeners()

/** Calls back after every registration that has come or gone: one may still be under way when a screen opens. */
export const onPushRegistrationsChange = subscribe

function clearVendor(vendor: DeviceVendor): void {
  for (const key of Object.values(keysOf(vendor))) kv.delete(key)
  if (vendor === "expo") for (const key of [ANONYMOUS_TOKEN_KEY, `${ANONYMOUS_TOKEN_KEY}_ts`]) kv.delete(key)
  tellOfChange()
}

/** Forgets the given registrations, but none that has been replaced since. False when one had been. */
export function clearCachedPushRegistrations(
  ownerUserId: string,
  registrations: readonly PushRegistration[],
): boolean {
  const cleared = registrations.filter(({ vendor, token }) => {
    if (vendor === "webpush" || cachedToken(vendor, ownerUserId) !== token) return false
    clearVendor(vendor)
    return true
  })
  return ownerUserId !== "" && cleared.length === registrations.length
}

/** @public No screen calls this yet. */
export const clearDevicePushCache = (): void => DEVICE_VENDORS.forEach(clearVendor)

export type PushUpload = { token: string; ownerUserId: string; uploadedAt: number }

/** The last upload to the service, whoever's it was. */
export function lastPushUpload(vendor: DeviceVendor): PushUpload {
  const keys = keysOf(vendor)
  const earlier = (key: string) => (vendor === "expo" ? kv.getString(key) : undefined)
  return {
    token: kv.getString(keys.token) ?? earlier(ANONYMOUS_TOKEN_KEY) ?? "",
    ownerUserId: kv.getString(keys.owner) ?? "",
    uploadedAt: Number(kv.getString(keys.uploadedAt) ?? earlier(`${ANONYMOUS_TOKEN_KEY}_ts`)) || 0,
  }
}

/** Whether the member gets the platform's notices here, and since when. */
export function pushStatusSnapshot(ownerUserId: string): { hasToken: boolean; lastUploadAt: number | null } {
  const last = lastPushUpload("expo")
  const isTheirs = ownerUserId !== "" && last.ownerUserId === ownerUserId
  return { hasToken: isTheirs && last.token !== "", lastUploadAt: (isTheirs && last.uploadedAt) || null }
}

export function savePushUpload(vendor: DeviceVendor, { token, ownerUserId, uploadedAt }: PushUpload): void {
  const keys = keysOf(vendor)
  kv.setOrThrow(keys.token, token)
  kv.setOrThrow(keys.uploadedAt, String(uploadedAt))
  kv.setOrThrow(keys.owner, ownerUserId)
  tellOfChange()
}

/** The next registration uploads its token, however fresh the last upload was. */
export function forgetPushUploadTimes(): void {
  for (const vendor of DEVICE_VENDORS) kv.delete(keysOf(vendor).uploadedAt)
  kv.delete(`${ANONYMOUS_TOKEN_KEY}_ts`)
}

import { browserPush } from "@/platform/browserPush"
import { apiBase } from "../api/origin"
import { passOver } from "../api/timedFetch"
import {
  cachedPushRegistrations,
  clearCachedPushRegistrations,
  forgetPushUploadTimes,
  PUSH_TOKEN_PATH,
  type PushRegistration,
} from "./pushRegistrations"
import {
  cachedWebPushRegistrations,
  clearCachedWebPushRegistration,
  saveWebPushRegistration,
} from "./webPushRegistration"

function clear(ownerUserId: string, onDevice: PushRegistration[], inBrowser: PushRegistration[]): void {
  clearCachedPushRegistrations(ownerUserId, onDevice)
  for (const { token } of inBrowser) clearCachedWebPushRegistration(ownerUserId, token)
}

/** Silences a browser even when the service never hears of the sign-out. Not awaited: it may need the network. */
const endBrowserSubscription = (): void => void browserPush.unsubscribe().catch(() => {})

/** Has the service send this device no more notices for a member who is signing out. */
export async function revokePushRegistrations(
  { token, ownerUserId }: { token: string; ownerUserId: string },
  signal: AbortSignal,
): Promise<void> {
  endBrowserSubscription()
  const onDevice = cachedPushRegistrations(ownerUserId)
  const inBrowser = cachedWebPushRegistrations(ownerUserId)
  const registrations = [...onDevice, ...inBrowser]
  if (registrations.length === 0) return
  // Forgotten even if the request fails: the next sign-in must upload its registration anew.
  forgetPushUploadTimes()
  for (const { token: endpoint } of inBrowser) saveWebPushRegistration(ownerUserId, endpoint, 0)
  const response = await fetch(`${apiBase()}${PUSH_TOKEN_PATH}`, {
    method: "DELETE",
    headers: { Authorization: `Bearer ${token}`, "Content-Type": "application/json" },
    body: JSON.stringify({ registrations }),
    signal,
  })
  passOver(response)
  if (response.ok && !signal.aborted) clear(ownerUserId, onDevice, inBrowser)
}

/** For a member whose account is gone, and with it all that the service held for them. */
export function forgetPushRegistrations(ownerUserId: string): void {
  endBrowserSubscription()
  clear(ownerUserId, cachedPushRegistrations(ownerUserId), cachedWebPushRegistrations(ownerUserId))
}

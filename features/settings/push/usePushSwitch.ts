/*
 * Keeps the phone's notices for one member: reads their state from the shared push registrations,
 * turns them on or off, and offers a test. After a change the state is not set by hand. It arrives
 * through the subscription, which also catches registrations made elsewhere in the app.
 */
import { useEffect, useState } from "react"
import {
  cachedJPushRegistrationId,
  cachedPlatformPushToken,
  keepPushSwitchedOff,
  onPushRegistrationsChange,
  type PushRegistration,
  pushStatusSnapshot,
} from "@/core/push/pushRegistrations"
import { registerForPush, unregisterCurrentDevicePush } from "@/core/push/registerForPush"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { SWITCH_FAILURES } from "./pushTestTexts"
import { usePushSelfTest } from "./usePushSelfTest"

const TEXTS = {
  on: [
    (list: string) => `通知已开 · ${list} 已登记`,
    (list: string) => `Notifications on · ${list} registered`,
  ],
  ...SWITCH_FAILURES,
  off: [
    "已关闭本机推送登记 · 彻底静音可在系统「通知」设置里关",
    "This device is no longer registered · full mute is in system Notifications settings",
  ],
} as const

/** What can be tested, the platform's registration first. */
function testableRegistrations(ownerUserId: string): PushRegistration[] {
  const token = cachedPlatformPushToken(ownerUserId)
  const id = cachedJPushRegistrationId(ownerUserId)
  return [
    ...(token ? [{ token, vendor: "expo" as const }] : []),
    ...(id ? [{ token: id, vendor: "jpush" as const }] : []),
  ]
}

/**
 * Either registration is enough to count as on, so a phone with just a JPush id still shows the
 * switch on.
 */
function statusOf(ownerUserId: string) {
  const { hasToken, lastUploadAt } = pushStatusSnapshot(ownerUserId)
  return { isOn: hasToken || cachedJPushRegistrationId(ownerUserId) !== null, lastUploadAt }
}

/** The member's notices on this phone: whether they are on, the way to change that, and a test of it. */
export function usePushSwitch(ownerUserId: string) {
  const t = useOwnTexts(TEXTS)
  const lookUp = useText()
  const [status, setStatus] = useState(() => statusOf(ownerUserId))

  // What the subscribing call returns becomes the effect's cleanup, so a new member or an unmount
  // ends the old subscription.
  useEffect(() => onPushRegistrationsChange(() => setStatus(statusOf(ownerUserId))), [ownerUserId])

  async function turnOn(): Promise<string | undefined> {
    // Cleared before registering, so the wish to have notices stays on record even when the
    // attempt fails.
    keepPushSwitchedOff(ownerUserId, false)
    const { expo, jpush } = await registerForPush(ownerUserId)
    // One success is enough. With both the text names "Expo + JPush"; with Expo failed and JPush
    // registered it names "JPush" alone, and Expo's reason goes untold.
    const registered = [expo.ok && "Expo", jpush?.ok && "JPush"].filter(Boolean)
    if (registered.length > 0) return t.on(registered.join(" + "))
    // `expo.ok` cannot be true here, since the list would then not be empty; the check lets the
    // type checker see `reason`.
    return expo.ok ? undefined : t.notOn(expo.reason)
  }

  async function turnOff(): Promise<string> {
    if (!(await unregisterCurrentDevicePush(ownerUserId))) return t.notOff
    // Recorded only after the registration is really gone. On a failure the earlier choice stands,
    // and the member is asked to try again.
    keepPushSwitchedOff(ownerUserId, true)
    return t.off
  }

  const change = useWrite({
    send: (isOn: boolean) => (isOn ? turnOn() : turnOff()),
    done: (outcomeText) => outcomeText,
    failed: lookUp("common.later"),
  })

  const test = usePushSelfTest(() => testableRegistrations(ownerUserId))

  return { ...status, change, test }
}

import { useEffect, useRef, useState } from "react"
import {
  cachedJPushRegistrationId,
  cachedPlatformPushToken,
  onPushRegistrationsChange,
  type PushRegistration,
  pushStatusSnapshot,
} from "@/core/push/pushRegistrations"
import { registerForPush, unregisterCurrentDevicePush } from "@/core/push/registerForPush"
import { holdIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { NO_REGISTRATION } from "./pushTestTexts"
import { runPushSelfTest } from "./runPushSelfTest"

const TEXTS = {
  on: ["通知已开 · {list} 已登记", "Notifications on · {list} registered"],
  notOn: ["开启失败 · {reason}", "Could not enable · {reason}"],
  off: [
    "已关闭本机推送登记 · 彻底静音可在系统「通知」设置里关",
    "This device is no longer registered · full mute is in system Notifications settings",
  ],
  notOff: ["关闭推送失败 · 请重试", "Could not disable notifications · try again"],
  noRegistration: NO_REGISTRATION,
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

function statusOf(ownerUserId: string) {
  const { hasToken, lastUploadAt } = pushStatusSnapshot(ownerUserId)
  return { isOn: hasToken || cachedJPushRegistrationId(ownerUserId) !== null, lastUploadAt }
}

/** The member's notices on this phone: whether they are on, the way to change that, and a test of it. */
export function usePushSwitch(ownerUserId: string) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const [status, setStatus] = useState(() => statusOf(ownerUserId))
  const [activity, setActivity] = useState<"registering" | "testing">()
  const isHere = useRef(true)

  useEffect(() => {
    isHere.current = true
    const stopListening = onPushRegistrationsChange(() => setStatus(statusOf(ownerUserId)))
    return () => {
      isHere.current = false
      stopListening()
    }
  }, [ownerUserId])

  async function turnOn(): Promise<void> {
    const { expo, jpush } = await registerForPush(ownerUserId)
    const registered = [expo.ok && "Expo", jpush?.ok && "JPush"].filter(Boolean)
    if (registered.length > 0) show(t.on.replace("{list}", registered.join(" + ")))
    else if (!expo.ok) show(t.notOn.replace("{reason}", expo.reason))
  }

  async function turnOff(): Promise<void> {
    show((await unregisterCurrentDevicePush(ownerUserId)) ? t.off : t.notOff)
  }

  async function change(isOn: boolean): Promise<void> {
    setActivity("registering")
    await (isOn ? turnOn() : turnOff())
    setActivity(undefined)
  }

  async function test(): Promise<void> {
    const registrations = testableRegistrations(ownerUserId)
    if (registrations.length === 0) return show(t.noRegistration)
    const identity = holdIdentity()
    const isCurrent = () => {
      const tokens = testableRegistrations(ownerUserId).map(({ token }) => token)
      return (
        isHere.current && identity.isCurrent() && registrations.every(({ token }) => tokens.includes(token))
      )
    }
    track(events.pushSelfTestAttempt, { platform: "android", channels: registrations.length })
    setActivity("testing")
    await runPushSelfTest(registrations, { identity, isCurrent, show })
    setActivity(undefined)
  }

  return { ...status, activity, change, test }
}

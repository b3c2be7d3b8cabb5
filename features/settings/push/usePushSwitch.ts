import { useEffect, useState } from "react"
import {
  cachedJPushRegistrationId,
  cachedPlatformPushToken,
  onPushRegistrationsChange,
  type PushRegistration,
  pushStatusSnapshot,
} from "@/core/push/pushRegistrations"
import { registerForPush, unregisterCurrentDevicePush } from "@/core/push/registerForPush"
import { events, track } from "@/core/telemetry/track"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useWrite } from "@/ui/useWrite"
import { NO_REGISTRATION } from "./pushTestTexts"
import { runPushSelfTest } from "./runPushSelfTest"

const TEXTS = {
  on: [
    (list: string) => `通知已开 · ${list} 已登记`,
    (list: string) => `Notifications on · ${list} registered`,
  ],
  notOn: [(reason: string) => `开启失败 · ${reason}`, (reason: string) => `Could not enable · ${reason}`],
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
  const lookUp = useText()
  const { show } = useToast()
  const [status, setStatus] = useState(() => statusOf(ownerUserId))
  const isMounted = useIsMounted()

  useEffect(() => onPushRegistrationsChange(() => setStatus(statusOf(ownerUserId))), [ownerUserId])

  async function turnOn(): Promise<string | undefined> {
    const { expo, jpush } = await registerForPush(ownerUserId)
    const registered = [expo.ok && "Expo", jpush?.ok && "JPush"].filter(Boolean)
    if (registered.length > 0) return t.on(registered.join(" + "))
    return expo.ok ? undefined : t.notOn(expo.reason)
  }

  const turnOff = async () => ((await unregisterCurrentDevicePush(ownerUserId)) ? t.off : t.notOff)

  const change = useWrite({
    send: (isOn: boolean) => (isOn ? turnOn() : turnOff()),
    done: (outcomeText) => outcomeText,
    failed: lookUp("common.later"),
  })

  const test = useWrite({
    check: () => (testableRegistrations(ownerUserId).length === 0 ? t.noRegistration : undefined),
    send: (_input, { identity }) => {
      const registrations = testableRegistrations(ownerUserId)
      const isCurrent = () => {
        const tokens = testableRegistrations(ownerUserId).map(({ token }) => token)
        return (
          isMounted() && identity.isCurrent() && registrations.every(({ token }) => tokens.includes(token))
        )
      }
      track(events.pushSelfTestAttempt, { platform: "android", channels: registrations.length })
      return runPushSelfTest(registrations, { identity, isCurrent, show })
    },
    failed: lookUp("common.later"),
  })

  return { ...status, change, test }
}

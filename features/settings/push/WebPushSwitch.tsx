/*
 * Turns notices on and off for one member in this browser and hands the result to `PushSwitch`.
 * Whether they are on comes from the web push store, while the browser's permission is kept in
 * local state. Each change resolves to the text that tells its outcome.
 */
import { useState, useSyncExternalStore } from "react"
import {
  enableWebPush,
  onWebPushChange,
  unregisterCurrentWebPush,
  webPushEnabledLocally,
  webPushPermission,
} from "@/core/push/webPush"
import { cachedWebPushRegistrations } from "@/core/push/webPushRegistration"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { PushSwitch } from "./PushSwitch"
import { SWITCH_FAILURES } from "./pushTestTexts"
import { usePushSelfTest } from "./usePushSelfTest"

const TEXTS = {
  on: ["通知已开 · 有人回应时会叫你一声", "Notifications on"],
  off: [
    "已关闭这台浏览器的推送登记 · 彻底静音可在浏览器站点设置里关",
    "This browser is no longer registered · full mute is in your browser site settings",
  ],
  ...SWITCH_FAILURES,
} as const

/** The member's notices in this browser. */
export function WebPushSwitch({ ownerUserId }: { ownerUserId: string }) {
  const t = useOwnTexts(TEXTS)
  const lookUp = useText(settingsTexts)
  // The snapshot is a boolean, so React compares it by value and redraws just when the answer
  // flips, whoever caused the change.
  const isOn = useSyncExternalStore(onWebPushChange, () => webPushEnabledLocally(ownerUserId))
  const [permission, setPermission] = useState(webPushPermission)
  const denied = lookUp("settings.notifications.push_hint_web_denied")

  async function turnOn(): Promise<string> {
    const result = await enableWebPush(ownerUserId)
    // Turning on may have made the browser ask, so the permission is read again whatever the
    // result; otherwise the hint would keep the old answer.
    setPermission(webPushPermission())
    if (result.ok) return t.on
    return result.reason === "denied" ? denied : t.notOn(result.reason)
  }

  const turnOff = async () => ((await unregisterCurrentWebPush(ownerUserId)) ? t.off : t.notOff)

  const change = useWrite({
    send: (isWanted: boolean) => (isWanted ? turnOn() : turnOff()),
    done: (outcomeText) => outcomeText,
    failed: lookUp("common.later"),
  })
  const test = usePushSelfTest(() => cachedWebPushRegistrations(ownerUserId))

  // A denied permission outranks `isOn`: the hint then explains the block even if a registration
  // is still held locally.
  const hint =
    permission === "denied" ? denied : lookUp(`settings.notifications.push_hint_web_${isOn ? "on" : "off"}`)
  return <PushSwitch isOn={isOn} hint={hint} change={change} test={test} />
}

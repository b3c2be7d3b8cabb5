/*
 * Joins the state from `usePushSwitch` to the plain `PushSwitch` view and words the hint under it,
 * with the age of the last upload reckoned from `useNow`.
 */
import { timeAgo } from "@/ui/relTime"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useLocale, useText } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { PushSwitch } from "./PushSwitch"
import { usePushSwitch } from "./usePushSwitch"

export function PushRow({ ownerUserId }: { ownerUserId: string }) {
  const t = useText(settingsTexts)
  const [language] = useLocale()
  const now = useNow()
  const { isOn, lastUploadAt, change, test } = usePushSwitch(ownerUserId)

  function hint(): string {
    if (!isOn) return t("settings.notifications.push_hint_off")
    // On without a known upload time: there is no age to tell, so this case must come before
    // `timeAgo`.
    if (lastUploadAt === null) return t("settings.notifications.push_hint_on_fresh")
    return t("settings.notifications.push_hint_on", { age: timeAgo(lastUploadAt, language, now) })
  }

  return <PushSwitch isOn={isOn} hint={hint()} change={change} test={test} />
}

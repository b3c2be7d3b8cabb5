import { StyleSheet, View } from "react-native"
import { timeAgo } from "@/ui/relTime"
import { TextAction } from "@/ui/TextAction"
import { useLocale, useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../Section"
import { Toggle } from "../Toggle"
import { usePushSwitch } from "./usePushSwitch"

export function PushRow({ ownerUserId }: { ownerUserId: string }) {
  const t = useText()
  const [language] = useLocale()
  const { isOn, lastUploadAt, activity, change, test } = usePushSwitch(ownerUserId)
  const title = t("settings.notifications.push")
  const isBusy = activity !== undefined

  function hint(): string {
    if (activity === "registering") return t("settings.notifications.push_hint_registering")
    if (!isOn) return t("settings.notifications.push_hint_off")
    if (lastUploadAt === null) return t("settings.notifications.push_hint_on_fresh")
    return t("settings.notifications.push_hint_on", { age: timeAgo(lastUploadAt, language) })
  }

  return (
    <View>
      <ControlRow>
        <RowTexts title={title} hint={hint()} />
        <Toggle aria-label={title} value={isOn} disabled={isBusy} onValueChange={change} />
      </ControlRow>
      {isOn && (
        <View style={styles.test}>
          <TextAction
            text={t(`settings.notifications.push_test${isBusy ? "_sending" : ""}`)}
            isBusy={isBusy}
            onPress={test}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  test: { alignItems: "flex-start", paddingHorizontal: 16, paddingBottom: 4 },
})

import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { timeAgo } from "@/ui/relTime"
import { Toggle } from "@/ui/Toggle"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useLocale, useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { usePushSwitch } from "./usePushSwitch"

export function PushRow({ ownerUserId }: { ownerUserId: string }) {
  const t = useText(settingsTexts)
  const [language] = useLocale()
  const { isOn, lastUploadAt, change, test } = usePushSwitch(ownerUserId)
  const title = t("settings.notifications.push")
  const isBusy = change.isRunning || test.isRunning

  function hint(): string {
    if (change.isRunning) return t("settings.notifications.push_hint_registering")
    if (!isOn) return t("settings.notifications.push_hint_off")
    if (lastUploadAt === null) return t("settings.notifications.push_hint_on_fresh")
    return t("settings.notifications.push_hint_on", { age: timeAgo(lastUploadAt, language) })
  }

  return (
    <View>
      <ControlRow>
        <RowTexts title={title} hint={hint()} />
        <Toggle aria-label={title} value={isOn} disabled={isBusy} onValueChange={change.run} />
      </ControlRow>
      {isOn && (
        <View style={styles.test}>
          <Button
            look="link"
            label={t(`settings.notifications.push_test${isBusy ? "_sending" : ""}`)}
            busy={isBusy}
            onPress={test.run}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  test: { alignItems: "flex-start", paddingHorizontal: 16, paddingBottom: 4 },
})

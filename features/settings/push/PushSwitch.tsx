/*
 * Draws the switch and its test link from state that the caller owns. The phone's row and the
 * browser's row both feed it, each with its own `change` and `test` writes, so nothing here knows
 * how a registration is made.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Toggle } from "@/ui/Toggle"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import type { Write } from "@/ui/useWrite"
import { ControlRow, RowTexts } from "../rows/Section"

type PushSwitchProps = { isOn: boolean; hint: string; change: Write<boolean>; test: Write<void> }

/** The switch for notices and, while it is on, the link that tests them. */
export function PushSwitch({ isOn, hint, change, test }: PushSwitchProps) {
  const t = useText(settingsTexts)
  const title = t("settings.notifications.push")
  // Either write locks both controls, so a test cannot start while the registration is changing,
  // nor the reverse. The hint, by contrast, gives way to the registering text for `change` alone.
  const isBusy = change.isRunning || test.isRunning
  return (
    <View>
      <ControlRow>
        <RowTexts
          title={title}
          hint={change.isRunning ? t("settings.notifications.push_hint_registering") : hint}
        />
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

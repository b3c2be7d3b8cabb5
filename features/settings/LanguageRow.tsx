/*
 * Offers Chinese and English as a radio group and switches the app's locale on a press. The choice
 * shown is read back from `useLocale`, so the row keeps no state of its own.
 */
import { StyleSheet, View } from "react-native"
import { useLocale, useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "./Section"
import { SegBtn } from "./SegBtn"

export function LanguageRow() {
  const t = useText()
  const [language, setLocale] = useLocale()
  // Serves as the visible title and as the group's accessible name.
  const title = t("settings.display.language")
  return (
    <ControlRow>
      <RowTexts title={title} />
      <View role="radiogroup" aria-label={title} style={styles.choices}>
        {(["zh", "en"] as const).map((choice) => (
          <SegBtn
            key={choice}
            label={t(`settings.display.language_${choice}`)}
            isActive={choice === language}
            onPress={() => setLocale(choice)}
          />
        ))}
      </View>
    </ControlRow>
  )
}

const styles = StyleSheet.create({ choices: { flexDirection: "row", gap: 8 } })

import { Linking } from "react-native"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ActionRow } from "../rows/Section"

/** The phone's own text size, by which the app's own is multiplied. */
export function SystemTextSizeRow() {
  const t = useText(settingsTexts)
  return (
    <ActionRow
      role="link"
      title={t("settings.display.system_text")}
      hint={t("settings.display.system_text_hint_native")}
      onPress={() => Linking.openSettings().catch(() => {})}
    />
  )
}

/*
 * On web this stands in for the native row of the same name and shows just a title and a hint,
 * with nothing to press.
 */
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"

/** A page can't open the browser's settings. */
export function SystemTextSizeRow() {
  const t = useText(settingsTexts)
  return (
    <ControlRow>
      <RowTexts title={t("settings.display.system_text")} hint={t("settings.display.system_text_hint_web")} />
    </ControlRow>
  )
}

import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"

/** No notices reach a browser. */
export function PushRow() {
  const t = useText(settingsTexts)
  const hints = [t("settings.notifications.push_unsupported"), t("settings.notifications.push_hint_web")]
  return (
    <ControlRow>
      <RowTexts title={t("settings.notifications.push")} hint={hints.join(" · ")} />
    </ControlRow>
  )
}

import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts, RowValue } from "../Section"

/** No notices reach a browser. */
export function PushRow() {
  const t = useText()
  return (
    <ControlRow>
      <RowTexts title={t("settings.notifications.push")} hint={t("settings.notifications.push_hint_web")} />
      <RowValue text={t("settings.notifications.push_unsupported")} />
    </ControlRow>
  )
}

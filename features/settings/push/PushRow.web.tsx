/*
 * Gives the web its row for notices: the working switch where the browser supports web push and
 * the build configures it, otherwise a row without a control whose two hints are joined into one
 * line.
 */
import { webPushConfigured, webPushSupported } from "@/core/push/webPush"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { WebPushSwitch } from "./WebPushSwitch"

export function PushRow({ ownerUserId }: { ownerUserId: string }) {
  const t = useText(settingsTexts)
  if (webPushSupported() && webPushConfigured()) return <WebPushSwitch ownerUserId={ownerUserId} />
  const hints = [t("settings.notifications.push_unsupported"), t("settings.notifications.push_hint_web")]
  return (
    <ControlRow>
      <RowTexts title={t("settings.notifications.push")} hint={hints.join(" · ")} />
    </ControlRow>
  )
}

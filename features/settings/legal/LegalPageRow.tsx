/*
 * Shows one settings row that opens a service page; `kind` alone picks the title, the hint, the
 * page and the telemetry value, so a new kind needs both of its texts.
 */
import { events, track } from "@/core/telemetry/track"
import { openServicePage, type ServicePage } from "@/ui/openServicePage"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ActionRow } from "../rows/Section"

export function LegalPageRow({ kind }: { kind: ServicePage }) {
  const t = useText(settingsTexts)
  const open = () => {
    track(events.legalLinkOpen, { kind })
    openServicePage(kind)
  }
  return (
    <ActionRow
      role="link"
      title={t(`settings.legal.${kind}`)}
      hint={t(`settings.legal.${kind}_hint`)}
      onPress={open}
    />
  )
}

/*
 * Groups two links about who sees whom: one opens the member's own profile through
 * openProfile("me"), the other the blocklist. Nothing is read or changed here; the pages behind
 * the links do that.
 */
import { openPage, openProfile } from "@/ui/navigation"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ActionRow, Section } from "../rows/Section"

export function PrivacySection() {
  const t = useText(settingsTexts)
  return (
    <Section label={t("settings.section.privacy")}>
      <ActionRow
        role="link"
        title={t("settings.privacy.shadow")}
        hint={t("settings.privacy.shadow_hint")}
        onPress={() => openProfile("me")}
      />
      <ActionRow
        role="link"
        title={t("settings.privacy.blocklist")}
        hint={t("settings.privacy.blocklist_hint")}
        onPress={() => openPage("/blocklist")}
      />
    </Section>
  )
}

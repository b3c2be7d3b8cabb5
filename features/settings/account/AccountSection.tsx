/*
 * Builds the account section for a signed-in user: facts about the account first, then the actions
 * on it. The user comes in as a prop, while the state of an earlier deletion comes from
 * useDeletionProgress and may concern a different account. The rows for signing out, export and
 * deletion take no props and run their own writes.
 */
import { useDeletionProgress } from "@/core/deletion/useDeletionProgress"
import { displayEmail } from "@/core/session/displayEmail"
import type { AuthUser } from "@/core/session/records"
import { schoolOfEmail } from "@/core/session/schoolOfEmail"
import { openPage } from "@/ui/navigation"
import { localizedSchoolLabel } from "@/ui/person"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useLocale, useText } from "@/ui/texts/locale"
import { ActionRow, FactRow, Section } from "../rows/Section"
import { DeleteAccountRow } from "./DeleteAccountRow"
import { ExportRow } from "./ExportRow"
import { PreviousDeletionRow } from "./PreviousDeletionRow"
import { SignOutRow } from "./SignOutRow"

export function AccountSection({ user }: { user: AuthUser }) {
  const t = useText(settingsTexts)
  const [language] = useLocale()
  // The hook is called here, not in the row, because progress decides whether the row exists; the
  // rest is handed down with it.
  const { progress, ...checks } = useDeletionProgress()
  // The school is worked out from this displayed address too, so both facts rest on the same
  // value.
  const email = displayEmail(user.email)
  return (
    <Section label={t("settings.section.account")}>
      <FactRow label={t("settings.account.email")} value={email} />
      <FactRow
        label={t("settings.account.school")}
        value={localizedSchoolLabel(schoolOfEmail(email), language)}
      />
      {progress && <PreviousDeletionRow progress={progress} {...checks} />}
      <ActionRow
        role="link"
        title={t("settings.account.phone_password")}
        hint={t("settings.account.phone_password_hint")}
        onPress={() => openPage("/account-password")}
      />
      <SignOutRow />
      <ExportRow />
      <DeleteAccountRow />
    </Section>
  )
}

/*
 * Shows one switch for email reminders, with its state and saving left to `useEmailReminders`.
 */
import { useText } from "@/ui/texts/locale"
import { useEmailReminders } from "./reminders"
import { ControlRow, RowTexts } from "./Section"
import { Toggle } from "./Toggle"

export function EmailRemindersRow() {
  const t = useText()
  // Until a choice is known the switch stands at off, and it is locked during loading and saving
  // so that changes don't overlap.
  const { choice, isLoading, isSaving, choose } = useEmailReminders()
  const title = t("settings.notifications.email")
  return (
    <ControlRow>
      <RowTexts title={title} hint={t("settings.notifications.email_hint")} />
      <Toggle
        aria-label={title}
        value={choice?.on ?? false}
        disabled={isLoading || isSaving}
        onValueChange={(on) => choose({ on })}
      />
    </ControlRow>
  )
}

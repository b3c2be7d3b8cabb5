/*
 * Shows the switch for email reminders, with the choice coming from `useEmailReminders` and a
 * press going back through its `save`. When the first read failed, its hint takes the place of the
 * usual explanation.
 */
import { Toggle } from "@/ui/Toggle"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useText } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { useEmailReminders } from "./reminders"

export function EmailRemindersRow() {
  const t = useText(settingsTexts)
  // An unknown choice is drawn as off, and the switch is locked while loading so that this can't
  // be taken for an answer.
  const { choice, isLoading, unreadHint, save } = useEmailReminders()
  const title = t("settings.notifications.email")
  return (
    <ControlRow>
      <RowTexts title={title} hint={unreadHint ?? t("settings.notifications.email_hint")} />
      <Toggle
        aria-label={title}
        value={choice?.on ?? false}
        disabled={isLoading || save.isRunning}
        onValueChange={(on) => save.run({ on })}
      />
    </ControlRow>
  )
}

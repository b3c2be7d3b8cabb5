/*
 * Lets a member choose how often the recap emails come. The hook supplies the choice and the
 * write, and the segmented button gets its options from the same list that the schema checks
 * against.
 */
import { useOwnTexts } from "@/ui/texts/locale"
import { ControlRow, RowTexts } from "../rows/Section"
import { SegBtn } from "../rows/SegBtn"
import { RECAP_FREQUENCIES, useRecapFrequency } from "./reminders"

const TEXTS = {
  title: ["简报频率", "Recap frequency"],
  hint: [
    "多久收一次「圈子简报 / 航迹回顾」邮件",
    "How often to receive community recap and voyage review emails",
  ],
  weekly: ["每周", "Weekly"],
  biweekly: ["每两周", "Every 2 weeks"],
  monthly: ["每月", "Monthly"],
} as const

export function RecapFrequencyRow() {
  const t = useOwnTexts(TEXTS)
  const { choice, unreadHint, save } = useRecapFrequency()
  // While loading, "weekly" stands in for the choice. After a failed read nothing is marked, so
  // that a press on any option, "weekly" included, differs from `current` and is sent.
  const current = choice?.freq ?? (unreadHint ? undefined : "weekly")
  return (
    <ControlRow wraps>
      <RowTexts title={t.title} hint={unreadHint ?? t.hint} />
      <SegBtn
        look="green"
        label={t.title}
        options={RECAP_FREQUENCIES.map((value) => ({ value, label: t[value] }))}
        value={current}
        onChange={(freq) => freq !== current && save.run({ freq })}
      />
    </ControlRow>
  )
}

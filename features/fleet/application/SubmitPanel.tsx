/*
 * Closes the form with the final submission, or with its result once the form is read-only. The
 * button and its message come from FormAction; this panel adds the explanation and a warning while
 * the draft has unsaved changes.
 */
import { StyleSheet } from "react-native"
import { Notice } from "@/ui/Notice"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ActionOutcome, FormAction } from "./FormAction"
import type { FleetForm } from "./useFleetForm"

const TEXTS = {
  title: ["最后停进船队 · 正式提交", "Last, join the fleet · submit"],
  lead: [
    "提交后资料进入只读状态，不能在本页再次编辑或重复提交。请确认所有修改均已保存。",
    "Once submitted, the details can't be edited or submitted again here. Make sure that all changes are saved.",
  ],
  changed: ["有未保存的修改", "There are unsaved changes"],
} as const

/** After the submit, only the word of its success stands in this place. */
export function SubmitPanel({ form }: { form: FleetForm }) {
  const t = useOwnTexts(TEXTS)
  // FormAction renders nothing in a read-only form, so the outcome is placed directly. If the form
  // holds no outcome of a submit, as one from another action, this leaves an empty view.
  if (form.isReadOnly) return <ActionOutcome form={form} action="submit" />
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <Text variant="kicker" tone="brass">
        FINAL SUBMISSION
      </Text>
      <Text role="heading" variant="title">
        {t.title}
      </Text>
      <Text variant="small" tone="dim">
        {t.lead}
      </Text>
      {form.isChanged && <Notice tone="warning" text={t.changed} />}
      <FormAction form={form} action="submit" />
    </PaperPanel>
  )
}

const styles = StyleSheet.create({ panel: { gap: 10, padding: 20 } })

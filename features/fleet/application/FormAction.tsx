/*
 * Pairs a button for one form action with the message about how that action went. Both parts match
 * the form's shared state against their own action name, so several buttons can use one form.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { useOwnTexts } from "@/ui/texts/locale"
import type { FleetAction, FleetForm } from "./useFleetForm"

const SAVING = ["正在保存…", "Saving…"] as const

/**
 * Keyed by the action names, so that an action finds its own label and busy text.
 */
const TEXTS = {
  saveClass: { label: ["保存班级信息", "Save the class"], busy: SAVING },
  saveMascot: { label: ["保存吉祥物资料", "Save the mascot"], busy: SAVING },
  submit: { label: ["正式提交申请", "Submit the application"], busy: ["正在提交…", "Submitting…"] },
} as const

type FormActionProps = { form: FleetForm; action: FleetAction }

/** A button of the form with its outcome below it: the page is long, and a notice at its top would go unseen. */
export function FormAction({ form, action }: FormActionProps) {
  const { label, busy } = useOwnTexts(TEXTS)[action]
  // This hides the outcome along with the button, so a read-only page has to place ActionOutcome
  // itself, as SubmitPanel does.
  if (form.isReadOnly) return null
  const isUnderWay = form.underWay === action
  return (
    <View>
      <Button
        label={isUnderWay ? busy : label}
        size={action === "submit" ? "large" : "regular"}
        busy={isUnderWay}
        disabled={!form.canRun(action)}
        onPress={() => form.run(action)}
      />
      <ActionOutcome form={form} action={action} />
    </View>
  )
}

/**
 * The outer view stays mounted even when empty, because screen readers announce changes inside a
 * live region that already exists. An outcome of saveClass appears below that button and not below
 * saveMascot or submit.
 */
export function ActionOutcome({ form: { outcome }, action }: FormActionProps) {
  return (
    <View aria-live="polite">
      {outcome?.action === action && (
        <Notice tone={outcome.isDone ? "brand" : "danger"} text={outcome.text} style={styles.notice} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ notice: { marginTop: 10 } })

/*
 * Collects the school, programme and class, and saves them with one action. The fields write to
 * the shared draft, while the tag of the step is judged on the saved record.
 */
import { SideBySide } from "@/ui/SideBySide"
import { useOwnTexts } from "@/ui/texts/locale"
import { ApplicationStep } from "./ApplicationStep"
import { DraftField } from "./DraftField"
import { FormAction } from "./FormAction"
import { isClassIdentityComplete } from "./fleetApplication"
import type { FleetForm } from "./useFleetForm"

const TEXTS = {
  title: ["确认班级信息", "Confirm your class"],
  done: ["已保存", "Saved"],
  open: ["待保存", "Not saved"],
  lead: [
    "学校、项目和班级将用于识别这艘班级船。请使用清楚的文字，不需要上传学校徽标。",
    "School, programme and class name this boat. Plain words will do; no school crest is needed.",
  ],
} as const

/**
 * Because isDone reads form.saved, typing into a field doesn't turn the tag to "Saved". isRequired
 * adds an asterisk to the label; whether the button can be pressed is up to form.canRun.
 */
export function ClassStep({ form, isWide }: { form: FleetForm; isWide: boolean }) {
  const t = useOwnTexts(TEXTS)
  return (
    <ApplicationStep number="01" texts={t} isDone={isClassIdentityComplete(form.saved)}>
      <SideBySide wide={isWide}>
        <DraftField form={form} field="school" isRequired />
        <DraftField form={form} field="program" isRequired />
        <DraftField form={form} field="className" isRequired />
      </SideBySide>
      <FormAction form={form} action="saveClass" />
    </ApplicationStep>
  )
}

/*
 * Lays out the editable part of a reflection: two required choices, an optional note, the
 * visibility and, once something is saved, the withdrawal. It keeps no state of its own. Values
 * come from the editor's draft, and each control sends back just the field it changes, which
 * `change` merges into the draft.
 */
import { Field } from "@/ui/Field"
import { ReflectionVisibilityChoice } from "../ReflectionVisibilityChoice"
import { DISCOVERY_OPTIONS, NEXT_STEP_OPTIONS, REFLECTION_NOTE_LIMIT } from "../records/questions"
import { Withdrawal, type WithdrawalTexts } from "../Withdrawal"
import { ChoiceGroup } from "./ChoiceGroup"
import type { ReflectionEditor } from "./useReflectionEditor"

const WITHDRAWAL: WithdrawalTexts = {
  offer: "撤回这条回声",
  offerSpoken: "撤回这条经历回声",
  question: "确定撤回这条回声？",
  consequence: "撤回后这段自我记录不再保留；关系评价、实景局结果或完成事实不会因此改写。",
  keepSpoken: "保留这条经历回声",
  confirm: "确认撤回",
  confirmSpoken: "确认撤回经历回声",
  running: "正在撤回…",
  retry: "重试撤回",
}

export function ReflectionForm({ editor }: { editor: ReflectionEditor }) {
  // While a save or a withdrawal runs, `isWriting` locks every control, so the draft can't drift
  // from what was sent.
  const { draft, change, isWriting, withdraw } = editor
  // Withdrawal needs a stored reflection, so it appears only with `isSaved`, and an open conflict
  // holds it back. Its confirming state is the editor's `step`; outside `form` the editor's
  // `canSave` is false, so saving is off while the question is open.
  return (
    <>
      <ChoiceGroup
        title="这次我发现了什么"
        options={DISCOVERY_OPTIONS}
        value={draft.discoveryCode}
        disabled={isWriting}
        onChange={(discoveryCode) => change({ discoveryCode })}
      />
      <ChoiceGroup
        title="接下来想怎么走"
        options={NEXT_STEP_OPTIONS}
        value={draft.nextStepCode}
        disabled={isWriting}
        onChange={(nextStepCode) => change({ nextStepCode })}
      />
      <Field
        label="想补一句吗（可选）"
        aria-label="经历回声短备注（可选）"
        placeholder="例如：原来我更喜欢带路，而不是抢先抵达。"
        lines={3}
        limit={REFLECTION_NOTE_LIMIT}
        counts
        readOnly={isWriting}
        value={draft.reflectionText}
        onChangeText={(reflectionText) => change({ reflectionText })}
      />
      <ReflectionVisibilityChoice
        heading="这条回声的可见性"
        spokenPrefix="可见性："
        value={draft.visibility}
        disabled={isWriting}
        onChange={(visibility) => change({ visibility })}
      />
      {editor.isSaved && (
        <Withdrawal
          texts={WITHDRAWAL}
          write={withdraw}
          isConfirming={editor.step === "confirming-withdrawal"}
          onConfirming={(isConfirming) => editor.goTo(isConfirming ? "confirming-withdrawal" : "form")}
          onConfirm={editor.submitDelete}
          disabled={isWriting}
          isHeldBack={!!editor.conflict}
        />
      )}
    </>
  )
}

/*
 * Builds the draft that the form shows from three layers: the application passed in at the first
 * render, the service's latest answer, and the fields typed since. An edit touches only the typed
 * layer, while a successful write makes its answer the new base and empties that layer. Both saves
 * and the submit go through one write, whose check looks up why the action is not possible yet.
 */
import { useState } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { cacheFleetApplication, saveFleetDraft, submitFleetApplication } from "../parts/fleetRequests"
import {
  applicationToDraft,
  type FleetApplication,
  type FleetDraft,
  fleetDraftSignature,
  fleetErrorMessage,
  isClassIdentityComplete,
  isFleetReadOnly,
  isMascotComplete,
} from "./fleetApplication"

const TEXTS = {
  needsIdentity: ["请先填完整学校、项目和班级。", "Fill in school, programme and class first."],
  needsMascot: [
    "新图片上传维护中；当前只能保存已有图片的吉祥物资料。",
    "Uploads are paused; only a mascot that already has a picture can be saved.",
  ],
  incomplete: [
    "新图片上传维护中；没有已保存吉祥物图片的申请暂时无法提交。",
    "Uploads are paused; an application without a saved mascot picture can't be submitted for now.",
  ],
  unsaved: ["还有未保存的修改，请先保存草稿再正式提交。", "Save your changes before you submit."],
  saveFailed: ["草稿保存失败，请重试", "The draft was not saved, please try again"],
  submitFailed: ["正式提交失败，请重试", "The application was not submitted, please try again"],
  done: {
    saveClass: ["班级信息已保存为草稿。", "The class details are saved as a draft."],
    saveMascot: ["吉祥物资料已保存为草稿。", "The mascot is saved as a draft."],
    submit: ["申请已正式提交，资料现已只读。", "The application is submitted and now read-only."],
  },
} as const

/** Both saves send the whole draft. */
export type FleetAction = "saveClass" | "saveMascot" | "submit"

export type FleetForm = ReturnType<typeof useFleetForm>

type Entry = {
  /** What the member has changed of the application. */
  typed: Partial<FleetDraft>
  /** What the service has answered since the form was opened. */
  answered?: FleetApplication
  /**
   * Not done from the moment an action is tried, done once it succeeds, and cleared by an edit.
   */
  last?: { action: FleetAction; isDone: boolean }
}

const UNTOUCHED: Entry = { typed: {} }

/** The draft being edited, beside the record that the service last answered. */
export function useFleetForm(opened: FleetApplication | null) {
  const t = useOwnTexts(TEXTS)
  const { user } = useUser()
  // State takes its argument only at the first render, so a record passed in later does not shift
  // the base under the typed text.
  const [found] = useState(opened)
  const [{ typed, answered, last }, form] = useUnsent("fleet", UNTOUCHED, {
    // Typing that trims back to the saved values gives undefined here, unless an action has been
    // tried. `isUnsaved` is a constant declared further down, so this callback must not run before
    // the hook has reached it.
    keeps: (now) => (isUnsaved(now.typed) || now.last ? { typed: now.typed, last: now.last } : undefined),
  })
  const application = answered ?? found
  const saved = applicationToDraft(application)
  // Only absent keys fall through to the saved record: a school cleared to "" stays empty in the
  // draft.
  const draft = { ...saved, ...typed }
  // The signatures are trimmed, so "P4 " against a saved "P4" is no change.
  const isUnsaved = (changes: Partial<FleetDraft>) =>
    fleetDraftSignature({ ...saved, ...changes }) !== fleetDraftSignature(saved)
  const isChanged = isUnsaved(typed)
  const hasIdentity = isClassIdentityComplete(draft)
  const isComplete = hasIdentity && isMascotComplete(draft)
  const identityObstacle = hasIdentity ? undefined : t.needsIdentity
  // The mascot is saved only with a complete class, and a missing class is named before a missing
  // mascot. For a submit, incompleteness is named before unsaved changes.
  const obstacles: Record<FleetAction, string | undefined> = {
    saveClass: identityObstacle,
    saveMascot: isComplete ? undefined : (identityObstacle ?? t.needsMascot),
    submit: isComplete ? (isChanged ? t.unsaved : undefined) : t.incomplete,
  }

  // One write for all three actions, so that a save and a submit never overlap.
  const write = useWrite<FleetAction, FleetApplication>({
    form,
    // The attempt is noted before the obstacle is looked up, so a blocked action has an outcome
    // too.
    check: (action) => {
      form.change({ last: { action, isDone: false } })
      return obstacles[action]
    },
    // A submit sends no draft along, which is why unsaved changes block it above.
    send: (action) => (action === "submit" ? submitFleetApplication() : saveFleetDraft(draft)),
    failed: (error, action) => fleetErrorMessage(error, action === "submit" ? t.submitFailed : t.saveFailed),
    showsFailure: "inline",
    // The typed fields are emptied together with the new answer; left in place, they would go on
    // covering it.
    onDone(answer, action, cache) {
      cacheFleetApplication(cache, user?.id, answer)
      form.conclude({ typed: {}, answered: answer, last: { action, isDone: true } })
    },
  })

  return {
    application,
    draft,
    saved,
    isChanged,
    isReadOnly: isFleetReadOnly(application?.status),
    underWay: write.underWay.at(0),
    run: write.run,
    canRun: (action: FleetAction) => !write.isRunning && !obstacles[action],
    /** How the last action ended, until the next edit. */
    outcome: last && { ...last, text: last.isDone ? t.done[last.action] : write.failure },
    edit: (field: keyof FleetDraft, text: string) => {
      form.set((now) => ({ ...now, typed: { ...now.typed, [field]: text }, last: undefined }))
    },
  }
}

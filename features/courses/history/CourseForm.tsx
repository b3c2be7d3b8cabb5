import type { TipVisibility } from "@/core/spots"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { ATTRIBUTION_LABELS, HISTORY_LIMITS } from "./historyRules"
import { addMyCourse } from "./queries"
import { LabelledChoice, RecordForm } from "./RecordForm"
import { COURSE_READS, saveFailed } from "./recordWrites"
import { useHistoryDraft } from "./useHistoryDraft"

const TEXTS = {
  add: "添加一门课",
  heading: "ADD COURSE · 添加课程",
  note: "心得会出现在zovi的课程经验里（匿名或实名，经审核）；选「仅自己」则只在漾的画像里用，不回流。",
  save: "加入履历",
  saveDescription: "保存课程",
}

const EMPTY = { name: "", instructor: "", takeaway: "" }

export function CourseForm() {
  const draft = useHistoryDraft("own course", EMPTY)
  const [takeawayVisibility, setVisibility] = useUnsent<TipVisibility>(
    "own course for",
    "anon",
    draft.besideTexts,
  )
  const save = useWrite<typeof EMPTY>({
    check: ({ name }) => (name.trim() ? undefined : "课程名必填"),
    send: ({ name, instructor, takeaway }) =>
      addMyCourse({
        courseName: name.trim(),
        instructor: instructor.trim() || undefined,
        takeaway: takeaway.trim() || undefined,
        takeawayVisibility,
      }),
    unsentAs: ["own course", "own course is open", "own course for"],
    refreshes: COURSE_READS,
    done: "已加入课程履历",
    failed: saveFailed,
    onDoneHere: (_, sent) => draft.finish(sent),
  })
  return (
    <RecordForm
      texts={TEXTS}
      accent={MARITIME.purple}
      isOpen={draft.isOpen}
      isSaving={save.isRunning}
      onOpenChange={draft.setIsOpen}
      onSave={() => save.run(draft.texts)}
    >
      <Field
        label="课程名 *"
        placeholder="如 管理思维"
        limit={HISTORY_LIMITS.name}
        {...draft.field("name")}
      />
      <Field
        label="教师"
        placeholder="选填"
        limit={HISTORY_LIMITS.instructor}
        {...draft.field("instructor")}
      />
      <Field
        label="一句心得"
        placeholder="选填 · 这门课最值得说的一句"
        lines={3}
        limit={HISTORY_LIMITS.takeaway}
        {...draft.field("takeaway")}
      />
      <LabelledChoice
        label="心得署名"
        labels={ATTRIBUTION_LABELS}
        value={takeawayVisibility}
        onChange={setVisibility}
      />
    </RecordForm>
  )
}

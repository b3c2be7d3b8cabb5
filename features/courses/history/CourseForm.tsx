/*
 * Lets the member type a course into a folding form and saves it to the course history. One draft
 * object holds the texts, the visibility choice and whether the form is open, and each input
 * replaces its part through `change`. A save checks the name, posts trimmed values, names the
 * course lists as reads to refresh and then folds the form, unless the texts have changed
 * meanwhile.
 */
import type { TipVisibility } from "@/core/spots"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { foldedAfter, unlessBlank } from "./foldingForm"
import { ATTRIBUTION_LABELS, HISTORY_LIMITS } from "./historyRules"
import { addMyCourse } from "./queries"
import { LabelledChoice, RecordForm } from "./RecordForm"
import { COURSE_READS, saveFailed } from "./recordWrites"

const TEXTS = {
  add: "添加一门课",
  heading: "ADD COURSE · 添加课程",
  note: "心得会出现在zovi的课程经验里（匿名或实名，经审核）；选「仅自己」则只在漾的画像里用，不回流。",
  save: "加入履历",
  saveDescription: "保存课程",
}

const EMPTY = { name: "", instructor: "", takeaway: "" }

/**
 * The texts have an object of their own because the fold after a save compares that object by
 * identity. A change of visibility must leave it as it is, and a keystroke must replace it.
 */
type Course = { texts: typeof EMPTY; takeawayVisibility: TipVisibility; isOpen: boolean }

const BLANK: Course = { texts: EMPTY, takeawayVisibility: "anon", isOpen: false }

export function CourseForm() {
  const [course, form] = useUnsent("own course", BLANK, { keeps: unlessBlank })
  const { change } = form
  const { texts, takeawayVisibility, isOpen } = course
  const save = useWrite({
    form,
    // A name of spaces alone trims to an empty string, which is falsy, and so gets the message.
    check: (saved: Course) => (saved.texts.name.trim() ? undefined : "课程名必填"),
    send: ({ texts: { name, instructor, takeaway } }) =>
      addMyCourse({
        courseName: name.trim(),
        instructor: instructor.trim() || undefined,
        takeaway: takeaway.trim() || undefined,
        takeawayVisibility,
      }),
    refreshes: COURSE_READS,
    done: "已加入课程履历",
    failed: saveFailed,
    // Works on the draft as it is when the save ends, not as it was sent. If the takeaway was
    // edited meanwhile, its texts are a new object and the draft is returned untouched.
    onDoneHere: (_, saved) => form.set(foldedAfter(saved, EMPTY)),
  })
  return (
    <RecordForm
      texts={TEXTS}
      accent={MARITIME.purple}
      isOpen={isOpen}
      isSaving={save.isRunning}
      onOpenChange={(isNow) => change({ isOpen: isNow })}
      onSave={() => save.run(course)}
    >
      <Field
        label="课程名 *"
        placeholder="如 管理思维"
        limit={HISTORY_LIMITS.name}
        value={texts.name}
        onChangeText={(name) => change({ texts: { ...texts, name } })}
      />
      <Field
        label="教师"
        placeholder="选填"
        limit={HISTORY_LIMITS.instructor}
        value={texts.instructor}
        onChangeText={(instructor) => change({ texts: { ...texts, instructor } })}
      />
      <Field
        label="一句心得"
        placeholder="选填 · 这门课最值得说的一句"
        lines={3}
        limit={HISTORY_LIMITS.takeaway}
        value={texts.takeaway}
        onChangeText={(takeaway) => change({ texts: { ...texts, takeaway } })}
      />
      <LabelledChoice
        label="心得署名"
        labels={ATTRIBUTION_LABELS}
        value={takeawayVisibility}
        onChange={(chosen) => change({ takeawayVisibility: chosen })}
      />
    </RecordForm>
  )
}

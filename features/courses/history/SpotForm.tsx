/*
 * Lets the member note a place with an optional tip in a folding form. The draft keeps the two
 * texts apart from the choices of school, kind and visibility, and holds whether the form is open.
 * A save needs only a name, names the list of spots as the one read to refresh, and empties and
 * folds the form if its texts are still those that were sent.
 */
import { addMySpot, type MySpot, mySpotsQuery } from "@/core/queries/mySpots"
import { TIP_LIMIT } from "@/core/spots"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { foldedAfter, unlessBlank } from "./foldingForm"
import { ATTRIBUTION_LABELS, HISTORY_LIMITS, KIND_LABELS, SCHOOL_LABELS } from "./historyRules"
import { LabelledChoice, RecordForm } from "./RecordForm"
import { saveFailed } from "./recordWrites"

const TEXTS = {
  add: "添加一个点位",
  heading: "ADD PLACE · 添加点位",
  note: "tip 会聚合进zovi的公开点位指南（匿名或实名，经审核）；选「仅自己」则只在漾的画像里用，不回流。",
  save: "记下点位",
  saveDescription: "保存点位",
}

/**
 * Also serves as the texts after a save. Edits spread it into a new object, so this shared one is
 * not changed.
 */
const EMPTY = { name: "", tip: "" }

/**
 * The three choices take their types from the stored record, so a draft follows along when the
 * values of a saved spot change.
 */
type Spot = Pick<MySpot, "school" | "kind" | "tipVisibility"> & { texts: typeof EMPTY; isOpen: boolean }

/**
 * A fresh form already holds a school, a kind and a visibility, which is why the check has only
 * the name to ask for.
 */
const BLANK: Spot = { texts: EMPTY, school: "ZUR", kind: "study", tipVisibility: "anon", isOpen: false }

export function SpotForm() {
  const [spot, form] = useUnsent("own spot", BLANK, { keeps: unlessBlank })
  const { change } = form
  const { texts, school, kind, tipVisibility, isOpen } = spot
  const save = useWrite({
    form,
    check: (saved: Spot) => (saved.texts.name.trim() ? undefined : "地点名必填"),
    // A tip of spaces trims to an empty string and is sent as undefined, the same as no tip at
    // all.
    send: ({ texts: { name, tip } }) =>
      addMySpot({ school, kind, name: name.trim(), tip: tip.trim() || undefined, tipVisibility }),
    refreshes: [mySpotsQuery()],
    done: "已记下这个点位",
    failed: saveFailed,
    // Choosing another school during the save leaves the texts object the same, so the form still
    // folds; a keystroke in the tip makes a new object and keeps it open.
    onDoneHere: (_, saved) => form.set(foldedAfter(saved, EMPTY)),
  })
  return (
    <RecordForm
      texts={TEXTS}
      accent={MARITIME.red}
      isOpen={isOpen}
      isSaving={save.isRunning}
      onOpenChange={(isNow) => change({ isOpen: isNow })}
      onSave={() => save.run(spot)}
    >
      <LabelledChoice
        label="学校"
        labels={SCHOOL_LABELS}
        value={school}
        onChange={(chosen) => change({ school: chosen })}
      />
      <LabelledChoice
        label="类型"
        labels={KIND_LABELS}
        value={kind}
        onChange={(chosen) => change({ kind: chosen })}
      />
      <Field
        label="地点名 *"
        placeholder="如 文图三层靠窗"
        limit={HISTORY_LIMITS.name}
        value={texts.name}
        onChangeText={(name) => change({ texts: { ...texts, name } })}
      />
      <Field
        label="一句 tip"
        placeholder="选填 · 什么时段去、点什么、怎么占座"
        lines={3}
        limit={TIP_LIMIT}
        value={texts.tip}
        onChangeText={(tip) => change({ texts: { ...texts, tip } })}
      />
      <LabelledChoice
        label="tip 署名"
        labels={ATTRIBUTION_LABELS}
        value={tipVisibility}
        onChange={(chosen) => change({ tipVisibility: chosen })}
      />
    </RecordForm>
  )
}

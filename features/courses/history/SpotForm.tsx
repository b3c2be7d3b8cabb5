import type { SchoolCode } from "@/core/campuses"
import { addMySpot, mySpotsQuery } from "@/core/queries/mySpots"
import { type SpotKind, TIP_LIMIT, type TipVisibility } from "@/core/spots"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { ATTRIBUTION_LABELS, HISTORY_LIMITS, KIND_LABELS, SCHOOL_LABELS } from "./historyRules"
import { LabelledChoice, RecordForm } from "./RecordForm"
import { saveFailed } from "./recordWrites"
import { useHistoryDraft } from "./useHistoryDraft"

const TEXTS = {
  add: "添加一个点位",
  heading: "ADD PLACE · 添加点位",
  note: "tip 会聚合进zovi的公开点位指南（匿名或实名，经审核）；选「仅自己」则只在漾的画像里用，不回流。",
  save: "记下点位",
  saveDescription: "保存点位",
}

const EMPTY = { name: "", tip: "" }

export function SpotForm() {
  const draft = useHistoryDraft("own spot", EMPTY)
  const [school, setSchool] = useUnsent<SchoolCode>("own spot at", "ZUR", draft.besideTexts)
  const [kind, setKind] = useUnsent<SpotKind>("own spot is", "study", draft.besideTexts)
  const [tipVisibility, setVisibility] = useUnsent<TipVisibility>("own spot for", "anon", draft.besideTexts)
  const save = useWrite<typeof EMPTY>({
    check: ({ name }) => (name.trim() ? undefined : "地点名必填"),
    send: ({ name, tip }) =>
      addMySpot({ school, kind, name: name.trim(), tip: tip.trim() || undefined, tipVisibility }),
    unsentAs: ["own spot", "own spot is open", "own spot at", "own spot is", "own spot for"],
    refreshes: [mySpotsQuery()],
    done: "已记下这个点位",
    failed: saveFailed,
    onDoneHere: (_, sent) => draft.finish(sent),
  })
  return (
    <RecordForm
      texts={TEXTS}
      accent={MARITIME.red}
      isOpen={draft.isOpen}
      isSaving={save.isRunning}
      onOpenChange={draft.setIsOpen}
      onSave={() => save.run(draft.texts)}
    >
      <LabelledChoice label="学校" labels={SCHOOL_LABELS} value={school} onChange={setSchool} />
      <LabelledChoice label="类型" labels={KIND_LABELS} value={kind} onChange={setKind} />
      <Field
        label="地点名 *"
        placeholder="如 文图三层靠窗"
        limit={HISTORY_LIMITS.name}
        {...draft.field("name")}
      />
      <Field
        label="一句 tip"
        placeholder="选填 · 什么时段去、点什么、怎么占座"
        lines={3}
        limit={TIP_LIMIT}
        {...draft.field("tip")}
      />
      <LabelledChoice
        label="tip 署名"
        labels={ATTRIBUTION_LABELS}
        value={tipVisibility}
        onChange={setVisibility}
      />
    </RecordForm>
  )
}

/*
 * Takes a caught shout from help given to help counted, with one panel for each stage. The stage
 * is worked out from the detail, and a table picks the panel; just two of the panels write: one
 * records the help, the other confirms or disputes it. No stage is kept here, so a panel changes
 * only when the detail does.
 */
import type { ComponentType } from "react"
import { ownValue } from "@/core/ownValue"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { useOwnTexts } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { FILLS_ROW, PlanButtons, PlanHint, PlanPanel } from "../plan/PlanPanel"
import { type HelpStage, helpStageOf } from "./helpStage"
import { useAnswerHelp, useRecordHelp } from "./helpWrites"
import type { DmShoutDetail } from "./shoutDetail"
import { SHOUT_TYPE_LABELS } from "./shoutTypes"

const THANKS_MAX_UNITS = 200

/**
 * The word for a shout type that has no label of its own.
 */
const KINDS = { types: SHOUT_TYPE_LABELS, other: ["这件事", "this request"] } as const

/**
 * Only the Chinese hint uses the place; the English one takes the argument so that both can be
 * called alike.
 */
const UNRECORDED = {
  title: ["办好了？记一笔", "Finished helping? Record it"],
  hint: [
    (place: string) =>
      `记一笔会写进你的档案（「帮过 N 人${place}」），别人搜到你时看得见。对方三天内没异议就算数。`,
    (_place: string) =>
      "This record will appear on your profile after confirmation or after three days without a dispute.",
  ],
  record: ["办好了 · 记一笔 →", "Finished · record it →"],
  recording: ["记录中…", "Saving…"],
} as const

const WAITING = {
  title: ["已记一笔 · 等对方确认", "Saved · awaiting confirmation"],
  hint: [
    "三天内对方没提异议就自动算数，记进你的档案。不用你再做什么。",
    "It will count automatically unless the other person disputes it within three days.",
  ],
} as const

const ASKED = {
  title: [
    (kind: string) => `帮你「${kind}」的人报了一笔`,
    (kind: string) => `The person who helped with ${kind} submitted a record`,
  ],
  hint: [
    "确认一下就会记进 TA 的档案。三天内你不说话也算成了。",
    "Confirm to add it to their profile. It will also count automatically after three days.",
  ],
  thanks: ["想说一句？（可选，会一起发给 TA）", "Add a thank-you? (optional)"],
  thanksSpoken: ["给帮忙的人写一句答谢，可选", "Write an optional thank-you to the helper"],
  confirm: ["成了，谢谢 →", "Confirmed, thank you →"],
  dispute: ["没办成", "Not completed"],
} as const

const COUNTED = {
  title: [(kind: string) => `这次「${kind}」已经算数了`, (kind: string) => `${kind} has been confirmed`],
  hint: [
    "已记进帮忙那方的档案 · 别人搜到 TA 时会看到",
    "Added to the helper’s profile and visible in search",
  ],
} as const

/**
 * The kind is already worded in the member's language when a panel gets it.
 */
type StageProps = DmShoutDetail & { kind: string }

/**
 * Typed by stage, so a new stage doesn't compile until it has a panel. The panels are function
 * declarations further down, which are hoisted and can be named here already.
 */
const STAGES: Record<HelpStage, ComponentType<StageProps>> = {
  unrecorded: Unrecorded,
  waiting: Waiting,
  asked: Asked,
  counted: Counted,
}

/** The catcher of a shout records that they have helped, and its author confirms or disputes it. */
export function HelpReceiptCard({ detail }: { detail: DmShoutDetail }) {
  const { types, other } = useOwnTexts(KINDS)
  const stage = helpStageOf(detail)
  // No stage means that there is nothing to record or answer, and so no card.
  if (!stage) return null
  // Each stage is a component of its own, so the hooks of a panel, such as its write or its draft,
  // exist only while that stage is shown.
  const Stage = STAGES[stage]
  return <Stage {...detail} kind={ownValue(types, detail.item.type) ?? other} />
}

function Unrecorded({ item }: StageProps) {
  const t = useOwnTexts(UNRECORDED)
  const { run, isRunning } = useRecordHelp(item.id)
  // For a campus shout the hint quotes the profile line as 「帮过 N 人进校」; for other types it ends
  // after 人.
  return (
    <PlanPanel title={`🤝 ${t.title}`}>
      <PlanHint>{t.hint(item.type === "campus" ? "进校" : "")}</PlanHint>
      <Button
        size="small"
        label={isRunning ? t.recording : t.record}
        busy={isRunning}
        onPress={() => run()}
      />
    </PlanPanel>
  )
}

function Waiting() {
  const t = useOwnTexts(WAITING)
  return (
    <PlanPanel title={`⏳ ${t.title}`}>
      <PlanHint>{t.hint}</PlanHint>
    </PlanPanel>
  )
}

function Asked({ item, deed, kind }: StageProps) {
  const t = useOwnTexts(ASKED)
  // The draft is keyed by the shout's id, so thanks begun for one shout don't turn up under
  // another. The write gets the form too, as the draft belongs to what it sends.
  const [thanks, form] = useUnsent(`thanks ${item.id}`, "")
  const { run, isRunning } = useAnswerHelp(item.id, { receiptId: deed?.id ?? "", form })
  // One running answer turns both buttons off, so a confirmation and a dispute can't be sent side
  // by side. Thanks of blanks alone are trimmed to nothing and sent as undefined, and a dispute
  // leaves out whatever was typed.
  return (
    <PlanPanel title={`💬 ${t.title(kind)}`}>
      <PlanHint>{t.hint}</PlanHint>
      <Field
        value={thanks}
        onChangeText={form.set}
        limit={THANKS_MAX_UNITS}
        placeholder={t.thanks}
        aria-label={t.thanksSpoken}
      />
      <PlanButtons>
        <Button
          size="small"
          label={t.confirm}
          disabled={isRunning}
          onPress={() => run({ action: "confirm", thanks: thanks.trim() || undefined })}
          style={FILLS_ROW}
        />
        <Button
          look="quiet"
          size="small"
          label={t.dispute}
          disabled={isRunning}
          onPress={() => run({ action: "dispute" })}
        />
      </PlanButtons>
    </PlanPanel>
  )
}

/**
 * The last stage offers no button: a counted record can't be changed from this card.
 */
function Counted({ kind }: StageProps) {
  const t = useOwnTexts(COUNTED)
  return (
    <PlanPanel title={`✓ ${t.title(kind)}`}>
      <PlanHint>{t.hint}</PlanHint>
    </PlanPanel>
  )
}

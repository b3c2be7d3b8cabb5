/*
 * Shows a proposed time and place to either side while it awaits confirmation. Whether the member
 * may confirm decides both the wording and the second button. Confirming goes through the same
 * plan write that the form uses for a new time and place, whereas the other button only calls
 * onEdit to change the proposal.
 */
import { Button } from "@/ui/Button"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { FILLS_ROW, PlanButtons, PlanHint, PlanLine, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"
import { proposalNameOf } from "./planState"

const RECEIVED = {
  title: ["📩 对方发来见面提议", "📩 New meetup proposal"],
  hint: [
    "确认后才会记为双方约定；时间不合适也可以另提一个",
    "Confirm to make it mutual, or propose another time",
  ],
  counter: ["另提时间", "Propose another time"],
} as const

const SENT = {
  title: ["⏳ 见面提议已发出", "⏳ Meetup proposal sent"],
  hint: ["正在等对方确认；确认前不会记成已经见面", "Waiting for confirmation · it is not a meetup yet"],
  counter: ["修改提议", "Edit proposal"],
} as const

const CONFIRMATION = {
  confirm: ["确认 · 到时见", "Confirm · see you then"],
  confirming: ["确认中…", "Confirming…"],
  agreed: ["已约定", "Confirmed"],
} as const

/** A proposal that one of the two has yet to confirm. */
export function PlanProposalBanner(props: MeetupCardProps) {
  const { origin, meetup, now, onEdit, planWrite, reportId, onReported } = props
  // The same flag also guards the confirm button below, so the received wording and that button
  // appear together.
  const { title, hint, counter } = useOwnTexts(origin.canConfirm ? RECEIVED : SENT)
  const t = useOwnTexts(CONFIRMATION)
  const [language] = useLocale()
  const { isRunning, run } = planWrite
  // This has to stay below the hooks, because React needs them called in the same order on each
  // render. A proposal that lacks its time or its place shows nothing at all.
  if (!meetup.time || !meetup.place) return null

  const when = `${fmtAgreed(meetup.time, language, now)} · ${meetup.place}`
  // A time agreed earlier can stand beside the open proposal, so it gets a line of its own;
  // without one this is falsy and the line is left out.
  const agreed = origin.agreedAt && `✓ ${t.agreed} ${fmtAgreed(origin.agreedAt, language, now)}`
  return (
    <PlanPanel title={title}>
      <PlanLine>{when}</PlanLine>
      <PlanHint>{hint}</PlanHint>
      {agreed && <PlanHint>{agreed}</PlanHint>}
      <PlanButtons>
        <Button
          look="secondary"
          size="small"
          label={counter}
          disabled={isRunning}
          onPress={onEdit}
          style={FILLS_ROW}
        />
        {origin.canConfirm && (
          <Button
            size="small"
            label={isRunning ? t.confirming : t.confirm}
            busy={isRunning}
            onPress={() => proposalNameOf(origin) && run("confirm")}
            style={FILLS_ROW}
          />
        )}
      </PlanButtons>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-proposal" />
    </PlanPanel>
  )
}

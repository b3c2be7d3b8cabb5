import { webOrigin } from "@/core/api/origin"
import { holdIdentity } from "@/core/session/session"
import { events, track } from "@/core/telemetry/track"
import { calendar } from "@/platform/calendar"
import { BRAND } from "@/shell/links/brand"
import { ask } from "@/ui/dialogs"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { countdownText, fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { PlanButton } from "./PlanButton"
import { PlanButtons, PlanLine, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"
import { isRelayPlan } from "./planState"

const MEETUP_MS = 3_600_000

const TEXTS = {
  agreed: ["已约定", "Confirmed"],
  add: ["加入日历", "Add to Calendar"],
  addDescription: ["把这场约局加入日历", "Add this meetup to Calendar"],
  added: ["已加入系统日历 ✓", "Added to Calendar ✓"],
  notAdded: ["没有写入日历 · 请检查日历权限", "Calendar event was not saved · check permission"],
  back: ["回到对话", "Return to conversation"],
  edit: ["改 →", "Edit →"],
  question: ["改时间或地点？", "Change the time or place?"],
  current: ["当前：", "Current: "],
  cancel: ["继续聊，先不改", "Keep chatting"],
  propose: ["发出新提议", "Send a new proposal"],
  reschedule: ["重新约", "Reschedule"],
} as const

/** A meetup that both know of and that is still to come. */
export function AgreedBanner(props: MeetupCardProps) {
  const { conversationId, peerName, origin, meetup, now, onEdit, reportId, onReported } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { show } = useToast()
  const { time, place } = meetup
  if (!time || !place) return null

  const start = new Date(time)
  const when = `${fmtAgreed(start, language)} · ${place}`

  async function addToCalendar() {
    const held = holdIdentity()
    track(events.dmCalendarAdd, { surface: "native" })
    const title = language === "en" ? `Meetup with ${peerName}` : `和 ${peerName} 的约局`
    const outcome = await calendar
      .offerEvent({
        title: `${title} · ${BRAND}`,
        start,
        end: new Date(start.getTime() + MEETUP_MS),
        place: place ?? "",
        notes: `${t.back}：${webOrigin()}/web/dm/${encodeURIComponent(conversationId)}`,
      })
      .catch(() => "failed" as const)
    if (!held.isCurrent() || outcome === "unknown") return
    show(outcome === "saved" ? t.added : t.notAdded)
  }

  async function askToEdit() {
    const change = isRelayPlan(origin) ? t.propose : t.reschedule
    const answer = await ask(t.question, {
      message: t.current + when,
      buttons: { cancel: t.cancel, change },
    })
    if (answer === "change") onEdit()
  }

  return (
    <PlanPanel title={`✓ ${t.agreed} · ${countdownText(start.getTime() - now, language)}`}>
      <PlanLine>{when}</PlanLine>
      <PlanButtons>
        <PlanButton
          look="side"
          label={`📅 ${t.add}`}
          description={t.addDescription}
          onPress={addToCalendar}
        />
        <PlanButton look="link" label={t.edit} onPress={askToEdit} />
      </PlanButtons>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-agreed" />
    </PlanPanel>
  )
}

import { webOrigin } from "@/core/api/origin"
import { buildMeetupIcs } from "@/core/calendarFile"
import { HOUR_MS } from "@/core/shanghaiTime"
import { events, track } from "@/core/telemetry/track"
import { calendar } from "@/platform/calendar"
import { BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { countdownText, fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { FILLS_ROW, PlanButtons, PlanLine, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"
import { isRelayPlan } from "./planState"

const MEETUP_MS = HOUR_MS

const TEXTS = {
  agreed: ["已约定", "Confirmed"],
  add: ["加入日历", "Add to Calendar"],
  addDescription: ["把这场约局加入日历", "Add this meetup to Calendar"],
  added: ["已加入系统日历 ✓", "Added to Calendar ✓"],
  notAdded: ["没有写入日历 · 请检查日历权限", "Calendar event was not saved · check permission"],
  event: [(name: string) => `和 ${name} 的约局`, (name: string) => `Meetup with ${name}`],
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
  const addToCalendar = useWrite({
    send({ start, place }: { start: Date; place: string }) {
      track(events.dmCalendarAdd, { surface: "native" })
      const event = {
        title: `${t.event(peerName)} · ${BRAND}`,
        start,
        end: new Date(start.getTime() + MEETUP_MS),
        place,
        notes: `${t.back}：${webOrigin()}/web/dm/${encodeURIComponent(conversationId)}`,
      }
      return calendar.offerEvent(event, buildMeetupIcs(event, `${conversationId}-${start.getTime()}`))
    },
    done: (outcome) => (outcome === "saved" ? t.added : undefined),
    failed: t.notAdded,
  })
  const { time, place } = meetup
  if (!time || !place) return null

  const start = new Date(time)
  const when = `${fmtAgreed(start, language)} · ${place}`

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
        <Button
          look="secondary"
          size="small"
          label={`📅 ${t.add}`}
          description={t.addDescription}
          guardsDoubleTap
          onPress={() => addToCalendar.run({ start, place })}
          style={FILLS_ROW}
        />
        <Button look="link" size="small" label={t.edit} guardsDoubleTap onPress={askToEdit} />
      </PlanButtons>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-agreed" />
    </PlanPanel>
  )
}

/*
 * Shows a fixed meetup with its countdown, and offers to put it into the calendar, to change it or
 * to report it. Everything comes from the props: the parent's clock drives the countdown, and
 * editing and reporting are handed back to the parent.
 */
import { webOrigin } from "@/core/api/origin"
import { HOUR_MS } from "@/core/shanghaiTime"
import { BRAND } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useCalendarOffer } from "@/ui/useCalendarOffer"
import { EditPlanLink } from "./EditPlanLink"
import { countdownText, fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { FILLS_ROW, PlanButtons, PlanLine, PlanPanel } from "./PlanPanel"
import { PlanReport } from "./PlanReport"

/**
 * The length the calendar entry gets, as a plan holds only a start: 14:30 gives an entry until
 * 15:30.
 */
const MEETUP_MS = HOUR_MS

const TEXTS = {
  agreed: ["已约定", "Confirmed"],
  add: ["加入日历", "Add to Calendar"],
  addDescription: ["把这场约局加入日历", "Add this meetup to Calendar"],
  event: [(name: string) => `和 ${name} 的约局`, (name: string) => `Meetup with ${name}`],
  back: ["回到对话", "Return to conversation"],
} as const

/** A meetup that both know of and that is still to come. */
export function AgreedBanner(props: MeetupCardProps) {
  const { conversationId, peerName, meetup, now, reportId, onReported } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const offerToCalendar = useCalendarOffer()
  const { time, place } = meetup
  // MeetupPlan sets the place to null once the plan is reported, so this line is also what makes a
  // reported banner disappear.
  if (!time || !place) return null

  const start = new Date(time)
  const when = `${fmtAgreed(start, language, now)} · ${place}`

  const addToCalendar = () => {
    const event = {
      title: `${t.event(peerName)} · ${BRAND}`,
      start,
      end: new Date(start.getTime() + MEETUP_MS),
      place,
      notes: `${t.back}：${webOrigin()}/web/dm/${encodeURIComponent(conversationId)}`,
    }
    // The id rests on the conversation and the start: offering the same plan twice gives the same
    // id, while another time gives a new one.
    offerToCalendar({ event, id: `${conversationId}-${start.getTime()}` })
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
          onPress={addToCalendar}
          style={FILLS_ROW}
        />
        <EditPlanLink {...props} />
      </PlanButtons>
      <PlanReport reportId={reportId} onReported={onReported} testIDPrefix="dm-plan-agreed" />
    </PlanPanel>
  )
}

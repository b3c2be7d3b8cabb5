import { buildMeetupIcs } from "@/core/calendarFile"
import { events, track } from "@/core/telemetry/track"
import { calendar } from "@/platform/calendar"
import type { CalendarEvent } from "@/platform/types"
import { useOwnTexts } from "./texts/locale"
import { useWrite } from "./useWrite"

const TEXTS = {
  added: ["已加入系统日历 ✓", "Added to Calendar ✓"],
  notAdded: ["没有写入日历 · 请检查日历权限", "Calendar event was not saved · check permission"],
} as const

/** Offers an event to the device's calendar, and says how that has ended where the device tells. */
export function useCalendarOffer() {
  const t = useOwnTexts(TEXTS)
  return useWrite({
    send({ event, id }: { event: CalendarEvent; id: string }) {
      track(events.dmCalendarAdd, { surface: "native" })
      return calendar.offerEvent(event, buildMeetupIcs(event, id))
    },
    done: (outcome) => (outcome === "saved" ? t.added : undefined),
    failed: t.notAdded,
  }).run
}

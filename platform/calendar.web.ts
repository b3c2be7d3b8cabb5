import { calendarFileText } from "./calendarFile"
import { download } from "./download"
import { randomness } from "./randomness"
import type { Calendar } from "./types"

export const calendar: Calendar = {
  offerEvent: async (event) => {
    const text = calendarFileText(event, { uid: randomness.randomUUID(), writtenAt: new Date() })
    download({ name: "meetup.ics", text, type: "text/calendar" })
    return "unknown"
  },
}

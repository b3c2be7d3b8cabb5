/*
 * Offers an event as a downloaded calendar file; the page can't tell what becomes of it, hence
 * "unknown".
 */
import { download } from "./download"
import type { Calendar } from "./types"

export const calendar: Calendar = {
  offerEvent: async (_event, fileText) => {
    download({ name: "meetup.ics", text: fileText, type: "text/calendar" })
    return "unknown"
  },
}

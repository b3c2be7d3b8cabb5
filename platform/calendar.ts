import type { Calendar } from "./types"

export const calendar: Calendar = {
  offerEvent: async ({ title, start, end, place, notes }) => {
    // The package's main entry has the same function, which only throws.
    const { createEventInCalendarAsync } = await import("expo-calendar/legacy")
    const event = { title, startDate: start, endDate: end, location: place, notes }
    const { action } = await createEventInCalendarAsync(event)
    // Android answers "done" whatever the member did.
    return action === "saved" ? "saved" : "unknown"
  },
}

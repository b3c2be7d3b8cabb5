/*
 * Records one step that the member takes at the action desk.
 */
import { events, track } from "@/core/telemetry/track"

export const trackDeskStep = (step: "people" | "ticket" | "bio"): void =>
  track(events.galaBeforeAction, { step, surface: "action_desk" })

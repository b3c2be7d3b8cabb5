import { events, track } from "@/core/telemetry/track"

type Surface = "action_desk" | "global_shortcut" | "journey_step" | "route_picker" | "wallet"

/** A press handler that records the step before it takes it. */
export const asBeforeAction = (step: string, surface: Surface, action: () => void) => () => {
  track(events.galaBeforeAction, { step, surface })
  action()
}

import { events, track } from "@/core/telemetry/track"

type Control = "open" | "refresh" | "fullscreen" | "exit" | "jump" | "prev" | "next" | "pause" | "resume"

/** The handler of an operator's control, which first records the press. */
export const operated = (control: Control, act: () => void) => (): void => {
  track(events.galaAuctionAction, { action: `broadcast_${control}` })
  act()
}

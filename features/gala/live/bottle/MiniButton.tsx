import { events, track } from "@/core/telemetry/track"
import { GalaPillButton, type GalaPillButtonProps } from "../../look/GalaPillButton"

/** A button of the bottle panel; `action` is its name in telemetry. */
export function MiniButton({ action, onPress, ...props }: GalaPillButtonProps & { action: string }) {
  function press(): void {
    track(events.galaBottleAction, { action })
    onPress()
  }
  return <GalaPillButton {...props} onPress={press} />
}

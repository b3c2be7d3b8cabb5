import { events, track } from "@/core/telemetry/track"
import { PillButton, type PillButtonProps } from "../../look/PillButton"

/** A button of the bottle panel; `action` is its name in telemetry. */
export function MiniButton({ action, onPress, ...props }: PillButtonProps & { action: string }) {
  function press(): void {
    track(events.galaBottleAction, { action })
    onPress()
  }
  return <PillButton {...props} onPress={press} />
}

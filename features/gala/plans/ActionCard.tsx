/*
 * Lays out a phase's journey frame with a single solid button below the steps. A press is tracked
 * under the action's key and the phase, then handed to the caller's handler; everything else
 * passes straight to the frame.
 */
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { GalaBtn } from "../look/GalaBtn"
import { GalaJourneyFrame, type GalaJourneyFrameProps } from "./GalaJourneyFrame"

type ActionCardProps = Pick<GalaJourneyFrameProps, "title" | "description" | "steps" | "stage"> & {
  phase: "live" | "after"
  action: { key: string; label: string; onPress: () => void }
}

/** A desk: the phase's steps and one thing to do. */
export function ActionCard({ phase, action, ...frame }: ActionCardProps) {
  function act() {
    // Tracked first, so a handler that throws or leaves the page can't swallow the event.
    track(events.galaPhaseAction, { phase, step: action.key, surface: "action_desk" })
    action.onPress()
  }
  return (
    <GalaJourneyFrame eyebrow={`JOURNEY / ${phase.toUpperCase()}`} {...frame}>
      <GalaBtn tone="solid" label={action.label} onPress={act} style={styles.action} />
    </GalaJourneyFrame>
  )
}

const styles = StyleSheet.create({ action: { alignSelf: "flex-end", maxWidth: "100%" } })

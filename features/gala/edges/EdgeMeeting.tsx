/*
 * Draws the buttons that lead from an edge towards a meeting. Which steps apply, and in what
 * order, is decided by meetingStepsOf; a table here gives each step its label and its handler.
 */
import { StyleSheet } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { events, track } from "@/core/telemetry/track"
import type { ThreadPlace } from "@/ui/navigation"
import { GalaBtn } from "../look/GalaBtn"
import { Wrap } from "../look/Wrap"
import type { GalaEdge } from "../records/me"
import { useGalaText } from "../texts/galaText"
import { type MeetingStep, meetingStepsOf } from "./edgeState"

export type MeetingHandlers = {
  onOpenDm: (place: ThreadPlace) => void
  /** Opens the place where the meeting goes on: its answer, its thread, or the invitation that was sent. */
  onFollowMeeting: (edge: GalaEdge) => void
  onAskCoffee: (edge: GalaEdge) => void
  onAskSecretary: (edge: GalaEdge) => void
}

type EdgeMeetingProps = MeetingHandlers & { edge: GalaEdge; phase: GalaPhase; isBusy: boolean }

/**
 * Steps that are tracked under another step's name; the rest use their own. Presses on "secretary"
 * are thus counted together with "coffee".
 */
const TRACKED_AS: Partial<Record<MeetingStep, string>> = { secretary: "coffee", answer: "inbox" }

/** A row's buttons towards a meeting. */
export function EdgeMeeting({ edge, phase, isBusy, ...handlers }: EdgeMeetingProps) {
  const t = useGalaText()
  const steps = meetingStepsOf(edge, phase)
  if (steps.length === 0) return null

  const name = edge.peer?.name ?? ""
  // Without a follow-up the id is undefined and meetupId is null.
  const { convId: id, meetupId = null } = edge.followUp ?? {}
  // Shared by three steps. The step is not passed on, so the receiver has only the edge to tell
  // them apart.
  const follow = () => handlers.onFollowMeeting(edge)
  // A full Record, so a step added to the type does not compile until it has a button here. "dm"
  // does nothing without a conversation id.
  const buttons: Record<MeetingStep, { label: string; a11y?: string; go: () => void }> = {
    dm: { label: t("gala.edge.openDm"), go: () => id && handlers.onOpenDm({ id, meetupId }) },
    outcome: { label: t("gala.edge.recordOutcome"), go: follow },
    answer: { label: t("gala.edge.answer"), go: follow },
    inbox: { label: t("gala.edge.openInbox"), go: follow },
    coffee: {
      label: t(isBusy ? "gala.edge.sending" : "gala.edge.askCoffee"),
      a11y: t("gala.edge.askCoffeeA11y", { name }),
      go: () => handlers.onAskCoffee(edge),
    },
    secretary: {
      label: t("gala.edge.askSecretary"),
      a11y: t("gala.edge.askSecretaryA11y", { name }),
      go: () => handlers.onAskSecretary(edge),
    },
  }
  // Tracking comes first, so a press is counted even when its handler then has nothing to open.
  function press(step: MeetingStep) {
    track(events.galaPhaseAction, {
      phase: "after",
      step: TRACKED_AS[step] ?? step,
      surface: "action_desk",
    })
    buttons[step].go()
  }
  return (
    <Wrap style={styles.buttons}>
      {steps.map((step) => (
        <GalaBtn
          key={step}
          label={buttons[step].label}
          a11y={buttons[step].a11y}
          onPress={() => press(step)}
        />
      ))}
    </Wrap>
  )
}

const styles = StyleSheet.create({ buttons: { flexShrink: 1 } })

/*
 * Draws the panel for matching before the evening in one of three views: ready to opt in, active
 * and waiting, or arrived with candidates. usePreMatchRelay decides the view and runs the calls,
 * and its answer supplies the candidates and the context for an invitation. The buttons depend on
 * the view, and while a call runs they are disabled together.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { FONT } from "@/ui/fonts"
import { useText } from "@/ui/texts/locale"
import { FailureLine } from "../look/FailureLine"
import { GalaCopy } from "../look/GalaCopy"
import { GalaPillButton, type GalaPillButtonProps } from "../look/GalaPillButton"
import { Wrap } from "../look/Wrap"
import { matchRelayTable } from "./relay/matchRelayTexts"
import {
  GALA_RELAY_GOAL,
  type GalaRelayCandidate,
  type GalaRelayInviteContext,
  type GalaRelayMode,
} from "./relay/postPreMatchRelay"
import { RelayCandidateEntry } from "./relay/RelayCandidateEntry"
import { type PreMatchRelayInputs, usePreMatchRelay } from "./relay/usePreMatchRelay"

/**
 * Further candidates in the answer are left out, so four become three.
 */
const CANDIDATES_SHOWN = 3

/**
 * Gives each mode its name in tracking and the ending of its busy text. They differ for preview,
 * which is tracked as refresh.
 */
const CALLS = {
  activate: { step: "activate", busy: "activating" },
  preview: { step: "refresh", busy: "refreshing" },
  pause: { step: "pause", busy: "pausing" },
} as const

/**
 * The two optional callbacks also decide whether their buttons exist.
 */
type GalaPreMatchRelayProps = PreMatchRelayInputs & {
  lit: number
  total: number
  onOpenCandidate: (candidate: GalaRelayCandidate, context: GalaRelayInviteContext) => void
  onEditProfile?: () => void
  onInvitePeer?: () => void
}

const trackStep = (step: string) => track(events.galaBeforeAction, { step, surface: "pre_match_relay" })

/** Lets a guest opt in to matching before the evening, shows who else did, and pauses it again. */
export function GalaPreMatchRelay(props: GalaPreMatchRelayProps) {
  const { lit, total, onOpenCandidate, onEditProfile, onInvitePeer } = props
  const t = useText(matchRelayTable)
  // The props go to the hook whole, since they include its own inputs, such as the snapshot and
  // the callback that stores a new one.
  const { view, answer, call } = usePreMatchRelay(props)

  // Without an action there is no button, which is how an optional callback that is missing leaves
  // no gap. Disabling during any running call keeps a second one, such as a pause during a
  // refresh, from being started here.
  const button = (step: string, label: string, act?: () => void, tone?: GalaPillButtonProps["tone"]) =>
    act && (
      <GalaPillButton
        tone={tone}
        label={label}
        disabled={call.isRunning}
        onPress={() => {
          trackStep(step)
          act()
        }}
      />
    )

  function callButton(mode: GalaRelayMode, label: string, tone: GalaPillButtonProps["tone"]) {
    const { step, busy } = CALLS[mode]
    // The busy wording appears on the button whose mode is under way. The others are disabled too
    // but keep their labels.
    const shown = call.underWay.includes(mode) ? t(`gala.matchRelay.${busy}`) : label
    return button(step, shown, () => call.run(mode), tone)
  }

  function openCandidate(candidate: GalaRelayCandidate): void {
    // An invitation must name the relay it came from, so without one the press does nothing and
    // isn't tracked.
    if (!answer?.relay) return
    // Item fields that are absent become empty strings, because the context is passed on with each
    // of them filled. An answer without an item gives three empty strings.
    const { id: itemId = "", title: itemTitle = "", startsAt: itemStartsAt = "" } = answer.item ?? {}
    trackStep("open_candidate")
    onOpenCandidate(candidate, {
      relayIntentId: answer.relay.id,
      itemId,
      itemTitle,
      itemStartsAt,
      goal: GALA_RELAY_GOAL,
    })
  }

  // The view's name completes the keys of kicker, title and body, so a new view needs these three
  // texts. While active, the line below counts the guests not yet lit: 30 lit of 176 leaves 146,
  // and it disappears when none are left.
  return (
    <View testID="gala-pre-match-relay" style={styles.panel}>
      <GalaCopy variant="kicker" tone={view === "ready" ? "red" : "gold"}>
        {t(`gala.matchRelay.${view}Kicker`)}
      </GalaCopy>
      <GalaCopy variant="heading" tone="deep" aria-live="polite">
        {t(`gala.matchRelay.${view}Title`)}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim" style={styles.sentence}>
        {t(`gala.matchRelay.${view}Body`, { lit, total })}
      </GalaCopy>
      {view === "active" && total > lit && (
        <GalaCopy variant="meta" tone="gold">
          {t("gala.matchRelay.waitingCount", { n: total - lit })}
        </GalaCopy>
      )}
      {view === "arrived" &&
        answer?.candidates
          .slice(0, CANDIDATES_SHOWN)
          .map((candidate) => (
            <RelayCandidateEntry
              key={candidate.id}
              candidate={candidate}
              onOpen={() => openCandidate(candidate)}
            />
          ))}
      <Wrap style={styles.buttons}>
        {view === "ready" && callButton("activate", t("gala.matchRelay.activate"), "solid")}
        {view === "active" && callButton("preview", t("gala.matchRelay.refresh"), "solid")}
        {view === "arrived" && callButton("preview", t("gala.matchRelay.refreshCandidates"), "outline")}
        {view === "active" && button("invite_peer", t("gala.matchRelay.invitePeer"), onInvitePeer)}
        {view !== "arrived" && button("edit_profile", t("gala.matchRelay.editBio"), onEditProfile)}
        {view !== "ready" && callButton("pause", t("gala.matchRelay.pause"), "danger")}
      </Wrap>
      {view === "ready" && (
        <GalaCopy variant="caption" tone="dim" style={styles.sentence}>
          {t("gala.matchRelay.consent")}
        </GalaCopy>
      )}
      <FailureLine>{call.failure}</FailureLine>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 8 },
  sentence: { fontFamily: FONT.serif },
  buttons: { marginTop: 4 },
})

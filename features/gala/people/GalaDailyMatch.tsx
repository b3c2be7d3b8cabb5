/*
 * Presents one daily match with its buttons, or what a guest without a match can do next. The
 * cursor picks the match, and useMatchRelations supplies how the member stands with that person.
 * Without a match, the empty state chooses between the relay for matching before the evening and a
 * plain next step. The relay reports its candidate count back up, which moves the step shown in
 * the flow above it.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { useText } from "@/ui/texts/locale"
import { Dot } from "../look/Dot"
import { FailureLine } from "../look/FailureLine"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GalaTag } from "../look/GalaTag"
import { GOLD_DIM, ZUR_RED } from "../look/palette"
import { Wrap } from "../look/Wrap"
import type { GalaPanelProps } from "../panels/panelInputs"
import { GalaPreMatchRelay } from "./GalaPreMatchRelay"
import { MatchButtons } from "./match/MatchButtons"
import { MatchedPerson } from "./match/MatchedPerson"
import { MatchFlow, type MatchStep } from "./match/MatchFlow"
import { MatchNextStep } from "./match/MatchNextStep"
import { matchTable } from "./match/matchTexts"
import { useMatchRelations } from "./match/useMatchRelations"

/**
 * Keyed by mode. The const assertion keeps the text keys as literals, so that the text function
 * can check them.
 */
const HEADS = {
  before: { title: "gala.match.title", sub: "gala.match.sub" },
  live: { title: "gala.match.liveTitle", sub: "gala.match.liveSub" },
  after: { title: "gala.match.afterTitle", sub: "gala.match.afterSub" },
} as const

/** One of today's matches at a time or, without any, the step that leads to one. */
export function GalaDailyMatch(props: GalaPanelProps<"dailyMatch">) {
  // A relaySnapshot of null still opens the relay, as one that has nothing yet, while undefined
  // means there is no relay and leads to the plain next step.
  const { matches, mode, emptyState, relaySnapshot } = props
  const t = useText(matchTable)
  const [cursor, setCursor] = useState(0)
  const [candidateCount, setCandidateCount] = useState(0)
  const standingWith = useMatchRelations(props)
  // The remainder keeps the cursor inside a list that may have shrunk: a cursor of 2 over two
  // matches gives 0. An empty list gives NaN, at which no match is found, so the case needs no
  // check of its own.
  const index = cursor % matches.length
  const match = matches[index]
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!match && !emptyState) return null

  // Undefined without a match, which is how the code below tells the two cases apart. A match
  // takes precedence over an empty state that is passed along with it.
  const standing = match && standingWith(match.ticket)
  const hasSeveral = matches.length > 1

  // With a match, the step depends on the relation alone: Mutual once it is mutual, otherwise
  // Signal. Without one, a waiting guest stands at Recommend until the relay reports a candidate,
  // then at Signal. A missing profile gives Bio, and the remaining empty states give Ticket. The
  // flow that uses this is drawn just in the mode before the evening.
  function currentStep(): MatchStep {
    if (standing) return standing.relation?.state === "mutual" ? "Mutual" : "Signal"
    if (emptyState === "waiting") return candidateCount > 0 ? "Signal" : "Recommend"
    return emptyState === "profile" ? "Bio" : "Ticket"
  }

  return (
    <GalaCard arc="blue" testID="gala-daily-match">
      <Wrap>
        <Dot color={ZUR_RED} />
        <GalaCopy role="heading" aria-level={3} variant="heading" tone="deep">
          {t(HEADS[mode].title)}
        </GalaCopy>
        {hasSeveral && (
          <GalaTag tone="state" label={t("gala.match.cursor", { i: index + 1, n: matches.length })} />
        )}
      </Wrap>
      <GalaCopy variant="small" tone="dim">
        {t(HEADS[mode].sub)}
      </GalaCopy>
      {mode === "before" && <MatchFlow current={currentStep()} />}
      <View style={styles.panel}>
        {match && standing ? (
          <>
            <MatchedPerson match={match} state={standing.relation?.state} mode={mode} />
            <MatchButtons
              ticket={match.ticket}
              standing={standing}
              mode={mode}
              onOpenConversation={props.onOpenConversation}
              onOpenProfile={props.onOpenProfile}
              onSparkConversation={props.onSparkConversation}
              onAnswerInvitation={props.onAnswerInvitation}
              onNext={hasSeveral ? () => setCursor((index + 1) % matches.length) : undefined}
            />
            <FailureLine>{standing.failure}</FailureLine>
          </>
        ) : emptyState === "waiting" && relaySnapshot !== undefined ? (
          <GalaPreMatchRelay
            {...props.relayPool}
            snapshot={relaySnapshot}
            onSnapshotChange={props.onRelaySnapshotChange}
            onCandidateCount={setCandidateCount}
            onOpenCandidate={props.onOpenRelayCandidate}
            onEditProfile={props.onEditProfile}
            onInvitePeer={props.onInvitePeer}
          />
        ) : (
          emptyState && (
            <MatchNextStep state={emptyState} onAction={props.onEmptyAction} onBrowse={props.onBrowse} />
          )
        )}
      </View>
    </GalaCard>
  )
}

/**
 * The line on top separates the changing panel from the heading and the flow.
 */
const styles = StyleSheet.create({
  panel: { gap: 10, paddingTop: 14, borderTopWidth: 1, borderColor: GOLD_DIM },
})

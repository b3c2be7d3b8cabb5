/*
 * Shows the result for a chosen goal and item: its standing, its visibility, the candidates, and
 * the buttons to publish, pause, start over or leave for the source. The standing derived from the
 * result splits the screen: an active relay offers the pause, any other standing offers activation
 * along with what may hold it back. Requests go through plan.send and come back as a new result
 * prop, so nothing is stored here. Opening a candidate is the one path that bypasses the plan.
 */
import type { RelaySource } from "@/core/relaySources"
import { relaySourceDisplayName } from "@/shell/links/brand"
import type { CourseRelayHandoff } from "@/shell/links/courseRelay"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { openOutside } from "@/ui/openOutside"
import { useOwnTexts } from "@/ui/texts/locale"
import { RELAY_CONTRACTS } from "../protocol/contracts"
import { relayResultLink } from "../protocol/links"
import { type ContextRelayResult, type RelayCandidate, standingOf } from "../protocol/relayResult"
import { reportCandidateOpen } from "../protocol/requests"
import { AdultConfirmation } from "./AdultConfirmation"
import { GOAL_TEXTS } from "./contractTexts"
import { GATE_TEXTS } from "./gateTexts"
import { RelayCandidateCard } from "./RelayCandidateCard"
import { RelayGateNotice } from "./RelayGateNotice"
import { StatusCard } from "./StatusCard"
import type { RelayGate } from "./useRelayGate"
import type { RelayChoice, RelayPlan } from "./useRelayPlan"
import { VisibilityNotice } from "./VisibilityNotice"

const TEXTS = {
  activate: [
    (cta: string, days: number) => `${cta} · ${days}天`,
    (cta: string, days: number) => `${cta} · ${days} days`,
  ],
  confirmFirst: ["确认已满 18 周岁后开启", "Confirm 18+ to activate"],
  pause: ["暂停这次寻找", "Pause this search"],
  change: ["换一个目的或共同线索", "Change the goal or context"],
  returnTo: [(name: string) => `回到 ${name} 继续排课`, (name: string) => `Return to planning in ${name}`],
  openIn: [(name: string) => `打开 ${name} 原页面`, (name: string) => `Open in ${name}`],
} as const

type RelayOutcomeProps = {
  source: RelaySource
  choice: RelayChoice
  result: ContextRelayResult
  plan: RelayPlan
  /**
   * Passed for each source, but brinn ignores it: the notices and labels that read it are limited
   * to tolva and vexo.
   */
  gate: RelayGate
  courseHandoff: CourseRelayHandoff | undefined
}

/** Where the intent stands, who matches it, and the button that publishes or pauses it. */
export function RelayOutcome({ source, choice, result, plan, gate, courseHandoff }: RelayOutcomeProps) {
  const { goal } = choice
  const t = useOwnTexts(TEXTS)
  const gateTexts = useOwnTexts(GATE_TEXTS)
  const { cta } = useOwnTexts(GOAL_TEXTS)[goal]
  const days = RELAY_CONTRACTS[source].durationDays
  // Preview and paused are treated alike from here on: both show the activation button. The pause
  // button isn't tied to mayActivate, so a closed gate doesn't keep a member from pausing.
  const isActive = standingOf(result) === "active"
  const link = relayResultLink(source, result, courseHandoff)

  // Says what stands in the way, the gate first and the age confirmation second. For tolva a
  // disabled gate gives "Event companion is paused"; once enabled, an unconfirmed age gives
  // "Confirm 18+ to activate"; after that the goal's cta appears with the number of days. The
  // label doesn't block anything itself: plan.mayActivate does, so the conditions of the two need
  // to stay in step.
  function activationLabel(): string {
    // Excluding brinn also narrows the source to the keys of GATE_TEXTS, which has no entry for
    // it.
    if (source !== "brinn" && gate.status !== "enabled") return gateTexts[source].button[gate.status]
    return source === "tolva" && !plan.isAdult ? t.confirmFirst : t.activate(cta, days)
  }

  // Reports the opening, then navigates to the profile with the same relay, item and goal, so that
  // the profile receives the context of the match. The candidate's reason travels as q.
  function openCandidate({ id, reason }: RelayCandidate): void {
    const { id: itemId, title, startsAt } = result.item
    const relayIntentId = result.relay?.id
    // Both ids are required by the report and the navigation alike. If the result carries no
    // relay, as a preview may, or no item id, the press does nothing.
    if (!relayIntentId || !itemId) return
    // Not awaited, so navigation doesn't wait for the report.
    reportCandidateOpen({ relayIntentId, itemId, targetUserId: id, goal })
    openProfile(id, {
      q: reason,
      relayIntentId,
      itemId,
      relayItemTitle: title,
      relayItemStartsAt: startsAt,
      relayGoal: goal,
    })
  }

  return (
    <>
      <StatusCard result={result} goal={goal} />
      {!isActive && source === "vexo" && <RelayGateNotice source={source} gate={gate} />}
      <VisibilityNotice result={result} days={days} />
      {result.candidates.map((candidate) => (
        <RelayCandidateCard
          key={candidate.id}
          candidate={candidate}
          onOpen={() => openCandidate(candidate)}
        />
      ))}
      {!isActive &&
        source === "tolva" &&
        (gate.status === "enabled" ? (
          <AdultConfirmation checked={plan.isAdult} onToggle={plan.toggleAdult} />
        ) : (
          <RelayGateNotice source={source} gate={gate} />
        ))}
      {isActive ? (
        <Button look="danger" label={t.pause} onPress={() => plan.send(choice, "pause")} />
      ) : (
        <Button
          size="large"
          label={activationLabel()}
          disabled={!plan.mayActivate}
          onPress={() => plan.send(choice, "activate")}
        />
      )}
      <Button look="quiet" label={t.change} onPress={plan.resetPlan} />
      {link && (
        <Button
          role="link"
          look="outline"
          label={(source === "vexo" ? t.returnTo : t.openIn)(relaySourceDisplayName(source))}
          onPress={() => openOutside(link)}
        />
      )}
    </>
  )
}

/*
 * Holds the steps of each phase in order and works out a step's number, which step is active, and
 * the text of a step's chip. `GalaStep` asks for all three whenever it draws. The functions keep
 * nothing between calls, so a reloaded record shows in the next render.
 */
import type { GalaPhase } from "@/core/gala/clock"
import { twoDigits } from "@/core/numbers"
import { awaitsAnswer } from "../../rules/meetings"
import type { GalaLookUp } from "../../texts/galaText"
import type { GalaState } from "../GalaContext"

/**
 * The place in a list gives the step its number, so the order must match the one in which the step
 * components draw them. A new step also needs a case in `stepStatus`, or its chip stays empty.
 */
const STEPS = {
  before: ["before.identity", "before.signal", "before.response", "before.relationship", "before.community"],
  live: ["live.meet", "live.now", "live.capture"],
  after: ["after.follow", "after.relationship", "after.archive"],
} as const satisfies Record<GalaPhase, readonly string[]>

export type GalaStepKey = (typeof STEPS)[GalaPhase][number] | "live.rehearsal"

/** The rehearsal stands before the live steps, as step 00. */
export function stepNumber(step: GalaStepKey): string {
  // `live.now` is second in its list and becomes 02. The rehearsal is in no list: the search falls
  // back to an empty one, `indexOf` gives -1, and the sum is 0.
  const steps = Object.values<readonly GalaStepKey[]>(STEPS).find((ofPhase) => ofPhase.includes(step)) ?? []
  return twoDigits(steps.indexOf(step) + 1)
}

/** The one step of the running phase that waits for the member. */
export function activeStep({ phase, hasTicket, me }: GalaState): GalaStepKey {
  if (phase === "after") return "after.follow"
  // Edges count only together with a ticket. `live.now` is never the active step.
  if (phase === "live") return hasTicket && me.edges.length > 0 ? "live.capture" : "live.meet"
  // From here on the phase is before, and the furthest state is asked for first: one mutual person
  // outweighs any number of one-sided greetings. With nobody mutual, one greeting received and
  // none sent make 1, which gives the response step.
  if (!hasTicket) return "before.identity"
  if (me.mutualPeople.length > 0) return "before.relationship"
  return me.greetedMe.length + me.sentGreetings.length > 0 ? "before.response" : "before.signal"
}

type Counted = "action" | "signal" | "relationship" | "mutual" | "edge" | "pending" | "reply" | "sentWaiting"

/** The chip of a step: what waits for the member comes before what has been done. */
export function stepStatus(step: GalaStepKey, gala: GalaState, t: GalaLookUp) {
  const { me, wall, hasTicket, relationships } = gala
  // A count of 0 gives undefined and not a text, so that the `??` chains below move on to the next
  // count. Where all are 0, the step has no chip.
  const counted = (key: `${Counted}Count`, n: number) => (n > 0 ? t(`gala.flow.${key}`, { n }) : undefined)
  // Matches by ticket id: of greetings with the tickets a, b and c, where b is mutual, 2 are left.
  const notMutual = (greetings: readonly { ticketId: string }[]) =>
    greetings.filter(({ ticketId }) => !me.mutualPeople.some((person) => person.ticketId === ticketId)).length
  // Two groups wait for the member: people whose greeting is not returned yet, and mutual people
  // whose meetup awaits an answer. The first leaves out all who are mutual, so nobody falls into
  // both; 2 and 1 make 3.
  const toAnswer =
    notMutual(me.greetedMe) + me.mutualPeople.filter(({ meetup }) => awaitsAnswer(meetup)).length
  // The same depth as for the action count in `PhasePlan`; the plan and the chip disagree if only
  // one changes.
  const actions = relationships.filter(({ depth }) => depth >= 3).length

  switch (step) {
    case "before.identity":
      if (hasTicket) return t("gala.flow.ready")
      // Without a ticket this step is active only in the phase before, so someone who looks back
      // at it later sees no chip.
      return activeStep(gala) === step ? t("gala.flow.current") : undefined
    case "before.signal":
      return (
        counted("signalCount", me.sentGreetings.length) ??
        (hasTicket ? t("gala.flow.readyToSend") : undefined)
      )
    // With nothing to answer, 2 mutual and 3 sent, the chip shows the 2 mutual; the sent ones show
    // only when both other counts are 0.
    case "before.response":
    case "live.meet":
      return (
        counted("replyCount", toAnswer) ??
        counted("mutualCount", me.mutualGreets) ??
        counted("sentWaitingCount", notMutual(me.sentGreetings))
      )
    case "before.relationship":
      return counted("actionCount", actions) ?? counted("relationshipCount", relationships.length)
    case "before.community":
      return t("gala.flow.before.communityStatus", { lit: wall.lit })
    case "live.now":
      return t("gala.flow.live.liveStatus")
    case "live.rehearsal":
      return t("gala.flow.live.rehearsalStatus")
    // Both steps hold the petal board, so they share a chip: pending ones first, then the number
    // of edges.
    case "live.capture":
    case "after.follow":
      return counted("pendingCount", me.pendingBack.length) ?? counted("edgeCount", me.edges.length)
    case "after.relationship":
      return counted("relationshipCount", relationships.length)
    case "after.archive":
      return t("gala.flow.after.archiveStatus")
  }
}

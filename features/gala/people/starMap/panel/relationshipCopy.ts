/*
 * Chooses the words for a relationship: a label for each signal, and the title and body of its
 * next move. The caller passes in the look-up `t`, so nothing here is a hook.
 */
import type { GalaRelationship, GalaRelationshipSignal } from "../../../rules/relationships"
import type { StarLookUp } from "../starText"

const SIGNAL_LABELS = {
  greeting_sent: "gala.star.signalGreetingSent",
  greeting_received: "gala.star.signalGreetingReceived",
  mutual_greeting: "gala.star.signalMutualGreeting",
  petal_exchange: "gala.star.signalPetal",
  mutual_petal: "gala.star.signalMutualPetal",
  meetup_pending: "gala.star.signalMeetupPending",
  meetup_received: "gala.star.signalMeetupReceived",
  meetup_accepted: "gala.star.signalMeetupAccepted",
  followup_open: "gala.star.signalFollowupOpen",
  followup_done: "gala.star.signalFollowupDone",
  outcome_recorded: "gala.star.signalOutcome",
} as const

export const relationshipSignalLabel = (signal: GalaRelationshipSignal, t: StarLookUp): string =>
  t(SIGNAL_LABELS[signal])

/**
 * Shared with the card's buttons, so that the words and the reply button agree.
 */
export const awaitsReply = ({ depth, signals }: GalaRelationship): boolean =>
  depth === 1 && signals.includes("greeting_received")

/**
 * The first match wins, so the order ranks the moves: at depth 2, with a meetup accepted and a
 * follow-up open, the result is "Followup", not "MeetReady". An invitation to answer goes before
 * even a recorded outcome.
 */
function nextMoveOf(relationship: GalaRelationship) {
  const { depth, signals, answeredAt } = relationship
  if (answeredAt) return "Answer"
  if (depth === 4) return "Outcome"
  if (signals.includes("followup_open")) return "Followup"
  if (awaitsReply(relationship)) return "Reply"
  if (signals.includes("meetup_accepted")) return "MeetReady"
  if (depth === 2) return "Mutual"
  return signals.includes("meetup_pending") ? "Waiting" : "Signal"
}

/** Where a relationship stands, and what the member can do about it now. */
export function relationshipMoveCopy(relationship: GalaRelationship, name: string, t: StarLookUp) {
  const move = nextMoveOf(relationship)
  return { title: t(`gala.star.move${move}Title`, { name }), body: t(`gala.star.move${move}Body`) }
}

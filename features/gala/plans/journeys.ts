// For each phase: which steps are done, and the one action that is worth taking next.
import { GALA_EVENT_AT } from "@/core/gala/clock"
import { GALA_AUCTION_AT, GALA_CARDS_AT } from "@/core/gala/programmeTimes"
import type { GalaEdge } from "../records/me"
import { answerPlaceOf } from "../rules/meetings"

/** The first step that is not done; -1 when all are. */
export const currentStepOf = (steps: readonly { done: boolean }[]): number =>
  steps.findIndex(({ done }) => !done)

export type BeforeProgress = {
  hasTicket: boolean
  hasProfile: boolean
  signalCount: number
  mutualCount: number
  actionCount: number
}

/**
 * A mutualCount above 0 also completes the signal step, so a guest with signalCount 0 is not sent
 * back to it. The order of the list is what currentStepOf counts by: with no profile it gives 0,
 * whatever else is done.
 */
export const beforeSteps = ({
  hasTicket,
  hasProfile,
  signalCount,
  mutualCount,
  actionCount,
}: BeforeProgress) =>
  [
    { key: "identity", text: "identity", done: hasTicket && hasProfile },
    { key: "signal", text: "signal", done: signalCount > 0 || mutualCount > 0 },
    { key: "mutual", text: "hello", done: mutualCount > 0 },
    { key: "action", text: "action", done: actionCount > 0 },
  ] as const

export type BeforeStepKey = ReturnType<typeof beforeSteps>[number]["key"]

/**
 * The first check that applies wins. The key names the step that currentStepOf finds in
 * beforeSteps; once all are done it stays "action", and the text changes from makePlan to
 * openConstellation.
 */
export function beforeAction({
  hasTicket,
  hasProfile,
  signalCount,
  mutualCount,
  actionCount,
}: BeforeProgress) {
  if (!hasTicket) return { key: "identity", text: "findTicket", calls: "onFindTicket" } as const
  if (!hasProfile) return { key: "identity", text: "writeBio", calls: "onEditProfile" } as const
  if (mutualCount > 0) {
    const text = actionCount > 0 ? "openConstellation" : "makePlan"
    return { key: "action", text, calls: "onOpenConstellation" } as const
  }
  if (signalCount > 0) return { key: "mutual", text: "checkReply", calls: "onMeetSomeone" } as const
  return { key: "signal", text: "chooseRoute", calls: "onMeetSomeone" } as const
}

/**
 * Tested from the latest start to the earliest, as a late instant passes the earlier bounds too. A
 * start belongs to its own stage: 20:30 sharp is "auction". Nothing ends that stage here, so 23:00
 * gives it as well.
 */
export function galaLiveStage(instant: number) {
  if (instant >= GALA_AUCTION_AT) return "auction"
  if (instant >= GALA_CARDS_AT) return "petals"
  return instant >= GALA_EVENT_AT ? "cards" : "doors"
}

export type LiveProgress = { now: number; hasTicket: boolean; mutualCount: number; edgeCount: number }

export const liveSteps = ({ hasTicket, mutualCount, edgeCount }: LiveProgress) =>
  [
    { key: "ticket", done: hasTicket },
    { key: "people", done: mutualCount > 0 },
    { key: "petals", done: edgeCount > 0 },
  ] as const

/**
 * During the auction, opening it goes before meeting people, even at mutualCount 0, but a ticket
 * is still asked for first. The key "auction" has no counterpart in liveSteps.
 */
export function liveAction({ now, hasTicket, mutualCount, edgeCount }: LiveProgress) {
  if (!hasTicket) return { key: "ticket", text: "findTicket", calls: "onFindTicket" } as const
  if (galaLiveStage(now) === "auction")
    return { key: "auction", text: "openAuction", calls: "onOpenAuction" } as const
  if (mutualCount === 0) return { key: "people", text: "findPerson", calls: "onMeetSomeone" } as const
  return {
    key: "petals",
    text: edgeCount > 0 ? "keepRecording" : "recordPetals",
    calls: "onRecordPetals",
  } as const
}

type Edge = Pick<GalaEdge, "mutual" | "followUp" | "secretary">
export type AfterProgress = { hasTicket: boolean; edges: readonly Edge[]; pendingBackCount: number }

/**
 * An invitation or proposal counts whatever its status, even a declined one.
 */
const isFollowed = ({ followUp, secretary }: Edge) => !!(followUp || secretary)
const hasOutcome = ({ followUp }: Edge) => !!followUp?.outcome
const isWaiting = ({ followUp, secretary }: Edge) =>
  followUp?.status === "pending" || secretary?.status === "pending" || secretary?.status === "chosen"
/**
 * Needs a thread to open, and a recorded outcome ends the matter: a coffee that has taken place no
 * longer leads to the conversation.
 */
const isAgreed = ({ followUp }: Edge) =>
  followUp?.status === "accept" && !!followUp.convId && !followUp.outcome

/**
 * One-sided edges count for the first step alone; the others look at mutual ones.
 */
export function afterSteps({ edges }: AfterProgress) {
  const mutual = edges.filter((edge) => edge.mutual)
  return [
    { key: "connections", done: edges.length > 0 },
    { key: "mutual", done: mutual.length > 0 },
    { key: "coffee", done: mutual.some(isFollowed) },
    { key: "outcome", done: mutual.some(hasOutcome) },
  ] as const
}

export function afterAction({ hasTicket, edges, pendingBackCount }: AfterProgress) {
  if (!hasTicket) return { key: "ticket", text: "findTicket", calls: "onFindTicket" } as const
  const mutual = edges.filter((edge) => edge.mutual)
  const asked = mutual.find(answerPlaceOf)
  if (asked) return { key: "inbox", text: "answer", edge: asked } as const
  // The empty object lets the destructuring work where nobody has agreed; id is then undefined and
  // the checks go on.
  const { convId: id, meetupId = null } = mutual.find(isAgreed)?.followUp ?? {}
  if (id) return { key: "dm", text: "openDm", place: { id, meetupId } } as const
  // An empty list must leave here: every() is true of it, so it would slip past the coffee check
  // below.
  if (pendingBackCount > 0 || mutual.length === 0)
    return { key: "connections", text: "completePetals", calls: "onRecordPetals" } as const
  // An untouched edge goes before a waiting one: a chosen slot beside an untouched petal gives
  // startCoffee.
  if (!mutual.every(isFollowed))
    return { key: "coffee", text: "startCoffee", calls: "onOpenConnections" } as const
  const waiting = mutual.find(isWaiting)
  if (waiting) return { key: "inbox", text: "openInbox", edge: waiting } as const
  if (mutual.some(hasOutcome))
    return { key: "outcome", text: "reviewOutcome", calls: "onOpenConnections" } as const
  return { key: "connections", text: "reviewConnections", calls: "onOpenConnections" } as const
}

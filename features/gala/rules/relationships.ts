/*
 * Works out how far a member has come with each other guest, and who should be dealt with next.
 * The greetings, mutual people and edges of the member's record are first turned into seeds, each
 * a single signal about one ticket. Merging gathers the seeds of a ticket into one relationship,
 * whose depth is that of its deepest signal. Sorting and counting then work on the merged
 * relationships alone and change none of them.
 */
import type { GalaEdge, GalaMe, GalaMutualPerson } from "../records/me"
import { type AnswerPlace, answerPlaceOf, awaitsAnswer } from "./meetings"

/**
 * 1 is a greeting in one direction or an exchanged petal, 2 something mutual, 3 a meeting or an
 * open follow-up, 4 a recorded outcome or a finished follow-up.
 */
export type GalaRelationshipDepth = 1 | 2 | 3 | 4

/** In the order in which a relationship lists its signals. */
const GALA_RELATIONSHIP_SIGNAL_DEPTH = {
  outcome_recorded: 4,
  followup_done: 4,
  meetup_accepted: 3,
  meetup_received: 3,
  meetup_pending: 3,
  followup_open: 3,
  mutual_greeting: 2,
  mutual_petal: 2,
  greeting_received: 1,
  greeting_sent: 1,
  petal_exchange: 1,
} as const

export type GalaRelationshipSignal = keyof typeof GALA_RELATIONSHIP_SIGNAL_DEPTH

/**
 * Several seeds may name the same ticket, and their order matters: the first filled `convId` and
 * `answeredAt` win.
 */
export type GalaRelationshipSeed = {
  ticketId: string
  signal: GalaRelationshipSignal
  convId?: string | null
  hasFollowUp?: boolean
  answeredAt?: AnswerPlace | null
}

/** How far the member has come with one other guest. */
export type GalaRelationship = {
  ticketId: string
  depth: GalaRelationshipDepth
  signals: GalaRelationshipSignal[]
  convId: string | null
  hasFollowUp: boolean
  /** Where the other's invitation to meet waits for the member. */
  answeredAt?: AnswerPlace
}

type Seeds = GalaRelationshipSeed[]

/**
 * Relies on the table being written deepest first, because merging takes the first signal found
 * for the depth. A new signal must be put among those of its own depth.
 */
const SIGNALS = Object.keys(GALA_RELATIONSHIP_SIGNAL_DEPTH) as GalaRelationshipSignal[]

function seedsOfMutual({ ticketId, convId, meetup }: GalaMutualPerson): Seeds {
  const seeds: Seeds = [{ ticketId, signal: "mutual_greeting", convId }]
  // A pending meeting is either received or sent, never both. Only the received one gets a place
  // to answer.
  if (awaitsAnswer(meetup)) seeds.push({ ticketId, signal: "meetup_received", convId, answeredAt: "ledger" })
  else if (meetup?.status === "pending") seeds.push({ ticketId, signal: "meetup_pending", convId })
  if (meetup?.status === "accept") seeds.push({ ticketId, signal: "meetup_accepted", convId })
  return seeds
}

function seedsOfEdge(edge: GalaEdge): Seeds {
  const { peer, mutual, followUp: coffee, secretary, petalFollowUp } = edge
  // Without a peer there is no ticket to attach a signal to.
  if (!peer) return []
  const ticketId = peer.id
  const convId = coffee?.convId
  const seeds: Seeds = [{ ticketId, signal: "petal_exchange" }]
  if (mutual) seeds.push({ ticketId, signal: "mutual_petal" })
  const answeredAt = answerPlaceOf(edge)
  // An invitation that waits for the member hides one that they sent on the same edge: with the
  // coffee sent and the secretary's received, only `meetup_received` is seeded.
  if (answeredAt) seeds.push({ ticketId, signal: "meetup_received", convId, answeredAt })
  else if (coffee?.status === "pending" || secretary?.status === "pending")
    seeds.push({ ticketId, signal: "meetup_pending", convId })
  // The two kinds of meeting name their agreed state differently.
  if (coffee?.status === "accept" || secretary?.status === "chosen")
    seeds.push({ ticketId, signal: "meetup_accepted", convId })
  if (coffee?.outcome) seeds.push({ ticketId, signal: "outcome_recorded", convId })
  // A dismissed follow-up leaves no trace, so the edge falls back to its other signals. Any other
  // status becomes part of the signal's name and must therefore have an entry in the depth table.
  if (petalFollowUp && petalFollowUp.status !== "dismissed")
    seeds.push({ ticketId, signal: `followup_${petalFollowUp.status}`, hasFollowUp: true })
  return seeds
}

const deepestFirst = (a: GalaRelationship, b: GalaRelationship) =>
  b.depth - a.depth || a.ticketId.localeCompare(b.ticketId)

/** One relationship a ticket, the deepest first. */
export function mergeGalaRelationshipSeeds(seeds: readonly GalaRelationshipSeed[]): GalaRelationship[] {
  // Ids are trimmed here and again in the comparison below, so " a " and "a" are one ticket.
  const ticketIds = new Set(seeds.map(({ ticketId }) => ticketId.trim()).filter(Boolean))
  const relationships = [...ticketIds].map((ticketId) => {
    const own = seeds.filter((seed) => seed.ticketId.trim() === ticketId)
    const signals = SIGNALS.filter((signal) => own.some((seed) => seed.signal === signal))
    return {
      ticketId,
      depth: GALA_RELATIONSHIP_SIGNAL_DEPTH[signals[0] ?? "petal_exchange"],
      signals,
      convId: own.map(({ convId }) => convId?.trim()).find(Boolean) ?? null,
      hasFollowUp: own.some(({ hasFollowUp }) => hasFollowUp),
      answeredAt: own.find(({ answeredAt }) => answeredAt)?.answeredAt ?? undefined,
    }
  })
  return relationships.sort(deepestFirst)
}

/**
 * Mutual people come before edges, so a conversation or an answer place from the ledger holds
 * against one from an edge.
 */
export const galaRelationshipsOf = (
  me: Pick<GalaMe, "sentGreetings" | "greetedMe" | "mutualPeople" | "edges">,
): GalaRelationship[] =>
  mergeGalaRelationshipSeeds([
    ...me.sentGreetings.map(({ ticketId }) => ({ ticketId, signal: "greeting_sent" as const })),
    ...me.greetedMe.map(({ ticketId }) => ({ ticketId, signal: "greeting_received" as const })),
    ...me.mutualPeople.flatMap(seedsOfMutual),
    ...me.edges.flatMap(seedsOfEdge),
  ])

/** The higher, the more it waits for the member: whom they have to answer comes first, what is finished last. */
function galaRelationshipActionRank({ depth, signals, answeredAt }: GalaRelationship): number {
  // Tested before the depth, so a new invitation from somebody with a finished follow-up still
  // comes to the top.
  if (answeredAt) return 100
  // Must precede the tests of signals, since a finished relationship keeps its earlier ones: a
  // meeting with an outcome may still carry `meetup_accepted`.
  if (depth === 4) return 10
  // Only at depth 1 is a received greeting still unanswered; the signal stays in the list after
  // the member has greeted back.
  if (depth === 1 && signals.includes("greeting_received")) return 100
  if (signals.includes("followup_open")) return 90
  if (signals.includes("meetup_accepted")) return 80
  if (depth === 2) return 70
  if (signals.includes("meetup_pending")) return 60
  return signals.includes("petal_exchange") ? 50 : 40
}

/**
 * Sorts a copy, and the type parameter lets callers keep fields of their own on the entries.
 */
export const sortGalaRelationshipsForAction = <One extends GalaRelationship>(relationships: readonly One[]) =>
  [...relationships].sort(
    (a, b) => galaRelationshipActionRank(b) - galaRelationshipActionRank(a) || deepestFirst(a, b),
  )

/**
 * Calls `count` once for each depth, so the result has all four keys even when nobody is there.
 */
const byDepth = (count: (depth: number) => number): Record<GalaRelationshipDepth, number> => ({
  1: count(1),
  2: count(2),
  3: count(3),
  4: count(4),
})

/** How many have reached each depth. */
export const galaRelationshipJourneyCounts = (relationships: readonly GalaRelationship[]) =>
  byDepth((least) => relationships.filter(({ depth }) => depth >= least).length)

/** How many stand at each depth. */
export const galaRelationshipDepthCounts = (relationships: readonly GalaRelationship[]) =>
  byDepth((exactly) => relationships.filter(({ depth }) => depth === exactly).length)

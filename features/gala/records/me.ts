import * as v from "valibot"
import { wholeCount } from "@/core/numbers"
import { listOrNone, looseFlag, looseText, orNull, textOrNull } from "@/core/queries/recordFields"
import { galaCount } from "./fields"
import { GalaPetalFollowUpSchema } from "./petalFollowUp"
import { GalaTicketSchema } from "./wall"

const ReferralsSchema = v.object({
  count: v.pipe(
    v.optional(v.unknown(), 0),
    v.transform((value) => wholeCount(Number(value))),
  ),
  /** May be fewer than `count`. */
  peers: listOrNone(v.object({ name: looseText, classLabel: looseText })),
  /** Through whose ticket the member came in. */
  by: orNull(v.object({ name: looseText })),
})

export type GalaReferralSummary = v.InferOutput<typeof ReferralsSchema>
const EMPTY_GALA_REFERRALS: GalaReferralSummary = { count: 0, peers: [], by: null }

const TasksSchema = v.object({
  lit: looseFlag,
  hasBio: looseFlag,
  hasPersona: looseFlag,
  answeredStance: looseFlag,
  hasSentGreeting: looseFlag,
  hasMutualGreeting: looseFlag,
  hasAcceptedMeetup: looseFlag,
  hasAuctionSubmission: looseFlag,
})

const GreetingSchema = v.object({
  ticketId: v.string(),
  name: looseText,
  classLabel: looseText,
  color: looseText,
})

const MutualPersonSchema = v.object({
  ...GreetingSchema.entries,
  convId: textOrNull,
  /** `status` is that of an invitation; `direction` is "in" for one to the member; `meetupId` is there once it is agreed. */
  meetup: orNull(
    v.object({ status: looseText, direction: looseText, inboxId: textOrNull, meetupId: textOrNull }),
  ),
})

/** The conversation of a meeting that is agreed, and which of its meetups it is. */
const AGREED = { convId: textOrNull, meetupId: textOrNull }

const EdgeSchema = v.object({
  edgeId: v.string(),
  /** Its `id` is a ticket's. */
  peer: orNull(
    v.object({
      id: v.string(),
      name: looseText,
      classLabel: looseText,
      color: looseText,
      onboard: looseFlag,
    }),
  ),
  mutual: looseFlag,
  /**
   * The coffee invitation: "pending", "accept", "decline", "recalled" or "closed"; then "met", "noshow" or "later".
   * `direction` is "in" where it came to the member.
   */
  followUp: orNull(v.object({ status: looseText, direction: looseText, outcome: textOrNull, ...AGREED })),
  /** The secretary's proposal: "pending", "chosen", "declined" or "expired". */
  secretary: orNull(v.object({ status: looseText, direction: looseText, chosenSlot: textOrNull, ...AGREED })),
  petalFollowUp: orNull(GalaPetalFollowUpSchema),
})

const GalaRelaySnapshotSchema = v.object({
  id: v.string(),
  status: looseText,
  expiresAt: looseText,
  visibleToPeers: looseFlag,
})

export const GalaMeSchema = v.pipe(
  v.object({
    ticket: orNull(GalaTicketSchema),
    codes: v.optional(v.unknown()),
    referrals: v.fallback(ReferralsSchema, EMPTY_GALA_REFERRALS),
    greetedMe: listOrNone(GreetingSchema),
    sentGreetings: listOrNone(GreetingSchema),
    mutualPeople: listOrNone(MutualPersonSchema),
    mutualGreets: galaCount,
    preMatchRelay: orNull(GalaRelaySnapshotSchema),
    tasks: orNull(TasksSchema),
    edges: listOrNone(EdgeSchema),
    /** Those who ticked the member and wait to be ticked back. */
    pendingBack: listOrNone(v.object({ name: looseText })),
  }),
  v.transform(({ ticket, codes, ...me }) => ({ ...me, ticket: ticket && { ...ticket, codes } })),
)

/** The member's own state at the gala. */
export type GalaMe = v.InferOutput<typeof GalaMeSchema>
export type GalaTasks = v.InferOutput<typeof TasksSchema>
export type GalaGreeting = v.InferOutput<typeof GreetingSchema>
export type GalaMutualPerson = v.InferOutput<typeof MutualPersonSchema>
/** Somebody with whom the member says they traded a petal. */
export type GalaEdge = v.InferOutput<typeof EdgeSchema>
export type GalaRelaySnapshot = v.InferOutput<typeof GalaRelaySnapshotSchema>

/** A visitor's record, and a member's until theirs has come. */
export const EMPTY_GALA_ME: GalaMe = v.parse(GalaMeSchema, {})

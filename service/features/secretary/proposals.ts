/*
 * Keeps the proposals and carries each from its making to its end. `propose` works out three
 * times, stores the proposal and tells the receiver; `chooseSlot` opens a thread for the pair and
 * records the answer, and `withdraw` removes everything again. What state a proposal is in comes
 * from its answer and the clock. Who may act, and whether it still waits, is for the caller to
 * check before `chooseSlot` or `withdraw`.
 */
import { randomUUID } from "node:crypto"
import type { SecretaryProposal } from "@/core/queries/secretary"
import { type Community, defineState, deleteWhere } from "../../community"
import { refusal } from "../../http/context"
import { nameOf } from "../../members/memberCard"
import { involves, otherEndOf } from "../../records"
import { campusClockOf, campusDayOf, campusMidnight, DAY_MS, HOUR_MS, isoTime } from "../../time"
import { bringTogether } from "../messages/bringTogether"
import { notices, sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"

export type Proposal = {
  id: string
  fromUserId: string
  toUserId: string
  topic: string
  createdAt: number
  slots: number[]
  /**
   * Absent until the receiver answers. Pending and expired are never stored, as they change with
   * the clock alone.
   */
  answer?: { status: "declined" } | { status: "chosen"; chosenIdx: number; convId: string; meetupId: string }
}

/** By id. */
export const proposals = defineState(() => new Map<string, Proposal>())

/** Asked of the assistant, this raises the card in which a proposal is answered. */
const TO_CARD = {
  seed: "秘书，给我看看等我选的时间",
  seedEn: "Secretary, show me the times I can choose from",
}

/** A lunch break, an evening and an afternoon, on the three days that follow. */
const SLOT_HOURS = [12.5, 19, 15.5]

/**
 * Whole days are counted from campus midnight, not from the hour of asking: made on 1 March at
 * 00:30 or at 23:00, a proposal offers 2 March 12:30, 3 March 19:00 and 4 March 15:30.
 */
function slotsAfter(time: number): number[] {
  const midnight = campusMidnight(time)
  return SLOT_HOURS.map((hour, index) => midnight + (index + 1) * DAY_MS + hour * HOUR_MS)
}

const slotLabel = (time: number) => `${campusDayOf(time)} ${campusClockOf(time)}`

/**
 * An answer outlasts its slots: a chosen proposal never expires. Without one, it is pending until
 * the last slot has come, even if the first two are gone.
 */
export const statusOf = ({ clock }: Community, { answer, slots }: Proposal) =>
  answer?.status ?? (slots.some((slot) => slot > clock.now()) ? "pending" : "expired")

/** Those that wait for an answer first, then the newest; none from across a block. */
export function proposalsSeenBy(community: Community, memberId: string): Proposal[] {
  // As 1 or 0, so that the difference sorts pending ones first, and a tie of 0 falls through to
  // the creation time.
  const waits = (proposal: Proposal) => Number(statusOf(community, proposal) === "pending")
  return [...proposals(community).values()]
    .filter(involves(memberId))
    .filter(({ fromUserId, toUserId }) => !isBlockedBetween(community, fromUserId, toUserId))
    .sort((one, other) => waits(other) - waits(one) || other.createdAt - one.createdAt)
}

export function proposalRecord(community: Community, proposal: Proposal, viewerId: string) {
  const { id, fromUserId, topic, slots, answer } = proposal
  const peerId = otherEndOf(proposal, viewerId)
  const record = {
    id,
    direction: fromUserId === viewerId ? "out" : "in",
    peer: { userId: peerId, name: nameOf(community, peerId) },
    topic,
    slots: slots.map((slot) => ({ at: isoTime(slot), label: slotLabel(slot) })),
    ...answer,
    status: statusOf(community, proposal),
  }
  return record satisfies Partial<SecretaryProposal>
}

export function propose(community: Community, given: Omit<Proposal, "id" | "slots" | "answer">): Proposal {
  const proposal = { ...given, id: randomUUID(), slots: slotsAfter(given.createdAt) }
  proposals(community).set(proposal.id, proposal)
  // `withdraw` finds this notice again by the `proposalId` in its payload.
  sendNotice(community, {
    toUserId: given.toUserId,
    actorId: given.fromUserId,
    kind: "secretary_invite",
    title: `${nameOf(community, given.fromUserId)} 想约你 · 三个时间选一个`,
    body: given.topic,
    payload: { proposalId: proposal.id, ...TO_CARD },
    content: { type: "secretary", id: proposal.id },
    createdAt: given.createdAt,
  })
  return proposal
}

/** The time is agreed, and the place is for the pair's thread, which it opens. Tells the sender. */
export function chooseSlot(community: Community, proposal: Proposal, chosenIdx: number) {
  const { id, fromUserId, toUserId, topic } = proposal
  const slot = proposal.slots[chosenIdx]
  // Any number may arrive here: 3, -1 and 0.5 all find no slot and end in this refusal.
  if (slot === undefined) throw refusal(400, "没有这个时间")
  if (slot <= community.clock.now()) throw refusal(409, "这个时间已经过了，换一个吧")
  const message = `${slotLabel(slot)} · ${topic}`
  const plan = {
    id: randomUUID(),
    byUserId: toUserId,
    meetingAt: isoTime(slot),
    place: "",
    version: 1,
    isAgreed: true,
  }
  // The proposal's id is handed on and serves as the meetup's id from here on.
  const { id: convId } = bringTogether(community, [fromUserId, toUserId], {
    id,
    kind: "约时间",
    message,
    plan,
  })
  const opened = { convId, meetupId: id }
  // Set only once the thread is open, because it needs the `convId`; were `bringTogether` to
  // throw, the proposal would still be pending.
  proposal.answer = { status: "chosen", chosenIdx, ...opened }
  sendNotice(community, {
    toUserId: fromUserId,
    actorId: toUserId,
    kind: "secretary_chosen",
    title: `${nameOf(community, toUserId)} 选好了时间`,
    body: message,
    payload: { convId, relayCaseId: id, meetingAt: plan.meetingAt },
  })
  return opened
}

/** Its notice goes too, which would otherwise lead to nothing. */
export function withdraw(community: Community, { id }: Proposal): void {
  proposals(community).delete(id)
  deleteWhere(notices(community), ({ payload }) => payload.proposalId === id)
}

/*
 * Reads the state of the gala's meetings between two members out of ordinary invitations and the
 * secretary's proposals. The lookups for one pair share a pattern: find the record that concerns
 * both, return undefined if there is none, and otherwise describe it from the asking member's
 * side. Nothing is written here, so an answer given elsewhere shows on the next read.
 */
import {
  GALA_COFFEE_MESSAGE_MARKER,
  GALA_CONNECTION_MEETUP_MARKER,
  GALA_SECRETARY_TOPIC,
} from "@/features/gala/records/markers"
import type { Community } from "../../community"
import { involves } from "../../records"
import { invitations, invitationsOf } from "../messages/invitations"
import { occasionOf } from "../messages/occasions"
import { proposalRecord, proposalsSeenBy } from "../secretary/proposals"

const OUTCOMES = { great: "met", normal: "met", noshow: "noshow" } as const

/** The gala keeps no meetings of its own: its invitations are the usual ones, known by a marker in their message. */
const markedInvitations = (community: Community, memberId: string, marker: string) =>
  invitationsOf(community, memberId).filter(({ message }) => message.includes(marker))

/**
 * The last match wins, so a newer invitation hides an older one even if that was accepted. This
 * relies on invitationsOf listing the oldest first.
 */
const latestBetween = (community: Community, memberId: string, peerId: string, marker: string) =>
  markedInvitations(community, memberId, marker).findLast(involves(peerId))

/**
 * One accepted invitation with anybody is enough, and a later one still pending doesn't undo it.
 */
export const hasAgreedTenMinutes = (community: Community, memberId: string) =>
  markedInvitations(community, memberId, GALA_CONNECTION_MEETUP_MARKER).some(
    ({ status }) => status === "accept",
  )

/**
 * Whatever isn't addressed to the member counts as sent by them, so callers must pass only records
 * in which the member takes part.
 */
const directionFor = (memberId: string, { toUserId }: { toUserId: string }) =>
  toUserId === memberId ? ("in" as const) : ("out" as const)

export function tenMinutesBetween(community: Community, memberId: string, peerId: string) {
  const invitation = latestBetween(community, memberId, peerId, GALA_CONNECTION_MEETUP_MARKER)
  if (!invitation) return undefined
  const { status, id: inboxId, meetupId } = invitation
  return { status, direction: directionFor(memberId, invitation), inboxId, meetupId }
}

/** The outcome is the member's own receipt, never the other's. */
export function coffeeBetween(community: Community, memberId: string, peerId: string) {
  const invitation = latestBetween(community, memberId, peerId, GALA_COFFEE_MESSAGE_MARKER)
  if (!invitation) return undefined
  const { status, convId, meetupId } = invitation
  // Reviews are kept by member id. Until this member has left one, the outcome stays undefined,
  // whatever the peer has said.
  const receipt = occasionOf(community, invitation)?.reviews.get(memberId)
  const direction = directionFor(memberId, invitation)
  // Both "great" and "normal" become "met", so how the member liked it isn't passed on.
  return { status, direction, convId, meetupId, outcome: receipt && OUTCOMES[receipt.sentiment] }
}

export function secretaryBetween(community: Community, memberId: string, peerId: string) {
  const proposal = proposalsSeenBy(community, memberId)
    .filter(involves(peerId))
    .find(({ topic }) => topic === GALA_SECRETARY_TOPIC)
  if (!proposal) return undefined
  // Status and slots come from the record made for this member, not from the raw proposal.
  const { status, slots } = proposalRecord(community, proposal, memberId)
  const { answer } = proposal
  const direction = directionFor(memberId, proposal)
  // Only a chosen answer has an index, a conversation and a meeting, so every other state ends
  // here.
  if (answer?.status !== "chosen") return { status, direction }
  const { chosenIdx, convId, meetupId } = answer
  // The index counts from 0: a chosenIdx of 1 gives the label of the second slot.
  return { status, direction, chosenSlot: slots[chosenIdx]?.label, convId, meetupId }
}

/** The ten minutes and the coffees that were accepted, between any guests. */
export const agreedMeetings = (community: Community) =>
  [...invitations(community).values()].filter(
    ({ status, message }) =>
      status === "accept" &&
      [GALA_COFFEE_MESSAGE_MARKER, GALA_CONNECTION_MEETUP_MARKER].some((marker) => message.includes(marker)),
  )

/*
 * Derives a member's greetings at the gala from the community's touches and keeps no state of its
 * own. The peers are first narrowed to other people's lit tickets with no block in between, then
 * sorted into sent, received and mutual. A mutual peer leaves both one-sided lists and also
 * carries the conversation and the ten minutes with that peer.
 */
import { GALA_GREETING_ANCHOR } from "@/features/gala/records/markers"
import type { Community } from "../../community"
import { findConversation } from "../messages/conversations"
import { isBlockedBetween } from "../safety/blocks"
import { isMutual, touchKey, touchLog } from "../touches/touches"
import { tenMinutesBetween } from "./meetings"
import { type LitTicket, litTickets } from "./tickets"
import { rosterLine } from "./wallRecord"

function hasGreeted(community: Community, fromId: string, toId: string): boolean {
  const key = touchKey({ fromId, toId, kind: "poke" })
  const poke = touchLog(community).get(key)
  // The marker counts as the poke's anchor or among its later ones. Without a poke both
  // comparisons are false.
  return poke?.anchor === GALA_GREETING_ANCHOR || poke?.laterAnchors?.has(GALA_GREETING_ANCHOR) === true
}

const entryOf = (peer: LitTicket) => ({ ticketId: peer.id, ...rosterLine(peer) })

/**
 * The member's greetings, read from the touches: one can be sent before the own name is lit. One that any touch has
 * answered is mutual, as /api/touch says too.
 */
export function greetingsOf(community: Community, ownId: string) {
  const peers = litTickets(community).filter(
    ({ lighting }) => lighting.memberId !== ownId && !isBlockedBetween(community, ownId, lighting.memberId),
  )
  const sent = peers.filter(({ lighting }) => hasGreeted(community, ownId, lighting.memberId))
  const received = peers.filter(({ lighting }) => hasGreeted(community, lighting.memberId, ownId))
  // Both lists hold the same ticket objects, so the Set drops a peer found in each. With A and B
  // sent, B and C received, and only B mutual, A stays sent, C stays received and the count is 1.
  const mutual = [...new Set([...sent, ...received])].filter(({ lighting }) =>
    isMutual(community, ownId, lighting.memberId),
  )
  return {
    hasSent: sent.length > 0,
    sentGreetings: sent.filter((peer) => !mutual.includes(peer)).map(entryOf),
    greetedMe: received.filter((peer) => !mutual.includes(peer)).map(entryOf),
    mutualGreets: mutual.length,
    mutualPeople: mutual.map((peer) => ({
      ...entryOf(peer),
      convId: findConversation(community, [ownId, peer.lighting.memberId])?.id,
      meetup: tenMinutesBetween(community, ownId, peer.lighting.memberId),
    })),
  }
}

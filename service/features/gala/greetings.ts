import { GALA_GREETING_ANCHOR } from "@/features/gala/records/markers"
import type { Community } from "../../community"
import { findConversation } from "../messages/conversations"
import { isMutual, touchKey, touchLog } from "../touches/touches"
import { tenMinutesBetween } from "./meetings"
import { isAcrossBlock } from "./petals"
import { type LitTicket, litTickets } from "./tickets"
import { rosterLine } from "./wallRecord"

function hasGreeted(community: Community, from: LitTicket, to: LitTicket): boolean {
  const key = touchKey({ fromId: from.lighting.memberId, toId: to.lighting.memberId, kind: "poke" })
  const poke = touchLog(community).get(key)
  return poke?.anchor === GALA_GREETING_ANCHOR || poke?.laterAnchors?.has(GALA_GREETING_ANCHOR) === true
}

const entryOf = (peer: LitTicket) => ({ ticketId: peer.id, ...rosterLine(peer) })

/** The guest's greetings, read from the touches. One that any touch has answered is mutual, as /api/touch says too. */
export function greetingsOf(community: Community, own: LitTicket) {
  const ownId = own.lighting.memberId
  const peers = litTickets(community).filter((peer) => !isAcrossBlock(community, own, peer))
  const sent = peers.filter((peer) => hasGreeted(community, own, peer))
  const received = peers.filter((peer) => hasGreeted(community, peer, own))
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

/*
 * Assembles everything the gala shows a member about themselves: ticket, referrals, greetings,
 * tasks and petals. memberRecord looks up the member's ticket and passes it to the helpers, which
 * need one, while greetings, the relay and most tasks go by the member's id. Without a ticket the
 * record keeps its shape, with null or empty lists in those places.
 */
import type { GalaMe } from "@/features/gala/records/me"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { answersOf } from "../dailyQuestions/dailyQuestions"
import { galaRelayOf } from "../relays/intents"
import { hasOffered } from "./auction/proposals"
import { greetingsOf } from "./greetings"
import { coffeeBetween, hasAgreedTenMinutes, secretaryBetween } from "./meetings"
import { isAcrossBlock, petalsOf } from "./petals"
import { type LitTicket, litTickets, ticketOf } from "./tickets"
import { rosterLine, type Sent, ticketRecord } from "./wallRecord"

/** A block hides a name, and takes no shell away. */
function referralsOf(community: Community, own: LitTicket) {
  const lit = litTickets(community)
  // The count takes in everybody who was brought, the peers only those not across a block. With
  // three brought and one of them blocked, the count is 3 and two names are listed.
  const brought = lit.filter(({ lighting }) => lighting.viaTicketId === own.id)
  const isNamed = (peer: LitTicket) => !isAcrossBlock(community, own, peer)
  // The result is null if nobody brought the member, if that ticket is no longer lit, or if a
  // block lies between.
  const by = lit.find((peer) => peer.id === own.lighting.viaTicketId && isNamed(peer))
  return {
    count: brought.length,
    peers: brought.filter(isNamed).map(({ name, classLabel }) => ({ name, classLabel })),
    by: by ? { name: by.name } : null,
  }
}

/** The latest tick first. */
function edgesOf(community: Community, own: LitTicket) {
  const ownId = own.lighting.memberId
  // Entries without an own tick are dropped here, which also assures the sort below that given
  // exists. Those entries go to pendingBackOf instead.
  return petalsOf(community, own)
    .flatMap(({ given, ...petal }) => (given ? { ...petal, given } : []))
    .sort((one, other) => other.given.at - one.given.at)
    .map(({ peer, given, received }) => {
      // A petal can go to a ticket that isn't lit. It has no member behind it, so there is no
      // coffee or proposal to look up and onboard is false.
      const peerId = peer.lighting?.memberId
      return {
        edgeId: given.id,
        peer: { id: peer.id, ...rosterLine(peer), onboard: peerId !== undefined },
        mutual: received !== undefined,
        followUp: peerId ? coffeeBetween(community, ownId, peerId) : undefined,
        secretary: peerId ? secretaryBetween(community, ownId, peerId) : undefined,
        petalFollowUp: given.followUp ?? null,
      }
    })
}

/**
 * The other half of petalsOf: peers who ticked the member and haven't been ticked back. Only their
 * names are given.
 */
const pendingBackOf = (community: Community, own: LitTicket) =>
  petalsOf(community, own)
    .filter(({ given }) => !given)
    .map(({ peer }) => ({ name: peer.name }))

/** All of it is read from the records where they lie, so that it can't fall behind the inbox or the card. */
export function memberRecord(community: Community, member: Member): Sent<GalaMe> {
  const own = ticketOf(community, member.id)
  // hasSent is taken out because it belongs among the tasks. It also counts greetings that became
  // mutual, which sentGreetings no longer lists.
  const { hasSent, ...greetings } = greetingsOf(community, member.id)
  return {
    ticket: own ? ticketRecord(community, own, member) : null,
    referrals: own ? referralsOf(community, own) : { count: 0, peers: [], by: null },
    ...greetings,
    preMatchRelay: galaRelayOf(community, member.id),
    tasks: {
      lit: own !== undefined,
      hasBio: member.bio.trim() !== "",
      hasPersona: Object.keys(member.portraitDimKeys).length > 0,
      answeredStance: answersOf(community, member.id).length > 0,
      hasSentGreeting: hasSent,
      hasMutualGreeting: greetings.mutualGreets > 0,
      hasAcceptedMeetup: hasAgreedTenMinutes(community, member.id),
      hasAuctionSubmission: own !== undefined && hasOffered(community, own),
    },
    edges: own ? edgesOf(community, own) : [],
    pendingBack: own ? pendingBackOf(community, own) : [],
  }
}

import { randomUUID } from "node:crypto"
import { GALA_AUCTION_END_AT } from "@/features/gala/live/auction/bidRules"
import { type Community, defineState } from "../../../community"
import { MINUTE_MS } from "../../../time"
import type { LitTicket } from "../tickets"
import type { Proposal } from "./proposals"

export type Bid = { lot: Proposal; bidder: LitTicket; amount: number; at: number }

/** Every accepted bid, the oldest first, by `bidKey`. */
export const bids = defineState(() => new Map<string, Bid>())

export const bidKey = (bidder: LitTicket, requestId: string) => `${bidder.id} ${requestId}`

export const addBid = (community: Community, bid: Bid, requestId: string = randomUUID()) =>
  void bids(community).set(bidKey(bid.bidder, requestId), bid)

export const bidsOf = (community: Community, guest: LitTicket): Bid[] =>
  [...bids(community).values()].filter(({ bidder }) => bidder === guest)

/** The highest first; of two equal ones the earlier. */
const ranked = (community: Community) =>
  [...bids(community).values()].sort((one, other) => other.amount - one.amount || one.at - other.at)

/** The best bid that the room may see: those of the last minute are sealed. */
export const leaderOf = (community: Community, lot: Proposal): Bid | undefined =>
  ranked(community).find((bid) => bid.lot === lot && bid.at < GALA_AUCTION_END_AT - MINUTE_MS)

export type Sale = Bid & { bidderConfirmed: boolean; donorConfirmed: boolean; releasedBy?: LitTicket }

const gavel = defineState((): { sales?: Map<Proposal, Sale> } => ({}))

export const hasGavelFallen = ({ clock }: Community) => clock.now() >= GALA_AUCTION_END_AT

/** The highest bid takes its lot, then the highest among the lots and bidders that are left, and so on. */
function settle(community: Community) {
  const settled = new Map<Proposal, Sale>()
  const winners = new Set<LitTicket>()
  for (const bid of ranked(community)) {
    if (settled.has(bid.lot) || winners.has(bid.bidder)) continue
    winners.add(bid.bidder)
    settled.set(bid.lot, { ...bid, bidderConfirmed: false, donorConfirmed: false })
  }
  return settled
}

/** By lot; none before the gavel. Settled once, so that nothing passes to another bidder when a winner leaves. */
export function sales(community: Community): Map<Proposal, Sale> {
  if (!hasGavelFallen(community)) return new Map()
  const fallen = gavel(community)
  fallen.sales ??= settle(community)
  return fallen.sales
}

/*
 * Builds the auction board as one viewer may see it, before and after the gavel. The approved
 * proposals are first narrowed by blocks, then turned into public records whose bids show only an
 * amount and a class. A viewer with a ticket also gets a private part with their own bids, lots
 * and sales. The sales come out empty until the gavel, so the same code serves both halves of the
 * evening.
 */
import { GALA_AUCTION_END_AT } from "@/features/gala/live/auction/bidRules"
import type { GalaAuctionBoard } from "@/features/gala/live/auction/board"
import type { Community } from "../../../community"
import { isAcrossBlock } from "../petals"
import type { LitTicket } from "../tickets"
import type { Sent } from "../wallRecord"
import { type Bid, bidsOf, hasGavelFallen, leaderOf, type Sale, sales } from "./bids"
import { lots, type Proposal } from "./proposals"

/** None whose donor is across a block. */
export const lotsSeenBy = (community: Community, viewer: LitTicket | undefined): Proposal[] =>
  lots(community).filter(({ donor }) => !viewer || !isAcrossBlock(community, viewer, donor))

export const confirmationsOf = ({ bidderConfirmed, donorConfirmed }: Sale) => ({
  bidderConfirmed,
  donorConfirmed,
})

/**
 * Picks the fields by name, so that a sale passed in here does not carry its confirmations or its
 * bidder's ticket to the room.
 */
const withoutName = (bid: Bid | undefined) => bid && { amount: bid.amount, classLabel: bid.bidder.classLabel }

function itemRecord(community: Community, lot: Proposal, viewer: LitTicket | undefined) {
  const { id, title, description, availability, startAt, donor } = lot
  // Undefined before the gavel, which makes leaderOf supply the leader and leaves `sold`
  // undefined.
  const sale = sales(community).get(lot)
  return {
    id,
    title,
    desc: [description, availability].filter(Boolean).join("\n"),
    startAt,
    donor: { name: donor.name, classLabel: donor.classLabel, isMe: donor === viewer },
    // After the gavel the highest bid may have lost: whoever leads twice wins once.
    leader: withoutName(sale ?? leaderOf(community, lot)),
    sold: withoutName(sale),
    released: sale?.releasedBy !== undefined,
  }
}

function ownPart(community: Community, viewer: LitTicket) {
  const all = [...sales(community).values()]
  // One find is enough, since settling gives a bidder at most one lot.
  const won = all.find(({ bidder }) => bidder === viewer)
  return {
    // A guest's bids on one lot only go up, so the last is the highest.
    bids: Object.fromEntries(bidsOf(community, viewer).map(({ lot, amount }) => [lot.id, amount])),
    ownItemIds: lots(community).flatMap(({ id, donor }) => (donor === viewer ? id : [])),
    ...(won && { wonItemId: won.lot.id, wonReleased: won.releasedBy === viewer, ...confirmationsOf(won) }),
    donatedSales: all
      .filter(({ lot, bidder }) => lot.donor === viewer && !isAcrossBlock(community, viewer, bidder))
      .map((sale) => ({
        itemId: sale.lot.id,
        winner: { name: sale.bidder.name, classLabel: sale.bidder.classLabel, ticketId: sale.bidder.id },
        ...confirmationsOf(sale),
      })),
  }
}

/** After the gavel, what nobody took stays with its donor. */
export function boardRecord(community: Community, viewer: LitTicket | undefined): Sent<GalaAuctionBoard> {
  const settled = hasGavelFallen(community)
  const seen = lotsSeenBy(community, viewer)
  // Stays empty until the gavel. After it, three seen lots of which one sold give one item and a
  // reserved count of two.
  const kept = seen.filter((lot) => settled && !sales(community).has(lot))
  return {
    items: seen.filter((lot) => !kept.includes(lot)).map((lot) => itemRecord(community, lot, viewer)),
    settled,
    endsAt: GALA_AUCTION_END_AT,
    reserved: { count: kept.length, titles: kept.map(({ title }) => title) },
    mine: viewer && ownPart(community, viewer),
  }
}

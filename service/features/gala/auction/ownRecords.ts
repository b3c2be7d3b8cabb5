import { type Community, deleteWhere } from "../../../community"
import { isoTime } from "../../../time"
import type { LitTicket } from "../tickets"
import { type Bid, bids, bidsOf, sales } from "./bids"
import { submissionRecord } from "./proposalEndpoints"
import { proposals } from "./proposals"

export function exportAuction(community: Community, guest: LitTicket | undefined) {
  const proposal = guest && proposals(community).get(guest.id)
  return {
    galaAuctionProposal: proposal ? submissionRecord(proposal) : null,
    galaAuctionBids: (guest ? bidsOf(community, guest) : []).map(({ lot, amount, at }) => ({
      lot: lot.title,
      amount,
      at: isoTime(at),
    })),
  }
}

/** A lot leaves with its donor, and with it the bids on it. One that the guest had won stays with its donor. */
export function forgetAuction(community: Community, guest: LitTicket): number {
  const involvesGuest = ({ bidder, lot }: Bid) => bidder === guest || lot.donor === guest
  return (
    deleteWhere(sales(community), involvesGuest) +
    deleteWhere(bids(community), involvesGuest) +
    deleteWhere(proposals(community), ({ donor }) => donor === guest)
  )
}

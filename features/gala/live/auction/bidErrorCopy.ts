/*
 * Turns the answer to a refused auction write into one line of text. A known `err` code comes
 * first, then the `NOT_YET_SHIPPED` code, the status, and last the server's own message or a
 * general failure text, so the order of the checks decides when several apply.
 */
import { presentableServerText } from "@/core/api/errors"
import { ownValue } from "@/core/ownValue"
import { auctionText } from "./auctionText"
import { GALA_AUCTION_MAX_ITEMS_PER_BIDDER } from "./bidRules"

const REFUSAL_TEXTS = {
  not_live: "errNotLive",
  closed: "errClosed",
  no_item: "errNoItem",
  own_item: "errOwnItem",
  insufficient: "errInsufficient",
  too_many_items: "errTooMany",
  too_fast: "errTooFast",
  not_higher: "errNotHigher",
  below_start: "errBelowStart",
  unauthenticated: "errAuth",
  no_ticket: "errNoTicket",
  bad_pass: "errPass",
  not_configured: "errUs",
  bad_params: "errUs",
  not_settled: "errNotSettled",
  not_sold: "errNotSold",
  not_party: "errNotParty",
  already_fulfilling: "errAlreadyFulfilling",
  released: "errReleased",
} as const

type BidFigures = { balance?: number; amount?: number; myAmount?: number | null; startAt?: number }

/** What a member reads when a bid, a release or a confirmation was refused. Status 0 stands for no answer. */
export function galaBidErrorCopy(
  status: number,
  body: Record<string, unknown> | null | undefined,
  { balance = 0, amount = 0, myAmount, startAt = 1 }: BidFigures = {},
): string {
  const err = String(body?.err ?? "")
  const key = ownValue(REFUSAL_TEXTS, err)
  if (key) {
    const named = { not_higher: myAmount ?? 0, below_start: startAt }
    // `not_higher` gets the member's own bid, `below_start` the starting price, and the other
    // codes the item limit: with `myAmount` 6, `not_higher` reads 6 and `too_many_items` reads 3.
    const n = ownValue(named, err) ?? GALA_AUCTION_MAX_ITEMS_PER_BIDDER
    return auctionText(`gala.auction.${key}`, { balance, amount, n })
  }
  // An unknown `err` skips this line even when the code is set.
  if (!err && body?.code === "NOT_YET_SHIPPED") return auctionText("gala.auction.errNotShipped")
  if (status === 0) return auctionText("gala.auction.errOffline")
  if (status >= 500) return auctionText("gala.err.server")
  return presentableServerText(body?.msg) ?? auctionText("gala.auction.errFailed")
}

/*
 * Serves the auction's board, takes bids, and lets winner and donor confirm or release a sale once
 * the gavel has fallen. A bid passes through the guest check, the clock and the objections before
 * it is added. Confirming and releasing both find their sale through requireOwnSale and then
 * change that shared record in place, so each sees what the other did. Refusals come from one
 * table, whose key goes to the client as err.
 */
import type { Context } from "hono"
import * as v from "valibot"
import { galaPhaseLocal } from "@/core/gala/clock"
import { parseJson } from "@/core/json"
import { GALA_AUCTION_MAX_ITEMS_PER_BIDDER } from "@/features/gala/live/auction/bidRules"
import { galaShells } from "@/features/gala/wallet/shellLedger"
import type { Community } from "../../../community"
import { skipAnswerOnce } from "../../../http/answerOnce"
import { conditionalJson } from "../../../http/conditionalJson"
import { openRouter, refusal, type ServiceEnv } from "../../../http/context"
import type { Member } from "../../../members/member"
import { sendNotice } from "../../notices/notices"
import { memberRecord } from "../memberRecord"
import { requirePass } from "../pass"
import { type LitTicket, ticketOf } from "../tickets"
import { addBid, type Bid, bidKey, bids, bidsOf, hasGavelFallen, type Sale, sales } from "./bids"
import { boardRecord, confirmationsOf, lotsSeenBy } from "./boardRecord"
import { requireGuest } from "./guest"
import { AUCTION_HREF } from "./proposalEndpoints"

const PAUSE_BETWEEN_BIDS_MS = 3_000

const REFUSALS = {
  bad_params: [400, "提交内容有误"],
  not_live: [409, "还没开拍"],
  closed: [409, "已经落锤"],
  no_item: [404, "没有这件拍品"],
  own_item: [403, "不能拍自己捐的"],
  below_start: [400, "低于起拍价"],
  not_higher: [409, "只能往上加"],
  insufficient: [409, "同心贝不够"],
  too_many_items: [409, "同时在拍的太多了"],
  too_fast: [429, "出价太快"],
  not_settled: [409, "还没落锤"],
  not_sold: [409, "这件没有成交"],
  not_party: [403, "只有中标人和捐赠人能操作"],
  already_fulfilling: [409, "已经有人确认兑现"],
  released: [409, "这件已经释放"],
} as const

/**
 * The key travels along because the status isn't enough: 409 alone stands for many different
 * cases.
 */
const refused = (err: keyof typeof REFUSALS) => refusal(REFUSALS[err][0], REFUSALS[err][1], { err })

const ItemSchema = v.object({ itemId: v.string() })
/**
 * Amounts are whole numbers, so 2.5 is refused as bad_params before any rule of the auction is
 * applied.
 */
const BidSchema = v.object({
  ...ItemSchema.entries,
  amount: v.pipe(v.number(), v.safeInteger()),
  clientRequestId: v.pipe(v.string(), v.regex(/^[\w:.-]{8,64}$/)),
})

async function readParams<Output>(c: Context, schema: v.GenericSchema<unknown, Output>) {
  const result = v.safeParse(schema, parseJson(await c.req.text()))
  if (!result.success) throw refused("bad_params")
  return result.output
}

function requireLot(community: Community, guest: LitTicket, itemId: string) {
  // The search covers only the lots that this guest gets to see; any other id is answered as
  // no_item.
  const lot = lotsSeenBy(community, guest).find(({ id }) => id === itemId)
  if (!lot) throw refused("no_item")
  return lot
}

/** A guest wins one lot at most, so every bid may use all of their shells. */
function shellsOf(community: Community, member: Member): number {
  // Missing edges or referrals count as none, and an empty edge is skipped. Nothing is taken off
  // for bids already made.
  const { tasks, referrals, edges = [] } = memberRecord(community, member)
  const mutualEdges = edges.filter((edge) => edge?.mutual).length
  return galaShells({ tasks, referrals: { count: referrals?.count ?? 0 }, mutualEdges }).total
}

/** A bid need not beat the leader: they may win another lot, and in the last minute nobody sees them. */
function objectionTo(community: Community, { lot, bidder, amount, at }: Bid, balance: number) {
  const earlier = bidsOf(community, bidder)
  // Takes the bidder's latest bid on this lot, which relies on bidsOf giving them in the order
  // they were made.
  const last = earlier.findLast((bid) => bid.lot === lot)
  if (lot.donor === bidder) return "own_item"
  if (amount < lot.startAt) return "below_start"
  if (last && amount <= last.amount) return "not_higher"
  if (amount > balance) return "insufficient"
  // Raising a bid takes up no further lot, so it has to keep the pause but never meets the limit
  // below. After a bid of 2, a 3 is too_fast one second later and accepted after three.
  if (last) return at - last.at < PAUSE_BETWEEN_BIDS_MS ? "too_fast" : undefined
  // Counts lots, not bids: three raises on one lot hold one place.
  const held = new Set(earlier.map((bid) => bid.lot))
  return held.size >= GALA_AUCTION_MAX_ITEMS_PER_BIDDER ? "too_many_items" : undefined
}

/** The sale that the request names, for its winner or donor. */
async function requireOwnSale(c: Context<ServiceEnv>) {
  const { community, guest } = requireGuest(c)
  const { itemId } = await readParams(c, ItemSchema)
  const lot = requireLot(community, guest, itemId)
  // Has to come before the sale is looked up, so that a lot still open to bids isn't reported as
  // unsold.
  if (!hasGavelFallen(community)) throw refused("not_settled")
  const sale = sales(community).get(lot)
  if (!sale) throw refused("not_sold")
  // Tickets are compared as objects, so guest, bidder and donor must come from the same stored
  // tickets.
  if (guest !== sale.bidder && guest !== lot.donor) throw refused("not_party")
  return { community, guest, sale }
}

function tellOtherSide(community: Community, { lot, bidder }: Sale, by: LitTicket, deed: string) {
  sendNotice(community, {
    toUserId: (by === bidder ? lot.donor : bidder).lighting.memberId,
    actorId: by.lighting.memberId,
    kind: "gala_auction_fulfillment",
    title: `${by.name} ${deed}`,
    body: `同心拍卖 ·「${lot.title}」`,
    payload: { href: AUCTION_HREF },
  })
}

export const bidEndpoints = openRouter()

// Visitors with the pass get the board too; member may be undefined here.
bidEndpoints.get("/api/gala/auction", requirePass, (c) => {
  const { community, member } = c.var
  return conditionalJson(c, boardRecord(community, ticketOf(community, member?.id)))
})

// A bid whose answer was lost comes again with the amount that the form holds by then: the first one stands.
bidEndpoints.post("/api/gala/bid", skipAnswerOnce, requirePass, async (c) => {
  const { community, member, guest } = requireGuest(c)
  const { itemId, amount, clientRequestId } = await readParams(c, BidSchema)
  const balance = shellsOf(community, member)
  // The lookup comes before the clock is checked, so a repeat that arrives after the gavel still
  // learns that its bid counted. The key includes the guest, and two guests can use the same
  // request id.
  const known = bids(community).get(bidKey(guest, clientRequestId))
  if (known) return c.json({ ok: true, balance, amount: known.amount, replayed: true })

  // From here to addBid nothing is awaited, so no other request can slip in between the checks and
  // the bid. An await in between would let two bids at once both pass the limit on lots.
  const at = community.clock.now()
  if (galaPhaseLocal(at) === "before") throw refused("not_live")
  if (hasGavelFallen(community)) throw refused("closed")
  const bid = { lot: requireLot(community, guest, itemId), bidder: guest, amount, at }
  const objection = objectionTo(community, bid, balance)
  if (objection) throw refused(objection)
  addBid(community, bid, clientRequestId)
  return c.json({ ok: true, balance, amount, replayed: false })
})

bidEndpoints.patch("/api/gala/bid", requirePass, async (c) => {
  const { community, guest, sale } = await requireOwnSale(c)
  if (sale.releasedBy) throw refused("released")
  const side = guest === sale.bidder ? "bidderConfirmed" : "donorConfirmed"
  // The notice goes out only when the flag is first set; confirming again just returns the current
  // state. It is fulfilled once both sides have confirmed.
  if (!sale[side]) tellOtherSide(community, sale, guest, "确认了兑现")
  sale[side] = true
  return c.json({
    ok: true,
    fulfilled: sale.bidderConfirmed && sale.donorConfirmed,
    ...confirmationsOf(sale),
  })
})

bidEndpoints.delete("/api/gala/bid", requirePass, async (c) => {
  const { community, guest, sale } = await requireOwnSale(c)
  // One confirmation from either side is enough to rule out a release, just as a release rules out
  // any confirmation above.
  if (sale.bidderConfirmed || sale.donorConfirmed) throw refused("already_fulfilling")
  if (!sale.releasedBy) tellOtherSide(community, sale, guest, "释放了这件拍品")
  // The first to release stays on record. A second release, from either side, is answered with ok
  // but sends no notice.
  sale.releasedBy ??= guest
  return c.json({ ok: true })
})

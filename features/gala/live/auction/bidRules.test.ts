/*
 * Checks the bidding rules and the refusal texts with tables of inputs and expected results. The
 * functions under test take time, balance and bids as arguments, so no clock or network is set up.
 * The gate cases start from one situation in which bidding is allowed and change only what each
 * row names.
 */
import { galaBidErrorCopy } from "./bidErrorCopy"
import {
  type BidSituation,
  GALA_AUCTION_END_AT,
  galaBidGate,
  galaBidRequestId,
  galaMergeMine,
  galaNextBid,
  quickAmounts,
} from "./bidRules"
import { NOTHING_OF_MINE } from "./board"

// The result is the greatest of 1, the start, the leader plus 1 and the own bid plus 1: the last
// row weighs 5, 8 and 10.
test.each([
  [{ startAt: 0 }, null, 1],
  [{}, undefined, 1],
  [{ startAt: 2.9 }, null, 2],
  [{ startAt: 3, leader: {} }, null, 3],
  [{ startAt: 5, leader: { amount: 7 } }, 2, 8],
  [{ startAt: 5, leader: { amount: 7 } }, 9, 10],
])("the next bid on %j after one's own of %s is %i", (item, own, next) => {
  expect(galaNextBid(item, own)).toBe(next)
})

/**
 * The time is one millisecond before the end, since the end itself already counts as closed.
 */
const MAY_BID: BidSituation = {
  phase: "live",
  now: GALA_AUCTION_END_AT - 1,
  authed: true,
  hasTicket: true,
  isOwn: false,
  item: { id: "a", startAt: 5 },
  myAmount: null,
  heldItemIds: [],
  balance: 5,
  settled: false,
}

// Rows with several obstacles pin the order of the checks: an own item with three others held is
// `own`, not `capped`. Held ids count once each, so `b, b, c` is two items and leaves room for a
// third.
test.each<[Partial<BidSituation>, object]>([
  [{}, { kind: "open", next: 5 }],
  [{ balance: 4 }, { kind: "poor", next: 5 }],
  [{ phase: "after", now: GALA_AUCTION_END_AT + 1 }, { kind: "notLive" }],
  [{ now: GALA_AUCTION_END_AT, authed: false }, { kind: "closed" }],
  [{ settled: true }, { kind: "closed" }],
  [{ authed: false, hasTicket: false, isOwn: true }, { kind: "signIn" }],
  [{ hasTicket: false, isOwn: true }, { kind: "noTicket" }],
  [{ isOwn: true, heldItemIds: ["b", "c", "d"] }, { kind: "own" }],
  [{ heldItemIds: ["b", "c", "d"], balance: 0 }, { kind: "capped" }],
  [{ heldItemIds: ["a", "b", "c"] }, { kind: "open", next: 5 }],
  [{ heldItemIds: ["b", "b", "c"] }, { kind: "open", next: 5 }],
])("the gate with %j is %j", (changes, gate) => {
  expect(galaBidGate({ ...MAY_BID, ...changes })).toEqual(gate)
})

test.each([
  [10, [4, 6, 10]],
  [5, [4, 5]],
  [4, [4]],
])("with %i shells and a next bid of 4 the chips are %j", (balance, amounts) => {
  expect(quickAmounts(4, balance)).toEqual(amounts)
})

// An empty part becomes `x`, and `bid.x.x` with its 7 characters is padded to 8.
test.each([
  ["item/7", "k2", "bid.item.7.k2"],
  ["", "", "bid.x.x."],
  ["a".repeat(30), "n", `bid.${"a".repeat(24)}.n`],
])("the request id of %j and %j", (itemId, nonce, id) => {
  expect(galaBidRequestId(itemId, nonce)).toBe(id)
})

// `a` stays at 5 over the server's 3, and `d` stays though the server lacks it.
test("a reload neither lowers nor drops an own bid", () => {
  const server = { ...NOTHING_OF_MINE, wonItemId: "b", bids: { a: 3, b: 2, c: 6 } }
  expect(galaMergeMine({ bids: { a: 5, c: 5, d: 1 } }, server)).toEqual({
    ...server,
    bids: { a: 5, b: 2, c: 6, d: 1 },
  })
  expect(galaMergeMine({ bids: { a: 5 } }, null).bids).toEqual({ a: 5 })
})

test.each([
  [409, { err: "insufficient", msg: "不够" }, "你现在有 4 颗贝，出不了 9"],
  [409, { err: "too_many_items" }, "最多同时拍 3 件 —— 这一件等落锤后再说"],
  [409, { err: "not_higher" }, "你已经出到 6 贝了，只能往上加"],
  [400, { err: "below_start" }, "起拍 2 贝"],
  [503, { err: "not_configured" }, "这一口没出去（我们的问题，已记录）"],
  [404, { err: "", code: "NOT_YET_SHIPPED" }, "专场还没开 —— 到点自然就有了"],
  [404, { err: "toString", code: "NOT_YET_SHIPPED" }, "这一口没出去 · 再试一次"],
  [0, null, "这一口没出去 · 网络没接上，点「再试一次」"],
  [503, { msg: "维护中" }, "我们这边出了点问题，稍后重试"],
  [400, { err: "odd", msg: "今晚不行" }, "今晚不行"],
])("status %i with %j reads %s", (status, body, text) => {
  expect(galaBidErrorCopy(status, body, { balance: 4, amount: 9, myAmount: 6, startAt: 2 })).toBe(text)
})

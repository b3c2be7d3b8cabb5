/*
 * Plays the auction through the running service, from the host's choice of lots over the bidding
 * to the handover. Each test loads the scene for its stage of the evening and moves the service's
 * clock where the time decides. Most refusals are told apart by the err code in the body, since
 * several share one status.
 */
import type { GalaAuctionBoard } from "@/features/gala/live/auction/board"
import { LIN, XU } from "../../../members/ids"
import { runServiceForTests } from "../../../runServiceForTests"
import { GALA_HOST_PASS, GALA_PASS } from "../pass"

const { send, reset, signedIn } = runServiceForTests()

const ZHOU = "u-zhou-yu"
const BOARD = "/api/gala/auction"
const BID = "/api/gala/bid"
const OWN = "/api/gala/auction/submission"
const PASS = { "x-gala-pass": encodeURIComponent(GALA_PASS) }

/**
 * Signs the member in for every call; without a member only the pass is sent, as a visitor would.
 * Just the body comes back, so refusals are read from err.
 */
const ask = async (memberId: string | undefined, method: string, path: string, body?: object) =>
  (await send(method, path, body, { token: memberId && (await signedIn(memberId)), headers: PASS })).body
const boardOf = (memberId?: string): Promise<GalaAuctionBoard> => ask(memberId, "GET", BOARD)
const setClock = (time: string) => send("POST", "/__service/clock", { now: `2026-08-28T${time}+08:00` })
/**
 * A random id makes each call a new bid, while a fixed one repeats the same request. The prefix
 * also brings short ids to the required 8 characters: "once" alone has 4, "request.once" has 12.
 */
const bid = (
  memberId: string | undefined,
  itemId: string | undefined,
  amount: number,
  id = `${Math.random()}`,
) => ask(memberId, "POST", BID, { itemId, amount, clientRequestId: `request.${id}` })
/**
 * Without a decision this reads the submissions, with one it posts it. The pass is percent-encoded
 * because a header can't carry Chinese characters as they are, such as those of the wrong pass
 * tried below.
 */
const review = async (decision?: object, hostPass = GALA_HOST_PASS) =>
  (
    await send(decision ? "POST" : "GET", "/api/gala/auction/review", decision, {
      headers: { "x-gala-admin": encodeURIComponent(hostPass) },
    })
  ).body
const memberNamed = async (wanted: string): Promise<string> =>
  (await send("GET", "/__service/members")).body.find(({ name }: { name: string }) => name === wanted).id
const noticeKinds = async (memberId: string) =>
  (await ask(memberId, "GET", "/api/inbox")).sys.map(({ kind }: { kind: string }) => kind)

/** The ids of the evening's lots. The last three have no bid yet; the first starts at 2 and stands at 4. */
async function openBidding() {
  await reset("gala-live")
  return (await boardOf()).items.map(({ id }) => id)
}

test("each faulty bid is refused by its own code, and a repeated one keeps its first amount", async () => {
  const [first, second, third, fourth] = await openBidding()
  const errOf = async (...given: Parameters<typeof bid>) => (await bid(...given)).err
  expect(await errOf(undefined, first, 2)).toBe("unauthenticated")
  expect(await errOf("u-han-mu-yang", first, 2)).toBe("no_ticket")
  expect(await errOf(LIN, "gone", 2)).toBe("no_item")
  expect(await errOf(await memberNamed("欧阳岚"), first, 2)).toBe("own_item")
  expect(await errOf(LIN, first, 2.5)).toBe("bad_params")
  expect(await errOf(LIN, first, 1)).toBe("below_start")
  expect(await errOf(LIN, first, 27)).toBe("insufficient")

  expect(await bid(LIN, first, 2, "once")).toMatchObject({ amount: 2, replayed: false })
  // The id is the same but the amount is now 3. The answer repeats the 2 that was stored.
  expect(await bid(LIN, first, 3, "once")).toMatchObject({ amount: 2, replayed: true })
  // A bid of 2 fails against the member's own 2 before the pause is looked at; 3 is high enough
  // and fails only for coming too soon. The pause counts for each lot, so the bids on the second
  // and third go through at once.
  expect(await errOf(LIN, first, 2)).toBe("not_higher")
  expect(await errOf(LIN, first, 3)).toBe("too_fast")
  await bid(LIN, second, 2)
  await bid(LIN, third, 2)
  expect(await errOf(LIN, fourth, 2)).toBe("too_many_items")

  // From here the clock alone decides: the same bid is too late at 20:30 and too early at 16:59.
  await setClock("20:30:00")
  expect(await errOf(LIN, first, 3)).toBe("closed")
  await setClock("16:59:00")
  expect(await errOf(LIN, first, 3)).toBe("not_live")
})

// One member leads on both lots, with 2 for the chair and 3 for the report, and wins the report.
// The chair then falls to the next bidder, at 1. The third member also bid 3 for the report, but
// later, and gets nothing.
test("the last minute's bids are sealed; the gavel takes the highest, then the earlier, one lot a member", async () => {
  const [chair, report] = (await openBidding()).slice(-2)
  await bid(LIN, chair, 2)
  // Kept from before the last minute. The 304 below shows that the three sealed bids left the
  // visitor's board unchanged.
  const { etag = "" } = (await send("GET", BOARD, undefined, { headers: PASS })).headers

  await setClock("20:29:10")
  await bid(LIN, report, 3)
  await bid(XU, chair, 1)
  await bid(ZHOU, report, 3)
  const again = await send("GET", BOARD, undefined, { headers: { ...PASS, "if-none-match": etag } })
  expect(again.status).toBe(304)

  await setClock("20:30:00")
  const wins = await Promise.all([LIN, XU, ZHOU].map(async (id) => (await boardOf(id)).mine?.wonItemId))
  expect(wins).toEqual([report, chair, undefined])
  const board = await boardOf()
  const winningBid = { amount: 1, classLabel: "5班" }
  const soldChair = { leader: winningBid, sold: winningBid }
  expect(board.items.find(({ id }) => id === chair)).toMatchObject(soldChair)
  expect(board.reserved).toEqual({ count: 1, titles: ["明年春天，来采一天茶"] })
  // Searches the whole answer as text, so a name or an id would be found in any field.
  expect(JSON.stringify(board)).not.toMatch(/林舟|许念安|ticket-|"u-/)
})

// The same member is winner of one lot and donor of another, which lets the test confirm the first
// and release the second.
test("only winner and donor hand over, and a confirmation and a release exclude each other", async () => {
  await reset("gala-settled")
  const { mine } = await boardOf(LIN)
  const won = { itemId: mine?.wonItemId }
  const sold = { itemId: mine?.ownItemIds[0] }
  const [donor, winner] = await Promise.all([memberNamed("戚长风"), memberNamed("童嘉树")])
  expect((await ask(ZHOU, "DELETE", BID, won)).err).toBe("not_party")

  expect(await ask(LIN, "PATCH", BID, won)).toMatchObject({ fulfilled: false, bidderConfirmed: true })
  // A second confirmation must not send the donor a second notice.
  await ask(LIN, "PATCH", BID, won)
  const ofAuction = (await noticeKinds(donor)).filter((kind: string) => kind.startsWith("gala_auction"))
  expect(ofAuction).toEqual(["gala_auction_fulfillment"])
  expect((await ask(donor, "DELETE", BID, won)).err).toBe("already_fulfilling")

  // Here the donor releases. The winner can no longer confirm, and their board still names the
  // lot, with wonReleased false.
  await ask(LIN, "DELETE", BID, sold)
  expect((await ask(winner, "PATCH", BID, sold)).err).toBe("released")
  expect((await boardOf(winner)).mine).toMatchObject({ wonItemId: sold.itemId, wonReleased: false })
})

test("the host approves eight at most, none that was withdrawn, and none once the doors are open", async () => {
  await reset("gala-before")
  const texts = { title: "一顿饭", description: "我来做，你来吃。" }
  const offer = async (name: string) => (await ask(await memberNamed(name), "POST", OWN, texts)).submission.id
  const approve = (submissionId: string, hostPass?: string) =>
    review({ submissionId, status: "approved" }, hostPass)

  const withdrawn = await offer("周屿")
  await ask(ZHOU, "DELETE", OWN)
  expect((await approve(withdrawn)).err).toBe("withdrawn")

  // After a withdrawal the same member may offer again, and gets a new submission.
  const ninth = await offer("周屿")
  await offer("陆一帆")
  await offer("沈知夏")
  expect((await approve(ninth, "猜的")).err).toBe("bad_host_pass")
  // Approves all but this one. The refusal that follows is then due to the limit alone, as the
  // withdrawn submission was tried before.
  for (const { id } of (await review()).submissions) if (id !== ninth) await approve(id)
  expect((await approve(ninth)).err).toBe("full")

  await review({ submissionId: ninth, status: "rejected" })
  // Only the rejection has sent a notice; the failed attempts at approval sent none.
  expect(await noticeKinds(ZHOU)).toEqual(["gala_auction_review"])
  expect((await ask(ZHOU, "POST", OWN, texts)).err).toBe("decided")
  // At 17:00 the choice is final, and even taking back an approved lot is refused.
  await setClock("17:00:00")
  const { items } = await boardOf()
  expect(items).toHaveLength(8)
  expect((await review({ submissionId: items[0]?.id, status: "rejected" })).err).toBe("frozen")
})

/** @jest-environment node */
import { readChatLine } from "@/core/chat/chatEvent"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

/**
 * The title carries title marks of its own, so the prompt built in ask reads 《《庄子》精读》, and the
 * service has to find the course by its full name all the same.
 */
const COURSE = "《庄子》精读"
const ITEM = "vexo:course:dod-philosophy-2"

/**
 * Sends one chat message and picks the matches out of the line-by-line reply. It gives the items
 * of the first block, or undefined if no matches event came, which differs from the empty list
 * expected when nobody fits.
 */
async function ask(wish: string, token: string) {
  const content = `请根据《${COURSE}》这门课，直接找 3 位${wish}的清北同学`
  const { body } = await send("POST", "/api/chat", { messages: [{ role: "user", content }] }, token)
  const blocks = String(body)
    .split("\n")
    .map(readChatLine)
    .flatMap((event) => (event?.type === "matches" ? event.matches : []))
  return blocks[0]?.items
}

test("the assistant names who took a course or marked it, quotes only what is signed, and else nobody", async () => {
  const [lin, xu, zhou] = [await signedIn(LIN), await signedIn(XU), await signedIn("u-zhou-yu")]
  expect(await ask("修过", lin)).toEqual([])

  const taken = { courseName: COURSE, takeaway: "先读内篇", takeawayVisibility: "anon" }
  for (const token of [lin, xu]) await send("POST", "/api/me/courses", taken, token)
  await send("PUT", "/api/me/course-commitment", { itemId: ITEM }, zhou)
  const alumni = await ask("修过", lin)
  // Lin has recorded the course as well, but the one who asks is not among the answers.
  expect(alumni).toMatchObject([{ id: XU }])
  expect(JSON.stringify(alumni)).not.toContain("先读内篇")
  // Zhou has only marked the course, which counts for company in it but not for having taken it.
  expect(await ask("适合一起上课", lin)).toMatchObject([{ id: "u-zhou-yu" }])

  // The same course is sent again with a named takeaway, and the quote then appears.
  await send("POST", "/api/me/courses", { ...taken, takeawayVisibility: "named" }, xu)
  expect(JSON.stringify(await ask("修过", lin))).toContain("先读内篇")
})

test("a roster lists neither a mark nor a look, and masks a name until the two have a conversation", async () => {
  const [lin, xu, zhou] = [await signedIn(LIN), await signedIn(XU), await signedIn("u-zhou-yu")]
  const roster = async (token: string) =>
    (await send("GET", `/api/courses/peers?item=${ITEM}`, undefined, token)).body.items
  await send("PUT", "/api/me/course-commitment", { itemId: ITEM }, zhou)
  await send("POST", "/api/me/courses", { courseName: COURSE }, xu)
  // Xu is the only one with a record, and a roster leaves out its viewer; Zhou's mark adds no row.
  expect(await roster(xu)).toEqual([])
  const masked = await roster(lin)
  expect(masked).toMatchObject([{ name: "船**", source: "confirmed", connected: false }])
  expect(JSON.stringify(masked)).not.toContain(XU)
  // Blocked one after the other, the members would show who is behind the mask.
  const block = (action: string) => send("POST", "/api/block", { action, targetUserId: XU }, lin)
  await block("block")
  expect(await roster(lin)).toEqual(masked)
  await block("unblock")
  const peopleFor = async (token?: string) =>
    (await send("GET", `/api/courses/people?item=${ITEM}`, undefined, token)).body.count
  // Asking for the roster noted a look for Xu and for Lin, so a visitor counts 2. Lin's own look
  // is taken off for Lin, which leaves 1. Zhou marked the course without looking.
  expect([await peopleFor(), await peopleFor(lin)]).toEqual([2, 1])

  const invitation = { toUserId: XU, kind: "喝咖啡", message: "聊聊这门课？" }
  const { id } = (await send("POST", "/api/meetup", invitation, lin)).body
  await send("POST", `/api/inbox/${id}/respond`, { action: "accept" }, xu)
  expect(await roster(lin)).toMatchObject([{ name: "许念安", connected: true, userId: XU }])
  await block("block")
  // Once the name is known, a block may take the row away, since that no longer reveals anybody.
  expect(await roster(lin)).toEqual([])
})

/*
 * Exercises the invitation button on a match card: one tap has to bring the invited person one
 * invitation, whatever the network, a reload or a sign-out does in between. Where a test needs a
 * known person, it scripts the chat's answer with FOUND, asks the question and then taps the
 * coffee button. Results are read in three places: the button's changing label, the requests the
 * service recorded, and the invited member's inbox. Faults are armed on the service before the tap
 * or reconnection they are meant to hit.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain, composerOf, sendQuestion } from "../support/chat"
import type { ServiceControls } from "../support/controls"
import { followToast } from "../support/followToast"

const QUESTION = "想认识做 AI Agent 的同学"
/**
 * The id is XU, the same member whose inbox is read through received, so the card's invitation can
 * be followed to its recipient. The test with two cards spreads this object and replaces id and
 * name to get a different person.
 */
const FOUND = {
  id: XU,
  name: "许念安",
  initials: "许",
  school: "北大",
  score: 88,
  reasons: [{ kind: "hit", text: "正在找同路人" }],
}

/**
 * Found by its label, so a card stops matching once its button reads "✓ 已送达" or "⏳ 已入队". With two
 * cards on the page this therefore picks out the one not yet used; two unused cards would make a
 * click fail, since Playwright refuses an ambiguous target.
 */
const coffee = (page: Page) => page.getByRole("button", { name: "☕ 约咖啡" })

const ask = (page: Page, question = QUESTION) => sendQuestion(page, question)

/**
 * Counts attempts, not deliveries: a request that was answered with an armed 429 or 503 is in the
 * list too. To learn what actually arrived, use received.
 */
const invitations = async (service: ServiceControls) =>
  (await service.requests("/api/meetup", "POST")).map(({ body }) => JSON.parse(body))

/** What the invited member's inbox holds. */
async function received(service: ServiceControls, memberId: string): Promise<unknown[]> {
  const { token } = await service.token(memberId)
  const answer = await fetch(`${service.url}/api/inbox`, { headers: { Authorization: `Bearer ${token}` } })
  return (await answer.json()).incoming
}

test("an answer brings people with reasons, and a tap invites one of them, once", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await ask(page)
  await expect(page.getByText("AI 撮合简报")).toBeVisible()
  await expect(page.getByText("为什么是 TA")).toBeVisible()
  await expect(page.getByText("标签里写着「AI Agent」")).toBeVisible()

  // Both clicks run inside one evaluate call, so the page gets no chance to disable the button
  // between them. Two Playwright clicks would each wait for an enabled button and miss the double
  // tap.
  await coffee(page).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await expect(page.getByRole("button", { name: "✓ 已送达" })).toBeDisabled()
  // Comparing with a one-element array checks the count as well as the content: a second request
  // from the double tap would fail here.
  expect(await invitations(service)).toEqual([
    {
      toUserId: expect.any(String),
      kind: "喝咖啡",
      message: "沈知夏你好，想约你喝杯咖啡聊聊。",
      clientRequestId: expect.stringMatching(/^[\da-f-]{36}$/),
    },
  ])
  await followToast(page, "已送达 沈知夏 · 60s 内可撤回 →")
  await expect(page).toHaveURL(/\/web\/inbox\?tab=out$/)
})

test("whatever happens on the way, the invitation arrives once", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  // The inbox may already hold something, so the final check compares growth: before.length + 1.
  const before = await received(service, XU)
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await service.fail({ path: "/api/meetup", status: 429 })
  await coffee(page).click()
  await expect(page.getByText("发得太频繁了 · 每分钟最多 10 条，稍后再试")).toBeVisible()

  // Two failures are armed but only one tap follows, so the page itself has to repeat the request
  // until the third try gets through. With the earlier 429 that makes 1 + 2 + 1 = 4 recorded
  // bodies.
  await service.fail({ path: "/api/meetup", status: 503, times: 2 })
  await coffee(page).click()
  await expect(page.getByRole("button", { name: "✓ 已送达" })).toBeVisible()
  const bodies = await invitations(service)
  expect(bodies).toHaveLength(4)
  // The four bodies collapse to one string only if clientRequestId is the same in all of them,
  // across the page's own retries and also across the member's second tap.
  expect(new Set(bodies.map((body) => JSON.stringify(body))).size).toBe(1)
  expect(await received(service, XU)).toHaveLength(before.length + 1)
})

test("an invitation that the service took without its answer arriving is not made twice", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  // The invitation is taken and only its answer is lost, so the page ends on "↺ 已发过" rather than
  // "✓ 已送达".
  await service.fail({ path: "/api/meetup", drop: "after" })
  await coffee(page).click()
  await expect(page.getByRole("button", { name: "↺ 已发过" })).toBeVisible()
  await expect(page.getByText("这条邀约刚才已经发给 许念安 了 · 没有重复打扰 TA")).toBeVisible()
})

test("an invitation made offline goes out once with the network, however many pages are open", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  // A page in the same context shares storage and the offline switch with the first, so both could
  // try to send the queued invitation. Its inbox must have loaded before the network goes, hence
  // the wait for its text.
  const other = await page.context().newPage()
  await other.goto(`${service.url}/web/inbox`)
  await expect(other.getByText("还没有人找你。")).toBeVisible()
  await page.bringToFront()
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await expect(coffee(page)).toBeVisible()
  await page.context().setOffline(true)
  await coffee(page).click()
  await expect(page.getByRole("button", { name: "⏳ 已入队" })).toBeDisabled()
  await expect(page.getByText("暂时离线 · 联网后自动补发给 许念安")).toBeVisible()

  // The slow answer keeps the first request under way for 500 ms, which gives the other page time
  // to send a duplicate if nothing prevents it.
  await service.fail({ method: "POST", path: "/api/meetup", delayMs: 500 })
  await page.context().setOffline(false)
  const sent = () => service.requests("/api/meetup", "POST")
  await expect.poll(sent).toHaveLength(1)
  // The poll above passes at the first request. Waiting 1,200 ms outlasts the 500 ms delay, so a
  // late second one would be counted.
  await page.waitForTimeout(1_200)
  expect(await sent()).toHaveLength(1)
})

test("a member who leaves while the invitation is under way leaves nothing to the next", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await service.fail({ path: "/api/meetup", isHeld: true, status: 200, body: { id: "late" } })
  await coffee(page).click()
  await expect(page.getByRole("button", { name: "发送中" })).toBeDisabled()

  const token = await page.evaluate(() => JSON.parse(localStorage.getItem("kq_ss_kq_session_auth_v2")!).token)
  await expect.poll(() => invitations(service)).toHaveLength(1)
  // Starts listening before the held answer is released and is awaited only afterwards; registered
  // later, it could miss the response and hang.
  const answered = page.waitForResponse("**/api/meetup")
  // Typed beforehand: any other request may meet the ended token first, and take the field away.
  await composerOf(page).fill("在吗")
  await service.endToken(token)
  await page.keyboard.press("Enter")
  await expect(page).toHaveURL(/\/web\/sign-in$/)
  await service.endFaults()
  await answered
  // The two checks below expect nothing to appear, so they would pass too early if the page had no
  // time to react to the late answer.
  await page.waitForTimeout(300)
  await expect(page.getByText(/已送达/)).toHaveCount(0)
  expect(await page.evaluate(() => localStorage.getItem("kq_local_outbox_v1"))).toBeNull()
})

test("a card far up the conversation knows what it did, and no other card takes that for its own", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  // Each answer carries its own mark, such as "答复 60-3。", and the closing "。" keeps round 1 from
  // matching round 11.
  async function talk(rounds: number, lines: number): Promise<void> {
    for (let round = 1; round <= rounds; round++) {
      await service.script({ text: `${"一行。\n".repeat(lines)}答复 ${lines}-${round}。` })
      await ask(page, "在吗")
      await expect(page.getByText(`答复 ${lines}-${round}。`)).toBeVisible()
    }
  }
  const list = page.getByTestId("conversation")
  const delivered = page.getByRole("button", { name: "✓ 已送达" })

  await talk(11, 0) // The first twenty turns are never unmounted.
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await coffee(page).click()
  await expect(delivered).toBeVisible()
  // Five answers of 60 lines push the card so far up that it is unmounted. A count of 0 proves
  // that, where a card merely out of view would still be counted.
  await talk(5, 60)
  await expect(delivered).toHaveCount(0)
  await service.script({ text: "还有这位。" }, { people: [{ ...FOUND, id: "u-zhou-yu", name: "周屿" }] })
  await ask(page)
  await expect(coffee(page)).toBeEnabled()

  // Each try scrolls up 1,500 pixels and gives the card 300 ms to mount again. The distance isn't
  // known in advance, so it repeats without a pause until the button is there.
  await expect(async () => {
    await list.evaluate((element) => element.scrollBy(0, -1_500))
    await expect(delivered).toBeDisabled({ timeout: 300 })
  }).toPass({ intervals: [0] })
  expect(await invitations(service)).toHaveLength(1)
})

test("whoever has an invitation isn't offered a second one, wherever they are met, until it is taken back", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await coffee(page).click()
  const delivered = page.getByRole("button", { name: "✓ 已送达" })
  await expect(delivered).toBeVisible()
  // After a reload on a slow line the device alone remembers it.
  await service.fail({ method: "GET", path: "/api/inbox", isHeld: true, times: 9 })
  await page.reload()
  await expect(delivered).toBeDisabled()
  await service.endFaults()
  await page.getByRole("button", { name: "看档案" }).click()
  await expect(page).toHaveURL(/profile/)
  await expect(delivered).toBeDisabled()
  await page.goBack()
  await askCaptain(page, "约许念安喝咖啡")
  await expect(page.getByText("许念安 那里已有一份你的邀请 · 等回应")).toBeVisible()
  expect(await invitations(service)).toHaveLength(1)

  const { card } = await askCaptain(page, "算了")
  await expect(card).toContainText("给 许念安 的还在")
  await card.getByRole("button", { name: /^撤回/ }).click()
  await expect(coffee(page)).toBeEnabled()
  // An array given to toMatchObject must match in length too, so this inbox has to hold exactly
  // one entry, the recalled one.
  expect(await received(service, XU)).toMatchObject([{ status: "recalled" }])
})

test("the card hands a question back to the chat", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await service.script({ text: "这位。" }, { people: [FOUND] })
  await ask(page)
  await service.script({ text: "写好了。" })
  await page.getByRole("button", { name: "写开场白" }).click()
  await expect(page.getByText("写好了。")).toBeVisible()
  // The first request is the question from ask, so the button's own is the second.
  const [, second] = await service.requests("/api/chat")
  expect(JSON.parse(second!.body).messages.at(-1).content).toBe("帮我给许念安（）写一段开场白")
})

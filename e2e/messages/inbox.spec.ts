/*
 * Covers the inbox from reading and answering invitations to taking them back and handling writes
 * that couldn't be sent. The tests set up a scene or a fault in the service, act in one or two
 * browsers, and compare what the page shows with the requests that the service received. Waiting
 * writes are put into the browser's storage before the page opens, built by one helper so that
 * they differ just in their failure. Where timing decides the outcome, faults begin after the page
 * has loaded or is listening.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { sendQuestion } from "../support/chat"
import { followToast } from "../support/followToast"
import { tapTwice } from "../support/tapTwice"

const READ = "/api/inbox/read"

const tab = (page: Page, name: string | RegExp) => page.getByRole("tab", { name })
const entries = (page: Page) => page.getByTestId("inbox-list")
const queue = "kq_fast_siltpath:qb_offline_queue"

test.describe("with room for three invitations", () => {
  // Tall enough that the three invitations are in view together; the single read request below
  // depends on it.
  test.use({ viewport: { width: 390, height: 1_500 } })

  test("what the member looks at is read in one go, and nothing that passes by", async ({
    openApp,
    service,
  }) => {
    await service.reset("invitations")
    const page = await openApp({ as: LIN })
    await expect(tab(page, /收件/)).toContainText("3")

    // Within the page, so that no test runner's delay makes a glance a look.
    await page.evaluate(async () => {
      // The tab's text carries its count, so the digits are cut before comparing: "收件3" becomes
      // "收件".
      const press = (name: string) =>
        [...document.querySelectorAll<HTMLElement>("[role=tab]")]
          .find(({ textContent }) => textContent.replace(/\d+/, "") === name)
          ?.click()
      press("收件")
      // Checks once per frame, so the 600 ms start when the invitation is drawn and not when the
      // tab is pressed.
      while (!document.body.textContent.includes("陆一帆")) await new Promise(requestAnimationFrame)
      await new Promise((resolve) => setTimeout(resolve, 600))
      press("聊")
    })
    // Gives a late report time to arrive; an immediate check would pass even if leaving the tab
    // didn't cancel it.
    await page.waitForTimeout(1_500)
    expect(await service.requests(READ)).toEqual([])

    await tab(page, /收件/).click()
    await expect.poll(() => service.requests(READ)).toHaveLength(1)
    const [request] = await service.requests(READ)
    // A set drops duplicates, so a size of 3 means three different invitations in that one
    // request.
    expect(new Set(JSON.parse(request!.body).ids).size).toBe(3)
    await expect(tab(page, /收件/)).toHaveText("收件")
    await expect(tab(page, "收到")).toHaveText("收到")
  })
})

for (const [phone, viewport] of Object.entries({
  "a phone": { width: 390, height: 844 },
  "a phone held sideways": { width: 844, height: 390 },
})) {
  test.describe(`on ${phone}`, () => {
    test.use({ viewport })

    test("the heading makes room for the invitations, and the tabs stay", async ({ openApp, service }) => {
      await service.reset("default")
      const page = await openApp({ as: LIN, path: "inbox" })
      await entries(page).getByRole("button", { name: "接受" }).last().scrollIntoViewIfNeeded()
      // The wheel scrolls whatever lies under the pointer. The point 200, 300 lies inside both
      // viewports, 390 by 844 and 844 by 390.
      await page.mouse.move(200, 300)
      await page.mouse.wheel(0, 2_000)
      await expect(page.getByRole("heading", { level: 1 })).not.toBeInViewport()
      // A ratio of 1 asks for the whole tab; one that is half pushed out fails.
      await expect(tab(page, "通知")).toBeInViewport({ ratio: 1 })

      await tab(page, "通知").click()
      await expect(entries(page).getByText(/韩沐阳 想请你引荐/)).toBeInViewport({ ratio: 1 })
      await tab(page, "约见").click()
      await entries(page).getByRole("button", { name: "接受" }).first().click()
      await expect(page.getByText("已接受 · 开始私聊 →")).toBeVisible()
    })
  })
}

test("a failed load is told, above whatever was known before", async ({ openApp, service }) => {
  await service.reset("invitations")
  // So many times that repeated loads fail as well, until the faults are ended by hand.
  await service.fail({ path: "/api/inbox", status: 500, times: 1_000 })
  const page = await openApp({ as: LIN, path: "inbox" })
  const notice = page.getByText("收到的约见读取失败")
  await service.untilListening(LIN)
  await expect(notice).toBeVisible({ timeout: 20_000 })
  // An empty list would be a false statement here, because nothing is known about the invitations
  // yet.
  await expect(page.getByText("还没有人找你。")).toHaveCount(0)

  await service.endFaults()
  await page.reload()
  await expect(entries(page).getByText("陆一帆 · 想约你喝咖啡")).toBeVisible()
  await expect(notice).toHaveCount(0)

  // The fault begins once the entries are drawn and the page is listening, so the refresh fails
  // over a list that is already known and has to stay.
  await service.untilListening(LIN)
  await service.fail({ path: "/api/inbox", status: 500, times: 1_000 })
  await page.getByRole("button", { name: "刷新" }).click()
  await expect(notice).toBeVisible({ timeout: 20_000 })
  await expect(entries(page).getByText("陆一帆 · 想约你喝咖啡")).toBeVisible()
  await tab(page, "通知").click()
  const retry = page.getByRole("button", { name: "加载失败 · 点此重试" })
  await expect(retry).toBeVisible()
  await expect(page.getByText("还没有通知。")).toHaveCount(0)

  await service.endFaults()
  await retry.click()
  await expect(retry).toHaveCount(0)
})

test("an invitation taken back leaves the sender's list at once, and can't be accepted any more", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const person = { id: XU, name: "许念安", initials: "许", school: "北大", score: 88, reasons: [] }
  // The scripted answer brings a person along, and the card drawn for that person holds the button
  // for the invitation.
  await service.script({ text: "这位。" }, { people: [person] })
  const xu = await openApp({ as: XU, path: "inbox" })
  const lin = await openApp({ as: LIN, path: "inbox?tab=out" })
  await expect(lin.getByText("还没发出过约局。")).toBeVisible()
  await service.untilListening(LIN, XU)
  // Lin's list lacks the invitation, so that only this browser's own record can show it.
  await lin.route("**/api/inbox", (route) => route.abort())
  await lin.getByRole("tab", { name: "聊", exact: true }).click()
  await sendQuestion(lin, "想认识拍纪录片的同学")
  await lin.getByRole("button", { name: "☕ 约咖啡" }).click()
  await expect(lin.getByRole("button", { name: "✓ 已送达" })).toBeVisible()
  // The invitation has to be on the other side before it is recalled, or accepting a recalled one
  // couldn't be tried at all.
  await expect(entries(xu).getByText("林舟 · 想约你喝咖啡")).toBeVisible()

  await tab(lin, /收件/).click()
  const sent = entries(lin).getByText("约 许念安 · 喝咖啡 · 待回")
  await expect(sent).toBeVisible()
  await entries(lin)
    .getByRole("button", { name: /^撤回 \d+s$/ })
    .click()
  await expect(lin.getByText("已撤回")).toBeVisible()
  await expect(sent).toHaveCount(0)
  // Since the list from the service is cut off, a leftover in this record would bring the recalled
  // invitation back.
  expect(await lin.evaluate(() => localStorage.getItem("kq_local_outbox_v1"))).toBe("[]")

  await entries(xu).getByRole("button", { name: "接受" }).click()
  await expect(xu.getByText("这条约见已经不能回应了 · 已刷新")).toBeVisible()
  await expect(entries(xu).getByText("RECALLED")).toBeVisible()
  await expect(entries(xu).getByRole("button", { name: "接受" })).toHaveCount(0)
})

test("an invitation taken back without the service's word getting through doesn't stay in the list", async ({
  openApp,
  service,
}) => {
  const { token } = await service.token(LIN)
  // Sent from the test itself and not from the page, so the browser has no record of its own and
  // learns of the invitation from the service.
  await fetch(`${service.url}/api/meetup`, {
    method: "POST",
    headers: { Authorization: `Bearer ${token}` },
    body: JSON.stringify({ toUserId: XU, kind: "喝咖啡", message: "喝一杯？", clientRequestId: "1" }),
  })
  const page = await openApp({ as: LIN, path: "inbox?tab=out" })
  // The deletion takes effect but its answer is lost, three times over. The member is told of a
  // bad connection, and still the invitation has to go.
  await service.fail({ method: "DELETE", path: "/api/meetup/*", times: 3, drop: "after" })
  await entries(page).getByRole("button", { name: /撤回/ }).click()
  await expect(page.getByText("网络连接不稳定，请稍后再试")).toBeVisible()
  await expect(page.getByText("还没发出过约局。")).toBeVisible()
})

test("accepting opens the way to the thread; an invitation of two hours can't be taken back", async ({
  openApp,
  service,
}) => {
  await service.reset("invitations")
  const page = await openApp({ as: LIN, path: "inbox?tab=out" })
  await expect(entries(page).getByText("约 苏晚晴 · 喝咖啡 · 待回")).toBeVisible()
  await expect(entries(page).getByRole("button", { name: /撤回/ })).toHaveCount(0)

  await tab(page, /收到/).click()
  const accept = entries(page).getByRole("button", { name: "接受" }).first()
  // Both clicks happen in one go inside the page, with no chance to redraw the button in between.
  // The single answer expected below shows that the second one is swallowed.
  await accept.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await followToast(page, "已接受 · 开始私聊 →")
  await expect(page).toHaveURL(/\/web\/dm\/[\w-]+$/)
  await expect(page.getByText("陆一帆", { exact: true })).toBeVisible()
  // The pattern also covers the read reports under the same path, so the answers are picked out by
  // name.
  const answers = (await service.requests("/api/inbox/*", "POST")).filter(({ path }) => /respond/.test(path))
  expect(answers.map(({ body }) => body)).toEqual(['{"action":"accept"}'])
})

/**
 * Builds a stored write as the page keeps it. The id also serves as the request's own id and as
 * the name in the label, which makes each write easy to find. The failure is spread last and so
 * overrides the defaults: { attempts: 5 } replaces the 0, and a given createdAt replaces the
 * present moment.
 */
const queued = (id: string, toUserId: string, failure: object = {}) => ({
  id,
  ownerUserId: LIN,
  queueKey: "meetup",
  label: `约 ${id} · 吃饭`,
  path: "/api/meetup",
  method: "POST",
  body: JSON.stringify({ toUserId, kind: "吃饭", message: "中午见？", clientRequestId: id }),
  createdAt: Date.now(),
  attempts: 0,
  ...failure,
})

/**
 * Already given up: the dead mark keeps it out of the waiting ones, so it counts as not sent from
 * the start.
 */
const EXPIRED = queued("过期", XU, { attempts: 1, dead: true, deadStatus: 410 })

test("writes that wait for the network show on every segment until they are sent or given up", async ({
  openApp,
  service,
}) => {
  // Two waiting and one dead make "待发送 2 条 · 1 条没发出". After the retry the first is sent and the
  // one to an unknown member is refused, which joins the expired one: 2 not sent.
  const writes = [queued("念安", XU), queued("无名", "u-nobody"), EXPIRED]
  await service.fail({ path: "/api/meetup", status: 503, times: 3 })
  const page = await openApp({ as: LIN, path: "inbox", stored: { [queue]: JSON.stringify(writes) } })

  await tab(page, "通知").click()
  await expect(page.getByText("待发送 2 条 · 1 条没发出")).toBeVisible()
  await expect(page.getByText(/已尝试 1 次/)).toBeVisible()
  await expect(page.getByText(/已经过期了/)).toBeVisible()
  await page.getByRole("button", { name: "全部重试" }).click()
  await expect(page.getByText("1 条已发出 · 1 条发不出去")).toBeVisible()
  await expect(page.getByText("2 条没发出")).toBeVisible()
  await expect(page.getByText(/对方已经不在圈子里了/)).toBeVisible()

  await page.getByRole("button", { name: "查看 →" }).click()
  await expect(entries(page).getByText("约 许念安 · 吃饭 · 待回")).toBeVisible()
  // The lower one first: where a row has just gone, a second press isn't taken for the next one.
  await page.getByRole("button", { name: "丢弃" }).last().click()
  await page.getByRole("button", { name: "丢弃" }).click()
  await expect(page.getByText(/没有发出/)).toHaveCount(0)
})

// Two ways for a write to stop being tried without being dead: five attempts used up, or an age of
// four days (4 × 86,400,000 ms), well over the one day that the message names.
for (const [failure, reason] of [
  [{ attempts: 5 }, /重试 5 次都没成功/],
  [{ createdAt: Date.now() - 4 * 86_400_000 }, /等了一天以上.*「中午见？」/],
] as const)
  test(`a write that isn't tried any more is sent from its panel, ${reason}`, async ({
    openApp,
    service,
  }) => {
    const writes = [queued("念安", XU, failure), EXPIRED]
    const page = await openApp({
      as: LIN,
      path: "inbox?tab=out",
      stored: { [queue]: JSON.stringify(writes) },
    })
    await expect(page.getByText(reason)).toBeVisible()
    // Opening the page must not send it; the request may go out after the member presses retry.
    expect(await service.requests("/api/meetup")).toEqual([])
    await page.getByRole("button", { name: "重试", exact: true }).click()
    await expect(entries(page).getByText("约 许念安 · 吃饭 · 待回")).toBeVisible()
    // The expired write is the one left over, so the retry touched nothing but its own row.
    await expect(page.getByText("没有发出 · 1 条")).toBeVisible()
  })

test("a second tap where the last waiting write was given up keeps the failed one below", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/api/meetup", status: 503, times: 3 })
  const writes = [queued("念安", XU), EXPIRED]
  const page = await openApp({ as: LIN, path: "inbox?tab=out", stored: { [queue]: JSON.stringify(writes) } })
  await expect(page.getByText(/已尝试 1 次/)).toBeVisible()
  // Goes from the label two elements up to its row, so that the button found is this write's and
  // not that of the expired one.
  const waiting = page
    .getByText("约 念安 · 吃饭")
    .locator("xpath=../..")
    .getByRole("button", { name: "丢弃" })
  // Rows that are still moving could put the taps on something else, so the page has to come to
  // rest before them and again before the result is judged.
  await waitUntilSettled(page)
  await tapTwice(waiting)
  await waitUntilSettled(page)
  await expect(page.getByText("约 过期 · 吃饭")).toBeVisible()
})

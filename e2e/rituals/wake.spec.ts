/*
 * Walks through the cards on the home that lead a member back to unfinished things, and checks
 * that each one leaves or opens the right place once it is dealt with. Cards are found by their
 * test id, and the service is either reset to a full set or given its data through real requests.
 * Faults make single cards fail, come late or carry odd content, so the tests can see that the
 * rest of the home holds.
 */
import type { Page } from "@playwright/test"
import { TODAY_WAKE_LANES } from "@/features/rituals/wake/statuses"
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const card = (page: Page, key: string) => page.getByTestId(`today-wake-card-${key}`)

test("a member closes two receipts and takes the week's bottle, which had failed to load", async ({
  openApp,
  service,
}) => {
  await service.reset("full-wake")
  // The status says success but the bottle is a number, so the page has to check the content to
  // notice the failure and offer a retry.
  await service.fail({ path: "/api/weekly-bottle", status: 200, body: { bottle: 7 } })
  const page = await openApp({ as: LIN })
  // The keys come from the app's own lists, so a card added to either lane is expected here
  // without a change to the test.
  const { answer, signal } = TODAY_WAKE_LANES
  for (const key of [...answer, "currentActions", "berth", ...signal])
    await expect(card(page, key)).toBeVisible()
  await expect(card(page, "weeklyBottle")).toBeHidden()
  await page.getByTestId("today-wake-flow").getByRole("button", { name: "重试 →" }).click()
  await expect(card(page, "weeklyBottle")).toBeVisible()
  await expectAccessible(page, "today's wake", { spokenNames: HOME_SPOKEN_NAMES })

  const receipt = card(page, "receipt")
  for (const [peer, outcome] of [
    ["顾思源", "没约上"],
    ["丁序", "改天再约"],
  ] as const) {
    await expect(receipt).toContainText(peer)
    // The second receipt takes the place of the first in the same card, and must not inherit its
    // choices.
    await expect(receipt.getByRole("radio", { checked: true })).toHaveCount(0)
    for (const text of [outcome, "不用了", "回给船长 →"]) await receipt.getByText(text).click()
    // News for the inbox arrives right after the receipt is sent. The closed one must not return:
    // the next round expects the other peer, and after the last the card is gone.
    await service.event(LIN, "inbox-new", {})
  }
  await expect(receipt).toBeHidden()

  await page.getByRole("button", { name: "接 TA 上船 →" }).click()
  await expect(page).toHaveURL(/\/dm\/[\w-]{36}$/)
})

test("a drafted invitation that is sent offline waits, and arrives once", async ({ openApp, service }) => {
  await service.reset("picks")
  const page = await openApp({ as: LIN })
  await page.getByRole("button", { name: "代拟邀约 →" }).first().click()
  await page.getByRole("radio", { name: "线上 30 分钟" }).click()
  await expectAccessible(page, "the berth's invitation", { spokenNames: HOME_SPOKEN_NAMES })

  await page.context().setOffline(true)
  await page.getByRole("button", { name: "确认发出" }).click()
  await expect(page.getByText(/^⏳ 当前离线 · 已入队/)).toBeVisible()
  await page.context().setOffline(false)
  // The request goes out by itself once the connection is back; nothing is pressed again.
  await expect.poll(() => service.requests("/api/meetup")).toHaveLength(1)
  const sent = JSON.parse((await service.requests("/api/meetup"))[0]?.body ?? "")
  // The receiver depends on which pick came first, so the id is read from the request that was
  // sent.
  const receiver = await openApp({ as: sent.toUserId, path: "inbox" })
  await expect(receiver.getByText(/想约你线上聊 30 分钟/)).toHaveCount(1)
})

test("a link to the day's question ends at its lane, though the cards above come late", async ({
  openApp,
  service,
}) => {
  await service.reset("full-wake")
  // Holds back a card above the lane, so that it can be inserted after the page has already
  // scrolled to its target.
  await service.fail({ path: "/api/berth", isHeld: true, times: 9 })
  const page = await openApp({ as: LIN, path: "chat?focus=probe" })
  const lane = page.getByText("用一次回答、站队或共鸣，让下一次匹配更准")
  const top = async () => (await lane.boundingBox())?.y
  await expect(lane).toBeInViewport({ timeout: 20_000 })
  await expect(card(page, "berth")).toBeHidden()
  await service.endFaults()
  await expect(card(page, "berth")).toBeVisible()
  // The late card pushes the lane down, and the page has to scroll after it until the lane is near
  // the top again.
  await expect.poll(top).toBeLessThan(300)
  await expect(lane).toBeInViewport()

  // The wheel acts where the pointer is. Once the member scrolls away, the address drops its
  // focus, so the page stops pulling back to the lane.
  await lane.hover()
  await page.mouse.wheel(0, -600)
  await expect(page).not.toHaveURL(/focus/)
})

test("a watched post's line opens its replies and is then gone; any other line stays on the home", async ({
  openApp,
  service,
}) => {
  // Acts as a member directly on the service and returns the parsed answer, whose id the later
  // calls need.
  async function post(memberId: string, path: string, body: object) {
    const headers = { Authorization: `Bearer ${(await service.token(memberId)).token}` }
    const answer = await fetch(service.url + path, { method: "POST", headers, body: JSON.stringify(body) })
    return (await answer.json()) as { id: string }
  }
  const { id } = await post(XU, "/api/undertow/posts", {
    kind: "ask",
    topic: "life",
    body: "哪里修伞",
    anonymous: false,
  })
  // LIN starts to watch before XU replies, so that the reply counts as new.
  await post(LIN, "/api/watch", { targetType: "undertow", targetId: id })
  await post(XU, `/api/undertow/posts/${id}/reply`, {
    body: "找到了，在西门",
    anonymous: false,
    connectable: false,
  })

  // A route that begins with two slashes names another host in a browser. Pressing this line must
  // therefore not follow it, and the member stays on the home.
  const stray = {
    snippet: "别处",
    delta: 1,
    targetType: "shout",
    targetId: "s",
    route: "//elsewhere.example",
  }
  const echo = { hasAny: true, touches: {}, visitors: {}, echoes: {}, watches: { unseen: 1, items: [stray] } }
  await service.fail({ path: "/api/echo", status: 200, body: echo })
  const page = await openApp({ as: LIN })
  await page.getByText("⚓ 别处多了 1 条回应").click()
  await expect(page).toHaveURL(/\/web\/chat\?focus=probe$/)

  // This line was not in the prepared answer, so it comes from a later read that the service
  // answered itself.
  await page.getByText("⚓ 哪里修伞多了 1 条回应").click()
  await expect(page.getByText("找到了，在西门")).toBeVisible()
  await page.goBack()
  // Another card is awaited first, so the missing one is judged on a home that has loaded.
  await expect(card(page, "undertow")).toBeVisible()
  await expect(card(page, "echo")).toBeHidden()
})

test("the rescue and the deed lead to their own places, and a bottle that is put back leaves", async ({
  openApp,
  service,
}) => {
  await service.reset("full-wake")
  const page = await openApp({ as: LIN })
  // The first attempt never reaches the service, so the bottle must stay on the page for the
  // second press.
  await service.fail({ path: "/api/weekly-bottle/return", drop: "before" })
  const putBack = page.getByRole("button", { name: "放回海里" })
  await putBack.click()
  await expect(page.getByText(/没放回去|网络/)).toBeVisible()
  await putBack.click()
  await expect(card(page, "weeklyBottle")).toBeHidden()

  await card(page, "rescue").getByRole("button").click()
  await expect(page).toHaveURL(/\/dm\/./)
  await page.goBack()
  await card(page, "personalDeed").getByRole("button").click()
  await expect(page).toHaveURL(/\/deeds\?chain=.+&deed=./)
})

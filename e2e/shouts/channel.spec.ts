/*
 * Follows shouts, the calls that one member puts out and another catches, through the channel, the
 * private thread and the public link. It covers who wins when two want the same shout, what
 * authors can do with their own, what a visitor sees, and where a segment starts after scrolling.
 * Pages play the members on screen, while shoutAsLin and a direct claim change the service without
 * any page taking part. Some tests also read the service's requests, to prove that a call was not
 * made.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { followToast } from "../support/followToast"
import { signInByPhone } from "../support/signInByPhone"
import { tapTwice } from "../support/tapTwice"

const button = (page: Page, name: string) => page.getByRole("button", { name })
/**
 * Copies both storages into one JSON string. A stored value that is JSON itself has its quotes
 * escaped by this, so {"dmId":"d1"} turns up as {\"dmId\":\"d1\"}, and a pattern for it must
 * expect the backslashes.
 */
const allStored = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]))

/**
 * Creates a shout with Lin's token and gives back its id, which the tests need for request paths
 * and for finding the card.
 */
async function shoutAsLin(service: ServiceControls, shout: object): Promise<string> {
  const response = await fetch(`${service.url}/api/shouts`, {
    method: "POST",
    headers: { Authorization: `Bearer ${(await service.token(LIN)).token}` },
    body: JSON.stringify(shout),
  })
  return (await response.json()).id
}

test("of two catchers the first gets the thread, and no browser keeps the visit's ID number", {
  tag: "@road",
}, async ({ openApp }) => {
  const [body, idCard] = ["想带爸妈进校看看", "99010119920315002X"]
  const author = await openApp({ as: LIN, path: `chat?shoutType=campus&shoutSeed=${body}` })
  await author.getByRole("dialog").getByText("北大", { exact: true }).click()
  await author.getByPlaceholder("身份证号（18 位）").fill(idCard)
  await author.getByPlaceholder("手机号（11 位）").fill("12000000913")
  await button(author, "喊出去 →").click()
  await followToast(author, "已喊出 · 同船的人会接住 →")
  await expect(button(author, "撤回")).toBeVisible()

  const first = await openApp({ as: XU, path: "channel" })
  const second = await openApp({ as: "u-su-wan-qing", path: "channel" })
  // The second page must have drawn the shout before the first one catches it. Otherwise there
  // would be no button left to press too late.
  await expect(second.getByText(body)).toBeVisible()

  await button(first, "接住 →").click()
  await expect(first).toHaveURL(/\/dm\/[\w-]+\?relayCaseId=[\w-]+$/)
  // The whole address is kept, with its relayCaseId, because the author must arrive at exactly the
  // same one.
  const thread = first.url()
  await button(second, "接住 →").click()
  await expect(second.getByText("晚了一步，这声喊已经有人接住了")).toBeVisible()
  await expect(second.getByText("现在没人在喊。")).toBeVisible()
  await expect(second.getByText("已接住 · 刚刚")).toBeVisible()

  await first.goBack()
  await first.getByRole("tab", { name: "我接的" }).click()
  // The author's list was read before the catch, so it is refreshed to offer the way to the
  // thread.
  await button(author, "刷新").click()
  await button(author, "去私聊 →").click()
  await expect(author).toHaveURL(thread)
  for (const page of [author, first]) {
    // Waiting for a stored thread id proves that something about the visit was saved. Without it,
    // the next check could pass on storage that is still empty.
    await expect.poll(() => allStored(page), { timeout: 10_000 }).toMatch(/dmId\\":\\"\w/)
    expect(await allStored(page)).not.toContain(idCard)
  }
})

test("whoever was too late for a shout doesn't catch the next one by a second tap", async ({
  openApp,
  service,
}) => {
  const next = await shoutAsLin(service, { type: "meal", body: "周六一起吃午饭", whenText: "周六" })
  const id = await shoutAsLin(service, { type: "meal", body: "周日一起吃晚饭", whenText: "周日" })
  const page = await openApp({ as: XU, path: "channel" })
  const caught = page.getByTestId(`shout-${id}`).getByRole("button", { name: "接住 →" })
  await expect(caught).toBeVisible()
  const { token } = await service.token("u-su-wan-qing")
  const headers = { Authorization: `Bearer ${token}` }
  // Another member claims the shout behind the page's back, so XU's button is out of date when it
  // is tapped.
  await fetch(`${service.url}/api/shouts/${id}/claim`, { method: "POST", headers })

  // Once the lost shout leaves the list, the other one may move up under the finger, and the
  // second tap must not catch it.
  await tapTwice(caught)
  await waitUntilSettled(page)
  expect(await service.requests(`/api/shouts/${next}/claim`)).toEqual([])
  // A click could come within the second in which it isn't taken for this shout.
  await button(page, "接住 →").press("Enter")
  await expect(page).toHaveURL(/\/dm\//)
})

test("a member boosts and withdraws their shout, and takes a bounty with a first line ready", async ({
  openApp,
  service,
}) => {
  await service.reset("shouts", "pool")
  const page = await openApp({ as: LIN, path: "channel" })
  await expect(page.getByText("招募中 · 2/5 人")).toBeVisible()
  const list = await page.getByTestId("channel-list").boundingBox()
  const post = await button(page, "📣 去喊一声 →").boundingBox()
  // The bottom edge of the list is y plus height, so with 100 and 500 the button must begin below
  // 600. A missing list would count as 0, but a missing button gives undefined and fails.
  expect(post?.y, "below the list, not on its buttons").toBeGreaterThan((list?.y ?? 0) + (list?.height ?? 0))
  await expectAccessible(page, "channel", { spokenNames: /^(帮推|回到这条广播|举报并屏蔽)/ })

  await page.getByRole("tab", { name: "我喊的" }).click()
  await expect(button(page, "撤回")).toBeVisible()
  await button(page, "帮推 · 转发这声喊到微信").click()
  await expect(page.getByText("帮推这一声")).toBeVisible()
  await button(page, "关闭").click()
  await button(page, "撤回").click()
  await expect(page.getByText(/^已撤回 · \d+ 小时前$/)).toBeVisible()

  await page.getByRole("tab", { name: "悬赏" }).click()
  await expect(page.getByRole("img", { name: "悬赏 3 杯咖啡" })).toBeVisible()
  await expectAccessible(page, "bounties", { spokenNames: /^举报并屏蔽/ })
  await button(page, "我能答 →").first().click()
  await expect(page.getByPlaceholder("写一条消息…")).toHaveValue(/^我看到了你的悬赏/)
})

test("a visitor opens a shout's link: failed and retried, open, caught, malformed", async ({
  openApp,
  service,
}) => {
  const id = await shoutAsLin(service, { type: "meal", body: "想约一顿午饭，地点：二食堂", whenText: "周六" })
  // The fault is set before the page opens, so the first read fails and the retry button has to
  // read again.
  await service.fail({ path: `/api/shouts/${id}/public`, status: 500 })
  const page = await openApp()
  await page.goto(`${service.url}/api/s/shout/${id}?invite=LIN2026`)
  await expect(page.getByText("读取失败")).toBeVisible()
  await button(page, "重试").click()
  await expect(page.getByText("等接 · 还剩约 48 小时")).toBeVisible()
  await expect(page.getByText("地点：二食堂")).toBeVisible()
  // Read a day later, "tomorrow" would be another day.
  await expect(page.getByText(/^时间：周六（\d+月\d+日发布）$/)).toBeVisible()
  await expectAccessible(page, "shared shout")

  const catcher = await openApp({ as: XU, path: "channel" })
  // Catching happens on a second page while the visitor's stays open, so the visitor has to reload
  // to learn of it.
  await button(catcher, "接住 →").click()
  await expect(catcher).toHaveURL(/\/dm\//)
  await expect(catcher.getByText(/^⏱ 周六（\d+月\d+日发布）$/)).toBeVisible()
  await page.reload()
  await expect(page.getByText("这声喊已经有人接住了 ⚓")).toBeVisible()

  // Without its first character the id is malformed. The page must notice this by itself, as no
  // request for that id may reach the service.
  await page.goto(`${service.url}/web/shout-view?id=${id.slice(1)}`)
  await expect(page.getByText("这条链接打不开了")).toBeVisible()
  expect(await service.requests(`/api/shouts/${id.slice(1)}/public`)).toEqual([])
  await button(page, "用清北身份进入 · 接住这一声 →").click()
  await signInByPhone(page, service, XU)
  await expect(page).toHaveURL(/\/channel\?seg=shouts&tab=open$/)
})

test("whoever has scrolled far finds the beginning of the next segment", async ({ openApp, service }) => {
  await service.reset("default")
  const page = await openApp({ as: LIN, path: "channel" })
  await waitUntilSettled(page)
  // The wheel acts on whatever lies under the pointer, so the pointer is put over the page's
  // content first.
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, 1500)
  await expect(page.getByText("公海频道")).not.toBeInViewport()
  // Each segment is paired with a tab from its beginning. If that tab is in view, the segment did
  // not open at the depth to which the one before was scrolled.
  for (const [segment, scope] of [
    ["想法池", "我发的"],
    ["悬赏", "我收到的"],
  ] as const) {
    await page.getByRole("tab", { name: segment }).click()
    await waitUntilSettled(page)
    await expect(page.getByRole("tab", { name: scope })).toBeInViewport()
  }
})

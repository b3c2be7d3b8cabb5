/*
 * Drives the gala page in a browser against a service that each test first resets to before,
 * during or after the evening. A test opens the page as 林舟 or as a visitor, passes the gate
 * through enter, and acts on the wall or on the page around it. Faults are set before the action
 * that meets them, and recorded requests are read once the page has shown its result, so that both
 * sides are checked.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { passGate, reloadGala, showPhase, withClock } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

/**
 * The returned locator is looked up anew at each use, so it still works after a reload. Tests that
 * don't need the wall call this for the gate alone.
 */
async function enter(page: Page) {
  await passGate(page)
  return page.getByTestId("gala-wall")
}

test("while the member's record is missing no name is offered; then one is lit with its motto", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-before")
  // The fault is spent by one failed read, so the retry below gets the real record.
  await service.fail({ path: "/api/gala/me", status: 500 })
  const page = await openApp({ as: LIN, path: "gala" })
  const wall = await enter(page)
  await expect(page.getByText("你的票没读上来（不是没报到）。")).toBeVisible()
  await expect(page.getByText("↓ 往下找你自己的名字，点它就报到")).toBeHidden()
  await page.getByRole("button", { name: "重试" }).click()
  await expect(page.getByTestId("gala-flow-before-identity").getByTestId("gala-wall")).toBeVisible()

  await wall.getByRole("button", { name: "林舟 未点亮" }).click()
  // The second tap lands where a motto has just appeared, and must choose none. Sent one after the other, the two would
  // be so far apart on a busy machine that it rightly chose one.
  const { mouse } = page
  // Hovering waits for the button and leaves the pointer 60 by 22 pixels inside it. The raw
  // presses below name no place: they land where the pointer rests, even when another control has
  // appeared there.
  await page
    .getByRole("button", { name: "确认我是 林舟，点亮这个名字" })
    .hover({ position: { x: 60, y: 22 } })
  await Promise.all([mouse.down(), mouse.up(), mouse.down({ clickCount: 2 }), mouse.up({ clickCount: 2 })])
  await expectAccessible(page, "gala mottos", GALA_SPOKEN)
  // Only the answer is lost, which is no failure.
  await service.fail({ path: "/api/gala/light", drop: "after" })
  await page.getByRole("button", { name: /^选择 行胜于言/ }).click()
  await expect(wall.getByRole("button", { name: "林舟 已点亮" })).toBeAttached()
  await expect(page.getByRole("img", { name: "林舟 的 8·28 电子票" })).toBeInViewport()
  await expect(page.getByRole("dialog")).toHaveCount(0)
  await expect(page.getByTestId("gala-flow-before-identity").getByTestId("gala-wall")).toHaveCount(0)
  const [light] = await service.requests("/api/gala/light")
  expect(light?.body).toContain('"motto":"deeds"')
})

test("a tick is set and taken back, and nothing of the gala rests on the device", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala?focus=wall" })
  const wall = await enter(page)
  await expect(wall.getByText("记录你刚刚换过花瓣的人")).toBeInViewport()

  await wall.getByRole("button", { name: "霍启帆 已点亮 点击表示换过花瓣" }).click()
  await expect(wall.getByText("今晚已记录 1 人")).toBeAttached()
  await page.getByRole("button", { name: "只记花瓣，稍后再说" }).click()
  await wall.getByRole("button", { name: "霍启帆 已点亮 已勾选换过花瓣" }).click()
  await expect(wall.getByRole("button", { name: "霍启帆 已点亮 点击表示换过花瓣" })).toBeVisible()
  // Setting the tick is a POST and taking it back a DELETE, so the order counts. It is polled
  // because the button's name may change before the request has arrived.
  const methods = async () => (await service.requests("/api/gala/exchange")).map(({ method }) => method)
  await expect.poll(methods).toEqual(["POST", "DELETE"])

  await reloadGala(page)
  await expect(wall).toBeAttached()
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain("霍启帆")
})

test("a cookie that outlived its sign-in makes no visitor a member", async ({ openApp, service }) => {
  await service.reset("gala-live")
  const page = await openApp({ path: "gala" })
  // Requests made through the page share its cookies, so a cookie set by this answer goes out with
  // the page's own reads, although the app was opened without a member.
  await page.request.post(`${service.url}/__service/token`, { data: { memberId: LIN } })
  // The wait starts before the gate is passed, or the wall's answer could come and go unseen.
  const answer = page.waitForResponse("**/api/gala/wall")
  const wall = await enter(page)
  expect(await (await answer).text()).not.toMatch(/"(userId|bio)"/)
  await expect(wall.getByText("先认领你自己的名字")).toBeVisible()
  // The exact name matters: a member's button goes on with an offer to tick, and a looser match
  // would accept that one too.
  await wall.getByRole("button", { name: "霍启帆 已点亮", exact: true }).click()
  await expect(page).toHaveURL(/sign-in\?tab=roster&returnTo=%2Fgala$/)
})

test("a link to the bottles shows their tab also after the evening", async ({ openApp, service }) => {
  await service.reset("gala-after")
  const page = await openApp({ as: LIN, path: "gala?focus=bottle" })
  await enter(page)
  await expect(page.getByTestId("gala-flow-before-signal")).toBeInViewport()
})

test("on the night a name outside the wall opens its person and ticks nothing", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala" })
  await enter(page)
  await showPhase(page, "会前")
  // The lookahead skips 林舟, who is the one looking. A name such as "看看霍启帆（同学）" would match, and
  // "看看林舟（同学）" would not.
  await page
    .getByRole("button", { name: /^看看(?!林舟).+（.+）$/ })
    .first()
    .click()
  await expect(
    page
      .getByRole("dialog")
      .getByText(/打个?招呼/)
      .first(),
  ).toBeVisible()
  expect(await service.requests("/api/gala/exchange")).toEqual([])
})

test("a link to the live systems keeps their tab when the evening ends", async ({ openApp, service }) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala?focus=live-systems", ...withClock })
  await enter(page)
  await expect(page.getByRole("tab", { name: /^当晚.*现在/ })).toBeAttached()
  // The jump needs the clock that withClock put in when the page was opened. The tab's label turns
  // from 现在 to 已结束, and the same tab must still be the selected one.
  await page.clock.fastForward("02:00:00")
  await expect(page.getByRole("tab", { name: /^当晚.*已结束/ })).toHaveAttribute("aria-selected", "true")
})

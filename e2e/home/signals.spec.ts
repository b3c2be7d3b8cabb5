/*
 * Sends a bounty, an idea for a few and a shout from the home, and follows them to the members
 * they reach. Two of the tests open pages for 林舟 and XU side by side, so that one acts while the
 * other watches. The idea test stays on one page and steers the service's answers: a request is
 * held, the sheet is closed or the page reloaded meanwhile, and only then is the answer let go.
 * Waiting until the home has settled comes before presses on it.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"
import { HOME_SPOKEN_NAMES } from "./spokenNames"

const QUESTION = "第一部纪录片该怎么找拍摄对象"

/**
 * A plain string also matches as part of a longer name. Where that would be too loose, a pattern
 * with both ends fixed is passed, as for 约咖啡.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })

test("a bounty of two coffees finds nobody, is reworded, and reaches a member who has not reloaded", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const [lin, xu] = await Promise.all([
    openApp({ as: LIN, path: "chat" }),
    openApp({ as: XU, path: "inbox" }),
  ])
  // XU's list is open before the bounty exists and isn't reloaded, so the bounty must reach it by
  // itself.
  await xu.getByRole("tab", { name: /通知/ }).click()
  // The home still grows, and would move what is pressed.
  await waitUntilSettled(lin)
  await button(lin, /悬赏 · 付咖啡求答案/).click()
  // The empty match serves one request only; the reworded question is matched for real.
  await service.fail({ path: "/api/match", status: 200, body: [] })
  await lin.getByLabel("你要问什么").fill("哪里能修伞")
  await button(lin, "撒出去").click()
  await expect(lin.getByText("暂时没找到合适的船员 · 试着换句话")).toBeVisible()

  await lin.getByLabel("你要问什么").fill(QUESTION)
  await lin.getByRole("radio", { name: "悬赏 2 杯咖啡" }).click()
  await expectAccessible(lin, "bounty sheet", { spokenNames: HOME_SPOKEN_NAMES })
  // The bounty is taken and only its answer is lost. Sending again must not make a second one,
  // hence the counts of exactly 1 for both members.
  await service.fail({ method: "POST", path: "/api/bounty", drop: "after" })
  await button(lin, "撒出去").click()
  await expect(lin.getByText(/^✓ 已撒给 [1-5] 位船员$/)).toBeVisible()
  await expect(xu.getByText(QUESTION)).toHaveCount(1)
  await expect(lin.getByRole("dialog")).toBeHidden()

  await button(lin, "去公海频道").click()
  await lin.getByRole("tab", { name: /悬赏/ }).click()
  await expect(lin.getByText(QUESTION)).toHaveCount(1)
  await expect(lin.getByRole("img", { name: "悬赏 2 杯咖啡" })).toBeVisible()
})

test("an idea for a few waits until it has arrived, over a reload and a sheet closed too early", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  const words = page.getByLabel("你想说什么")
  const forAFew = page.getByRole("radio", { name: /想法窄播/ })
  // The number of ids tells how many requests went out, and the number of different ids how many
  // ideas they stood for.
  const sentIds = async () =>
    (await service.requests("/api/idea", "POST")).map(({ body }) => JSON.parse(body).clientRequestId)
  const open = () => button(page, /漂流瓶 · 写给可能懂你的人/).click()
  // The sheet may close only once the request has arrived, or nothing would be under way. The
  // count is the total since the test began, so it goes 1, 2, 3.
  async function closeWhileSending(count: number) {
    await button(page, "撒出去").click()
    await expect.poll(async () => (await sentIds()).length).toBe(count)
    await closeByEscape(page)
  }

  // The home still grows, and would move what is pressed.
  await waitUntilSettled(page)
  await open()
  await forAFew.click()
  await words.fill("周六一起看那场脱口秀")
  await page.reload()
  await waitUntilSettled(page)
  await open()
  await expect(words).toHaveValue("周六一起看那场脱口秀")
  await expect(forAFew).toBeChecked()

  const refusal = { status: 403, body: { ok: false, reason: "今天投得够多了" } }
  // Held until endFaults lets it go, and then answered with the refusal. The later holds name no
  // status, so those requests go through.
  await service.fail({ method: "POST", path: "/api/idea", isHeld: true, ...refusal })
  await closeWhileSending(1)
  await service.endFaults()
  await expect(page.getByText("今天投得够多了")).toBeVisible()
  await open()
  await expect(forAFew).toBeChecked()

  // This time it arrives, while the member looks at it again.
  await service.fail({ method: "POST", path: "/api/idea", isHeld: true })
  await closeWhileSending(2)
  await open()
  await expect(words).toHaveValue("周六一起看那场脱口秀")
  await service.endFaults()
  await expect(words).toHaveValue("")
  // Two requests have been sent, the refused one and its repeat, and both carry the same id.
  expect(new Set(await sentIds()).size).toBe(1)

  // Nobody knows whether it has arrived: whoever finds it after a reload and closes it has done with it.
  await forAFew.click()
  await words.fill("周日也去看一场")
  await service.fail({ method: "POST", path: "/api/idea", isHeld: true })
  await closeWhileSending(3)
  await page.reload()
  await service.endFaults()
  await waitUntilSettled(page)
  // The first opening finds the words again, and closing it gives them up, so the second finds
  // none.
  for (const found of ["周日也去看一场", ""]) {
    await open()
    await expect(words).toHaveValue(found)
    await closeByEscape(page)
  }
})

test("the ticket leads down to the tiles, whose shout for coffee is caught; a guide's card opens its guide", async ({
  openApp,
}) => {
  const [lin, xu] = await Promise.all([openApp({ as: LIN, path: "chat" }), openApp({ as: XU, path: "chat" })])
  // Without a box the result is NaN, which is less than nothing, so the poll below goes on until
  // both elements are laid out.
  const top = async (locator: ReturnType<Page["locator"]>) => (await locator.boundingBox())?.y ?? Number.NaN
  const heading = lin.getByRole("heading", { name: "03 · 好关系是麻烦出来的" })
  await waitUntilSettled(lin)
  await button(lin, "找人一起").click()
  // The heading should stop 14 pixels below the top of the home, give or take less than 6. With
  // the home at 100, a heading at 116 is off by 2 and passes, and one at 121 is off by 7 and
  // doesn't.
  await expect
    .poll(async () => Math.abs((await top(heading)) - (await top(lin.getByTestId("chat-home"))) - 14))
    .toBeLessThan(6)

  await button(lin, /^约咖啡$/).click()
  await lin.getByLabel("一句话说清楚 *").fill("下午想找人喝杯手冲")
  await button(lin, "喊出去 →").click()
  await expect(lin.getByRole("dialog").getByText("保存海报")).toBeVisible()
  await closeByEscape(lin)

  await xu.reload()
  await expect(button(xu, "去公海频道")).toHaveText("网落在公海频道 · 1 条在播 →")
  await waitUntilSettled(xu)
  await button(xu, "去公海频道").click()
  await button(xu, "接住 →").click()
  await expect(xu).toHaveURL(/\/dm\//)

  await button(lin, "清北散步路线与逛搭子指南").click()
  await expect(lin).toHaveURL(/\/walk-spots$/)
  await lin.goto(xu.url())
  await expect(lin.getByText("下午想找人喝杯手冲").first()).toBeVisible()
})

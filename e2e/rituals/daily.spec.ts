/*
 * Plays the day's question and the day's divide with one or two members. Where an answer is lost,
 * the tests tell apart a request that never reached the service from one that was stored without
 * the page hearing of it. The first may simply be sent again; after the second the page has to end
 * in what the service already holds. The reset before each test matters, because an answer given
 * earlier would change the starting screen.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

test.beforeEach(({ service }) => service.reset("daily-questions", "stances"))

const NOT_SENT = "提交没成功 · 再点一次试试"
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })
/** Whoever has answered last stands first. */
const latestPeer = (page: Page) => page.getByTestId("same-side-peer").first()

test("two who chose alike learn each other's names only once both have asked", { tag: "@road" }, async ({
  openApp,
}) => {
  const [lin, xu] = await Promise.all([openApp({ as: LIN }), openApp({ as: XU })])
  // Both give the same answer and show their identity, which is what makes them peers to each
  // other.
  for (const page of [lin, xu]) {
    await button(page, /做一件在乎的事/).click()
    await button(page, "亮身份，让同题的人看见我").click()
    await expect(page.getByText(/^同岸已亮身份的人/)).toBeVisible()
  }
  await latestPeer(xu).getByRole("button").click()
  // XU has asked first, so the name stays masked until LIN asks as well.
  await expect(latestPeer(xu)).toHaveText("船**已递出 · 等 TA 亮")

  await lin.reload()
  await button(lin, /已收入卡册/).click()
  // After the reload the answered card has to be reopened and the identity shown once more before
  // the peers can be reached.
  await button(lin, "亮身份，让同题的人看见我").click()
  await latestPeer(lin).getByRole("button").click()
  await expect(button(lin, "私聊 许念安")).toBeVisible()
  await expectAccessible(lin, "answered question", {
    spokenNames: /^(画像完成度|生成今日一题分享图|私聊 |递出亮身份请求)/,
  })
  await button(lin, "私聊 许念安").click()
  await button(xu, "私聊 林舟").click()
  await expect(lin).toHaveURL(/\/dm\/./)
  // Whoever presses first, both must land in one conversation and not in two.
  await expect(xu).toHaveURL(lin.url())
})

test("an answer that is dropped is asked again, or shown if it had arrived", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await service.fail({ method: "POST", path: "/api/probe", drop: "before" })
  await button(page, /跟一个厉害的人/).click()
  await expect(page.getByText(NOT_SENT)).toBeVisible()

  // This time the service keeps the answer and only the reply is lost, so the page shows it as
  // given instead of the failure message.
  await service.fail({ method: "POST", path: "/api/probe", drop: "after" })
  await button(page, /六点能下班的那份/).click()
  await expect(page.getByText("六点能下班的那份 · 你在这")).toBeVisible()
  await expect(page.getByText(/接着来一道「今日分水岭」/)).toBeVisible()
  // One request for each press: the dropped ones count too, and nothing was repeated unseen.
  expect(await service.requests("/api/probe", "POST")).toHaveLength(2)
})

test("side, guess, result and poster; a lost take ends in the earlier result", async ({
  openApp,
  service,
}) => {
  const lin = await openApp({ as: LIN })
  await button(lin, /站正方/).click()
  await button(lin, /多数在反方/).click()
  await expect(lin.getByText(/你敢站清醒的少数派/)).toBeVisible()
  await expect(lin.getByText(/你押对了/)).toBeVisible()
  await expectAccessible(lin, "divide's result", { spokenNames: /^画像完成度/ })
  await button(lin, /生成我的立场光谱海报/).click()
  await expect(lin).toHaveURL(/share-result\?variant=spectrum.*answered=8/)

  const xu = await openApp({ as: XU })
  await service.fail({ path: "/api/opinion/take", drop: "after" })
  await button(xu, /这题我弃权/).click()
  await expect(xu.getByText(NOT_SENT)).toBeVisible()
  // The first take is LIN's from above, so the second is XU's abstention, sent with the stance
  // "note".
  const [, abstention] = await service.requests("/api/opinion/take", "POST")
  expect(JSON.parse(abstention?.body ?? "")).toEqual({ propId: "divide-8", stance: "note" })
  await button(xu, /站反方/).click()
  await button(xu, /多数在反方/).click()
  // The abstention was stored although its reply was lost. The side and guess chosen afterwards do
  // not replace it, and no score is shown for the guess.
  await expect(xu.getByText("· 你已站过队 · 这是你当时的开牌")).toBeVisible()
  await expect(xu.getByText("✦ 读心结算")).toBeHidden()
})

/*
 * Follows greetings between members on two parts of the gala page, the daily match with its ledger
 * and the codex. In the first test two pages stand for the two sides, and each sees the other's
 * move only after `comeBack` has made it read its record again. The state climbs from a signal
 * sent, to mutual, to a meeting agreed, with a refusal and a decline on the way. The second test
 * counts the codex's cards under its filters and checks that greeting from there sends no
 * exchange.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { passGate, showPhase } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

const ledger = (page: Page) => page.getByTestId("gala-greeting-ledger")
/**
 * Matches the end of the accessible name, which holds while the visible words go from asking to
 * agreed.
 */
const meet = (page: Page) => ledger(page).getByRole("button", { name: /见面聊 10 分钟$/ })

/** The member looks elsewhere until their record is no longer fresh, and comes back. */
async function comeBack(page: Page) {
  const show = (state: string) =>
    page.evaluate((value) => {
      // An own property on the document hides the browser's getter. It must be configurable, as
      // the second `show` defines it again.
      Object.defineProperty(document, "visibilityState", { value, configurable: true })
      Object.defineProperty(document, "hidden", { value: value === "hidden", configurable: true })
      document.dispatchEvent(new Event("visibilitychange"))
    }, state)
  await show("hidden")
  // Counted from the page's own time, so repeated calls add up, 10 seconds each. It has to move
  // while the page is hidden, for the return is what sets off the fresh read.
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 10_000)
  await show("visible")
  await waitUntilSettled(page)
}

test("a match is greeted and waves back; ten minutes are declined, asked again and accepted", async ({
  openApp,
  service,
}) => {
  test.slow()
  await service.reset("gala-live")
  const lin = await openApp({ as: LIN, path: "gala" })
  // Listening starts together with the pass, or the wall's answer could be missed. Its tickets
  // give the user id behind the suggested name, which opens the peer's page.
  const [wall] = await Promise.all([lin.waitForResponse("**/api/gala/wall*"), passGate(lin)])
  const match = lin.getByTestId("gala-daily-match")
  const suggested = match.getByRole("button", { name: /打个招呼$/ })
  // Cuts "给 " (2 characters) and " 打个招呼" (5) from the label: "给 林舟 打个招呼" leaves "林舟".
  const name = (await suggested.getAttribute("aria-label"))?.slice(2, -5)
  // Bound to this one name, unlike `suggested`, which would follow whoever is shown next.
  const greet = match.getByRole("button", { name: `给 ${name} 打个招呼` })
  const tickets: { name: string; userId: string }[] = (await wall.json()).tickets
  const peer = await openApp({ as: tickets.find((ticket) => ticket.name === name)?.userId, path: "gala" })
  await passGate(peer)
  await expect(ledger(peer)).toContainText("还没有发出第一声招呼")
  const expectDepth = (depth: string) => expect(lin.getByTestId("gala-next-move")).toContainText(depth)

  await service.fail({ path: "/api/touch", status: 200, body: { ok: false, msg: "慢一点，稍后再试" } })
  await greet.click()
  await expect(match).toContainText("慢一点，稍后再试")
  await match.getByRole("button", { name: "换今日候选里的下一位" }).click()
  await expect(match).not.toContainText("慢一点，稍后再试")
  // The refused greeting was followed by a move to the next candidate, so the candidates are
  // turned until the first comes round again. The peer's page belongs to that person and no one
  // else will do.
  while (!(await greet.isVisible())) await match.getByText("换一个").click()
  await greet.click()
  await expect(greet).toHaveText("已发 · 等回应")
  await expect(ledger(lin)).toContainText("招呼已送达，等 TA 回应")
  await expectDepth("有信号")

  await comeBack(peer)
  await ledger(peer).getByRole("button", { name: "回应 林舟 的招呼" }).click()
  await expect(ledger(peer)).toContainText("你在船上已认识 1 人")
  await comeBack(lin)
  await expect(match).toContainText("✓ 你们已经互认")
  await expectDepth("已相认")

  await meet(lin).click()
  await expect(meet(lin)).toHaveText("我已发出 · 等 TA 确认")
  await comeBack(peer)
  await expect(peer.getByTestId("gala-next-move")).toContainText("林舟 约了你，在等你回应")
  await ledger(peer).getByText("这次不便").click()
  await expect(ledger(peer)).toContainText("已婉拒，私聊入口仍然保留。")
  await comeBack(lin)
  // A decline does not end it: the same button offers to ask again, and the second request runs
  // through to an agreed meeting.
  await expect(meet(lin)).toHaveText("再约 10 分钟")

  await meet(lin).click()
  await expect(meet(lin)).toHaveText("我已发出 · 等 TA 确认")
  await comeBack(peer)
  await ledger(peer).getByText("接受 10 分钟").click()
  await expect(ledger(peer)).toContainText("双方已确认 · 去私聊定时间地点")
  await comeBack(lin)
  await expect(meet(lin)).toHaveText("已约好")
  await expectDepth("在行动")
  await expectAccessible(lin, "match and ledger", GALA_SPOKEN)
})

test("the codex pages and filters its cards, and on the night a greeting there trades no petal", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala" })
  await passGate(page)
  // The service is set to the night, so the codex's tab has to be chosen by hand.
  await showPhase(page, "会前")
  await page.getByText("自己翻同船图鉴").click()
  const codex = page.getByTestId("gala-codex")
  const cards = codex.getByTestId("gala-codex-card")
  await expect(cards).toHaveCount(20)
  await codex.getByRole("button", { name: "再看 20 个人" }).click()
  await expect(cards).toHaveCount(40)
  await codex.getByRole("button", { name: "筛选：可认识" }).click()
  // Choosing a filter starts the paging over: 40 cards were open, and 20 are shown again.
  await expect(cards).toHaveCount(20)
  await codex.getByRole("button", { name: "筛选：1班" }).click()
  await expect(cards).toHaveCount(4)
  await expect(codex).toContainText("还差 2 位完善名片")
  await expectAccessible(page, "codex", GALA_SPOKEN)

  await codex.getByRole("button", { name: "给 霍启帆 打个招呼" }).click()
  await expect(page.getByText("TA 给自己挑的那句：行胜于言")).toBeVisible()
  await expect(codex).toContainText("已打开 1 / 176")
  // Asked only after the card has opened and the counter has moved, since an empty list earlier
  // would prove nothing.
  expect(await service.requests("/api/gala/exchange")).toEqual([])
})

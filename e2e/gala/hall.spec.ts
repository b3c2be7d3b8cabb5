/*
 * Runs the night's shared displays: messages on the big screen, the prize draw, the slides, and
 * the change from sample figures to live ones. Member, host and screen are the same page opened
 * with different queries, and all come in through `enter`. What one page sends travels through the
 * service to the others, which take it up without a reload. Several tests make the feed or the
 * draw fail, to see that real data stays on show with a notice and that samples do not pass for
 * it.
 */
import type { Page } from "@playwright/test"
import { GALA_HOST_PASS } from "../../service/features/gala/pass"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { readPoster } from "../support/posterFile"
import { passGate, reloadGala } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

const FEED = "/api/gala/live-feed"
const WORDS = "今晚的汤比论文好消化"

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })
const showSlide = (screen: Page, n: number) => button(screen, `切换到第 ${n} 屏`).click()
/**
 * Session storage outlasts a reload of the tab. Null means that no host pass has been kept.
 */
const keptHostPass = (page: Page) => page.evaluate(() => sessionStorage.getItem("ai_esct_owbd_nekb_b6"))

/**
 * Takes the promise from `openApp` itself, so a call fits on one line. Motion is reduced before
 * the gate, so the sections behind it are drawn with that setting from the start.
 */
async function enter(opening: Promise<Page>): Promise<Page> {
  const page = await opening
  await page.emulateMedia({ reducedMotion: "reduce" })
  await passGate(page)
  return page
}

const drawRound = (host: Page, round: number) => button(host, `开第 ${round} 轮奖`).click()

test.beforeEach(({ service }) => service.reset("gala-live"))

test("a message reaches the big screen once approved, without a name, and leaves it when withdrawn", async ({
  openApp,
  service,
}) => {
  test.slow()
  // Limited to GET: it fails the page's first read of the member's earlier message, and the
  // sending further down is not touched.
  await service.fail({ method: "GET", path: "/api/gala/broadcast-message", status: 500 })
  const lin = await enter(openApp({ as: LIN, path: "gala" }))
  await button(lin, "重试").click()
  await expect(lin.getByText("没读到你之前提交的话")).toBeHidden()
  const host = await enter(openApp({ as: XU, path: "gala?host=1" }))
  const screen = await enter(openApp({ path: "gala?screen=1" }))
  const field = lin.getByLabel("要提交给现场大屏的话")
  const consent = lin.getByRole("checkbox", { name: "我同意这句话经审核后匿名上大屏" })
  const submit = button(lin, "提交现场话语审核")

  await field.fill(WORDS)
  // The unsent draft has to survive a reload, while the consent still has to be given: the button
  // stays disabled until the box is ticked.
  await reloadGala(lin)
  await expect(field).toHaveValue(WORDS)
  await expect(submit).toBeDisabled()
  await consent.click()
  await field.fill("……！！")
  await submit.click()
  await expect(lin.getByText("只有标点的话上不了大屏，写几个字吧")).toBeVisible()
  await field.fill(WORDS)
  // Cuts off the whole browser context of this member; host and screen have their own and stay
  // connected.
  await lin.context().setOffline(true)
  await submit.click()
  await expect(lin.getByText("网络没接上，这句话仍留在输入框里")).toBeVisible()
  await expect(field).toHaveValue(WORDS)
  await lin.context().setOffline(false)
  await submit.click()
  // Exactly one entry: neither the try with punctuation alone nor the one made offline left a
  // message behind.
  await expect(lin.getByText("审核中", { exact: true })).toHaveCount(1)
  await expect(field).toHaveValue("")

  await showSlide(screen, 4)
  await expect(screen.getByText("厂里今晚三班倒")).toBeVisible()
  const review = host.getByTestId("gala-message-review")
  await review.getByLabel("主持人口令").fill(GALA_HOST_PASS)
  await button(host, "读取待审核话语").click()
  await expect(review).toContainText("2 条待审 · 共 9 条")
  // Two messages are waiting, so the row is found by its words and only that one is approved.
  await review.getByRole("listitem").filter({ hasText: WORDS }).getByText("批准上屏").click()
  await expect(screen.getByText(WORDS)).toBeVisible()
  await expect(screen.getByText("2班 · 01 / 06")).toBeVisible()
  await expect(screen.getByText("林舟")).toBeHidden()
  await expectAccessible(host, "gala host", GALA_SPOKEN)

  await button(lin, "撤下这句话").click()
  await expect(screen.getByText(WORDS)).toBeHidden()
  await field.fill(WORDS)
  // The box is ticked anew because consent does not carry over to the next message. Were it still
  // ticked, this press would clear it and the button would be disabled.
  await consent.click()
  await submit.click()
  await expect(lin.getByText("审核中", { exact: true })).toBeVisible()
})

test("a round has one winner, who is told; only an accepted host pass outlasts a reload", async ({
  openApp,
  service,
}) => {
  const host = await enter(openApp({ path: "gala?host=1" }))
  const panel = host.getByTestId("gala-host-panel")
  await panel.getByLabel("开奖口令").fill("我猜的")
  await drawRound(host, 1)
  await expect(panel).toContainText("主持人口令不对")
  expect(await keptHostPass(host)).toBeNull()

  await panel.getByLabel("开奖口令").fill(GALA_HOST_PASS)
  await drawRound(host, 1)
  // Round 1 was drawn before the test, so drawing it again names its old winner. The answer also
  // shows that the pass was accepted, and after the reload round 3 is drawn without typing it
  // again.
  await expect(panel).toContainText("第 1 轮之前已经开过了：纪南星。")
  await reloadGala(host)
  await expect(panel).toContainText("已开到第 2 轮，下一轮是第 3 轮")
  await drawRound(host, 3)
  // The winner is left to the draw, so the name is read from the panel: "第 3 轮开出：林舟" would give
  // "林舟".
  const name = (await panel.getByText("第 3 轮开出：").innerText()).split("：")[1] ?? ""
  await expect(host.getByTestId("gala-draw-board")).toContainText(name)
  // After round 3 the panel stands at 4. One step back allows a second draw of round 3, which must
  // give the same name.
  await button(host, "往前调一轮，当前第 4 轮").click()
  await drawRound(host, 3)
  await expect(panel).toContainText(`第 3 轮之前已经开过了：${name}。`)
  // This host page was opened without a member, so it must not take the win for its own.
  await expect(host.getByText("是你 —— 去前面领奖")).toBeHidden()

  const member = (await service.members()).find((one) => one.name === name)
  const winner = await enter(openApp({ as: member?.id, path: "gala" }))
  await expect(winner.getByText("是你 —— 去前面领奖")).toBeVisible()
  // Enough failures for every read during the check, whether the page asks by itself or by the
  // button. The earlier results have to stay beside the notice, round 3 ahead of round 1.
  await service.fail({ path: "/api/gala/draw", status: 500, times: 99 })
  await button(winner, "刷新抽奖结果").click()
  await expect(winner.getByTestId("gala-draw-board")).toContainText(
    new RegExp(`更新暂时没接上.*${name}.*纪南星`),
  )
  await service.endFaults()
  await button(winner, "刷新抽奖结果").click()
  await expect(winner.getByText("更新暂时没接上")).toBeHidden()
})

test("the big screen's codes lead to the page, no slide passes its edge, and a failing service leaves the last picture", async ({
  openApp,
  service,
}) => {
  const screen = await enter(openApp({ path: "gala?screen=1" }))
  await screen.setViewportSize({ width: 1920, height: 1080 })
  await expect(screen.getByText("01 / 19")).toBeVisible()
  // Takes a picture of the card and reads the code in it, as a phone would. It is polled because
  // the code may not be drawn at the first look.
  const linkOn = async (card: string) => (await readPoster(await screen.getByTestId(card).screenshot())).link
  await expect.poll(() => linkOn("gala-message-scan-card")).toBe(`${service.url}/web/gala?focus=message`)
  await showSlide(screen, 18)
  await expect.poll(() => linkOn("gala-auction-scan-card")).toBe(`${service.url}/web/gala?focus=auction`)

  await screen.setViewportSize({ width: 1280, height: 720 })
  const overhang = () =>
    screen.getByTestId("gala-broadcast-stage").evaluate((stage) => {
      // How far the lowest part reaches below the stage: a part ending at 724 on a stage ending at
      // 720 gives 4. Less than 1 is let through, as layout can end on fractions of a pixel.
      const bottoms = [...stage.querySelectorAll("div")].map((part) => part.getBoundingClientRect().bottom)
      return Math.max(...bottoms) - stage.getBoundingClientRect().bottom
    })
  // Slide 3 comes last on purpose: the checks after the loop look for its words.
  for (const n of [1, 2, 4, 10, 18, 19, 3]) {
    await showSlide(screen, n)
    await expect.poll(overhang, `slide ${n}`).toBeLessThan(1)
  }

  // A successful status with a body that cannot be parsed. Its etag must not be kept, or later
  // reads would name a version the screen never managed to show; the requests that reach the
  // service afterwards are checked for it.
  await screen.route(`**${FEED}`, (route) => route.fulfill({ headers: { etag: '"broken"' }, body: "{" }))
  await expect(screen.getByText("同步中断 · 保留最后画面")).toBeVisible()
  await expect(screen.getByText("当前保留最后一次真实现场数据")).toBeVisible()
  await expect(screen.getByText("完成花瓣互认").first()).toBeVisible()
  await screen.unrouteAll()
  await expect(screen.getByText("3 秒同步中")).toBeVisible()
  expect((await service.requests(FEED)).map(({ headers }) => headers["if-none-match"])).not.toContain(
    '"broken"',
  )
  await expectAccessible(screen, "gala big screen")
})

test("samples end with the rehearsal, on the page and on the big screen", async ({ openApp, service }) => {
  // Replaces the state set before each test, as samples are shown only ahead of the gala.
  await service.reset("gala-before")
  const host = await enter(openApp({ as: LIN, path: "gala?host=1&focus=message" }))
  const screen = await enter(openApp({ path: "gala?screen=1" }))
  const pulse = host.getByTestId("gala-live-pulse")
  await expect(pulse).toContainText(/126.*示意数据/)
  await expect(host.getByLabel("要提交给现场大屏的话")).not.toHaveValue("")
  await showSlide(screen, 3)
  await expect(screen.getByText("5班与师兄师姐完成花瓣互认")).toBeVisible()
  // During the rehearsal the feed is not asked at all.
  expect(await service.requests(FEED)).toEqual([])

  // Set before the clocks move, so that the first live read already fails. With no real data yet,
  // the page must say so and not fall back on the sample 126.
  await service.fail({ path: FEED, status: 500, times: 99 })
  // Moves the time inside the two pages to one second past 17:00 on the day; the service's own
  // clock is left alone.
  for (const page of [host, screen]) await page.clock.setSystemTime("2026-08-28T17:00:01+08:00")
  await expect(pulse).toContainText("现场数据暂时没读到")
  await expect(pulse).not.toContainText("126")
  // The sample text in the field goes as well, so nobody can submit it as their own.
  await expect(host.getByLabel("要提交给现场大屏的话")).toHaveValue("")
  await expect(screen.getByText("LIVE / GALA CONTROL")).toBeVisible()
  // By the keyboard: by the page's new clock, the press before this one is yet to come.
  await button(screen, "切换到第 3 屏").press("Enter")
  await expect(screen.getByText("现场动态暂时没读到")).toBeVisible()
  await expect(screen.getByText("5班与师兄师姐完成花瓣互认")).toBeHidden()
})

test("the host's tools and the big screen can be read in English", async ({ openApp }) => {
  for (const [view, shown] of [
    ["host", "gala-host-panel"],
    ["screen", "gala-message-scan-card"],
  ] as const) {
    // The view's name becomes the query, as in "gala?host=1". `passGate` finds its field by role
    // alone, so it works in English too.
    const page = await enter(openApp({ path: `gala?${view}=1`, language: "en" }))
    await expect(page.getByTestId(shown)).toBeVisible()
    await expectAccessible(page, `gala ${view} in English`, GALA_SPOKEN)
  }
})

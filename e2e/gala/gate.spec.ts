/*
 * Tests the pass that stands before the gala page: what a refused, failed or unanswered try shows,
 * and when the pass is kept in the browser. A try is a request for the wall, so failures are put
 * on that one path, either in the service or by a route in the browser. The pass is stored only
 * after a good answer and then spares the guest the question on a reload, even when their session
 * is gone.
 */
import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"
import { SESSION_COOKIE } from "../../service/http/session"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"
import { reloadGala, withClock } from "./guests"

const WALL = "/api/gala/wall"

/**
 * Null as long as no pass has been stored.
 */
const storedPass = (page: Page) => page.evaluate(() => localStorage.getItem("kq_gala_pass_v1"))

async function say(page: Page, pass: string) {
  await page.getByRole("textbox", { name: "活动口令" }).fill(pass)
  await page.getByRole("button", { name: "进入专场" }).click()
}

test.beforeEach(({ service }) => service.reset("gala-before"))

test("a wrong pass signs nobody out and can be tried again; the right one is asked for once", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "gala" })
  for (const tries of [1, 2]) {
    await say(page, "同舟共渡")
    // Both tries show the same words, so the second could pass on the first one's message.
    // Counting requests proves that each try was sent, and that none went out before a pass was
    // said.
    await expect.poll(() => service.requests(WALL)).toHaveLength(tries)
    await expect(page.getByText("口令不对，在班群里再确认一下")).toBeVisible()
  }
  expect(await storedPass(page)).toBeNull()
  await expectAccessible(page, "gala gate", { spokenNames: /^Switch this page/ })

  await say(page, GALA_PASS)
  await expect(page.getByText("找到你的名字，点亮它")).toBeVisible()
  await reloadGala(page)
  await page.getByRole("button", { name: "林舟 未点亮" }).click()
  await expect(page.getByText("你是「林舟」吗？")).toBeVisible()
})

test("every other failure has its own words and a retry, and stores no pass", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: "gala", ...withClock })
  const retry = page.getByRole("button", { name: "重试" })
  // Each entry is a function, so its failure is set up only just before its own try. A wait of 90
  // seconds is told as about 2 minutes, one of 30 in seconds, and a missing header as "a while".
  const tooMany = (headers: Record<string, string>) => () =>
    page.route(`**${WALL}`, (route) => route.fulfill({ status: 429, headers, json: {} }), { times: 1 })
  const fault = (answer: object) => () => service.fail({ path: WALL, ...answer })
  // Neighbours in this list must differ in their words: the alert of the try before may still be
  // showing, and equal words would match it at once.
  const failures: [() => Promise<unknown>, string][] = [
    [tooMany({ "retry-after": "90" }), "试得有点频繁，约 2 分钟后再试"],
    [tooMany({ "retry-after": "30" }), "试得有点频繁，30 秒后再试"],
    [tooMany({}), "试得有点频繁，一会儿后再试"],
    [fault({ status: 403 }), "专场还没开启"],
    [fault({ status: 500 }), "我们这边出了点问题，稍后重试"],
    [fault({ body: { live: false } }), "专场还没开启"],
    [fault({ body: '{"live": tr' }), "出了点问题，稍后重试"],
    [fault({ drop: "before" }), "没能连上专场，检查下网络再试；一直这样就是我们的问题"],
  ]
  for (const [arrange, words] of failures) {
    await arrange()
    // After too many tries another pass can be typed; every other failure is no matter of the pass.
    await ((await retry.isVisible()) ? retry.click() : say(page, GALA_PASS))
    await expect(page.getByRole("alert")).toHaveText(words)
  }

  // A handler that does nothing leaves the request without an answer. The request must be seen
  // before the clock jumps, so that the page's time limit is already running.
  await page.route(`**${WALL}`, () => {}, { times: 1 })
  await Promise.all([page.waitForRequest(`**${WALL}`), retry.click()])
  await page.clock.fastForward(15_000)
  await expect(page.getByRole("alert")).toHaveText("等太久没等到回应，稍后重试")
  expect(await storedPass(page)).toBeNull()

  await retry.click()
  await expect(page.getByTestId("gala-wall")).toBeVisible()
  expect(await storedPass(page)).toBe(GALA_PASS)
})

test("a member whose cookie is gone is offered to sign in again, and comes back to the host's tools", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "gala?host=1" })
  await say(page, GALA_PASS)
  await expect(page.getByTestId("gala-wall")).toBeVisible()
  // Only the session goes; the pass stays in local storage, so the reload meets the expired
  // sign-in and not the gate.
  await page.context().clearCookies({ name: SESSION_COOKIE })
  await reloadGala(page)
  await expect(page.getByText("登录态过期了，重新登录再试")).toBeVisible()
  await page.getByRole("button", { name: "重新登录" }).click()
  await signInByPhone(page, service, LIN)
  await expect(page).toHaveURL(/\/gala\?host=1$/)
  await expect(page.getByRole("button", { name: "林舟 未点亮" })).toBeVisible()
  await expect(page.getByText("登录态过期了，重新登录再试")).toBeHidden()
})

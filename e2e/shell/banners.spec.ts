/*
 * Covers what the app says when something around it changes: the network goes, a newer version is
 * released, or a screen's script can't be fetched. The tests bring these about in the browser,
 * with offline mode, intercepted requests and a clock they move by hand, and then look for the
 * message and for its going away.
 */
import { expect, LIN, test } from "../support/app"

const HALF_HOUR_MS = 1_800_000

test("the app tells while there is no network", async ({ openApp }) => {
  const page = await openApp({ as: LIN })
  const banner = page.getByText("当前离线 · 部分功能不可用")
  const tabs = page.getByRole("tab", { name: "聊" })
  await expect(tabs).toBeVisible()
  await expect(banner).toHaveCount(0)
  await page.context().setOffline(true)
  await expect(banner).toBeVisible()
  // The banner may take up room, but must not push the tabs off the screen.
  await expect(tabs).toBeInViewport()
  await page.context().setOffline(false)
  await expect(banner).toHaveCount(0)
})

test("a page that stays open tells of a newer version, once that is certain", async ({ openApp }) => {
  const page = await openApp()
  await expect(page.getByTestId("login-plate")).toBeVisible()
  const banner = page.getByText("新版本已经上线")
  // The second is the build's own answer.
  const answers = ["newer", "", "newer", "newer"]
  // Requests use up the answers in order. A falsy answer, or none left, passes the request on to
  // the service.
  await page.route("**/web/version.json", (route) => {
    const version = answers.shift()
    return version ? route.fulfill({ json: { version } }) : route.continue()
  })
  // The clock is replaced before the reload, so that the page sets its timers on the one the test
  // moves.
  await page.clock.install()
  await page.reload()
  await expect(page.getByTestId("login-plate")).toBeVisible()
  // One differing answer isn't enough: "newer", then the build's own, then "newer" must leave the
  // banner away. Only the second "newer" in a row brings it.
  while (answers.length > 0) {
    await expect(banner).toHaveCount(0)
    const answered = page.waitForResponse("**/web/version.json")
    await page.clock.runFor(HALF_HOUR_MS)
    expect((await answered).status()).toBe(200)
  }
  await expect(banner).toBeVisible()
  await page.getByRole("button", { name: "先不用" }).click()
  await expect(banner).toHaveCount(0)
})

test("a screen whose script a release has taken away offers to reload, once a retry has failed too", async ({
  openApp,
}) => {
  const script = "**/SettingsScreen-*.js"
  const page = await openApp({
    as: LIN,
    path: "settings",
    // The route has to stand before the first load, or the script would already be there.
    prepare: (empty) => empty.route(script, (route) => route.fulfill({ status: 404 })),
  })
  const reload = page.getByRole("button", { name: "刷新页面" })
  const retry = page.getByRole("button", { name: "重试" })
  await expect(retry).toBeVisible()
  await expect(reload).toHaveCount(0)
  await retry.click()
  await expect(reload).toBeVisible()
  // The script can be fetched again from here on, so the reload has something to succeed with.
  await page.unroute(script)
  await reload.click()
  await expect(page.getByText("显示 · DISPLAY")).toBeVisible()
})

/*
 * Looks at the time before the app's own script runs, when only the bare page can speak to the
 * visitor. The tests intercept that script, breaking it off or slowing it down, and count requests
 * to see that nothing is loaded too often or too early.
 */
import { expect, LIN, test } from "../support/app"

const APP_SCRIPT = "**/js/web/index-*.js"

test("a page whose script breaks off says so, and loads again on a press and once the network is back", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN })
  const asked: string[] = []
  await page.route(APP_SCRIPT, (route) => {
    asked.push(route.request().url())
    return route.abort()
  })
  await page.reload()
  const retry = page.getByRole("button", { name: "重试" })
  await expect(page.getByRole("alert")).toHaveText(/页面没有加载出来/)
  await retry.click()
  // One request is from the reload, the other from the press.
  await expect.poll(() => asked.length).toBe(2)
  await expect(retry).toBeVisible()
  await page.waitForTimeout(1_000)
  expect(asked, "loads nothing by itself").toHaveLength(2)

  await page.unroute(APP_SCRIPT)
  // Coming back online is the only prompt here: the test neither presses nor reloads.
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await expect(page.getByRole("tab").first()).toBeVisible()
})

test("on a thin line the page says that it is on its way, and neither fonts nor unopened screens follow", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN })
  const asked: string[] = []
  page.on("request", (request) => asked.push(request.url()))
  // The script waits for the notice, so the notice can't depend on the script.
  await page.route(APP_SCRIPT, async (route) => {
    await page.getByText("网络较慢，还在打开…").waitFor()
    await route.continue()
  })
  await page.reload()
  await expect(page.getByRole("tab").first()).toBeVisible()
  // On another line both have begun by then.
  await page.waitForTimeout(2_000)
  // Work put off until the browser is idle would have started by the time this resolves.
  await page.evaluate(() => new Promise((rest) => requestIdleCallback(() => rest(undefined))))
  expect(asked.filter((address) => /fonts|MeScreen/.test(address))).toEqual([])

  await page.evaluate("loadFontSheet()")
  // The fonts were held back, not given up: on request their sheet is loaded, and once.
  expect(asked.filter((address) => address.endsWith("/fonts.css"))).toHaveLength(1)
})

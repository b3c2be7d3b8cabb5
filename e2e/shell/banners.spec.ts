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
  await expect(tabs).toBeInViewport()
  await page.context().setOffline(false)
  await expect(banner).toHaveCount(0)
})

test("a page that stays open tells of a newer version, once that is certain", async ({ openApp }) => {
  const page = await openApp()
  await expect(page.getByTestId("login-plate")).toBeVisible()
  const banner = page.getByText("新版本已经上线")
  const answers = ["1.0.1", "1.0.0", "1.0.1", "1.0.1"]
  await page.route("**/web/version.json", (route) => route.fulfill({ json: { version: answers.shift() } }))
  await page.clock.install()
  await page.reload()
  await expect(page.getByTestId("login-plate")).toBeVisible()
  while (answers.length > 0) {
    await expect(banner).toHaveCount(0)
    const answered = page.waitForResponse("**/web/version.json")
    await page.clock.runFor(HALF_HOUR_MS)
    await answered
  }
  await expect(banner).toBeVisible()
  await page.getByRole("button", { name: "先不用" }).click()
  await expect(banner).toHaveCount(0)
})

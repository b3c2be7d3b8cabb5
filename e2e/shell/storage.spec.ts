/*
 * Checks that the app still works when the browser's storage fails it, either because it is full
 * or because touching it throws.
 */
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

test("with the browser's storage full, the member's own tab and the timetable are there all the same", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN, path: "settings" })
  await page.evaluate(() => {
    let filling = ""
    // The sizes halve from 4,194,304 down to 1, and each one that fits stays. With 6 characters
    // free, 4 and 2 would go in and 1 would fail, so in the end not one more fits.
    for (let size = 2 ** 22; size >= 1; size /= 2) {
      try {
        localStorage.setItem("filling", filling + "x".repeat(size))
        filling += "x".repeat(size)
      } catch {
        // Half as much may still fit.
      }
    }
  })
  await page.goto(page.url().replace(/settings$/, "me"))
  await waitUntilSettled(page)
  await expect(page.getByText("林舟").first()).toBeVisible()
  await page.goto(page.url().replace(/me$/, "schedule"))
  await expect(page.getByTestId("schedule-course").first()).toBeVisible()
})

test("where pages may store nothing, the app starts and signs in all the same", async ({
  browser,
  service,
}) => {
  const page = await (await browser.newContext()).newPage()
  // An init script runs before the page's own scripts on each load, so the app never gets to see
  // working storage.
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException("forbidden", "SecurityError")
    }
    for (const name of ["localStorage", "sessionStorage"]) {
      Object.defineProperty(window, name, { configurable: true, get: refuse })
    }
  })
  await page.goto(`${service.url}/web/`)
  await signInByPhone(page, service, LIN)
  await expect(page).toHaveURL(/\/web\/chat/)
  // This context was made by the test itself, so the test also has to close it.
  await page.context().close()
})

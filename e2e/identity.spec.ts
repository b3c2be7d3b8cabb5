/*
 * Lets 林舟's session end while one of the answers is still on its way, then signs in XU on the same
 * page and looks for remains. Both the screen and the browser's storage are searched, before and
 * after the late answer.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test, XU } from "./support/app"
import { signInByPhone } from "./support/signInByPhone"

const OF_LIN = "叠衣服" // What the people who write to Lin write about.

const storedTexts = (page: Page) =>
  page.evaluate(() => Object.values({ ...localStorage, ...sessionStorage }).join("\n"))

test("nothing of a member who left shows or stays for the next one, late answers included", async ({
  openApp,
  service,
}) => {
  await service.reset("invitations")
  const page = await openApp({ as: LIN })
  const inboxTab = page.getByRole("tab", { name: "收件" })
  await expect(inboxTab.getByText("3", { exact: true })).toBeVisible()
  await expect.poll(() => storedTexts(page)).toContain(OF_LIN)
  // The page must have joined its live channel before events are sent to it. The wait starts
  // together with the reload so as not to miss the request.
  await Promise.all([page.waitForResponse("**/api/pusher/auth"), page.reload()])
  await expect(inboxTab.getByText("3", { exact: true })).toBeVisible()

  // One answer for Lin is still on its way while another one ends the session.
  const inbox = { incoming: [{ id: "late", message: `${OF_LIN} late` }], outgoing: [], sys: [] }
  // Both faults must stand before the events, which make the page read these two lists. The 401
  // comes at once and the inbox three seconds later.
  await service.fail({ path: "/api/inbox", delayMs: 3_000, status: 200, body: inbox })
  await service.fail({ path: "/api/dm/list", status: 401 })
  await service.event(LIN, "inbox-new")
  await service.event(LIN, "dm-message")

  const lateAnswer = page.waitForResponse(async (answer) => (await answer.text()).includes("late"))
  await expect(page).toHaveURL(/\/sign-in$/)
  expect(await storedTexts(page)).not.toContain(OF_LIN)
  await signInByPhone(page, service, XU)
  await expect(inboxTab).toHaveText(/收件$/)
  await lateAnswer
  await page.waitForTimeout(3_500) // Longer than the cache takes to be saved.
  await expect(inboxTab).toHaveText(/收件$/)
  expect(await storedTexts(page)).not.toContain(OF_LIN)
})

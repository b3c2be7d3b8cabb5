/*
 * Measures the notices in a long inbox: the first one's appearance after a tap on their tab, then
 * the tasks of reading one and of scrolling through them. The timing and the scroll are those of
 * the long lists, fed with the object below.
 */
import { scrollThrough, tapAndTime } from "./lists.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/**
 * Has no more, so scrollThrough wheels downwards and looks for no button.
 */
const SEGMENT = {
  listId: "inbox-list",
  entry: "[data-testid^=inbox-notice-]",
  tap: (page) => page.getByRole("tab", { name: /通知/ }),
}

async function markOneRead(page) {
  await page.locator('[aria-label="看 TA ↓"]').first().click()
  await page.waitForTimeout(500)
}

/** How soon the first of 300 notices is drawn, and how smoothly one is read and all are scrolled through. */
export async function reportNotices(browser, service) {
  await service.control("POST", "reset", { scene: "long-inbox" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/inbox`)
  // Only waits for the tab; the click comes with tapAndTime.
  await SEGMENT.tap(page).waitFor()
  await page.waitForTimeout(2_500)
  const firstEntryMs = await tapAndTime(page, SEGMENT)
  await page.waitForTimeout(2_000)
  // Read and scroll are watched apart, so each has its own longest task.
  const reading = await watchPage(page, () => markOneRead(page))
  const scrolling = await watchPage(page, () => scrollThrough(page, SEGMENT))
  await context.close()
  console.log(
    `\n300 notices: the first after ${firstEntryMs.toFixed(0)} ms; reading one: longest task` +
      ` ${reading.longestTaskMs.toFixed(0)} ms; scrolling: longest task ${scrolling.longestTaskMs.toFixed(0)} ms,` +
      ` frames on time ${(scrolling.framesOnTime * 100).toFixed(1)} %`,
  )
}

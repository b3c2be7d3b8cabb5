import { tapAndTime } from "./lists.mjs"
import { measureLoads } from "./loads.mjs"
import { openPage } from "./page.mjs"
import { answerLongSchedule } from "./schedule.mjs"
import { watchPage } from "./watch.mjs"

const EVENTS = 200
const MOST_WHEEL_STEPS = 600
/** By then the tab's code has been fetched ahead, and the device's copy of the data is written. */
const REST_MS = 4_000

/** The local storage of a member who has seen the long catalog and the long schedule. */
async function recordsAfterBrowsing(page, service) {
  await answerLongSchedule(page)
  for (const [path, testId] of [
    ["schedule", "schedule-course"],
    ["activities", "hub-entries"],
  ]) {
    await page.goto(`${service.url}/web/${path}`)
    await page.getByTestId(testId).first().waitFor()
    await page.waitForTimeout(REST_MS)
  }
  return page.evaluate(() => ({ ...localStorage }))
}

async function scrollUntil(page, target) {
  await page.mouse.move(200, 500)
  for (let step = 0; !(await target.count()); step++) {
    if (step === MOST_WHEEL_STEPS) throw new Error("The catalog's last row was never drawn")
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(40)
  }
}

/** The Explore tab with 200 events under the entry panel, and what they and the schedule cost at the next start. */
export async function reportActivities(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  const records = await service.sessionRecords()
  const { context, page } = await openPage(browser, { records, slowdown: 1 })
  // The service's own events come first, so that they can be marked; copies of them fill the catalog up.
  await page.route("**/api/activities", async (route) => {
    const own = (await (await route.fetch()).json()).activities
    const activities = Array.from(
      { length: EVENTS },
      (_, index) => own[index] ?? { ...own[index % own.length], id: `copy-${index}` },
    )
    await route.fulfill({ json: { ok: true, activities } })
  })
  const cached = await recordsAfterBrowsing(page, service)

  await page.goto(`${service.url}/web/`)
  await page.waitForTimeout(REST_MS)
  const tap = () => page.getByRole("tab", { name: "逛", exact: true })
  const drawnMs = await tapAndTime(page, { tap, entry: "[data-testid=hub-entries]" })
  const toggle = page.locator("[data-testid^=activity-commitment-toggle]").first()
  await toggle.scrollIntoViewIfNeeded()
  await page.waitForTimeout(1_000)
  const marking = await watchPage(page, async () => {
    await toggle.click()
    await page.waitForTimeout(1_000)
  })
  const lastRow = page.locator(`[data-testid=activity-row-tolva\\:activity\\:copy-${EVENTS - 1}]`)
  const scrolling = await watchPage(page, () => scrollUntil(page, lastRow))
  await context.close()

  const chat = { url: `${service.url}/web/`, selector: "textarea:not([readonly])" }
  const [bare, laden] = await measureLoads(
    browser,
    [
      { ...chat, records },
      { ...chat, records: cached },
    ],
    { slowdown: 1, runs: 5 },
  )
  console.log(
    `\nExplore tab with ${EVENTS} events: drawn after ${drawnMs.toFixed(0)} ms, longest task` +
      ` ${scrolling.longestTaskMs.toFixed(0)} ms scrolling and ${marking.longestTaskMs.toFixed(0)} ms marking;` +
      ` start-up with it and the schedule cached ${(laden.usableMs / bare.usableMs).toFixed(2)}x`,
  )
}

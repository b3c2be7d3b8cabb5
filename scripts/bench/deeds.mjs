/*
 * Times how soon a deed's card is drawn after a tap on a shout that links to it, then finds the
 * longest task during a run of filter changes. The shout is made up here and served in place of
 * the service's open shouts, so the route has to stand before the channel page loads. The filters
 * are pressed on the screen that the tap opened.
 */
import { tapAndTime } from "./lists.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const DEED = "both-capsule-open-witness"

/**
 * The order matters: each group is narrowed first, and its last press is its ALL, so the run ends
 * with every group back at ALL.
 */
const FILTERS = [
  "deeds-cat-sport",
  "deeds-seg-ZUR",
  "deeds-cat-season",
  "deeds-seg-DOD",
  "deeds-cat-ALL",
  "deeds-mode-filter-solo",
  "deeds-radius-filter-city_half_day",
  "deeds-seg-ALL",
  "deeds-mode-filter-ALL",
  "deeds-radius-filter-ALL",
]

/** The last station of the last chain, opened for the first time from a shout's card; then ten changes of filter. */
export async function reportDeeds(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  // Its contextId is the same DEED that the timed selector below waits for.
  const shout = {
    id: "s1",
    type: "find",
    status: "open",
    body: "一起拆信",
    contextType: "deed",
    contextId: DEED,
  }
  await page.route("**/api/shouts?scope=open*", (route) => route.fulfill({ json: { items: [shout] } }))
  await page.goto(`${service.url}/web/channel`)
  const tap = () => page.locator('[aria-label^="回到这条广播"]')
  await tap().waitFor()
  await page.waitForTimeout(3_000)

  const inViewMs = await tapAndTime(page, { tap, entry: `[data-testid=deed-card-${DEED}]` })
  await page.waitForTimeout(1_000)
  const { longestTaskMs } = await watchPage(page, async () => {
    for (const filter of FILTERS) {
      await page.locator(`[data-testid=${filter}]`).click()
      await page.waitForTimeout(300)
    }
  })
  await context.close()
  console.log(
    `\nA link to a deed: its card after ${inViewMs.toFixed(0)} ms; ten changes of filter: longest task ${longestTaskMs.toFixed(0)} ms`,
  )
}

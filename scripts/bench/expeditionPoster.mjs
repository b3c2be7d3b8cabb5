import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** `SAMPLE_GAMES.settled` of the local service. */
const SETTLED_GAME = "e8a25b37-c409-4d71-a6e0-94f1b7c5d804"
const SCRIPT = "**/ExpeditionReportScreen-*.js"

/** An expedition's report, from its opening to the download of its poster. */
export async function reportExpeditionPoster(browser, service) {
  await service.control("POST", "reset", { scene: "landmarks" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })

  // The report's script is held back until the app has started, so that only the report's own work is counted.
  const held = []
  await page.route(SCRIPT, (route) => held.push(route))
  const isAskedFor = page.waitForRequest(SCRIPT)
  await page.goto(`${service.url}/web/expedition/report?id=${SETTLED_GAME}`, {
    waitUntil: "domcontentloaded",
  })
  await isAskedFor
  await page.waitForTimeout(2_000)

  let wholeMs
  const { longestTaskMs } = await watchPage(page, async () => {
    const openedAt = performance.now()
    await Promise.all(held.map((route) => route.continue()))
    await Promise.all([
      page.waitForEvent("download"),
      page.locator('[aria-label="保存海报"]:enabled').click(),
    ])
    wholeMs = performance.now() - openedAt
  })
  await context.close()
  console.log(
    `\nAn expedition's report: ${wholeMs.toFixed(0)} ms from opening to the saved poster,` +
      ` longest task ${longestTaskMs.toFixed(0)} ms`,
  )
}

import { tapAndTime } from "./lists.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const WHEEL_STEPS = 20

/** Runs inside the page: every poster ends as the PNG of a canvas. */
function countPaintings() {
  globalThis.__paintings = 0
  const { toBlob } = HTMLCanvasElement.prototype
  HTMLCanvasElement.prototype.toBlob = function (...options) {
    globalThis.__paintings++
    return toBlob.apply(this, options)
  }
}

/** The Me tab of a member who has finished all tests, from the tap on it down to its end. */
export async function reportMeTab(browser, service) {
  await service.control("POST", "reset", { scene: ["default", "full-atlas"] })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.addInitScript(countPaintings)
  await page.goto(`${service.url}/web/`)
  const tap = () => page.getByRole("tab", { name: "我", exact: true })
  await tap().waitFor()
  await page.waitForTimeout(4_000) // Its code has been fetched ahead by then.

  let dossierMs
  const { longestTaskMs } = await watchPage(page, async () => {
    dossierMs = await tapAndTime(page, { tap, entry: "[data-testid=me-dossier]" })
    await page.waitForTimeout(1_000)
    await page.mouse.move(200, 400)
    for (let step = 0; step < WHEEL_STEPS; step++) {
      await page.mouse.wheel(0, 300)
      await page.waitForTimeout(40)
    }
  })
  const paintings = await page.evaluate(() => globalThis.__paintings)
  await context.close()
  console.log(
    `\nThe Me tab with 44 results: dossier after ${dossierMs.toFixed(0)} ms, longest task` +
      ` ${longestTaskMs.toFixed(0)} ms, ${paintings} posters painted before a press`,
  )
}

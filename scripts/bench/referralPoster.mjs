/*
 * Times one run from the click that opens a referral's share image to the browser's download
 * event, and prints it beside the longest task seen meanwhile. The scene is reset before the page
 * opens, and a pause keeps the loading out of the watched stretch.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** A referral's poster, from the tap that opens it to its saved file. */
export async function reportReferralPoster(browser, service) {
  await service.control("POST", "reset", { scene: "referrals" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/referrals/ref-robot-lab`)
  const open = page.locator('[aria-label="生成这条内推的分享图"]')
  await open.waitFor()
  await page.waitForTimeout(2_000)
  let tookMs = 0
  const { longestTaskMs } = await watchPage(page, async () => {
    const startedAt = performance.now()
    await open.click()
    // Matches only once the button is no longer disabled, so the click below waits until then.
    const save = page.locator('[aria-label="保存内推分享图"]:not([aria-disabled="true"])')
    // The wait begins before the click, or a quick download could pass unseen.
    await Promise.all([page.waitForEvent("download"), save.click()])
    tookMs = performance.now() - startedAt
  })
  await context.close()
  console.log(
    `\nA referral's poster, from opening to the saved file: ${tookMs.toFixed(0)} ms,` +
      ` longest task ${longestTaskMs.toFixed(0)} ms`,
  )
}

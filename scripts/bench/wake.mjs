import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const READS = [
  ...["echo", "inbox", "dm/list", "me/deed-checkins", "me/actions"],
  ...["weekly-bottle", "berth", "probe", "opinion/today", "undertow/posts"],
]
const APART_MS = 100

/** The cards of today's wake arrive within a second, on a home that is otherwise whole. */
export async function reportWake(browser, service) {
  for (const slowdown of [1, 4]) {
    await service.control("POST", "reset", { scene: "full-wake" })
    const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown })
    let release
    const released = new Promise((resolve) => {
      release = resolve
    })
    for (const [index, read] of READS.entries()) {
      await page.route(new RegExp(`/api/${read}(\\?|$)`), async (route) => {
        await released
        setTimeout(() => route.continue().catch(() => {}), index * APART_MS)
      })
    }
    await page.goto(`${service.url}/web/chat`)
    await page.getByTestId("today-wake-flow").scrollIntoViewIfNeeded()
    await page.waitForTimeout(1_000)

    const { longestTaskMs } = await watchPage(page, async () => {
      release()
      await page.getByTestId("today-wake-card-undertow").waitFor()
      await page.waitForTimeout(500)
    })
    await context.close()
    console.log(
      `Today's wake, its cards arriving, slowed ${slowdown}×: longest task ${longestTaskMs.toFixed(0)} ms`,
    )
  }
}

/** From the tap on an option of the day's question to the preview of its poster. */
export async function reportDailyAnswer(browser, service) {
  await service.control("POST", "reset", { scene: "full-wake" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/chat`)
  const option = page.getByRole("button", { name: "做一件在乎的事" })
  await option.scrollIntoViewIfNeeded()
  await page.waitForTimeout(1_000)

  // Found by plain selectors: a search by role runs in the page, and would be the longest task itself.
  const target = await option.elementHandle()
  const { longestTaskMs } = await watchPage(page, async () => {
    await target.click()
    await page.waitForSelector('[aria-label="生成今日一题分享图"]:not([aria-disabled=true])')
    await page.waitForTimeout(300)
  })
  await context.close()
  console.log(
    `The day's question, from the answer to its poster: longest task ${longestTaskMs.toFixed(0)} ms`,
  )
}

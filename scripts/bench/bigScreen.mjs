import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const POLLS = 600
const WARMED_UP = 20
/** About as on the night: a slide stays 8 s, and a poll comes every 3. */
const POLLS_A_SLIDE = 3

/** The hall's screen with 8 lots and 6 messages. Half an hour of polls, hurried along by its own buttons. */
export async function reportBigScreen(browser, service) {
  await service.control("POST", "reset", { scene: "gala-live" })
  const records = { ...(await service.sessionRecords()), kq_gala_pass_v1: "同舟共济" }
  const { context, page, devtools } = await openPage(browser, { records, slowdown: 1 })
  await page.setViewportSize({ width: 1920, height: 1080 })
  await page.goto(`${service.url}/web/gala?screen=1`)
  await page.waitForSelector('[aria-label="切换到第 19 屏"]')

  const press = (label) =>
    page.evaluate((name) => document.querySelector(`[aria-label="${name}"]`).click(), label)
  async function poll(times) {
    for (let done = 1; done <= times; done++) {
      await Promise.all([page.waitForResponse(/live-feed/), press("立即同步现场数据")])
      if (done % POLLS_A_SLIDE === 0) await press("下一屏")
    }
  }
  async function heapMb() {
    await devtools.send("HeapProfiler.collectGarbage")
    return (await devtools.send("Runtime.getHeapUsage")).usedSize / 2 ** 20
  }

  await poll(WARMED_UP)
  const early = await heapMb()
  const { longestTaskMs } = await watchPage(page, () => poll(POLLS - WARMED_UP))
  const late = await heapMb()
  await context.close()
  console.log(
    `The big screen over ${POLLS} polls: longest task ${longestTaskMs.toFixed(0)} ms, heap ${late.toFixed(1)} MB, ${(late / early).toFixed(2)} times that after ${WARMED_UP}`,
  )
}

/*
 * Scrolls a timeline by wheel and asks for older events as it goes, until the text that marks its
 * beginning shows. The paging is part of the watched work, so the figures cover both the scrolling
 * and the drawing of newly loaded events.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const MOST_WHEEL_STEPS = 600

async function pageToEnd(page) {
  const { x, y, width, height } = await page.getByTestId("trajectory-list").boundingBox()
  for (let step = 0; step < MOST_WHEEL_STEPS; step++) {
    await page.mouse.move(x + width / 2, y + height / 2)
    await page.mouse.wheel(0, 600)
    await page.waitForTimeout(40)
    // Only steps 4, 9, 14 and so on go further, which keeps the checks from weighing on each wheel
    // turn.
    if (step % 5 < 4) continue
    if (await page.getByText("到这儿就是起点了").isVisible()) return
    // Clicks at once if the button is there and does nothing if it isn't, where a locator's own
    // click would wait for it.
    await page.getByText("看更早的 ↓").evaluateAll(([button]) => button?.click())
  }
  throw new Error("The timeline never reached its beginning.")
}

/** How smoothly a timeline of 1,000 events is paged and scrolled to its end. */
export async function reportTimeline(browser, service) {
  await service.control("POST", "reset", { scene: "long-trajectory" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/trajectory`)
  await page.getByText("已载入 30 条").waitFor()
  await page.waitForTimeout(2_000)
  const { longestTaskMs, framesOnTime } = await watchPage(page, () => pageToEnd(page))
  await context.close()
  console.log(
    `\nA timeline of 1,000 events, paged to its end: longest task ${longestTaskMs.toFixed(0)} ms,` +
      ` frames on time ${(framesOnTime * 100).toFixed(1)} %`,
  )
}

/*
 * Measures two campus guides at a phone's and a desktop's width, each in a fresh browser context.
 * A guide is opened twice from the same link, and the second opening is the one that is timed. The
 * watched part follows on the opened guide: a rest, a scroll to the foot, then a tap on a place
 * and on the map's variant. A guide supplies its link's key and the control to tap.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const WIDTHS = [390, 1_280]
/**
 * At 400 pixels a step this allows 80,000 pixels before the scroll gives up with an error.
 */
const MOST_WHEEL_STEPS = 200

const GUIDES = [
  {
    key: "spots",
    name: "canteens",
    target: (page) => page.getByTestId("campus-food-map").getByRole("button", { name: /^\d+ 融园$/ }),
  },
  { key: "walk", name: "walks", target: (page) => page.getByTestId("walk-route-picker-zur-classic") },
]

/** Runs inside the page: from a tap on the link to the frame after the next guide's selector is drawn. */
const timeOpening = (link) =>
  new Promise((resolve) => {
    // Counted, not just looked for, because the screen that holds the link may have a selector
    // too; one more than before means that the next guide has drawn its own.
    const selectors = () => document.querySelectorAll('[data-testid="campus-selector"]').length
    const before = selectors()
    const start = performance.now()
    const look = () =>
      selectors() > before
        ? setTimeout(() => resolve(performance.now() - start))
        : requestAnimationFrame(look)
    link.click()
    requestAnimationFrame(look)
  })

async function scrollToEnd(page) {
  const { width, height } = page.viewportSize()
  const foot = page.getByTestId("partner-scene-links-bottom").last()
  await page.mouse.move(width / 3, height - 60)
  for (let step = 0; step < MOST_WHEEL_STEPS; step++) {
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(40)
    // The foot is looked up on every fifth step, which keeps such queries few during the
    // measurement. Its top edge inside the viewport counts as the end.
    if (step % 5 === 4 && (await foot.boundingBox()).y < height) return
  }
  throw new Error("The guide never showed its foot.")
}

async function measureGuide(browser, service, { key, target }, width) {
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.setViewportSize({ width, height: 844 })
  await page.goto(`${service.url}/web/music-spots?campus=ZUR`)
  const link = page.getByTestId(`scene-link-${key}`).first()
  // The first opening fetches the guide's code.
  await link.evaluate(timeOpening)
  await page.goBack()
  await page.waitForTimeout(1_500)
  // The locator finds the link anew after the return, and evaluate waits for the promise that
  // timeOpening gives.
  const openedMs = await link.evaluate(timeOpening)
  const smoothness = await watchPage(page, async () => {
    await page.waitForTimeout(1_000)
    await scrollToEnd(page)
    for (const control of [target(page), page.getByRole("tab", { name: "切换到手绘图" }).first()]) {
      await control.click()
      await page.waitForTimeout(1_000)
    }
  })
  await context.close()
  return { openedMs, ...smoothness }
}

/** The two heaviest campus guides: opened, scrolled to the end, a place tapped and the map's variant switched. */
export async function reportGuides(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  console.log("\nCampus guides on ZUR, opened with their code loaded")
  for (const guide of GUIDES) {
    for (const width of WIDTHS) {
      const { openedMs, longestTaskMs, framesOnTime } = await measureGuide(browser, service, guide, width)
      console.log(
        `${`${guide.name} at ${width} px`.padEnd(22)}hero ${openedMs.toFixed(0)} ms, then longest task` +
          ` ${longestTaskMs.toFixed(0)} ms, frames on time ${(framesOnTime * 100).toFixed(1)} %`,
      )
    }
  }
}

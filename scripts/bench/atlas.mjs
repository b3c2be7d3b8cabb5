/*
 * Opens the atlas in a fresh page, counts the distinct poster backgrounds it requests before any
 * scrolling, then wheels to the last card while the page is watched.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/**
 * With a pause of 40 ms after each step, this gives up after at least 16 seconds.
 */
const MOST_WHEEL_STEPS = 400

async function scrollToEnd(page) {
  const list = page.getByTestId("atlas-list")
  const lastCard = page.getByTestId("captain-wall-card-08")
  const { x, y, width, height } = await list.boundingBox()
  // Wheel events go to whatever lies under the pointer, so it must rest on the list first.
  await page.mouse.move(x + width / 2, y + height / 2)
  for (let step = 0; step < MOST_WHEEL_STEPS; step++) {
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(40)
    // Looks only at every fifth step, to disturb the page less while it is timed; the last step,
    // 399, is still checked.
    if (step % 5 === 4 && (await lastCard.count()) > 0) return page.waitForTimeout(500)
  }
  throw new Error("The atlas never showed its last card.")
}

/** The atlas of a member who has finished all tests: what it fetches at rest, and how smoothly it scrolls. */
export async function reportAtlas(browser, service) {
  await service.control("POST", "reset", { scene: "full-atlas" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  const backgrounds = new Set()
  page.on("request", (request) => {
    if (request.url().includes("/native-profile-posters/")) backgrounds.add(request.url())
  })
  await page.goto(`${service.url}/web/profile-burst`)
  await page.getByText("所有人格卡已点亮").waitFor()
  await page.waitForTimeout(2_000)
  // The number is taken now because the set goes on growing during the scroll.
  const fetchedAtRest = backgrounds.size
  const { longestTaskMs, framesOnTime } = await watchPage(page, () => scrollToEnd(page))
  await context.close()
  console.log(
    `\nThe atlas with 44 results: ${fetchedAtRest} backgrounds before the first scroll; scrolled to its end,` +
      ` longest task ${longestTaskMs.toFixed(0)} ms, frames on time ${(framesOnTime * 100).toFixed(1)} %`,
  )
}

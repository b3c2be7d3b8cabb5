/*
 * Scrolls a long wall of posts to its last card, then presses a button on that card, and watches
 * the two apart. The scrolling is written for any list with a known last card, and the referral
 * wall's measurement uses it too. It gives up with an error, so an unfinished scroll never yields
 * a figure.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/**
 * With 40 ms after each step, at least a minute of scrolling before it gives up.
 */
const MOST_WHEEL_STEPS = 1_500

export async function pageToEnd(page, list, lastCard) {
  const { x, y, width, height } = await list.boundingBox()
  await page.mouse.move(x + width / 2, y + height / 2)
  for (let step = 0; step < MOST_WHEEL_STEPS; step++) {
    await page.mouse.wheel(0, 600)
    await page.waitForTimeout(40)
    // Looked up on every fifth step only. A card counts as visible once it is laid out, even below
    // the viewport's edge.
    if (step % 5 === 4 && (await lastCard.isVisible())) return
  }
  throw new Error("The wall never reached its end.")
}

/** The pill is disabled until every page has been read anew. */
async function sayMeToo(card) {
  await card.locator('[aria-label="我也是"]').click()
  // The label gains its count of 1, and both that and the enabled state must hold before the work
  // counts as done.
  await card.locator('[aria-label="我也是 1"]:not([aria-disabled="true"])').waitFor()
}

/** How smoothly a wall of 600 posts is paged to its end, and takes a me-too there. */
export async function reportWall(browser, service) {
  await service.control("POST", "reset", { scene: "long-wall" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/undertow`)
  await page.getByTestId("undertow-card-long-1").waitFor()
  await page.waitForTimeout(2_000)
  const lastCard = page.getByTestId("undertow-card-long-600")
  const scrolling = await watchPage(page, () => pageToEnd(page, page.getByTestId("undertow-wall"), lastCard))
  // Brings the card into view before the second watch, so that this scroll isn't counted with the
  // me-too.
  await lastCard.scrollIntoViewIfNeeded()
  await page.waitForTimeout(1_000)
  const meToo = await watchPage(page, () => sayMeToo(lastCard))
  await context.close()
  console.log(
    `\nA wall of 600 posts, paged to its end: longest task ${scrolling.longestTaskMs.toFixed(0)} ms,` +
      ` frames on time ${(scrolling.framesOnTime * 100).toFixed(1)} %;` +
      ` a me-too on the last card with its reload: longest task ${meToo.longestTaskMs.toFixed(0)} ms`,
  )
}

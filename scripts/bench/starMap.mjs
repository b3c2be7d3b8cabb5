/*
 * Measures the relationship graph in three states on one page: script time while nothing is
 * touched, then smoothness under a drag and under the wheel. The graph's data comes from the
 * service, with its relationships cut to a fixed number on the way. The resting figure is taken
 * first, because watching frames adds script of its own that keeps running afterwards.
 */
import { ms, percent } from "./figures.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const RELATIONSHIPS = 40
const WORK_MS = 5_000
const REST_MS = 3_000

/** Calls `step` with the time gone by, as often as the page takes it. */
async function keepAt(step) {
  // Each step is awaited before the next, so a slow page gets fewer of them, and the last may end
  // a little after the time is up.
  for (const start = Date.now(); Date.now() - start < WORK_MS; ) await step(Date.now() - start)
}

async function dragStar(page) {
  const star = page.locator('[data-testid^="gala-chain-node-"]').first()
  const { x, y, width, height } = await star.boundingBox()
  await page.mouse.move(x + width / 2, y + height / 2)
  await page.mouse.down()
  // A circle of radius 50 around a point 70 below the box's top left corner. It starts at the
  // circle's top, 20 below the corner, and one turn takes about 1.9 s.
  await keepAt((at) => page.mouse.move(x + 50 * Math.sin(at / 300), y + 70 - 50 * Math.cos(at / 300)))
  await page.mouse.up()
}

/**
 * Turns the wheel one way for a second and back for the next. The pointer isn't moved here: it
 * stays where the drag left it.
 */
const zoomInAndOut = (page) => keepAt((at) => page.mouse.wheel(0, at % 2_000 < 1_000 ? -12 : 12))

/**
 * The metric is a running total in seconds, so only the difference of two readings tells of a
 * stretch of time.
 */
async function scriptMs(devtools) {
  const { metrics } = await devtools.send("Performance.getMetrics")
  return metrics.find(({ name }) => name === "ScriptDuration").value * 1_000
}

/** The relationship graph with 176 guests and 40 relationships: at rest, with a star dragged, and zoomed. */
export async function reportStarMap(browser, service) {
  await service.control("POST", "reset", { scene: "gala-full" })
  const records = { ...(await service.sessionRecords()), kq_gala_pass_v1: "同舟共济" }
  const { context, page, devtools } = await openPage(browser, { records, slowdown: 1 })
  // Set before the page is opened, so that its first answer is already cut; the text awaited below
  // shows the same number.
  await page.route("**/api/gala/me*", async (route) => {
    const me = await (await route.fetch()).json()
    await route.fulfill({ json: { ...me, edges: me.edges.slice(0, RELATIONSHIPS) } })
  })
  await page.goto(`${service.url}/web/gala`)
  await page.getByText(`${RELATIONSHIPS} 条真实星链`).waitFor()
  await page.waitForTimeout(2_000)
  // Mouse positions count from the viewport's corner, so the canvas has to be in sight before a
  // star is dragged.
  await page
    .getByTestId("gala-relationship-canvas")
    .evaluate((canvas) => canvas.scrollIntoView({ block: "center" }))
  await page.waitForTimeout(500)

  // Before the frames are watched, which itself runs script on each.
  await devtools.send("Performance.enable")
  const before = await scriptMs(devtools)
  await page.waitForTimeout(REST_MS)
  console.log(
    `\nThe star map at rest: script in ${REST_MS / 1_000} s${ms((await scriptMs(devtools)) - before)}`,
  )

  for (const [name, work] of Object.entries({ "a star dragged": dragStar, "the map zoomed": zoomInAndOut })) {
    const { longestTaskMs, framesOnTime } = await watchPage(page, () => work(page))
    console.log(`${name}: longest task${ms(longestTaskMs)}, frames on time ${percent(framesOnTime)}`)
  }
  await context.close()
}

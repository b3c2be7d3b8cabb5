/*
 * Takes three figures from one page, in an order that matters: the timed opening of the wall, then
 * the scroll from its first card to its last, then typing into the form that opens above it. Each
 * stretch is watched on its own, with a pause before it so that work left from the step before is
 * not counted.
 */
import { ms, percent } from "./figures.mjs"
import { tapAndTime } from "./lists.mjs"
import { openPage } from "./page.mjs"
import { pageToEnd } from "./wall.mjs"
import { watchPage } from "./watch.mjs"

/**
 * Seven characters 29 times make 203, cut to the 200 that the printed line names.
 */
const NOTE = "写一句岗位说明".repeat(29).slice(0, 200)

const entrance = (page) => page.getByText("校友内推", { exact: true }).first()

/** How a wall of 300 referrals in four columns opens, scrolls to its end, and takes a note typed above it. */
export async function reportReferralWall(browser, service) {
  await service.control("POST", "reset", { scene: "long-referral-wall" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.setViewportSize({ width: 1280, height: 900 })
  await page.goto(`${service.url}/web/chat`)
  // Opens the wall once and goes back, so that the tap timed below is a second visit.
  await entrance(page).click()
  await page.getByTestId("referral-wall-card-long-1").waitFor()
  await page.goBack()
  await page.waitForTimeout(2_000)

  const firstCardMs = await tapAndTime(page, {
    tap: entrance,
    entry: "[data-testid=referral-wall-card-long-1]",
  })
  await page.waitForTimeout(1_000)
  const wall = page.getByTestId("referral-wall")
  const scrolling = await watchPage(page, () =>
    pageToEnd(page, wall, page.getByTestId("referral-wall-card-long-300")),
  )
  await page.getByRole("button", { name: "发布内推" }).click()
  // The keys go to whatever has the focus, so the field is clicked first.
  await page.getByPlaceholder(/选填/).click()
  await page.waitForTimeout(1_000)
  const typing = await watchPage(page, () => page.keyboard.type(NOTE, { delay: 30 }))
  await context.close()
  console.log(
    `\nA wall of 300 referrals: first card ${ms(firstCardMs)};` +
      ` scrolled to its end: longest task ${ms(scrolling.longestTaskMs)}, frames on time ${percent(scrolling.framesOnTime)};` +
      ` 200 characters typed: longest task ${ms(typing.longestTaskMs)}`,
  )
}

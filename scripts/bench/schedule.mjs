/*
 * Answers the timetable request inside the browser with made-up courses, so the size of the data
 * doesn't depend on the service. It then clicks through three departments and prints the longest
 * task over all three.
 */
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const DEPARTMENTS = 25
const COURSES_EACH = 120

/**
 * Passed to Array.from as its mapper, which is why the first parameter goes unused and units count
 * from 0.
 */
const department = (_, unit) => ({
  key: `unit-${unit}`,
  name: `院系${unit}`,
  count: COURSES_EACH,
  courses: Array.from({ length: COURSES_EACH }, (_, line) => ({
    name: `课程 ${unit}-${line}`,
    credits: 3,
    level: "本科",
    category: "专业必修",
    slots: "周二 3-4 节；周四 1-2 节",
    teachers: "闻松岚",
    note: "需先修本系的基础课，第一周随堂分组。",
  })),
})

const total = DEPARTMENTS * COURSES_EACH

/**
 * Must be awaited before the page is opened, or the first request could slip past the route.
 */
export const answerLongSchedule = (page) =>
  page.route("**/api/schedule", (route) =>
    route.fulfill({ json: { total, units: Array.from({ length: DEPARTMENTS }, department) } }),
  )

/** A timetable of 3,000 courses, in which one full department after another is chosen. */
export async function reportSchedule(browser, service) {
  const { context, page } = await openPage(browser, { slowdown: 1 })
  await answerLongSchedule(page)
  await page.goto(`${service.url}/web/schedule`)
  // Waits for the 120th course, which means that a full department is drawn.
  await page
    .getByTestId("schedule-course")
    .nth(COURSES_EACH - 1)
    .waitFor()
  const { longestTaskMs } = await watchPage(page, async () => {
    for (const unit of [1, 2, 3]) {
      await page.locator(`[aria-label="院系${unit} ${COURSES_EACH}"]`).click()
      // Within the watched work, so that what a click sets off is counted before the next one.
      await page.waitForTimeout(1_000)
    }
  })
  await context.close()
  console.log(
    `\nSchedule of ${total} courses, choosing a department of ${COURSES_EACH}: longest task ${longestTaskMs.toFixed(0)} ms`,
  )
}

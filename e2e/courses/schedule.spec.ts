/*
 * Browses the timetable as a visitor, switches to another school and department, and opens a
 * course from there.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, test } from "../support/app"

test("a visitor browses both timetables, finds a long department cut short, and opens a course", async ({
  openApp,
}) => {
  const page = await openApp({ path: "schedule" })
  const cards = page.getByTestId("schedule-course")
  await expect(cards.first()).toContainText("数据结构")
  await expectAccessible(page, "schedule")

  await page.getByRole("tab", { name: /北大/ }).click()
  await page.getByRole("radio", { name: /^外国语学院/ }).click()
  await expect(cards).toHaveCount(120)
  // The total may be anything from 120 to 129, but no more than 120 cards are drawn.
  await expect(page.getByText(/^本系共 12\d 门 · 已列前 120 门/)).toBeVisible()
  await cards.last().click()
  await expect(page).toHaveURL(/course-detail\?.*from=schedule/)
})

/*
 * Opens the course directory without signing in, once plainly and once with the parameters of a
 * relay, and checks which course is offered and what address a tap leads to.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, test } from "../support/app"

test("a visitor narrows the directory and opens a course", async ({ openApp }) => {
  const page = await openApp({ path: "courses" })
  await expect(page.getByRole("button", { name: "全部 18" })).toBeVisible()
  await expectAccessible(page, "course directory", { spokenNames: /查看课程详情$/ })

  await page.getByRole("button", { name: "北大 2" }).click()
  await page.getByLabel("搜索课程").fill("战略")
  // Playwright refuses to click when several elements match, so the school and the word together
  // must leave a single course.
  await page.getByRole("button", { name: /查看课程详情$/ }).click()
  await expect(page).toHaveURL(/course-detail\?.*dod-guang/)
})

test("who browses on during a relay finds its course first, and opens it only by a tap", async ({
  openApp,
}) => {
  const page = await openApp({ path: "courses?from=vexo&c=relay&item=vexo:course:OPS&browse=1" })
  await expect(page.getByRole("button", { name: /查看课程详情$/ }).first()).toContainText(
    /你要找的课.*运营管理/,
  )
  await expect(page.getByText("正在浏览其他课程")).toBeVisible()

  await page.getByRole("button", { name: "打开运营管理" }).click()
  // Opened from a relay, the course keeps the goal in its address.
  await expect(page).toHaveURL(/course-detail\?.*relayGoal=study_together/)
})

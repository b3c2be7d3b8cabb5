/*
 * Takes one signed-in member through the course history page: adding a suggested course, attaching
 * a place with a tip, then deleting two courses. The steps build on each other, so the counts hold
 * only from the scene reset at the start.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { tapTwice } from "../support/tapTwice"

test("a member confirms a suggested course, adds a place and deletes courses, one a press", async ({
  openApp,
  service,
}) => {
  await service.reset("course-histories")
  const page = await openApp({ as: LIN, path: "course-history" })
  const button = (name: string) => page.getByRole("button", { name, exact: true })
  await button("加入履历").first().click()
  await expect(page.getByText("3 门")).toBeVisible()
  await expect(button("加入履历")).toHaveCount(1)

  await button("添加一个点位").click()
  await page.getByLabel("地点名 *").fill("老馆二层")
  await page.getByLabel("一句 tip").fill("早".repeat(501))
  await expectAccessible(page, "course history", { spokenNames: /^保存点位$/ })
  await button("保存点位").click()
  await expect(page.getByText(`「${"早".repeat(500)}」`)).toBeVisible()

  // Two taps may delete one course only: 3 less this one and the next leaves 1.
  await tapTwice(button("删除 创办新企业"))
  await button("删除 管理经济学").click()
  await expect(button("加入履历")).toHaveCount(2)
  await expect(page.getByText("1 门")).toBeVisible()
})

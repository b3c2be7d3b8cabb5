/*
 * Follows a visitor from the list of course reviews into one course's figures and back, checking
 * both screens for accessibility.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, test } from "../support/app"

test("a visitor reads the reviews and opens one course's figures", async ({ openApp }) => {
  const page = await openApp({ path: "profs" })
  await expect(page.getByText(/^\d+ 条同学投稿 · 14 门课/)).toBeVisible()
  await expectAccessible(page, "course reviews", { spokenNames: / · 推荐度 / })

  await page.getByRole("button", { name: "光华战略沟通 · 推荐度 89%" }).click()
  await expect(page).toHaveURL(/review-detail/)
  // The figures must outlast a reload. They also agree with the button pressed: 41 of 46 is 89%.
  await page.reload()
  await expect(page.getByText("同学投稿样本 46 条 · 推荐 41 人 / 不推荐 5 人")).toBeVisible()
  await expectAccessible(page, "review detail")

  await page.getByRole("button", { name: "返回" }).click()
  await expect(page.getByRole("heading", { name: "样本较充分" })).toBeVisible()
})

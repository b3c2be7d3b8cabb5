/*
 * Reads the guide for new students at a very large text size, with accessibility checks on both
 * the school's page and a topic. Choosing another school changes the number of sections from 8 to
 * 6, which is how the test tells after going back that the choice has held. The last topic is
 * reloaded, so it must open from its address alone.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"

test("a new student reads a topic of their school, and finds the school still chosen afterwards", {
  tag: "@road",
}, async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "freshman", textSize: "xl" })
  await expect(page.getByText(/^zu · 8 个分区/)).toBeVisible()
  await page.getByRole("tab", { name: "北大" }).click()
  await expectAccessible(page, "the guide for new students")

  await page.getByRole("button", { name: /^社团组织/ }).click()
  await expect(page.getByRole("heading", { name: "行业俱乐部" })).toBeVisible()
  await expect(page.getByText(/^⚠️ 各组织每年换届/)).toBeVisible()
  await expectAccessible(page, "a topic of the guide")
  await page.getByRole("button", { name: "返回" }).click()
  await expect(page.getByText(/^北大 · 6 个分区/)).toBeVisible()

  await page.getByRole("button", { name: /^系统工具/ }).click()
  await page.getByRole("heading", { name: "往后的日子" }).waitFor()
  await page.reload()
  await expect(page.getByRole("heading", { name: "往后的日子" })).toBeVisible()
})

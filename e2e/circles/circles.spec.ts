/*
 * Visits the search tab, the cohorts and the chart, and checks on each that a failed request is
 * told apart from an empty result. The service is made to fail first, then the page's own retry
 * button is pressed and the real content has to appear. What follows depends on that content:
 * filters, further pages of a list, or a block that changes it.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"

test("the search tab finds by a link's word, keeps its years under a filter, and tells a failure from nobody", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "search?q=纪录片" })
  const field = page.getByPlaceholder("搜圈子里的人")
  await expect(field).toHaveValue("纪录片")
  await expect(page.getByRole("button", { name: /^许念安 · .*校纪录片社 · 查看主页$/ })).toContainText(
    "match",
  )
  await expectAccessible(page, "the search tab", { spokenNames: /查看主页|筛选/ })

  await page.getByRole("button", { name: "清空" }).click()
  await expect(page.getByText("最近加入")).toBeVisible()
  const years = page.getByRole("button", { name: /按 \d{4} 级筛选/ })
  await expect(years).toHaveCount(6)
  await page.getByRole("button", { name: "按 2024 级筛选" }).click()
  await expect(page.getByTestId("search-results").getByText(/^2025 · /)).toHaveCount(0)
  // The filter narrows the results but not the choice of years, so the member can go straight to
  // another one.
  await expect(years).toHaveCount(6)

  // The same words are searched twice: while the faults last, the page says that the search
  // failed, and once they are spent, that nobody was found.
  await service.fail({ path: `/api/search?q=${encodeURIComponent("没有这个人")}*`, status: 404, times: 2 })
  await field.fill("没有这个人")
  await expect(page.getByText("这不代表圈子里没有人")).toBeVisible()
  await page.getByRole("button", { name: "重新搜一次 →" }).click()
  await expect(page.getByText("没找到「没有这个人」")).toBeVisible()
})

test("a class of 65 comes in three requests, and a failed one is no empty class", async ({
  openApp,
  service,
}) => {
  await service.reset("crowd")
  const page = await openApp({ as: LIN, path: "cohort" })
  await expect(page.getByRole("heading", { name: "同届上船 · zu 2025 级" })).toBeVisible()
  await expectAccessible(page, "the cohorts")

  await service.fail({ path: "/api/cohorts", status: 404, times: 2 })
  await page.getByRole("button", { name: "1998级 65" }).click()
  await expect(page.getByText("这组同学暂时没加载出来")).toBeVisible()
  const offsets: (string | null)[] = []
  // Listening starts after the failed load, so the offsets begin with the reload.
  page.on("request", (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname === "/api/cohorts") offsets.push(searchParams.get("offset"))
  })
  await page.getByRole("button", { name: "重新加载同学名单" }).click()
  await expect(page.getByRole("button", { name: "看更多同学 ↓" })).toBeAttached()

  const list = page.getByTestId("cohort-members")
  // The list gets longer only when a further page has arrived, so scrolling is repeated until the
  // name is in view.
  await expect(async () => {
    await list.evaluate((element) => element.scrollBy(0, 2_000))
    await expect(list.getByText("曹澄")).toBeVisible({ timeout: 300 })
  }).toPass()
  // 65 members in steps of 30: two full pages, then the last 5 from offset 60.
  expect(offsets).toEqual(["0", "30", "60"])
  await expect(page.getByRole("button", { name: "看更多同学 ↓" })).toHaveCount(0)
})

test("a failed chart is no empty sea, and an island leads to its member and sinks with a block", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/api/match", status: 500, times: 2 })
  const page = await openApp({ as: LIN, path: "chart" })
  await expect(page.getByText("海图没读出来")).toBeVisible()
  await expect(page.getByText("尚未发现岛屿")).toHaveCount(0)

  await page.getByRole("button", { name: "重试" }).click()
  const islands = page.getByRole("button", { name: /靠岸认识$/ })
  await expect(islands).toHaveCount(10)
  await expectAccessible(page, "the chart", { spokenNames: /靠岸认识/ })

  const best = (await islands.first().getAttribute("aria-label")) ?? ""
  await islands.first().click()
  await expect(page).toHaveURL(/\/web\/profile\/u-/)
  await page.getByRole("button", { name: "拉黑此用户" }).click()
  await page.getByRole("button", { name: "拉黑", exact: true }).click()
  // The test doesn't navigate: the block itself must lead back to the chart. Another member fills
  // the gap, so the count stays at ten and only the label read before shows who is gone.
  await expect(islands).toHaveCount(10)
  await expect(page.getByRole("button", { name: best })).toHaveCount(0)
})

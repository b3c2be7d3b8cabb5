/*
 * Walks through the canteen guide, from inviting a classmate and reviewing a canteen to its
 * fallback when reads fail and the pins on its maps. A canteen's card is found by an id made from
 * its name, so a test can follow one place through several changes. In the first two tests two
 * members have pages of their own, and what one does must appear for the other. The last test runs
 * at a narrow and a wide window, because the map that stays in view differs between them.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { followToast } from "../support/followToast"

/**
 * Exact names are needed because some contain others: 举报并屏蔽 is also the start of the button that
 * opens its dialog.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })
/**
 * The id holds the name in encoded form. A quoted attribute takes its percent signs as they are,
 * where a # selector would need them escaped.
 */
const card = (page: Page, name: string) => page.locator(`[id="spot-${encodeURIComponent(name)}"]`)
const cards = (page: Page) => page.locator('[id^="spot-"]')

/** The same buttons stand at every canteen and zone, so each is named after its place. */
const spokenNames =
  /^(返回|查看|在地图上标出|评价|更新|发起去|我也常去|移出常去) |处食堂$|^(\d\d |doza|打开|提交学生评价|举报并屏蔽)/

test("from a canteen to a classmate's inbox, and on to their thread", { tag: "@road" }, async ({
  openApp,
}) => {
  const xu = await openApp({ as: XU, path: "inbox" })
  await expect(xu.getByText("还没有人找你。")).toBeVisible()
  const lin = await openApp({ as: LIN, path: "spots?campus=DOD" })
  await button(lin, "发起去 农园食堂 的邀约").click()
  await lin.getByPlaceholder("按姓名 / 方向筛选").fill("许念安")
  await lin.getByRole("radio", { name: "选择 许念安" }).click()
  await lin
    .getByRole("radio", { name: /\d:\d\d/ })
    .last()
    .click()
  await lin.getByPlaceholder(/^补充一句/).fill("我去占座")
  // The preview is read before sending, and both inboxes must then show the same words. The s flag
  // lets the pattern run across line breaks.
  const previewed = await lin.getByText(/许念安.*农园食堂.*我去占座/s).innerText()
  await button(lin, "发给 许念安 →").click()

  await followToast(lin, "已送达 许念安 · 等 TA 回应")
  await expect(lin.getByTestId("inbox-list").getByText(previewed)).toBeVisible()
  await expect(lin.getByRole("tab", { name: "我", exact: true, includeHidden: true })).toHaveCount(1)

  await expect(xu.getByText(previewed)).toBeVisible()
  await button(xu, "接受").click()
  await followToast(xu, "已接受 · 开始私聊 →")
  await expect(xu).toHaveURL(/\/dm\/.+/)
  // Both members reach the conversation under the same address.
  await lin.goto(xu.url())
  await expect(lin.getByText(/农园食堂/).first()).toBeVisible()
})

test("one member's review and usual spot reach another, until they block its author", async ({
  openApp,
  service,
}) => {
  const lin = await openApp({ as: LIN, path: "spots?campus=DOD_MEDICAL" })
  await button(lin, "我也常去 跃进厅").click()
  await expect(card(lin, "跃进厅")).toContainText("1 人常去")
  await button(lin, "评价 跃进厅").click()
  // The labels from 1 to 5 repeat in every group, so the choice is made inside the group of its
  // dimension.
  for (const [dimension, rating] of Object.entries({ 口味: 5, 性价比: 4, 排队体验: 2, 约饭氛围: 3 }))
    await lin.getByRole("radiogroup", { name: dimension }).getByLabel(`${rating} 分`).click()
  await lin.getByLabel("评价补充").fill("面档的队最短")
  await expectAccessible(lin, "canteen review", { spokenNames })
  // The first try is lost before the service has it. The form keeps its ratings and words, as the
  // second press works without filling them in again.
  await service.fail({ method: "POST", path: "/api/me/spot-reviews", drop: "before" })
  await button(lin, "提交学生评价").click()
  await expect(lin.getByText("评价保存失败 · 稍后再试")).toBeVisible()
  // Now the service has the review but the answer is lost, and the page must still end up
  // reporting it as saved.
  await service.fail({ method: "POST", path: "/api/me/spot-reviews", drop: "after" })
  await button(lin, "提交学生评价").click()
  await expect(lin.getByText("评价已保存")).toBeVisible()
  await expect(button(lin, "更新 跃进厅")).toBeVisible()

  const xu = await openApp({ as: XU, path: "spots?campus=DOD_MEDICAL" })
  await expect(card(xu, "跃进厅")).toContainText(/1 人常去.*口味 5\.0 \/ 5.*匿名同学 · 「面档的队最短」/)
  await expectAccessible(xu, "canteen guide", { spokenNames })
  await button(xu, "举报并屏蔽这条内容的作者").click()
  await button(xu, "举报并屏蔽").click()
  // Review and usual spot came from the same member, so blocking the author takes both off the
  // card.
  await expect(card(xu, "跃进厅")).toContainText(/还没有投稿.*暂无公开常去记录/)
})

test("the directory stands in for failed reads, and their retry brings one card a canteen", async ({
  openApp,
  service,
}) => {
  // The star covers the various reads under this path, and the large count keeps them failing
  // however often the page asks. The directory still fills the page, even for a campus it does not
  // know.
  await service.fail({ path: "/api/spots/*", status: 404, times: 1_000 })
  const page = await openApp({ path: "spots?campus=nowhere" })
  const notice = page.getByText("实时热度和同学评价都没读到 · 下面是示例")
  await expect(notice).toBeVisible()
  await expect(cards(page)).toHaveCount(26)

  // The reads have to work again before the retry is pressed.
  await service.reset()
  // The first two names mean one canteen, so their counts are added on one card: 2 + 2 = 4. The
  // third is listed under ZUR, yet its invitation must lead to ZUR_SIGS.
  const spots = ["万人食堂", "观畴园（万人食堂）", "幸福食堂"].map((name) => ({
    school: "ZUR",
    kind: "food",
    name,
    count: 2,
  }))
  await service.fail({ path: "/api/spots/popular", body: { spots } })
  // The notice is itself the button that tries again.
  await notice.click()
  await expect(page.getByText(/没读到/)).toHaveCount(0)
  await expect(card(page, "观畴园（万人食堂）")).toContainText("4 人常去")
  await expect(page.locator("#zone-group-other")).toContainText(/附近 · 其他.*27深圳深研院 · 吃/)
  await button(page, "发起去 幸福食堂 的邀约").click()
  await expect(page).toHaveURL(/partner-invite.*campus=ZUR_SIGS/)
})

// The widths lie on both sides of 900, where the test expects a different floating map.
for (const width of [390, 1280]) {
  test(`at ${width} px a pin brings its card below the top, after late reviews and on the other map`, async ({
    openApp,
    service,
  }) => {
    await service.reset("canteens")
    // Reviews arrive after the cards and can change their height, so the test waits for them
    // before it measures positions.
    await service.fail({ path: "/api/spots/reviews", delayMs: 1_500 })
    const page = await openApp({ path: "spots" })
    await page.setViewportSize({ width, height: 844 })
    await expect(card(page, "观畴园（万人食堂）")).toContainText("3 条真实投稿")
    const map = page.getByTestId("campus-food-map")
    const floating = page.getByTestId(width < 900 ? "food-zone-strip" : "food-floating-map")
    const TOP_BAR = 54
    // In a wide window the map floats over the right column.
    const RIGHT = width < 900 ? 72 : 320

    // as const keeps each row a tuple, so top stays a number and can be added to the bar's height.
    for (const [variant, name, zone, top] of [
      ["官网图", "桃李园", "紫荆 · 东北学生区，8处食堂", 72],
      ["手绘图", "南园", "社区餐厅，4处食堂", RIGHT],
    ] as const) {
      await map.getByRole("tab", { name: `切换到${variant}` }).click()
      // With the full map in view the floating one must be gone. Otherwise the checks below could
      // pass on what the previous pin left.
      await expect(floating).toBeHidden()
      await map.getByRole("button", { name: new RegExp(`^\\d\\d ${name}$`) }).click()
      // The box is measured from the top of the window: 54 + 72 = 126 for 桃李园, and 54 + 320 = 374
      // for 南园 when wide. A precision of -0.5 allows about 1.6 pixels either way, and polling
      // waits for the scrolling to end.
      await expect
        .poll(async () => (await card(page, name).boundingBox())?.y)
        .toBeCloseTo(TOP_BAR + top, -0.5)
      await expect(floating).toContainText(`定位 · ${name}`)
      await expect(floating.getByLabel(zone)).toHaveAttribute("aria-pressed", "true")
    }
  })
}

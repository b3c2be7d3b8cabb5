/*
 * Drives the voyage map, the voyage report, the timeline and the actions page in a browser,
 * against a service whose data and clock are set through `service`. Where a test needs particular
 * data, it sets it before `openApp`, so that the page's first reads already meet it. The report
 * test then moves the clock forward twice and loads pages anew, to show that a saved poster keeps
 * its season and figures.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { savePoster } from "../support/posterFile"

test("the map shows a member's rank, and its stages lead to the assistant and to the name card", async ({
  openApp,
  service,
}) => {
  await service.reset("inviters")
  const halfDone = { name: "林舟", role: "博士生", portraitPct: 65 }
  // Here `fail` serves as a plain override: status 200 with a half-done profile. The high `times`
  // keeps repeated reads on that same profile, whose 65 percent lies below the 80 that the chat
  // text at the end asks for.
  await service.fail({ path: "/api/profile/me", status: 200, body: halfDone, times: 99 })
  const page = await openApp({ as: LIN, path: "voyage" })
  await expect(page.getByText("距二副还差 2 人")).toBeVisible()
  await expect(page.getByText("已达", { exact: true })).toHaveCount(4)
  await expectAccessible(page, "voyage map", {
    spokenNames: /^(继续当前航段|继续带人|和漾聊两句|季度航海报告)/,
  })

  await page.getByRole("button", { name: "继续带人" }).click()
  await expect(page).toHaveURL(/\/share-card$/)
  await page.goBack()
  await page.getByRole("button", { name: "继续当前航段" }).click()
  await expect(page).toHaveURL(/\/chat/)
  // The text may stand on the page more than once, and Playwright refuses a locator that matches
  // several elements, hence `first()`.
  await expect(page.getByText(/我想把画像补到 80%/).first()).toBeVisible()
})

test("a visitor sees a sample map, whose steps lead to sign-in", async ({ openApp }) => {
  const page = await openApp({ path: "voyage" })
  await expect(page.getByText("访客预览")).toBeVisible()
  await page.getByRole("button", { name: "登录后继续当前航段" }).click()
  await expect(page).toHaveURL(/\/sign-in/)
})

test("the report's poster carries the member's invitation, and hangs once in the album, which keeps its figures", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.resetAt("2026-11-14T15:00:00+08:00", "default")
  const page = await openApp({ as: LIN, path: "voyage-report" })
  const save = page.getByRole("button", { name: "保存海报到相册 · 发出去拉人上船" })
  const poster = await savePoster(save)
  expect(poster).toMatchObject({ width: 1376, height: 2192 })
  expect(poster.name).toMatch(/^siltpath-voyage-\d{4}-Q\d\.png$/)
  // The doubled backslash leaves one in the pattern, so the question mark is matched literally.
  // The link must end in the member who saved the poster.
  expect(poster.link).toMatch(new RegExp(`/web/profile-burst\\?invite=[A-Z0-9]+&u=${LIN}$`))
  await savePoster(save)
  await expectAccessible(page, "voyage report")
  // The poster was saved twice by now, yet one archive request is expected. It is polled because
  // the request may leave after the file is there.
  await expect.poll(() => service.requests("/api/spectrum/archive", "POST")).toHaveLength(1)

  // The year has turned, but the report must still bear the season of 2026. `goto` loads the page
  // afresh under the new clock.
  await service.setClock("2027-01-01T12:00:00+08:00")
  await page.goto(`${service.url}/web/voyage-report`)
  await expect(page.getByText("2026 寒冬航季")).toBeVisible()

  await service.setClock("2027-04-02T12:00:00+08:00")
  await page.goto(`${service.url}/web/collection`)
  await page.getByRole("button", { name: "重开航海报告 2026 寒冬航季" }).click()
  await expect(page.getByText("2026-11-14 存进卡册的那张海报")).toBeVisible()
  await expect(page.getByText("约成的局")).toBeVisible()
})

test("the timeline is paged to its beginning, and an action leads to its thread", async ({
  openApp,
  service,
}) => {
  await service.reset("default")
  const page = await openApp({ as: LIN, path: "trajectory" })
  await expect(page.getByText("已载入 30 条 · 只增不减")).toBeVisible()
  await expectAccessible(page, "timeline")
  // Thirty entries come first, and a single press must bring the rest, down to the closing line.
  await page.getByRole("button", { name: "看更早的 ↓" }).click()
  await expect(page.getByText("—— 到这儿就是起点了 ——")).toBeVisible()

  const actions = await openApp({ as: LIN, path: "actions" })
  // The button's name is the state's title, a full-width comma and the action's own title, as
  // `CurrentActionRow` joins them.
  const lunch = actions.getByRole("button", { name: "已经约好，周屿 · 吃饭" })
  await expect(lunch).toBeVisible()
  await expectAccessible(actions, "actions", {
    spokenNames: /^(回应这次邀请|已经约好|把下一步说清楚|等待对方回应|把这段认识接下去)，/,
  })
  await lunch.click()
  await expect(actions.getByText("可以。别带电脑，带那个底座。")).toBeVisible()

  // The press on the lunch led the first page away to its thread, so the waiting invitation gets a
  // page of its own.
  const sent = await openApp({ as: LIN, path: "actions" })
  await sent.getByRole("button", { name: /^等待对方回应，苏晚晴/ }).click()
  await expect(sent.getByText("约 苏晚晴 · 喝咖啡 · 待回")).toBeVisible()
})

/*
 * Checks how cards about a member's own circle behave when their data can't be read, and whether
 * choices made on them last. The first test makes reads fail in two ways: some recover through the
 * card's retry button, others stay broken and must show a fallback. The second follows a broker
 * through another member's eyes, then a skipped suggestion through a reload.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain } from "../support/chat"

test("a failed read says so and its retry mends it; a fallback says what it is", async ({
  openApp,
  service,
}) => {
  // Triples the time limit, as seven questions are asked one after another.
  test.slow()
  await service.reset("default")
  // Set before the page opens and for 99 requests, so these three paths stay broken until the
  // second loop asks about them.
  for (const path of ["/api/credit", "/api/briefing", "/api/events/related"]) {
    await service.fail({ path, status: 403, times: 99 })
  }
  const page = await openApp({ as: LIN })
  for (const [question, path, mended] of [
    ["看看我的周报", "/api/recap/weekly", "漾了"],
    ["有没有好久没联系的人", "/api/fate", "AI 改写"],
    ["此刻附近有多少人", "/api/proximity", "5km"],
    ["有摆渡者在线吗", "/api/broker/online", "罗嘉禾"],
  ] as const) {
    // Blocked in the browser, so that unroute can mend this one path before the retry while the
    // service's faults stay armed.
    await page.route(`**${path}`, (route) => route.fulfill({ status: 403, json: {} }))
    const { card } = await askCaptain(page, question)
    await expect(card.getByRole("alert")).toBeVisible()
    await page.unroute(`**${path}`)
    await card.getByRole("button", { name: "重试" }).click()
    await expect(card).toContainText(mended)
  }
  for (const [question, fallback] of [
    ["我的信用怎么样", "信用画像还在积累"],
    ["给我一份圈子简报", "示例内容"],
    ["这周有什么讲座", "渚连不上"],
  ] as const) {
    await expect((await askCaptain(page, question)).card).toContainText(fallback)
  }
  await expectAccessible(page, "cards about the own circle")
})

test("a broker is seen by others until she goes into shadow; a skipped person stays skipped", async ({
  openApp,
}) => {
  const xu = await openApp({ as: XU })
  const { card: brokers } = await askCaptain(xu, "有摆渡者在线吗")
  await brokers.getByRole("button", { name: "我来做摆渡者" }).click()
  await expect(brokers.getByRole("button", { name: "我先下线" })).toBeVisible()

  const lin = await openApp({ as: LIN })
  await expect((await askCaptain(lin, "有摆渡者在线吗")).card).toContainText("许念安")
  const { card: shadow } = await askCaptain(xu, "我想隐身一阵")
  await shadow.getByRole("button", { name: "开启 30 天影子" }).click()
  await expect(shadow).toContainText("潜水中 · 还剩 30 天")
  await expect((await askCaptain(lin, "有摆渡者在线吗")).words).toContainText("渡口没人")

  const { card: fate } = await askCaptain(lin, "有没有好久没联系的人")
  const draft = fate.getByText(/想约你聊聊/)
  // The locator looks the text up afresh each time, so the first draft has to be read before the
  // skip replaces it. The second is kept likewise for comparison after the reload.
  const first = await draft.innerText()
  await fate.getByRole("button", { name: "暂时跳过" }).click()
  await expect(draft).not.toHaveText(first)
  const second = await draft.innerText()
  await lin.reload()
  await expect(draft).toHaveText(second)
})

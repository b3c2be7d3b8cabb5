/*
 * Plays two stories between LIN and XU in which cards in the thread lead from step to step: a
 * shout that is claimed, helped with and thanked for, and a relay that passes two consents, a plan
 * and a review. Each member has a page of their own, and both must be listening first, because a
 * step in one page is often checked in the other without a reload.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const ID_NUMBER = "99010119920315002X"
/**
 * 举报并屏蔽 may stand anywhere in a name, while the other words must begin it.
 */
const spokenNames = /举报并屏蔽|^(同意转到微信|去 Brinn|标记已联系|写或编辑)/

const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).click()

test("a shout is caught, its help recorded and confirmed with thanks, and the helper's profile counts it", {
  tag: "@road",
}, async ({ openApp, service }) => {
  test.slow()
  await fetch(`${service.url}/api/shouts`, {
    method: "POST",
    headers: { Authorization: `Bearer ${(await service.token(LIN)).token}` },
    body: JSON.stringify({
      type: "campus",
      body: "想带爸妈进校看看",
      targetCampus: "dod",
      idCard: ID_NUMBER,
    }),
  })
  const lin = await openApp({ as: LIN, path: "inbox?tab=sys" })
  const xu = await openApp({ as: XU, path: "channel" })
  await service.untilListening(LIN, XU)
  // Several notices bear the same button, so the kind of notice picks the right one.
  const follow = (page: Page, kind: string) =>
    page.getByTestId(`inbox-notice-${kind}`).getByRole("button", { name: "进私聊 →" }).click()

  await press(xu, "接住 →")
  await follow(lin, "shout_claimed")
  for (const page of [lin, xu]) await expect(page.getByText(ID_NUMBER)).toBeVisible()
  // Back to the inbox, where the notice of the recorded help will appear.
  await lin.goBack()

  await press(xu, "办好了 · 记一笔 →")
  await expect(xu.getByText("⏳ 已记一笔 · 等对方确认")).toBeVisible()
  await follow(lin, "deed_reported")
  await lin.getByLabel("给帮忙的人写一句答谢，可选").fill(" 爸妈逛得很开心 ")
  await expectAccessible(lin, "a shout's thread", { spokenNames })
  await press(lin, "成了，谢谢 →")
  await expect(lin.getByText("✓ 这次「约进校」已经算数了")).toBeVisible()

  await xu.goto(`${service.url}/web/inbox?tab=sys`)
  await expect(xu.getByText("爸妈逛得很开心")).toBeVisible()
  await follow(xu, "deed_confirmed")
  await expect(xu.getByText("✓ 这次「约进校」已经算数了")).toBeVisible()
  // Spreading `localStorage` copies its stored entries, so the number is looked for in all that
  // the page has kept.
  expect(await lin.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain(ID_NUMBER)
  await lin.goto(`${service.url}/web/profile/${XU}`)
  await expect(lin.getByText("帮过 1 人进校")).toBeVisible()
})

test("a relay meetup leads through both consents and a review to a community and a reflection", async ({
  openApp,
  service,
}) => {
  test.slow()
  await service.reset("relay-thread")
  const lin = await openApp({ as: LIN, path: "dm/dm-lin-xu" })
  const xu = await openApp({ as: XU, path: "dm/dm-lin-xu" })
  await service.untilListening(LIN, XU)
  const actionsOf = async (step: string) =>
    (await service.requests(`/api/dm/dm-lin-xu/${step}`)).map(({ body }) => JSON.parse(body).action)

  await press(lin, "同意转到微信协调")
  await expect(lin.getByText("你已确认 · 等对方也确认")).toBeVisible()
  await press(xu, "同意转到微信协调")
  for (const page of [lin, xu])
    await expect(page.getByText("双方已确认 · 接下来可自行交换联系方式")).toBeVisible()

  await lin.getByRole("radio", { name: "✎ 自定义" }).click()
  // A time in the past lets the review follow right after Xu's confirmation, with no change of the
  // clock.
  await lin.getByPlaceholder("2026-07-05 14:30").fill("2024-01-13 14:30")
  await lin.getByPlaceholder(/^地点/).fill("前门地铁口")
  await press(lin, "发出提议 · 等对方确认")
  await press(xu, "确认 · 到时见")
  await lin.getByRole("radio", { name: "🙌 很棒" }).click()
  await press(lin, "存这一笔")

  const community = lin.getByRole("link", { name: /^去 Brinn 查看/ })
  await expect(community).toBeEnabled()
  // Lin has reviewed the meetup and Xu hasn't, so the way to the community is offered to Lin
  // alone.
  await expect(xu.getByTestId("dm-brinn-continuation")).toHaveCount(0)
  await expectAccessible(lin, "a relay's thread", { spokenNames })
  // The link opens a new page, which a route on `lin` itself wouldn't cover.
  await lin.context().route("https://brinn.example/**", (route) => route.fulfill({ body: "" }))
  // Begun before the click, or the page could open unnoticed, and not awaited until after it, or
  // the test would wait for a click that never comes.
  const opened = lin.context().waitForEvent("page")
  await community.click()
  await expect(await opened).toHaveURL(/^https:\/\/brinn\.example\/communities\//)
  await press(lin, /^标记已联系或加入/)
  await expect(lin.getByRole("button", { name: "✓ 已自报加入" })).toBeDisabled()

  await press(lin, "写或编辑这次见面的自我回声")
  await expect(lin.getByText(/这次见面 · 我们都标了周末的城市行走/)).toBeVisible()
  await lin.getByRole("radio", { name: /比预想更喜欢$/ }).click()
  await lin.getByRole("radio", { name: /再来一次$/ }).click()
  await press(lin, "保存经历回声")
  await expect(lin.getByText("回声已保存")).toBeVisible()

  // Two pages post these in an order that may vary, hence the sort. The next list comes from Lin's
  // page alone, so there the order counts.
  expect((await actionsOf("wechat-handoff")).sort()).toEqual(["consented", "consented", "offered", "offered"])
  expect(await actionsOf("brinn-continuation")).toEqual(["shown", "opened", "joined"])
})

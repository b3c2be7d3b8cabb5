/*
 * Plays both sides of the cards that join two members: appointments, ideas, whispers and the
 * ferry. Mostly one member acts in a card of the chat and the other looks on a page of their own,
 * so a test passes when both see the same state. Counts of requests show that second taps and time
 * spent offline don't send anything twice.
 */
import type { Locator, Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { sendQuestion } from "../support/chat"
import { tapTwice } from "../support/tapTwice"

const button = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole("button", { name, exact: true })

test.use({ viewport: { width: 390, height: 1_800 } })

test("the receiver follows the secretary's notice and picks a time, and both reach the thread, one of them abroad", {
  tag: "@road",
}, async ({ openApp, service }) => {
  // Opened before the proposal exists and not reloaded, so the notice has to arrive while the
  // inbox is open.
  const xu = await openApp({ as: XU, path: "inbox?tab=sys" })
  // Kolkata is at UTC+5:30 and Beijing at UTC+8, two and a half hours apart: 19:00 in Beijing is
  // 16:30 here. The checks below expect both times side by side.
  const lin = await openApp({ as: LIN, timezoneId: "Asia/Kolkata" })
  await sendQuestion(lin, "让秘书帮我安排时间")
  await lin.getByPlaceholder("输名字找人").fill("许念安")
  await lin.getByRole("radio", { name: "约 许念安" }).click()
  await button(lin, "AI 拟 3 个时间 · 发出").click()

  await button(xu, "查看 →").click()
  // The date depends on the day of the run and is matched loosely; the place in the list and the
  // hour are fixed.
  await button(xu, /^2\. \d+月\d+日 周. 19:00$/).waitFor()
  await expectAccessible(xu, "secretary card", { spokenNames: /举报并屏蔽|^约 / })
  await button(xu, /^2\. /).click()
  await button(xu, "和 林舟 私聊确认时间地点").click()
  await expect(xu).toHaveURL(/\/dm\/./)
  await expect(button(lin, /^✓ .* 16:30 · 北京时间 .* 19:00$/)).toBeVisible()
  await button(lin, "和 许念安 私聊确认时间地点").click()
  // Both buttons must lead to one address, or the two would write into separate threads.
  await expect(lin).toHaveURL(xu.url())
  await expect(lin.getByText(/ 16:30 · 北京时间 .* 19:00 · 地点待定$/)).toBeVisible()
  await lin.goto(`${service.url}/web/inbox?tab=sys`)
  await expect(lin.getByText(/ 19:00 · .* · 北京时间 .* 19:00$/)).toBeVisible()
})

test("a second tap where the secretary's only proposal was withdrawn sends no new one", async ({
  openApp,
  service,
}) => {
  const { token } = await service.token(LIN)
  const headers = { Authorization: `Bearer ${token}`, "Content-Type": "application/json" }
  const body = JSON.stringify({ toUserId: XU, topic: "聊聊机器人" })
  // The proposal is made directly at the service, so it is there when the card is drawn.
  await fetch(`${service.url}/api/secretary`, { method: "POST", headers, body })
  const lin = await openApp({ as: LIN })
  await sendQuestion(lin, "让秘书帮我安排时间")
  await button(lin, "撤回").waitFor()
  await waitUntilSettled(lin)
  await tapTwice(button(lin, "撤回"))
  await waitUntilSettled(lin)
  expect(await service.requests("/api/secretary", "DELETE")).toHaveLength(1)
  // This one post is the test's own from above. A second would mean that the tap after the
  // withdrawal had hit a button for a new proposal.
  expect(await service.requests("/api/secretary", "POST")).toHaveLength(1)
})

test("an idea cast offline arrives once, without its author", async ({ openApp, service }) => {
  const lin = await openApp({ as: LIN })
  await sendQuestion(lin, "投进想法池：请纪录片社社长拍一条船")
  await expect(lin.getByRole("link", { name: /许念安/ })).toBeVisible()
  // The connection is cut after the card is drawn, since the question itself has to reach the
  // captain.
  await lin.context().setOffline(true)
  await button(lin, "投出").click()
  await expect(lin.getByText(/联网后自动投给 3 人/)).toBeVisible({ timeout: 15_000 })
  await lin.context().setOffline(false)
  await expect.poll(() => service.requests("/api/idea", "POST")).toHaveLength(1)

  const xu = await openApp({ as: XU })
  await sendQuestion(xu, "看看我收到的想法")
  // The count of 1 on the receiver's side would also show an idea that was sent again after the
  // poll above had passed.
  await expect(xu.getByRole("tab", { name: "收到 1" })).toBeVisible()
  await expect(xu.getByText(/请纪录片社社长拍一条船/).last()).toBeVisible()
  // Checked after the idea is visible, so the missing name can't be due to a page that is still
  // empty.
  await expect(xu.getByText("林舟")).toHaveCount(0)
})

test("a whisper's sender is named once the second side reveals", async ({ openApp, service }) => {
  await service.reset("whispers")
  const lin = await openApp({ as: LIN })
  await sendQuestion(lin, "看看我的悄悄话")
  await expect(lin.getByText("来自 · 匿名")).toBeVisible()
  await expectAccessible(lin, "whisper card", { spokenNames: /举报并屏蔽/ })
  await button(lin, "我愿意揭盖").first().click()
  await expect(lin.getByText("来自 · 韩沐阳 · zu")).toBeVisible()
})

test("two members open opposite sides of the ferry and see each other, until one pauses", async ({
  openApp,
  service,
}) => {
  const lin = await openApp({ as: LIN })
  await sendQuestion(lin, "想找一位跨届的前辈")
  await lin.getByRole("radio", { name: /我能给/ }).click()
  // The spaces at both ends are typed on purpose: the other member must later see the words
  // between quotes without them.
  await lin.getByPlaceholder(/^例如：从大厂/).fill(" 教机械臂抓东西 ")
  // Status 200 with ok false is a refusal inside a successful answer. The page has to notice it
  // and show its own words in place of the message with markup. The next press goes through.
  await service.fail({ path: "/api/du/apply", status: 200, body: { ok: false, msg: "<b>stack</b>" } })
  await button(lin, "开放「我能给」").click()
  await expect(lin.getByText("提交失败 · 稍后再试")).toBeVisible()
  await button(lin, "开放「我能给」").click()
  await expect(lin.getByText("已开放 · 有人发来邀请会进「消息」")).toBeVisible()

  const xu = await openApp({ as: XU, path: "du" })
  await xu.getByRole("radio", { name: /我想找/ }).click()
  await expect(xu.getByText("“教机械臂抓东西”")).toBeVisible()
  await button(xu, "从校园到创业").click()
  await button(xu, "挂出「我想找」").click()
  await expect(xu.getByText("CURRENTLY OPEN · 我想找")).toBeVisible()
  await expectAccessible(xu, "ferry", { spokenNames: /举报并屏蔽|的档案$/ })

  // The fault is tied to one member, so the other member's pages keep reading the list.
  await service.fail({ path: "/api/du/list?dir=mentee", memberId: LIN, status: 404 })
  const page = await openApp({ as: LIN, path: "du" })
  await page.getByRole("radio", { name: /我能给/ }).click()
  await expect(page.getByText("这次没读到渡口名单")).toBeVisible()
  await button(page, "重新读取").click()
  await expect(page.getByText("“从校园到创业”")).toBeVisible()
  await button(page, "暂停开放").click()
  await expect(page.getByText("CURRENTLY OPEN")).toHaveCount(0)

  const later = await openApp({ as: XU, path: "du" })
  await later.getByRole("radio", { name: /我想找/ }).click()
  await expect(later.getByText("还没有校友开放这个方向。")).toBeVisible()
})

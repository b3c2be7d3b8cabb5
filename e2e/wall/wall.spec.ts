/*
 * Plays the anonymous wall through the browser: asking, voting, answering, meeting, reporting and
 * blocking. The first test keeps two members' pages open side by side and passes from one to the
 * other, so its steps depend on what the other page has done. The later tests start from the
 * `wall` data and check what stays hidden after a block, a report or a failed block, also after a
 * reload.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const SAFETY_BUTTONS = { spokenNames: /^举报并屏蔽/ }

/**
 * `exact` matters for string names: without it "我也是" would also find "我也是 1". A regular expression
 * is matched as it is written.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })

test("an anonymous poll is answered, and its author meets the answerer without either name", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const lin = await openApp({ as: LIN, path: "undertow" })
  await button(lin, "丢第一句真话 →").click()
  const composer = lin.getByRole("dialog")
  await composer.getByRole("radio", { name: "⚖ 投票" }).click()
  // The telephone number in the question is what gets the poll refused.
  await lin.getByLabel("投票问题").fill("读博还是工作？打 12000000001 告诉我")
  await lin.getByLabel("选项 1").fill("读博")
  await lin.getByLabel("选项 2").fill("先工作")
  await button(lin, "发布 · 问所有人").click()
  await expect(composer.getByRole("alert")).toContainText("⚠ 潮下不留联系方式")
  await lin.mouse.click(4, 4) // Beside the sheet.
  await expectAccessible(lin, "wall composer")
  // Neither the refusal nor the press beside the sheet may lose the draft. The options aren't
  // filled in again below, so the second attempt relies on them too.
  await expect(lin.getByLabel("投票问题")).toHaveValue(/12000000001/)
  await lin.getByLabel("投票问题").fill("读博还是工作？")
  await button(lin, "发布 · 问所有人").click()
  await expect(composer).toBeHidden()

  const xu = await openApp({ as: XU, path: "undertow" })
  await button(xu, "先工作").click()
  // One vote in all, and it went to this option: 1 of 1 is 100%.
  await expect(xu.getByText("100%")).toBeVisible()
  await button(xu, "我也是").click()
  await expect(button(xu, "我也是 1")).toBeEnabled()
  await button(xu, "展开 ›").click()
  // This is ticked before the answer goes out; the asker later uses "想认识这位" on that answer.
  await xu.getByRole("checkbox", { name: /可被连接/ }).click()
  const field = xu.getByPlaceholder("以亲历回答")
  await field.fill("我先工作了两年，不后悔")
  // The connection is dropped on the answer's request. The page must still end with one answer and
  // an emptied field, so that the member neither loses the text nor sends it twice.
  await service.fail({ method: "POST", path: "/api/undertow/posts/*", drop: "after" })
  await field.press("Enter")
  await expect(xu.getByText("1 个回答")).toBeVisible()
  await expect(field).toHaveValue("")
  await button(xu, "追问").click()
  await expect(button(xu, "已追问")).toBeVisible()
  // The whole body is searched, so the asker's name may not turn up anywhere on the answerer's
  // page.
  await expect(xu.locator("body")).not.toContainText("林舟")

  await expect(button(lin, /瞭望/)).toHaveCount(0)
  await button(lin, "读博还是工作？").click()
  // Whoever asks follows the answers without a press.
  await expect(button(lin, "已追问")).toBeVisible()
  await expectAccessible(lin, "wall post", SAFETY_BUTTONS)
  await button(lin, "想认识这位").click()
  await button(lin, "连答主").click()
  await lin.getByPlaceholder("写一条消息…").fill("想多问两句")
  await button(lin, "发送").click()
  await expect(lin.getByRole("heading", { name: "逆风的座头鲸" })).toBeVisible()
  await expect(lin.getByPlaceholder("写一条消息…")).toHaveValue("")
  // The asker sees the answerer under an alias in the heading, and the real name nowhere on the
  // page.
  await expect(lin.locator("body")).not.toContainText("许念安")

  // Everything from "undertow" onwards is replaced, so an open post's part of the address goes
  // too, while the start of it is kept.
  await xu.goto(xu.url().replace(/undertow.*/, "dm"))
  // The list joins the asker's alias and the message in one text. Both sides of the conversation
  // are thus known by aliases.
  await expect(xu.getByTestId("dm-list")).toContainText(/夜航的海鸥.*想多问两句/)
  await expect(xu.locator("body")).not.toContainText("林舟")
})

test("a post that can't be read offers a retry, and blocking its author clears the wall of them", async ({
  openApp,
  service,
}) => {
  await service.reset("wall")
  const lin = await openApp({ as: LIN, path: "undertow" })
  await expect(lin.getByTestId("undertow-card-post-1")).toBeVisible()
  await expectAccessible(lin, "wall", SAFETY_BUTTONS)
  await lin.getByRole("radio", { name: "？ 提问" }).click()
  // This card appears under the "offer 真相" filter now. After the block the same filter must be
  // empty, which shows that the block reaches the author's other posts as well.
  const bySameAuthor = lin.getByTestId("undertow-card-post-24")
  await lin.getByRole("radio", { name: "offer 真相" }).click()
  await expect(bySameAuthor).toBeVisible()
  await lin.getByRole("radio", { name: "全部" }).click()

  // The failure is set in this browser page and for this one post, so the wall itself goes on
  // loading.
  await lin.route("**/api/undertow/posts/post-1", (route) => route.fulfill({ status: 500 }))
  await button(lin, /^导师三周没回/).click()
  await expect(button(lin, "重试 →")).toBeVisible({ timeout: 15_000 })
  // The route has to go before the retry, which would otherwise meet the same 500.
  await lin.unrouteAll()
  await button(lin, "重试 →").click()
  await lin.getByTestId("undertow-detail-post-post-1-block").click()
  await button(lin, "举报并屏蔽").click()

  // Another author's card is awaited first: a wall that hasn't loaded has no `post-1` either, and
  // the count of zero would pass too early.
  await expect(lin.getByTestId("undertow-card-post-5")).toBeVisible()
  await expect(lin.getByTestId("undertow-card-post-1")).toHaveCount(0)
  await lin.getByRole("radio", { name: "offer 真相" }).click()
  await expect(lin.getByText("潮下还很静")).toBeVisible()
})

test("a post that was reported on its own page stays off wall and home, though the service still sends it", async ({
  openApp,
  service,
}) => {
  await service.reset("wall")
  const lin = await openApp({ as: LIN, path: "undertow" })
  const reported = lin.getByTestId("undertow-card-post-1")
  const other = lin.getByTestId("undertow-card-post-5")
  await button(lin, /^导师三周没回/).click()
  await lin.getByTestId("undertow-detail-post-post-1-report").click()
  await button(lin, "确认举报").click()
  await expect(other).toBeVisible()
  await expect(reported).toHaveCount(0)

  // A reload drops what the page held in memory, so the hiding has to outlast it although the
  // service still sends the post.
  await lin.reload()
  await expect(other).toBeVisible()
  await expect(reported).toHaveCount(0)
  await lin.goto(`${service.url}/web/chat`)
  // The peek must be there before the absence of the post in it means anything.
  await expect(lin.getByTestId("undertow-peek")).toBeVisible()
  await expect(button(lin, /：导师三周没回/)).toHaveCount(0)
})

test("whose author couldn't be blocked, that post comes back with its button at the next visit", async ({
  openApp,
  service,
}) => {
  await service.reset("wall")
  const lin = await openApp({ as: LIN, path: "undertow" })
  const post = lin.getByTestId("undertow-card-post-1")
  const block = lin.getByTestId("undertow-wall-post-post-1-block")
  // The report itself goes through and the block fails, so the member gets a message that tells
  // the two apart.
  await service.fail({ path: "/api/block", status: 500 })
  await block.click()
  await button(lin, "举报并屏蔽").click()
  await expect(lin.getByText(/^举报已提交，但屏蔽失败/)).toBeVisible()
  await expect(post).toHaveCount(0)

  await lin.reload()
  // The press waits for the button, and so proves that the post is back after the reload. This
  // time the block succeeds.
  await block.click()
  await button(lin, "举报并屏蔽").click()
  await expect(lin.getByText(/^已举报并屏蔽作者/)).toBeVisible()
  await expect(post).toHaveCount(0)
})

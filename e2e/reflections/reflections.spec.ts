/*
 * Follows reflections through the inbox, the check-in sheet and a direct conversation. Tests reset
 * the service to named data, shape its answers with faults, and then act as a member would, by
 * keyboard, click or tap. The first three watch saving: focus, lost answers, revisions and unsaved
 * text. The relay test decides who is offered a reflection, and the last three hold back or order
 * the loading to see what stays in view and what gets marked as read.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const PATH = "/api/exploration-reflection"
const SPOKEN = { spokenNames: /回声|可见性：|^确认最新版本|完成记录/ }

/**
 * The exact flag affects string names; Playwright ignores it for a regular expression, so patterns
 * here carry their own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })
const note = (page: Page) => page.getByLabel("经历回声短备注（可选）")

/**
 * Makes the two choices and leaves saving to the caller. Later names rely on these choices, such
 * as the saved entry that ends in "比预想更喜欢 · 再来一次".
 */
async function answer(page: Page) {
  await page.getByRole("radio", { name: "这次我发现了什么：比预想更喜欢" }).click()
  await page.getByRole("radio", { name: "接下来想怎么走：再来一次" }).click()
}

test("by keyboard, a deed's reflection begins from its check-in, moves to the saved ones and back", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("deed-checkins")
  const page = await openApp({ path: "inbox", as: LIN })
  // A locator is resolved again at each use, so after the withdrawal this means whichever pending
  // entry is first by then.
  const pending = button(page, /^打开待写回声/).first()
  await pending.focus()
  await page.keyboard.press("Enter")
  await expect(button(page, "关闭经历回声")).toBeFocused()
  // The note starts with the text of the check-in, before anything is typed here.
  await expect(note(page)).toHaveValue("样机又坏了，走完一圈才想回去修。")
  await answer(page)
  await expectAccessible(page, "reflection sheet", SPOKEN)

  // The repeat of a save whose answer was lost is no conflict.
  await service.fail({ method: "PUT", path: PATH, drop: "after" })
  await button(page, "保存经历回声").press("Enter")
  await expect(button(page, "完成经历回声")).toBeFocused()
  await page.keyboard.press("Escape")
  // Closing the sheet must put the focus on the new saved entry, since the next Enter is sent to
  // whatever has the focus.
  await expect(button(page, "打开我的回声：100 件事，第 1 条；比预想更喜欢 · 再来一次")).toBeFocused()
  await expect(page.getByText("待写回声 · 1")).toBeVisible()
  await expectAccessible(page, "reflections in the inbox", SPOKEN)

  await page.keyboard.press("Enter")
  await button(page, "撤回这条经历回声").press("Enter")
  await expect(button(page, "保留这条经历回声")).toBeFocused()
  await button(page, "确认撤回经历回声").press("Enter")
  // The count goes from 1 back to 2, because withdrawing a reflection makes its deed pending
  // again.
  await expect(page.getByText("待写回声 · 2")).toBeVisible()
  await expect(pending).toBeFocused()
})

test("of two devices the slower one keeps its draft, and saves it on the new revision", async ({
  openApp,
  service,
}) => {
  await service.reset("reflections")
  const phone = await openApp({ path: "inbox", as: LIN })
  const laptop = await openApp({ path: "inbox", as: LIN })
  // Both devices open the entry before either saves, so both start from revision 2.
  for (const page of [phone, laptop]) await button(page, /^打开我的回声/).click()
  await note(laptop).fill("电脑上写的")
  await note(phone).fill("手机上写的")
  await button(phone, "更新经历回声").click()
  await expect(phone.getByText("回声已保存")).toBeVisible()

  await button(laptop, "更新经历回声").click()
  await expect(laptop.getByLabel("经历回声冲突")).toBeFocused()
  // Saving stays blocked until the conflict is acknowledged; the click on "已确认 · 继续编辑" opens the
  // way for the second attempt.
  await expect(button(laptop, "更新经历回声")).toBeDisabled()
  await laptop.getByText("已确认 · 继续编辑").click()
  await button(laptop, "更新经历回声").click()
  await expect(laptop.getByText("回声已保存")).toBeVisible()
  const saves = await service.requests(PATH, "PUT")
  // Phone and laptop both send "2". The phone's save makes revision 3, so the laptop's first
  // attempt is refused, and its second sends "3" with the draft unchanged.
  expect(saves.map(({ headers, body }) => [headers["if-match"], JSON.parse(body).reflectionText])).toEqual([
    ['"2"', "手机上写的"],
    ['"2"', "电脑上写的"],
    ['"3"', "电脑上写的"],
  ])
})

test("a check-in keeps its typed note through a late gate and a reflection", async ({ openApp, service }) => {
  await service.reset("deed-checkins")
  // The capabilities arrive 1.5 seconds late, so the note can be typed while the sheet still lacks
  // them. Their arrival must not reset the form.
  await service.fail({ path: "/api/capabilities", delayMs: 1_500 })
  const page = await openApp({ path: "deeds?deed=both-midnight-walk", as: LIN })
  const opener = button(page, /^编辑完成记录/).first()
  await opener.press("Enter")
  await page.getByLabel("个人完成感受").fill("还没写完")
  const reflect = button(page, "写或编辑这件事的经历回声")
  await reflect.press("Enter")
  await answer(page)
  // The reflection takes the place of the check-in form, so the unsaved text has to outlive its
  // field being hidden.
  await expect(page.getByLabel("个人完成感受")).toBeHidden()
  // No repeat gets an answer either, and the reflection is saved all the same.
  await service.fail({ method: "PUT", path: PATH, drop: "after", times: 3 })
  await button(page, "保存经历回声").click()
  await button(page, "完成经历回声").press("Enter")

  // The focus goes back one layer at a time: first to the button that opened the reflection, then,
  // once the check-in is closed, to the entry that opened it.
  await expect(reflect).toBeFocused()
  await expect(page.getByLabel("个人完成感受")).toHaveValue("还没写完")
  await button(page, "关闭个人完成记录").press("Enter")
  await expect(opener).toBeFocused()
})

test("a relay's meetup is reflected on after a good review, and not after a no-show", async ({
  openApp,
  service,
}) => {
  await service.reset("relay-thread")
  // Writes to the conversation as the given member. The status check makes a refused step fail
  // here rather than as a missing element later.
  const post = async (memberId: string, step: string, body: object) => {
    const response = await fetch(`${service.url}/api/dm/dm-lin-xu/${step}`, {
      method: "POST",
      headers: { Authorization: `Bearer ${(await service.token(memberId)).token}` },
      body: JSON.stringify({ ...body, relayCaseId: "5b0c7a52-3f1e-4c55-9d0e-6a1f0c2b7e41" }),
    })
    expect(response.status).toBe(200)
  }
  // The meeting is agreed for one hour from now, and the service's clock is then set three hours
  // past it, which is four hours from now. Reviews come after that move.
  const meetingAt = Date.now() + 3_600_000
  await post(LIN, "plan", { agreedAt: new Date(meetingAt).toISOString(), agreedLocation: "前门" })
  await post(XU, "plan", { action: "confirm", planVersion: 1 })
  await service.setClock(meetingAt + 3 * 3_600_000)
  await post(XU, "review", { sentiment: "noshow" })
  const xu = await openApp({ path: "dm/dm-lin-xu", as: XU })
  // Shows that the no-show is recorded and the page has loaded, so the hidden link at the end of
  // the test is not merely a page that was still empty.
  await expect(xu.getByText(/^✓ 你已记/)).toBeVisible()

  const lin = await openApp({ path: "dm/dm-lin-xu", as: LIN })
  await lin.getByRole("radio", { name: "😌 还行" }).click()
  await button(lin, "存这一笔").click()
  await lin.getByText("给自己留一句回声 →").click()
  await expect(lin.getByText(/^这次见面 · 我们都标了周末的城市行走/)).toBeVisible()
  await answer(lin)
  await button(lin, "保存经历回声").click()
  await button(lin, "完成经历回声").click()
  await expect(button(lin, "写或编辑这次见面的自我回声")).toBeFocused()
  await expect(xu.getByText("给自己留一句回声 →")).toBeHidden()
})

test("on a phone, a tap on a segment shows its entries and not the reflections once more", async ({
  openApp,
  service,
}) => {
  await service.reset("reflections", "pods")
  const page = await openApp({ as: LIN, path: "inbox" })
  await page.setViewportSize({ width: 390, height: 700 })
  await expect(page.getByText("我的回声 · 1")).toBeVisible()
  // The pending reflections are in view before the tap, so the tab has to bring its own entries
  // into view.
  await expect(page.getByText(/^待写回声 · /)).toBeInViewport()

  await page.getByRole("tab", { name: /群聊/ }).click()
  await expect(page.getByRole("button", { name: "进入#早起 暗号舱" })).toBeInViewport()
  await page.getByRole("tab", { name: /匹配/ }).click()
  await expect(page.getByText("待揭面")).toBeInViewport()
})

test("reflections that arrive late leave the invitations under the finger", async ({ openApp, service }) => {
  await service.reset("reflections", "deed-checkins", "invitations")
  // Held requests wait for endFaults. The high count keeps repeated reads from slipping through
  // while the test waits.
  await service.fail({ path: `${PATH}*`, isHeld: true, times: 99 })
  const page = await openApp({ as: LIN, path: "inbox" })
  await page.setViewportSize({ width: 390, height: 700 })
  const accept = button(page, "接受").first()
  await expect(accept).toBeVisible()
  await expect(page.getByText("正在读取我的回声…")).toBeVisible()
  await page.waitForTimeout(1_500) // The time in which a finger sets out.
  // Rounded to whole pixels, so a fraction of a pixel in the layout does not count as a move.
  const top = async () => Math.round((await accept.boundingBox())?.y ?? 0)
  const before = await top()
  await service.endFaults()
  await expect(page.getByText("我的回声 · 1")).toBeAttached()
  // The poll accepts the first moment at which the position is right; the second look 300 ms later
  // catches a shift that comes after it.
  await expect.poll(top).toBe(before)
  await page.waitForTimeout(300)
  expect(await top()).toBe(before)
})

test("invitations that the reflections have pushed out of sight stay unread", async ({
  openApp,
  service,
}) => {
  await service.reset("reflections", "deed-checkins", "notices")
  // The reflections follow the invitations closely, however long the panel's own code takes to load.
  await service.fail({ path: "/api/inbox", isHeld: true, times: 99 })
  await service.fail({ path: `${PATH}*`, isHeld: true, delayMs: 100, times: 99 })
  const page = await openApp({ as: LIN, path: "chat" })
  await page.setViewportSize({ width: 390, height: 700 })
  await page.getByRole("tab", { name: /收件/ }).click()
  await expect(page.getByText("正在读取我的回声…")).toBeVisible()
  await service.endFaults()
  await expect(page.getByText("我的回声 · 1")).toBeVisible()

  // Brings the first invitation back into sight, and none of those below it.
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, 380)
  // Waits for the first mark to be sent, so that the pause after it measures only what follows.
  await expect.poll(() => service.requests("/api/inbox/read")).not.toEqual([])
  await page.waitForTimeout(1_500) // Time for marks that must not follow.
  const marks = await service.requests("/api/inbox/read")
  // Ids are gathered from every request, so two requests with one id each would fail just as one
  // request with two would.
  expect(marks.flatMap(({ body }) => JSON.parse(body).ids)).toHaveLength(1)
})

/*
 * Leads two members, each in a page of their own, from a question in the chat to an agreed meetup.
 * Lin asks, invites the person suggested, and both end up in one thread, where Lin fixes time and
 * place. The steps can't change places, since the invitation, the thread and the meetup each arise
 * from the one before.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { composerOf } from "../support/chat"
import { followToast } from "../support/followToast"

const tab = (page: Page, name: RegExp) => page.getByRole("tab", { name })

test("from a question to a meetup that both have agreed on", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const [lin, xu] = [await openApp({ as: LIN }), await openApp({ as: XU })]
  // The answer is scripted before the question goes out, so that it names XU, whose page is open
  // to receive the invitation.
  await service.script(
    { text: "许念安也在找同路人，先喝杯咖啡？" },
    { people: [{ id: XU, name: "许念安", initials: "许", school: "zu", score: 91, reasons: [] }] },
  )
  await composerOf(lin).fill("想认识一个同路人")
  await composerOf(lin).press("Enter")
  await lin.getByRole("button", { name: "☕ 约咖啡" }).click()
  await expect(lin.getByRole("button", { name: "✓ 已送达" })).toBeVisible()

  await expect(tab(xu, /收件/)).toContainText("1")
  await tab(xu, /收件/).click()
  // What is being read above the invitation would move its buttons away under the press.
  await waitUntilSettled(xu)
  await xu.getByRole("button", { name: "接受" }).click()
  await followToast(xu, "已接受 · 开始私聊 →")
  await expect(xu).toHaveURL(/\/web\/dm\/.+/)

  await expect(tab(lin, /私信/)).toBeVisible()
  await tab(lin, /私信/).click()
  // XU came to the thread by the toast, while Lin opens it from the list, so both ways in are
  // covered.
  await lin.getByTestId("dm-list").getByText("许念安").click()
  await expect(lin).toHaveURL(/\/web\/dm\/.+/)

  await xu.getByPlaceholder("写一条消息…").fill("周六上午行吗？")
  await xu.getByRole("button", { name: "发送" }).click()
  await expect(lin.getByTestId("dm-messages").getByText("周六上午行吗？")).toBeVisible()

  await lin.getByRole("radio", { name: "明天 14:30" }).click()
  await lin.getByPlaceholder(/^地点/).fill("东门外的咖啡馆")
  await lin.getByRole("button", { name: "约定 · 让对方也看到" }).click()
  await expect(lin.getByText(/已约定/)).toBeVisible()
  // Only Lin pressed the button, so XU's page has to learn of the agreement by itself.
  await expect(xu.getByText(/已约定/)).toBeVisible()
  await expect(xu.getByText(/东门外的咖啡馆/)).toBeVisible()
})

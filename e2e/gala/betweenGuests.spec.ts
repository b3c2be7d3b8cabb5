/*
 * Plays the gala page from several signed-in or arriving guests at once, each with a page of their
 * own. The service holds what the guests share, so after one acts the other's page is often
 * reloaded before it is checked. Every test first resets the service to a named state, and the
 * first then walks the service's clock from before the gala to the night and the day after. Faults
 * set on the service, or a route in the browser, decide which save is refused, dropped or held
 * back.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"
import { nameOnWall, passGate, reloadGala } from "./guests"

const NOTE = "把机械臂的片段发给她，问问怎么剪"

/**
 * `exact` counts for string names only; Playwright ignores it for a regular expression, so those
 * patterns carry their own `^`.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })
const ticketOf = (page: Page, name: string) => page.getByRole("img", { name: `${name} 的 8·28 电子票` })
const edgeTo = (page: Page, name: string) =>
  page.locator("#gala-edges").getByRole("listitem").filter({ hasText: name })
/**
 * A wallet that reads "12 / 27" gives 12.
 */
const shells = async (page: Page) =>
  Number((await page.getByTestId("gala-wallet").innerText()).match(/(\d+)\s*\/ 27/)?.[1])

/** Up to the motto picker. */
async function claim(page: Page, name: string) {
  await nameOnWall(page, name).click()
  await button(page, `确认我是 ${name}，点亮这个名字`).click()
}

/**
 * Follows `claim`, which stops at the motto picker. The first test's Lin picks a motto there
 * instead.
 */
const lightWithoutMotto = (page: Page) => button(page, "先不挑，直接点亮").click()
const saveFollowUp = (page: Page) => button(page, "记进我的跟进").click()

test("a ticket's link brings a classmate in, the two trade petals on the night and have a thread the day after", {
  tag: "@road",
}, async ({ openApp, service }) => {
  test.slow()
  await service.reset("gala-before")
  const lin = await openApp({ as: LIN, path: "gala" })
  // The ticket's link is read back from the real clipboard, which needs this permission.
  await lin.context().grantPermissions(["clipboard-read", "clipboard-write"])
  await passGate(lin)
  await claim(lin, "林舟")
  await button(lin, /^选择 行胜于言/).click()
  await expect(ticketOf(lin, "林舟")).toBeVisible()
  await button(lin, /^发到群里：/).click()
  const copied = () => lin.evaluate(() => navigator.clipboard.readText())
  // The press returns before the copying is done, so the clipboard is polled until it holds a
  // link. The next read then gets that link.
  await expect.poll(copied).toContain("/web/")
  const shared = await copied()
  await waitUntilSettled(lin) // The ticket can be drawn before the record has come that counts its shells.
  const shellsBefore = await shells(lin)

  // What follows "/web/" is the path for `openApp`: "…/web/gala?via=001" would give
  // "gala?via=001". No `as` is given, so this guest arrives signed out, and pressing a name leads
  // to the phone sign-in.
  const xu = await openApp({ path: shared.split("/web/")[1] })
  await passGate(xu)
  await nameOnWall(xu, "许念安").click()
  await signInByPhone(xu, service, XU)
  await expect(xu).toHaveURL(/\/web\/gala/)
  await claim(xu, "许念安")
  await lightWithoutMotto(xu)
  // The link was opened before the sign-in, so this also shows that the inviter is remembered
  // across it.
  await expect(xu.getByText("你是扫 林舟 的票进来的。")).toBeVisible()
  await reloadGala(lin)
  await expect(lin.getByText("许念安 · 5班")).toBeVisible()
  await expect.poll(() => shells(lin)).toBe(shellsBefore + 2)

  // The offset fixes the moment whatever time zone the test runs in. Pages that are open already
  // are reloaded to take up the new phase.
  await service.setClock("2026-08-28T20:00:00+08:00")
  await reloadGala(lin)
  await nameOnWall(lin, "许念安").click()
  await lin.getByLabel("跟进备注").fill(NOTE)
  await saveFollowUp(lin)
  await expect(edgeTo(lin, "许念安")).toContainText(NOTE)
  await reloadGala(xu)
  await expect(xu.getByText(/^林舟 —— 在下面名单里点亮 TA/)).toBeVisible()
  await nameOnWall(xu, "林舟").click()
  // Xu's half of the trade: Lin's follow-up alone left Xu a prompt, and the edge reads as mutual
  // only now that both have recorded the other.
  await button(xu, "只记花瓣，稍后再说").click()
  await expect(edgeTo(xu, "林舟")).toContainText("已互认")

  await service.setClock("2026-08-29T10:00:00+08:00")
  await reloadGala(lin)
  await button(lin, "约 许念安 喝咖啡").click()
  await expect(lin.getByText("已发出 · 对方接受后自动开私聊")).toBeVisible()
  await reloadGala(xu)
  await expect(edgeTo(xu, "林舟")).toContainText("TA 约你喝咖啡 · 等你回应")
  await edgeTo(xu, "林舟").getByText("去回应").click()
  await xu.getByRole("button", { name: "接受" }).click()
  // The button's going shows that the page has dealt with the answer; going back sooner could cut
  // the request short.
  await expect(xu.getByRole("button", { name: "接受" })).toHaveCount(0)
  await xu.goBack()
  await expect(edgeTo(xu, "林舟")).toContainText("你已接受")
  await reloadGala(lin)
  await expect(edgeTo(lin, "许念安")).toContainText("对方已接受")
  await button(lin, "去私聊").click()
  await expect(lin).toHaveURL(/\/web\/dm\//)
  await expect(lin.getByText(/8·28 那晚我们换过花瓣/).first()).toBeVisible()
})

test("of two members who light one name at once, one gets the ticket and the other keeps the link for their own", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-before")
  const [lin, xu] = [
    await openApp({ as: LIN, path: "gala" }),
    await openApp({ as: XU, path: "gala?via=001" }),
  ]
  // Both guests stand at the motto picker for the same name before either sends, so neither page
  // knows yet that it will be taken.
  for (const page of [lin, xu]) {
    await passGate(page)
    await claim(page, "林舟")
  }
  await service.fail({ method: "POST", path: "/api/gala/light", isHeld: true })
  await lightWithoutMotto(xu)
  // Xu's request has to reach the service and be held before Lin sends, or Lin's could be the one
  // held. Lin is then answered first and wins.
  await expect.poll(() => service.requests("/api/gala/light")).toHaveLength(1)
  await Promise.all([lin.waitForResponse("**/api/gala/light"), lightWithoutMotto(lin)])
  // At once, since a guest's page waits only so long for its answer.
  await service.endFaults()
  await expect(ticketOf(lin, "林舟")).toBeVisible()
  await expect(xu.getByText(/^这个名字已经被点亮了/)).toBeVisible()
  await button(xu, "好").click()
  await expect(nameOnWall(xu, "林舟")).toHaveAccessibleName(/已点亮/)
  await claim(xu, "许念安")
  await lightWithoutMotto(xu)
  await expect(xu.getByText("你是扫 霍启帆 的票进来的。")).toBeVisible()
})

test("a follow-up outlasts a refused and a dropped save, and is edited, completed, reopened and dismissed", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const lin = await openApp({ as: LIN, path: "gala" })
  await passGate(lin)
  await nameOnWall(lin, "许念安").click()
  // A locator is looked up anew at each use, so this one also finds the form that opens at the
  // end.
  const note = lin.getByLabel("跟进备注")
  await note.fill(NOTE)

  // A refusal comes as status 200 with `ok: false`, so the page has to read the body. The abort
  // below never reaches the service; each happens once, and the third save goes through.
  await service.fail({ path: "/api/gala/followup", status: 200, body: { ok: false } })
  await saveFollowUp(lin)
  await expect(lin.getByText("没有记下来，请再试一次")).toBeVisible()
  await lin.route("**/api/gala/followup", (route) => route.abort(), { times: 1 })
  await saveFollowUp(lin)
  await expect(lin.getByText(/^没能连上专场/)).toBeVisible()
  await expect(note).toHaveValue(NOTE)
  await saveFollowUp(lin)

  const row = edgeTo(lin, "许念安")
  const press = (label: string) => row.getByText(label, { exact: true }).click()
  await press("修改")
  await lin.getByRole("radio", { name: "介绍一个人" }).click()
  await saveFollowUp(lin)
  await expect(row).toContainText("介绍一个人")
  // Only the kind was changed, so the saved note has to come through the edit.
  await expect(row).toContainText(NOTE)
  await press("完成这件事")
  await expect(row).toContainText("已跟进 · 这一件已收口")
  await press("再接着跟进")
  await press("不再跟进")
  await expect(row).not.toContainText(NOTE)
  await button(lin, "为 许念安 记一件后续").click()
  // Dismissing drops the note for good: a new follow-up for the same person starts empty.
  await expect(note).toHaveValue("")
})

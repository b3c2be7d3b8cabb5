/*
 * Plays out dealings that need more than one guest: a bottle that drifts from hand to hand, a
 * request for help, and two people who each light a lamp for the other. Each guest has a page of
 * their own on one shared service, made by a small helper inside the test. What one does reaches
 * another's open page through a refresh, and the tests also use that delay to let someone act on
 * an old view.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { nameOnWall, passGate } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

const ZHOU = "u-zhou-yu"

/**
 * Strings must match the whole spoken name; patterns match as they are.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })

/** Everybody has lit their name, and the evening is still ahead. */
test.beforeEach(async ({ service }) => {
  // The clock comes after the reset, which brings the scene's own time with it.
  await service.reset("gala-live")
  await service.setClock("2026-08-28T16:00:00+08:00")
})

/** The one guest with whom the question lies unanswered. */
async function holderOf(service: ServiceControls, question: string): Promise<string> {
  const holders: string[] = []
  for (const { id } of await service.members()) {
    const headers = { Authorization: `Bearer ${(await service.token(id)).token}` }
    const { received } = await (await fetch(`${service.url}/api/bottle/inbox`, { headers })).json()
    if (JSON.stringify(received).includes(question)) holders.push(id)
  }
  // Exactly one: none would mean a lost bottle, two that it was handed on without leaving the
  // first guest.
  expect(holders).toHaveLength(1)
  return holders[0] ?? ""
}

test("a bottle is let drift on, answered by a third guest and kept", async ({ openApp, service }) => {
  test.slow()
  const question = "你上一次改变主意是因为什么？"
  // Picks the bottle by its question, because a guest may have received others.
  async function atSea(as: string) {
    const page = await openApp({ as, path: "gala?focus=bottle" })
    await passGate(page)
    return { page, bottle: page.getByTestId("gala-bottle-received").filter({ hasText: question }) }
  }

  const { page: lin } = await atSea(LIN)
  await expect(lin.getByText(/^还没有漂流记录/)).toBeVisible()
  const field = lin.getByLabel("漂流瓶里的问题，可选修改")
  await field.fill(question)
  // The first click uses up both failures, so the page has tried a second time by itself before it
  // says so. The body is HTML, which must not trip a reader that expects JSON.
  await service.fail({ path: "/api/bottle/send", status: 502, body: "<html>", times: 2 })
  await button(lin, "让它漂走").click()
  await expect(lin.getByText("这只瓶子没漂出去 · 再试一次")).toBeVisible()
  // A failed send keeps the question, and only a successful one empties the field.
  await expect(field).toHaveValue(question)
  await button(lin, "让它漂走").click()
  await expect(lin.getByText("等回信 1")).toBeVisible()
  await expect(field).toHaveValue("")

  const firstId = await holderOf(service, question)
  const first = await atSea(firstId)
  // The one who finds the bottle must not learn who sent it.
  await expect(first.bottle).not.toContainText("林舟")
  await first.bottle.getByRole("button", { name: "让它继续漂" }).click()
  await expect(first.page.getByText("已放回海里，它会继续漂向另一位同船的人")).toBeVisible()

  const secondId = await holderOf(service, question)
  // Drifting on must lead neither back to the sender nor to the guest who let it go.
  expect([LIN, firstId]).not.toContain(secondId)
  const second = await atSea(secondId)
  await second.bottle.getByRole("button", { name: "接住，回一句" }).click()
  await second.page.getByLabel("写回信").fill("女儿问了一句为什么。")
  await button(second.page, "回信并揭面").click()
  await expect(second.page).toHaveURL(/\/dm\//)

  // Lin's page has been open all along and shows the reply only after this.
  await button(lin, "刷新状态").click()
  await expect(lin.getByText("TA 回：女儿问了一句为什么。")).toBeVisible()
  await button(lin, "收进同行记录").click()
  await expect(lin.getByText("已闭环 1")).toBeVisible()
  await expect(lin.getByText("这次相遇已经留下结果")).toBeVisible()
  await expectAccessible(lin, "gala bottles", GALA_SPOKEN)
})

test("a request is taken on, reported done and confirmed; a second taker comes too late", async ({
  openApp,
  service,
}) => {
  test.slow()
  const request = "五道口出发，还有两个座"
  // Opens the desk as one guest and returns a way to press the buttons of this one request,
  // whatever else is listed.
  async function atDesk(as: string) {
    const page = await openApp({ as, path: "gala" })
    await passGate(page)
    await page.getByLabel(/^带一件具体的事/).click()
    await button(page, "打开互助台").click()
    const entry = page.getByTestId("gala-aid-case").filter({ hasText: request })
    // By keyboard: a tap so soon after the desk has opened would count as the second one on what opened it.
    return { page, entry, press: (name: string) => entry.getByRole("button", { name }).press("Enter") }
  }

  const lin = await atDesk(LIN)
  await button(lin.page, "写一条求拼车").click()
  await lin.page.getByLabel("求拼车要说的那一句").fill(request)
  // Status 200 with a refusal in the body: the text has to stay in the field for the second try.
  await service.fail({ path: "/api/shouts", method: "POST", status: 200, body: { ok: false } })
  await button(lin.page, "发出需求").click()
  await expect(lin.page.getByText("没发出去 · 你写的还在，再试一次")).toBeVisible()
  await expectAccessible(lin.page, "gala aid desk", GALA_SPOKEN)
  await button(lin.page, "发出需求").click()
  await expect(lin.entry).toContainText("已发出 · 等同学接住")

  // Both desks are opened while the request is still free. One opened after it was taken would no
  // longer show the late guest the button to press.
  const [xu, zhou] = await Promise.all([atDesk(XU), atDesk(ZHOU)])
  // Waits until the request is on the second desk, so that it really is seen there before the
  // first guest takes it.
  await expect(zhou.entry).toContainText("林舟")
  await xu.press("接住并私聊")
  await expect(xu.page).toHaveURL(/\/dm\//)
  await zhou.press("接住并私聊")
  await expect(zhou.page.getByText("慢了一步 · 这条已经被别人接住了").first()).toBeVisible()

  await xu.page.goBack()
  await xu.press("确认我已办好")
  await expect(xu.entry).toContainText("已报完成 · 等对方确认")
  // The helper's report alone does not finish it: Lin has to load the new state and confirm, and
  // then the helper's desk needs a refresh too.
  await button(lin.page, "刷新").click()
  await lin.press("确认完成")
  await expect(lin.entry).toContainText("已完成 · 已沉淀共同记录")
  await button(xu.page, "刷新").click()
  await expect(xu.entry).toContainText("已完成 · 已沉淀共同记录")
})

test("two lamps open a thread, with the opener unsent in its composer", async ({ openApp }) => {
  // Lights one guest's lamp for another and leaves the sheet open, where the result appears.
  async function lightFor(as: string, name: string) {
    const page = await openApp({ as, path: "gala" })
    await passGate(page)
    await nameOnWall(page, name).click()
    await button(page, `匿名向 ${name} 发起匹配；双方都选择后自动开聊`).click()
    return page
  }

  // One lamp alone opens nothing. The order matters: the second, from the other side, completes
  // the pair and brings the way into the chat.
  const lin = await lightFor(LIN, "许念安")
  await expect(lin.getByRole("dialog").getByText(/^灯已点上/)).toBeVisible()
  const xu = await lightFor(XU, "林舟")
  await xu.getByRole("dialog").getByRole("button", { name: "进入和 林舟 的聊天" }).click()
  await expect(xu).toHaveURL(/\/dm\//)
  // Any opener of six characters or more will do. It stands in the field, so it has not been sent.
  await expect(xu.getByRole("textbox").last()).toHaveValue(/.{6,}/)
})

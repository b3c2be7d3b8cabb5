/*
 * Follows members and a visitor as they meet others on the gala page: greeting, inviting,
 * following up, and writing the card or a line to themselves. The service is set to a scene first,
 * and where a failure matters one request is made to fail before the same button is pressed again,
 * which shows that nothing typed or chosen was lost. Pages opened for two members share one
 * service, but a page learns what the other did only when it loads again. The service's log of
 * requests proves what was not sent.
 */
import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"
import { nameOnWall, passGate, reloadGala, showPhase } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

/**
 * A string must equal the whole spoken name, so "修改" can't pick a button that merely contains it.
 * For a pattern, exact has no effect.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })

test("a refused greeting is no greeting; one that is returned opens the chat and the way to a meeting", async ({
  openApp,
  service,
}) => {
  test.slow()
  await service.reset("gala-live")
  const lin = await openApp({ as: LIN, path: "gala" })
  await passGate(lin)
  await showPhase(lin, "会前")
  // On the night only the wall ticks: a name in a tribe opens its sheet.
  await button(lin, /^看看 /)
    .first()
    .click()
  await expect(lin.getByText("TA 给自己挑的那句：行胜于言")).toBeVisible()
  await expectAccessible(lin, "person sheet", GALA_SPOKEN)

  // Looked up afresh at each use, so it also serves the next person's sheet. It goes by the spoken
  // name, which stays the same while the visible text turns to "再试一次" and "已打招呼".
  const greet = lin.getByRole("dialog").getByRole("button", { name: /^给 .+ 打个招呼$/ })
  // A refusal that comes with status 200: only the body says no, so a page that looked at the
  // status alone would show a greeting that was never made. It is spent on one request, and the
  // next click gets through.
  await service.fail({ path: "/api/touch", status: 200, body: { ok: false } })
  await greet.click()
  await expect(lin.getByText("没发出去 · 稍后再试")).toBeVisible()
  await button(lin, "好").click()
  await expect(greet).toHaveText("再试一次")
  await greet.click()
  await expect(greet).toHaveText("已打招呼")
  await expect(lin.getByText("TA 会收到提醒。")).toBeVisible()
  // Opening a sheet from a tribe must not have ticked a petal, though it is the evening.
  expect(await service.requests("/api/gala/exchange")).toEqual([])

  // Back before the evening, where every lit name on the wall opens its sheet.
  await service.setClock("2026-08-28T12:00:00+08:00")
  // The new clock counts for the page once it has loaded again.
  await reloadGala(lin)
  await nameOnWall(lin, "许念安").click()
  // Lin has to greet first. That makes the greeting from the other side below a reply, and a reply
  // is what opens the chat.
  await greet.click()
  await expect(greet).toHaveText("已打招呼")

  const xu = await openApp({ as: XU, path: "gala" })
  await passGate(xu)
  await nameOnWall(xu, "林舟").click()
  await xu.getByRole("dialog").getByRole("button", { name: "给 林舟 打个招呼" }).click()
  await expect(xu).toHaveURL(/\/dm\//)
  // The question waits in the composer and has not been sent.
  await expect(xu.getByRole("textbox").last()).toHaveValue(/^会前先交换一问：/)
  await expect(xu.getByText("PERSON · 快速认识")).toBeHidden()

  // Lin's page still shows the state from before the reply; only after a reload does it offer the
  // invitation.
  await reloadGala(lin)
  await nameOnWall(lin, "许念安").click()
  // Too many requests gets a message of its own, and the button stays usable for the second try.
  await service.fail({ path: "/api/meetup", status: 429 })
  await button(lin, "邀请 许念安 约咖啡").click()
  await expect(lin.getByText("发得有点快，缓一下再试")).toBeVisible()
  await button(lin, "邀请 许念安 约咖啡").click()
  await expect(lin.getByText("邀请已送达", { exact: true })).toBeVisible()
  await button(lin, "进入和 许念安 的私聊").click()
  await expect(lin).toHaveURL(/\/dm\//)
})

test("a visitor's sheet shows the motto and keeps the card for members", async ({ openApp, service }) => {
  await service.reset("gala-before")
  const page = await openApp({ path: "gala" })
  await passGate(page)
  await button(page, /^看看 /)
    .first()
    .click()
  await expect(page.getByText("登录后还能看到 TA 的一句话名片")).toBeVisible()
  await closeByEscape(page)
  await button(page, /自己翻同船图鉴/).click()
  // The number depends on the scene, so any count will do.
  await expect(page.getByText(/^现在就能认识的 \d+ 位$/)).toBeVisible()
  await button(page, /^看看 /)
    .first()
    .click()
  // A visitor can press the button, but it leads to signing in and not to a greeting.
  await button(page, /^登录后给 /).click()
  await expect(page).toHaveURL(/sign-in/)
})

test("an edited follow-up keeps its time until another is chosen", async ({ openApp, service }) => {
  await service.reset("gala-after")
  const page = await openApp({ as: LIN, path: "gala?focus=followups" })
  await passGate(page)
  await expect(page.getByText("蓝心屏 —— 在下面名单里点亮 TA，就互认了")).toBeVisible()
  await expectAccessible(page, "edge board", GALA_SPOKEN)
  const due = page.getByText(/^待跟进 · /)
  // Kept as text to compare with after the note alone has been edited.
  const firstDue = await due.innerText()

  await button(page, "修改").click()
  await expect(page.getByRole("radio", { name: "发一份资料" })).toBeChecked()
  await expectAccessible(page, "follow-up sheet", GALA_SPOKEN)
  // Twenty characters over the limit: of 300 the note keeps 280. The exact match below matters,
  // since a loose one would also accept the full 300.
  await page.getByLabel("跟进备注").fill("记".repeat(300))
  await button(page, "记进我的跟进").click()
  await expect(page.locator("#gala-edges").getByText("记".repeat(280), { exact: true })).toBeVisible()
  await expect(due).toHaveText(firstDue)

  await button(page, "修改").click()
  await page.getByRole("radio", { name: "下周" }).click()
  // Once another time is chosen, keeping the old one is no longer on offer.
  await expect(button(page, "保留原时间")).toBeHidden()
  await button(page, "记进我的跟进").click()
  await expect(due).toHaveText(/9\/5.* 10:00$/)

  // The sheet must be open before the other edit is made, so that it holds the revision from
  // before it.
  await button(page, "修改").click()
  const { edges } = await (await page.request.get(`${service.url}/api/gala/me`)).json()
  // The peer and the revision come from the service's own answer. If no edge has a follow-up,
  // taking this apart throws and the test stops here.
  const { peer, petalFollowUp } = edges.find((edge: { petalFollowUp: unknown }) => edge.petalFollowUp)
  // Header values can't carry every character, so the pass is sent percent-encoded.
  const headers = { "x-gala-pass": encodeURIComponent(GALA_PASS) }
  // The current revision goes along as the expected one, so this write is accepted and leaves the
  // open sheet one behind.
  const { kind, dueAt, revision: expectedRevision } = petalFollowUp
  const data = { peerTicketId: peer.id, kind, dueAt, note: "先问问她的时间", expectedRevision }
  await page.request.post(`${service.url}/api/gala/followup`, { headers, data })
  await page.getByLabel("跟进备注").fill("带上样机")
  // This save meets the newer revision and shows the other note instead of overwriting it. The
  // next press, made with that in view, goes through.
  await button(page, "记进我的跟进").click()
  await expect(page.getByText(/别处写下的是「.*先问问她的时间」/)).toBeVisible()
  await button(page, "记进我的跟进").click()
  await expect(page.locator("#gala-edges").getByText("带上样机", { exact: true })).toBeVisible()
})

test("three lines outlast a failed save and reach the wall; prose goes to the card editor", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala" })
  await passGate(page)
  await button(page, "改这三行").click()
  await expect(page.getByLabel("你在做什么")).toHaveValue("教机械臂叠衣服，让样机走出实验室")
  await expectAccessible(page, "bio editor", GALA_SPOKEN)
  const save = button(page, "保存这三行名片")
  // The list of fields is taken once, without waiting, which works because the editor has already
  // been seen open.
  for (const field of await page.getByRole("dialog").getByRole("textbox").all()) await field.clear()
  await expect(save).toBeDisabled()
  // Two characters, where the card asks for ten.
  await page.getByLabel("你在做什么").fill("叠衣")
  await save.click()
  await expect(page.getByText("名片至少要 10 个字")).toBeVisible()

  // Eleven characters, so length is not what stops it: "在找" inside the line would be taken for the
  // start of another one. The log below shows that nothing was sent.
  await page.getByLabel("你在做什么").fill("叠衣机械臂，在找投资人")
  await save.click()
  await expect(page.getByText(/^从「在找」起会被读成另一行/).first()).toBeVisible()
  expect(await service.requests("/api/bio", "POST")).toEqual([])
  await page.getByLabel("你在做什么").fill("叠衣")

  // The two characters refused before now get as far as the service, because the ten are counted
  // over the lines together.
  await page.getByLabel("你想找什么样的人").fill("想找：一家洗涤厂")
  await service.fail({ method: "POST", path: "/api/bio", status: 500 })
  await save.click()
  await expect(page.getByText("没保存上")).toBeVisible()
  await expect(page.getByLabel("你想找什么样的人")).toHaveValue("想找：一家洗涤厂")
  // Closing drops the draft, so the stored line is back when the editor opens again and the second
  // line has to be typed anew.
  await button(page, "不改了，关掉这一屏").click()
  await button(page, "改这三行").click()
  await expect(page.getByLabel("你在做什么")).toHaveValue("教机械臂叠衣服，让样机走出实验室")
  await page.getByLabel("你想找什么样的人").fill("想找：一家洗涤厂")
  await save.click()
  await expect(save).toBeHidden()
  await nameOnWall(page, "林舟").click()
  // The wall shows the line without the "想找：" typed in front of it. The exact match would fail if
  // that were still there.
  await expect(page.getByRole("dialog").getByText("一家洗涤厂", { exact: true })).toBeVisible()
  // One's own sheet can only be closed. The list fixes the number and the order of the buttons, so
  // a greeting to oneself would fail here.
  await expect(page.getByRole("dialog").getByRole("button")).toHaveText(["关闭 ×", "知道了"])

  const xu = await openApp({ as: XU, path: "gala" })
  await passGate(xu)
  // This member's card is prose, which the three lines can't hold, so the button leads to the full
  // editor.
  await button(xu, "去名片里改").click()
  await expect(xu).toHaveURL(/card-edit\?section=bio/)
})

test("the field kit seals a line until the gala's day and leads to the day's question", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-before")
  const page = await openApp({ as: LIN, path: "gala" })
  await passGate(page)
  await expect(page.getByText("你还没答")).toBeVisible()
  const line = page.getByLabel("写给当晚的自己的一句话")
  const seal = button(page, "把这句话封存，2026.08.28 早上送回给你")
  await line.fill("别只站在角落里。")
  await service.fail({ method: "POST", path: "/api/capsules", status: 503 })
  await seal.click()
  await expect(page.getByText("我们这边出了点问题 · 没封存上，你写的还在")).toBeVisible()
  await seal.click()
  await expect(page.getByText("已封存 · 2026.08.28 早上见")).toBeVisible()
  // The last one, because the try that failed may stand in the log too. Without any request the
  // empty text is no JSON, and parsing it fails the test.
  const sealed = (await service.requests("/api/capsules", "POST")).at(-1)
  // The scene lies three days before the gala, so 3 is what brings the line back on the 28 August
  // named on the button.
  expect(JSON.parse(sealed?.body ?? "")).toMatchObject({ answer: "别只站在角落里。", deliverInDays: 3 })

  await button(page, "去回答今日一问").click()
  await expect(page).toHaveURL(/\/chat/)
})

/*
 * Tests the chat cards that reach out to others: invitations, openers, introductions and tables. A
 * test types a question, often scripts the assistant's reply, and then compares three things: the
 * card's state, the posts the service received and sometimes the receiver's inbox. The central
 * rule is when a message may go out by itself and when it has to wait for a press. Reloads, held
 * answers and lost connections are put between the steps to show that nothing is lost or sent
 * twice.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain, composerOf, sendQuestion } from "../support/chat"
import type { ServiceControls } from "../support/controls"
import { followToast } from "../support/followToast"

const [SU, CHENG, ZHOU] = ["u-su-wan-qing", "u-cheng-mu-yuan", "u-zhou-yu"]

const cards = (page: Page) => page.getByTestId("intent-card")
/**
 * Looks in the last card at the moment of use, so after a new question the same call means a
 * button of the newer card.
 */
const button = (page: Page, name: string | RegExp) => cards(page).last().getByRole("button", { name })

/** Types a question, and has the assistant give this reply. */
async function ask(page: Page, service: ServiceControls, question: string, reply: string): Promise<void> {
  // The reply has to be in place before the question goes out.
  await service.script({ text: reply })
  await sendQuestion(page, question)
}

/** Asks for an introduction while the directory can't be read, and then reads it. */
async function openIntroPicker(page: Page, service: ServiceControls, reply: string): Promise<void> {
  // The failure comes first because a readable directory would let the card settle on the person
  // whom the reply names, and the picker would not be seen.
  await failDirectory(page)
  await ask(page, service, "帮我引荐一下", reply)
  await mendDirectory(page)
}

/**
 * Answered in the browser with status 200 and ok false, so the request never reaches the service.
 */
const failDirectory = (page: Page) =>
  page.route("**/api/members", (route) => route.fulfill({ json: { ok: false } }))

async function mendDirectory(page: Page): Promise<void> {
  const retry = button(page, /名单加载失败 · 点这里重试/)
  await expect(retry).toBeVisible()
  await waitUntilSettled(page) // A card that appears tries once more by itself.
  // Takes away all of the page's routes and not just the one for the directory, so a test that has
  // others must set them up afterwards.
  await page.unrouteAll()
  await retry.click()
}

/**
 * Refused attempts are in this list too, which the test of a failed invitation builds on.
 */
const posted = async (service: ServiceControls, path: string) =>
  (await service.requests(path, "POST")).map(({ body }) => JSON.parse(body))

async function callAs(
  service: ServiceControls,
  memberId: string,
  path: string,
  body?: object,
  method = "POST",
) {
  const headers = { Authorization: `Bearer ${(await service.token(memberId)).token}` }
  // Without a body this is undefined, and spreading it adds nothing, so the call is a GET. With a
  // body it is a POST unless another method is given.
  const write = body && { method, body: JSON.stringify(body) }
  return (await fetch(service.url + path, { headers, ...write })).json()
}

test("a typed invitation goes to the one it names, once for all showings", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const su = await openApp({ as: SU, path: "inbox" })
  await expect(su.getByText("还没有人找你。")).toBeVisible()
  const page = await openApp({ as: LIN })
  await service.fail({
    path: "/api/portrait-pct",
    status: 200,
    body: { pct: 90, kind: "thinker" },
    times: 20,
  })
  // Holds the lookup back for a second and a half and checks that no invitation has gone out
  // before it is answered.
  await page.route(/exact=1/, async (route) => {
    await page.waitForTimeout(1_500)
    expect(await posted(service, "/api/meetup")).toEqual([])
    await route.continue()
  })
  await page.reload()
  // The reply names 陆一帆 first, but the member typed 苏晚晴, and the invitation has to follow the
  // member's words.
  await ask(page, service, "约苏晚晴喝咖啡", "好的。陆一帆和苏晚晴都在学校。")
  // It goes out, and is told, wherever in the app the member is by then.
  await page.getByRole("tab").last().click()
  await expect(page.getByText("已送达 苏晚晴 · 看 TA")).toBeVisible()
  await page.getByRole("tab").first().click()
  await expect(page.getByText("已送达 苏晚晴 的收件箱 · 等回应")).toBeVisible()
  await expect(su.getByText(/晚晴你好，看你在做 脑机接口/)).toBeVisible()
  // The handler above expects that nothing was posted. From here on that no longer holds, so it
  // must be gone before the reloads.
  await page.unrouteAll()

  for (const _ of [1, 2]) {
    await page.reload()
    await expect(page.getByText("已送达 苏晚晴 的收件箱 · 等回应")).toBeVisible()
  }
  await expectAccessible(page, "an invitation that was sent")
  await button(page, "想清楚要聊什么 →").click()
  await expect(page.getByTestId("reply").last()).toContainText("三件事")
  // The follow-up question is about the same person, yet it may not raise a new draft.
  await expect(page.getByText(/^还没有发出/)).toHaveCount(0)
  // The list must have one entry, after two reloads and a further question.
  expect(await posted(service, "/api/meetup")).toMatchObject([{ toUserId: SU, kind: "喝咖啡" }])
})

test("a page's first question has its card, however late the code comes that reads it", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  let fetched = 0
  await page.route(/readingCards/, async (route) => {
    fetched += 1
    // The first attempt to load the code fails, the second comes two seconds late, and the reload
    // makes the third. Hence the count of 3 at the end.
    if (fetched === 1) return route.abort()
    await page.waitForTimeout(2_000)
    await route.continue()
  })
  const { card } = await askCaptain(page, "约苏晚晴喝咖啡")
  await expect(card).toContainText("✓ SENT")
  expect(await posted(service, "/api/meetup")).toMatchObject([{ toUserId: SU }])
  await page.reload()
  await expect(card).toContainText("✓ SENT")
  expect(fetched).toBe(3)
})

test("a question that nothing can read, since a release has taken the code away, says so and has its card after a reload", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN })
  await page.route(/readingCards/, (route) => route.fulfill({ status: 404 }))
  const { card } = await askCaptain(page, "约苏晚晴喝咖啡")
  const notice = page.getByTestId("reply").getByRole("alert")
  await expect(notice).toContainText("这一部分没有加载出来")
  await page.unroute(/readingCards/)
  await notice.getByRole("button", { name: "重试" }).click()
  // Here the card ends as a draft, whereas the same question is sent by itself when its code
  // arrives in time. After a reload the member has to press.
  await expect(card).toContainText("还没有发出 · 看一眼再发给 苏晚晴")
  await expect(notice).toBeHidden()
})

test("of two who are asked at once each gets an invitation by a press, which names the other", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const { card } = await askCaptain(page, "约周屿、苏晚晴周六吃饭")
  const sends = card.getByRole("button", { name: "发出邀请" })
  await expect(sends).toHaveCount(2)
  await sends.first().click()
  await expect(card).toContainText("已送达 周屿 的收件箱")
  await page.reload()
  await expect(card).toContainText("还没有发出 · 看一眼再发给 苏晚晴")
  // The locator now finds one button, as the invitation to 周屿 is sent. A plain click needs exactly
  // one match.
  await sends.click()
  await expect(card).toContainText("已送达 苏晚晴 的收件箱")
  expect(await posted(service, "/api/meetup")).toMatchObject([
    { toUserId: ZHOU, message: expect.stringMatching(/我也约了苏晚晴。周六.*方便吃饭吗/) },
    { toUserId: SU, message: expect.stringMatching(/我也约了周屿。周六.*方便吃饭吗/) },
  ])
})

test("who calls an invitation off comes to where it is taken back", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  // Keeps the invitation on its way, so every refusal below is said while the card still shows
  // SENDING.
  await service.fail({ method: "POST", path: "/api/meetup", isHeld: true })
  await askCaptain(page, "约苏晚晴明天下午三点喝咖啡")
  await expect(cards(page)).toContainText("✦ SENDING")
  // Whichever way it is said, in Chinese or English, the answer must point to the inbox, where the
  // invitation can be taken back.
  for (const said of ["算了", "取消", "不约了", "先别发", "不用了", "不约她了", "never mind", "cancel"]) {
    const { words, card } = await askCaptain(page, said)
    await expect(words).toContainText("60 秒内可以在收件箱撤回")
    await expect(card).toContainText("60s 内可撤回")
  }
  await service.endFaults()
  await expect(cards(page).first()).toContainText("✓ SENT")
  await button(page, "去收件箱 · 我发出").click()
  await page.getByRole("button", { name: /^撤回/ }).click()
  const received = async () => (await callAs(service, SU, "/api/inbox")).incoming
  // Seen from the receiver's side, the recalled invitation remains as an entry but its text is
  // gone.
  await expect.poll(received).toMatchObject([{ status: "recalled", message: "" }])
})

test("who settles on somebody without a name has a draft for what was wished, which waits for a press", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const found = [SU, ZHOU].map((id, at) => ({ id, name: ["苏晚晴", "周屿"][at] }))
  // The people are passed along with the reply, so that "the first one" in the next question can
  // be resolved to 苏晚晴.
  await service.script({ text: "**苏晚晴**和**周屿**都跑步。" }, { people: found })
  await sendQuestion(page, "有没有早上跑步的人")
  await expect(cards(page)).toContainText("AI 撮合简报")
  await ask(page, service, "就第一位吧，明天早上六点半", "好的，约**苏晚晴**。")
  const draft = cards(page).last()
  // The running comes from the first question and the hour from the second; the draft has to join
  // them. Since the member typed no name, it waits.
  await expect(draft).toContainText(/早上六点半跑步，方便吗？.*还没有发出 · 看一眼再发给 苏晚晴/s)
  await page.reload()
  await expect(draft).toContainText(/早上六点半跑步，方便吗？.*还没有发出 · 看一眼再发给 苏晚晴/s)
  expect(await posted(service, "/api/meetup")).toEqual([])
  await button(page, "发出邀请").click()
  await expect(draft).toContainText("✓ SENT")
  expect(await posted(service, "/api/meetup")).toMatchObject([{ toUserId: SU }])
  // This names her again together with a refusal. It must lead to the way of taking back and not
  // to another invitation.
  await ask(page, service, "算了，别约苏晚晴了", "好，停在这儿。")
  await expect(draft).toContainText("60s 内可撤回")
})

test("an invitation that is called off before it goes out waits for a press", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  // While the directory is held the invitation can't go out, which leaves time to call it off. The
  // fault counts nine times to cover repeated reads.
  await service.fail({ path: "/api/members", isHeld: true, times: 9 })
  await askCaptain(page, "约苏晚晴喝咖啡")
  const { card } = await askCaptain(page, "算了")
  await service.endFaults()
  await expect(page.getByText("还没有发出 · 看一眼再发给 苏晚晴")).toBeVisible()
  await expect(card).toHaveCount(0)
  expect(await posted(service, "/api/meetup")).toEqual([])
})

test("nobody is invited unasked, and the button sends what the member made of the text", async ({
  openApp,
  service,
}) => {
  // The words come from the address and not from the member's typing, so even after Enter they
  // make a draft and send nothing.
  const page = await openApp({ as: LIN, path: `chat?seed=${encodeURIComponent("约苏晚晴吃饭")}` })
  await expect(composerOf(page)).toHaveValue("约苏晚晴吃饭")
  await composerOf(page).press("Enter")
  await expect(button(page, "发出邀请")).toBeVisible()
  // That asks for nothing, and gets no draft either.
  await ask(page, service, "苏晚晴给我发了邀请", "苏晚晴这周有空。")
  const questions = ["帮我约一个人喝咖啡", "给苏晚晴发个邀请", "约苏晚晴喝咖啡，先帮我想想话题"]
  // One draft is there from the seeded question, and each of these adds one: 2, 3 and 4.
  for (const [index, question] of questions.entries()) {
    await ask(page, service, question, "苏晚晴这周有空。")
    await expect(page.getByText("还没有发出 · 看一眼再发给 苏晚晴")).toHaveCount(index + 2)
  }
  expect(await posted(service, "/api/meetup")).toEqual([])

  await button(page, "改文案").click()
  await page.getByLabel("邀请文案").fill("周四有空吗？")
  // The reload comes between the edit and the press, so the changed text has to be kept before it
  // is sent.
  await page.reload()
  await expect(cards(page).last()).toContainText("周四有空吗？")
  await button(page, "发出邀请").click()
  await expect(cards(page).last()).toContainText("✓ SENT")
  expect(await posted(service, "/api/meetup")).toMatchObject([{ toUserId: SU, message: "周四有空吗？" }])
})

test("an invitation that failed waits for a press, and keeps its id over a restart", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await service.fail({ path: "/api/meetup", status: 429 })
  await ask(page, service, "约苏晚晴喝一杯", "好。")
  await expect(page.getByText("没有发出 · 发得太频繁了 · 每分钟最多 10 条，稍后再试")).toBeVisible()
  await expectAccessible(page, "an invitation that failed")
  // After the reload the failed invitation must still offer its retry and may not go out by
  // itself.
  await page.reload()
  await button(page, "重试").click()
  await expect(cards(page)).toContainText("✓ SENT")
  const [first, ...later] = await posted(service, "/api/meetup")
  // Comparing with the whole first body proves that there was one more request and that it carried
  // the same id, so the two can be told to be one invitation.
  expect(later).toEqual([first])
})

test("an opener keeps its text when refused, and goes out once after a time offline", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await ask(page, service, "帮我写条开场白", "写给谁？")
  await button(page, "给 苏晚晴 写一条").click()
  const draft = page.getByPlaceholder("改成你的口吻")
  // Blanks don't count as a message, so the send button stays locked.
  await draft.fill("  ")
  await expect(button(page, /直接发约咖啡/)).toBeDisabled()
  await button(page, "换个语气").click()
  await expect(draft).toHaveValue(/^苏晚晴hi！你那边 脑机接口 .*神经科学/)

  await draft.fill("想听你讲讲古琴。")
  // The service answers with status 200 but ok false; the card must treat that as a refusal and
  // keep the text.
  await service.fail({ path: "/api/meetup", status: 200, body: { ok: false } })
  await button(page, /直接发约咖啡/).click()
  await expect(page.getByText(/^✕ 没有发出 · .*草稿已保留/)).toBeVisible()
  // The toast has told it already.
  await expect(cards(page).locator("[role=alert], [aria-live]")).toHaveCount(0)
  await expectAccessible(page, "an opener")

  await page.context().setOffline(true)
  await button(page, /直接发约咖啡/).click()
  await expect(page.getByText("⏳ QUEUED · 联网后自动补发给 苏晚晴")).toBeVisible()
  await page.context().setOffline(false)
  const received = async () => (await callAs(service, SU, "/api/inbox")).incoming
  // One entry in her inbox: neither the refused attempt nor the queue has left a second one.
  await expect.poll(received).toMatchObject([{ message: "想听你讲讲古琴。" }])
})

test("what a newcomer has written in an opener outlasts the lock that comes late", async ({
  openApp,
  service,
}) => {
  // The answer that decides about the lock is held until the newcomer has written something. It
  // may be asked for several times, hence the count.
  await service.fail({ path: "/api/portrait-pct", isHeld: true, times: 9 })
  const page = await openApp({ as: "u-he-xiao-man" })
  await ask(page, service, "帮我给苏晚晴写一条开场白", "写好了。")
  await page.getByPlaceholder("改成你的口吻").fill("想听你讲讲古琴。")
  const portrait = page.waitForResponse("**/api/portrait-pct")
  await service.endFaults()
  await portrait

  await ask(page, service, "帮我给许念安写一条开场白", "写好了。")
  // The lock shows once, on the second opener. The first one was already written in and stays open
  // with its text.
  await expect(page.getByText(/漾快会了/)).toHaveCount(1)
  await expect(page.getByPlaceholder("改成你的口吻")).toHaveValue("想听你讲讲古琴。")
})

test("an introduction reaches its target only through the bridge, and then the two talk", async ({
  openApp,
  service,
}) => {
  await service.reset("bridges")
  // Kept for comparison: after the request has gone to the bridge, the target's inbox must be
  // exactly the same.
  const before = await callAs(service, CHENG, "/api/inbox")
  const lin = await openApp({ as: LIN })
  await openIntroPicker(lin, service, "我看看谁认识程牧远。")
  await button(lin, "程牧远").click()
  await expect(button(lin, "发请求给 周屿")).toBeVisible()
  // The first proposal is 周屿. Two changes lead to 贺听澜 and back to 周屿, so the choice goes round the
  // two who qualify.
  for (const name of ["贺听澜", "周屿"]) {
    await button(lin, "换中间人").click()
    await expect(button(lin, `发请求给 ${name}`)).toBeVisible()
  }
  await expectAccessible(lin, "a bridge")

  await service.fail({ method: "POST", path: "/api/intros", isHeld: true })
  await button(lin, "发请求给 周屿").click()
  // While the request is on its way its people are fixed; a change now would leave the card
  // showing others than those who were asked.
  await expect(button(lin, "换中间人")).toBeDisabled()
  await expect(button(lin, "换想认识的人")).toBeDisabled()
  await service.endFaults()
  await expect(lin.getByText(/^✓ 已发给 周屿 .*程牧远 才会看到/)).toBeVisible()
  expect(await callAs(service, CHENG, "/api/inbox")).toEqual(before)

  const zhou = await openApp({ as: ZHOU, path: "inbox?tab=sys" })
  const cheng = await openApp({ as: CHENG, path: "inbox" })
  await zhou.getByRole("button", { name: "同意代转 →" }).click()
  // An older invitation waits below it.
  await expect(cheng.getByText(/^经 周屿 引荐/)).toBeVisible()
  await cheng.getByRole("button", { name: "接受" }).first().click()
  await followToast(cheng, "已接受 · 开始私聊 →")
  await cheng.getByRole("textbox", { name: "写一条消息…" }).fill("周屿提过你。")
  await cheng.getByRole("button", { name: "发送" }).click()
  // The thread's address is the same for both members, so one can open it from the other's page.
  await lin.goto(cheng.url())
  await expect(lin.getByText("周屿提过你。")).toBeVisible()
})

test("of two with one name, a page's button writes to whose page it was, and a typed name asks", async ({
  openApp,
  service,
}) => {
  const namesake = { name: "王伟", company: "海淀区青少年活动中心" }
  // Both members now share name and company, so neither can tell them apart. Each changes the
  // account as its own owner.
  for (const id of [XU, ZHOU]) await callAs(service, id, "/api/me", namesake, "PATCH")
  await service.fail({ path: "/api/portrait-pct", status: 200, body: { pct: 90, kind: null }, times: 20 })
  const page = await openApp({ as: LIN, path: `profile/${ZHOU}`, textSize: "xl" })
  await page.getByRole("button", { name: "✨ 让漾帮我起草" }).click()
  await button(page, "换个语气").waitFor()
  await page.reload() // What is kept of the conversation still knows him.
  await button(page, /^✦ 直接发约咖啡/).click()
  await expect(cards(page).last()).toContainText("已送达 王伟 的收件箱")

  await sendQuestion(page, "约王伟喝咖啡")
  await button(page, /^王伟 zu · 2024/).waitFor()
  await expectAccessible(page, "two with one name")
  // A typed name fits two people, so the card lists them. The school and year in the label pick
  // the second one, 许念安's account.
  await button(page, /^王伟 zu · 2024/).click()
  await button(page, "发出邀请").click()
  await expect(cards(page).last()).toContainText("已送达 王伟 的收件箱")
  // The order matters: first the one whose page was open, then the one chosen from the list.
  expect(await posted(service, "/api/meetup")).toMatchObject([{ toUserId: ZHOU }, { toUserId: XU }])
})

test("without a bridge none is forced; a request made offline goes out later", async ({
  openApp,
  service,
}) => {
  await service.reset("bridges")
  const page = await openApp({ as: LIN })
  await openIntroPicker(page, service, "程牧远？")
  await expect(button(page, "程牧远")).toBeVisible()
  // With the directory at hand, the first whom the reply names is taken at once.
  await ask(page, service, "帮我引荐一下", "许念安，还是程牧远？")
  // The first one named has no bridge. The card says so and offers a message to ask around, and
  // doesn't fall back on 程牧远 unasked.
  await expect(cards(page).last()).toContainText("没找到同时满足两条证据的人：既跟 许念安")
  await expect(button(page, "起草问路消息")).toBeVisible()
  await button(page, "换想认识的人").click()
  await button(page, "程牧远").click()
  await expect(button(page, "发请求给 周屿")).toBeVisible()

  await page.context().setOffline(true)
  await button(page, "发请求给 周屿").click()
  // The queued request is reported as waiting; the poll below sees it reach the service after the
  // connection is back.
  await expect(page.getByText("网络暂失 · 引荐请求已入队")).toBeVisible()
  await page.context().setOffline(false)
  await expect
    .poll(() => posted(service, "/api/intros"))
    .toMatchObject([{ bridgeUserId: ZHOU, targetUserId: CHENG }])
})

test("a table invitation reports how many it reached", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await failDirectory(page)
  const question = "我喜欢苏晚晴，组个饭局聊机器人，别让她看出来"
  await ask(page, service, question, "许念安、苏晚晴、周屿和程牧远都合适。")
  await mendDirectory(page)
  await expect(button(page, "先选时间")).toBeDisabled()
  // All four named in the reply start out chosen, so this click takes one off and the card shows
  // 3/4.
  await page.getByRole("checkbox", { name: /程牧远/ }).click()
  await page.getByRole("radio", { name: /周六 12:30/ }).click()
  await expect(cards(page)).toContainText(/3\/4 人已选 · \d+\/\d+ 周六 12:30/)
  await expectAccessible(page, "a table")
  const line = page.getByLabel(/收到邀请的人会看到/)
  // The question also holds a private feeling. The line that the guests will read may take over
  // the topic alone.
  await expect(line).toHaveValue("聊机器人")
  await line.fill("聊机器人，管饱")

  // A successful answer that reached nobody must be shown as a failure, and the form has to stay
  // usable for the next press.
  await service.fail({ path: "/api/meetup/group", status: 200, body: { id: "none", delivered: 0 } })
  await button(page, "发起拼桌").click()
  await expect(page.getByText("邀请没有送达 · 请刷新名单后重试")).toBeVisible()

  // One of the three chosen guests blocks the sender, so the card must report the 2 who were
  // reached and not the 3 who were asked.
  await callAs(service, XU, "/api/block", { action: "block", targetUserId: LIN })
  await button(page, "发起拼桌").click()
  await expect(page.getByText("✓ 已送达 2 人 · 等待回应，不代表已经成局")).toBeVisible()
  const su = await openApp({ as: SU, path: "inbox" })
  await expect(su.getByText(/周六 12:30 有个饭局.*\s*起因：聊机器人，管饱$/)).toBeVisible()
})

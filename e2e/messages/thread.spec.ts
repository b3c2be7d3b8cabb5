/*
 * Works the conversation between LIN and XU through its list, its composer and its messages, and
 * checks that words are neither lost nor sent twice when connections drop, pages reload or members
 * leave the thread. `service.fail` refuses requests, holds them or loses their answers until
 * `endFaults`, and `service.requests` tells what has really been sent. Most scenarios begin with a
 * reset, so such counts start from a known state. Where a page must react to the other member's
 * doings, `hears` comes first, since an event sent before the page listens has no effect.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { heardWords, listenIn } from "../support/heardWords"
import { inputMethodOf } from "../support/inputMethod"
import { signInByPhone } from "../support/signInByPhone"

const THREAD = "dm/dm-lin-xu"
const MESSAGES = "/api/dm/dm-lin-xu/messages"
const READ_MARK = "/api/dm/dm-lin-xu/read"

const composer = (page: Page) => page.getByRole("textbox", { name: "写一条消息…" })
const sendButton = (page: Page) => page.getByRole("button", { name: "发送" })
/**
 * Keeps a search to the thread itself: the same words can also stand in the list's entry for the
 * conversation.
 */
const messages = (page: Page) => page.getByTestId("dm-messages")

async function say(page: Page, text: string): Promise<void> {
  // `fill` replaces whatever is in the field. The function returns once Enter is pressed, not once
  // the message has arrived.
  await composer(page).fill(text)
  await composer(page).press("Enter")
}

/** Keeps a message pressed until the app answers with these words. */
async function holdDown(page: Page, text: string, answer: string): Promise<void> {
  await messages(page).getByText(text).hover()
  // The button stays down until the answer is seen, so the test needn't know how long a press has
  // to last.
  await page.mouse.down()
  await expect(page.getByText(answer)).toBeVisible()
  await page.mouse.up()
}

/** Resolves once the member's open app hears of changes: it then asks for what it shows. */
async function hears(service: ServiceControls, memberId: string, shown = MESSAGES): Promise<void> {
  const timesAsked = async () => (await service.requests(shown, "GET")).length
  // Each try sends another event and gives the app a second to read again. An event from before
  // the app listens is lost, so a single one wouldn't do. Only GET requests count, as posts say
  // nothing about listening.
  await expect(async () => {
    const before = await timesAsked()
    await service.event(memberId, "dm-message", { convId: "dm-lin-xu" })
    await expect.poll(timesAsked, { timeout: 1_000 }).toBeGreaterThan(before)
  }).toPass()
}

test("two members talk without a reload, and a message taken back leaves both threads", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("two-friends")
  const lin = await openApp({ as: LIN, path: THREAD })
  const xu = await openApp({ as: XU, path: THREAD })
  await expect(messages(lin)).toBeVisible()
  await expect(messages(xu)).toBeVisible()
  await hears(service, LIN)
  await hears(service, XU)

  await say(lin, "周三晚上，灯给你留着")
  await expect(composer(lin)).toHaveValue("")
  await expect(messages(xu).getByText("周三晚上，灯给你留着")).toBeVisible()
  await say(xu, "好，带蚊香来")
  await expect(messages(lin).getByText("好，带蚊香来")).toBeVisible()
  // Lin's message was sent from this page and is also read back from the service; the two must end
  // up as one.
  await expect(messages(lin).getByText("周三晚上，灯给你留着")).toHaveCount(1)

  const { token } = await service.token(LIN)
  const answer = await fetch(service.url + MESSAGES, { headers: { Authorization: `Bearer ${token}` } })
  // The service lists the newest first: Xu's answer is at 0 and Lin's message at 1.
  const sentAt = Date.parse((await answer.json()).messages[1].createdAt)
  // The limit is inclusive: at 60,001 ms the message can't be taken back, at 60,000 ms it still
  // can, with 0 seconds left. A fixed time leaves timers running, so the long press still works.
  await lin.clock.setFixedTime(sentAt + 60_001)
  await holdDown(lin, "周三晚上，灯给你留着", "超过 60 秒，不能撤回了")
  await lin.clock.setFixedTime(sentAt + 60_000)
  await holdDown(lin, "周三晚上，灯给你留着", "撤回这条？(0s 内)")
  await lin.getByRole("button", { name: "撤回" }).click()
  await expect(lin.getByText("已撤回")).toBeVisible()
  await expect(messages(lin).getByText("周三晚上，灯给你留着")).toHaveCount(0)
  await expect(messages(xu).getByText("周三晚上，灯给你留着")).toHaveCount(0)
})

test("a thread is read from its oldest message on, spoken as it grows, and worked by keyboard", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  // `prepare` gets the page while it is still empty, so that nothing spoken during loading is
  // missed.
  const lin = await openApp({ as: LIN, path: THREAD, prepare: listenIn })
  await expect(messages(lin)).toContainText(/许念安: 收到！.*你: 它不会，我会。.*许念安: 你哪天在？/)
  await expect(messages(lin).getByText("你哪天在？")).toBeInViewport()
  await hears(service, LIN)

  const xu = await openApp({ as: XU, path: THREAD })
  await say(xu, "周四呢")
  // Exactly one announcement: the messages that were there at the start aren't read out.
  await expect.poll(() => heardWords(lin)).toEqual(["许念安: 周四呢"])

  await composer(lin).fill("周四可以")
  await composer(lin).press("Tab")
  await lin.keyboard.press("Enter")
  await expect(composer(lin)).toHaveValue("")
  // The empty field disables the button, but the focus has to stay on it, since the steps back by
  // Shift+Tab count from there.
  await expect(sendButton(lin)).toBeDisabled()
  await expect(sendButton(lin)).toBeFocused()
  await expect(messages(lin).getByText("周四可以")).toBeInViewport()
  // The first step back reaches the composer, the second Lin's newest message, where Enter asks
  // about taking it back.
  for (let back = 0; back < 2; back++) await lin.keyboard.press("Shift+Tab")
  await lin.keyboard.press("Enter")
  await expect(lin.getByText(/^撤回这条？/)).toBeVisible()
  // Still one, so Lin's own message wasn't announced.
  expect(await heardWords(lin)).toHaveLength(1)
})

test("Enter sends, unless it chooses a word or begins a line; the field grows with its lines", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: THREAD })
  const height = async () => (await composer(page).boundingBox())?.height
  await composer(page).fill("第一行")
  await expect.poll(height).toBe(38)

  // Enter can belong to an input method in two ways: `isComposing` is set, or the key code is 229.
  // Neither may send. Events made by a script don't type anything, so the text stays as it is.
  await composer(page).evaluate((field) => {
    const press = { key: "Enter", bubbles: true, cancelable: true }
    field.dispatchEvent(new KeyboardEvent("keydown", { ...press, isComposing: true }))
    field.dispatchEvent(new KeyboardEvent("keydown", { ...press, keyCode: 229 }))
  })
  await composer(page).press("Shift+Enter")
  await composer(page).pressSequentially("第二行abc")
  // Selects abc, which Alt+Enter then replaces with a line break, leaving an empty third line.
  for (let index = 0; index < 3; index++) await composer(page).press("Shift+ArrowLeft")
  await composer(page).press("Alt+Enter")
  await expect(composer(page)).toHaveValue("第一行\n第二行\n")
  // One line is 38 high and each further one adds 22, so three make 38 + 2 × 22 = 82. The 21 lines
  // below would need 478, but the field stops at 120.
  await expect.poll(height).toBe(82)
  await composer(page).fill("一行\n".repeat(20))
  await expect.poll(height).toBe(120)
  // Up to here each Enter was a composing one or made a line, so nothing may have been posted.
  expect(await service.requests(MESSAGES, "POST")).toHaveLength(0)

  await composer(page).press("Enter")
  await expect(composer(page)).toHaveValue("")
  await expect.poll(height).toBe(38)
})

test("a link's draft waits in the composer once, and no reload brings it back", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: `${THREAD}?draft=${encodeURIComponent("周三见？")}` })
  await expect(composer(page)).toHaveValue("周三见？")
  await sendButton(page).click()
  await expect(messages(page).getByText("周三见？")).toBeVisible()
  // The draft has left the address, which is what keeps the reload from filling the composer
  // again.
  await expect(page).toHaveURL(/\/dm-lin-xu$/)
  await page.reload()
  await expect(messages(page).getByText("周三见？")).toBeVisible()
  await expect(composer(page)).toHaveValue("")
})

test("a message that is on its way when the page is loaded anew arrives once", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const [page, peer] = [await openApp({ as: LIN, path: THREAD }), await openApp({ as: XU, path: THREAD })]
  const words = "周四也行"
  async function reloadWhileSending(count: number) {
    // The held post has reached the service but gets no answer, so the reload cuts it off halfway.
    await service.fail({ method: "POST", path: MESSAGES, isHeld: true })
    await say(page, words)
    // `count` is the total of posts since the reset: the first round makes 1, the button 2 and the
    // second round 3. Reloading before the post is seen would test nothing.
    await expect.poll(async () => (await service.requests(MESSAGES, "POST")).length).toBe(count)
    await page.reload()
    await expect(composer(page)).toHaveValue(words)
  }

  await reloadWhileSending(1)
  // This second post is answered while the first is still held. `endFaults` then lets the first
  // through as well, and the other member must still see the words once.
  await sendButton(page).click()
  await expect(composer(page)).toHaveValue("")
  await service.endFaults()
  await expect(messages(peer).getByText(words)).toHaveCount(1)

  // The same words once more, and this time the thread soon tells that they have arrived.
  await reloadWhileSending(3)
  await hears(service, LIN)
  await composer(page).press("End")
  // The composer now holds the restored words and these behind them. Once the thread shows that
  // the former have arrived, only the latter may stay.
  await page.keyboard.insertText("，六点见")
  await service.endFaults()
  await expect(messages(page).getByText(words)).toHaveCount(2)
  await expect(composer(page)).toHaveValue("，六点见")
})

test("words outlast a lost connection and arrive once", { tag: "@road" }, async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: THREAD })
  // All three posts arrive and only their answers are lost. The app then gives up and says so,
  // though the service has the message.
  await service.fail({ method: "POST", path: MESSAGES, times: 3, drop: "after" })
  await say(page, "周四也行")
  await expect(page.getByText("网络连接不稳定，请稍后再试")).toBeVisible()
  await expect(composer(page)).toHaveValue("周四也行")
  // Whoever sees that it has arrived doesn't write it once more.
  await expect(messages(page).getByText("周四也行")).toBeVisible({ timeout: 5_000 })

  await service.fail({ method: "POST", path: MESSAGES, isHeld: true })
  await sendButton(page).click()
  await composer(page).press("End")
  const next = "周五不行，周六只有上午，周日整天都在北京"
  // Not awaited yet, so that the held post is let go while the typing is still under way.
  const writing = composer(page).pressSequentially(next)
  await service.endFaults()
  await writing
  await expect(messages(page).getByText("周四也行")).toHaveCount(1)
  await expect(composer(page)).toHaveValue(next)
  await expect(sendButton(page)).toBeEnabled()

  const sent = (await service.requests(MESSAGES, "POST")).map(({ body }) => JSON.parse(body))
  // Three posts without an answer and one by the button, all with the same `clientRequestId`, by
  // which the service can tell that they are one message.
  expect(sent).toHaveLength(4)
  expect(new Set(sent.map(({ clientRequestId }) => clientRequestId)).size).toBe(1)
  // The same words written anew are a message of their own, so now there are two.
  await say(page, "周四也行")
  await expect(messages(page).getByText("周四也行")).toHaveCount(2)
})

test("what is typed behind a message on its way is all that is left, by keys or an input method", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: THREAD })
  const { compose, choose } = await inputMethodOf(page)

  await service.fail({ method: "POST", path: MESSAGES, isHeld: true })
  await say(page, "On my way")
  await page.keyboard.type("thanks")
  await service.endFaults()
  await expect(composer(page)).toHaveValue("thanks")

  // What Enter has finished stays apart from what follows, also where the words before come back.
  for (const [refusal, left] of [
    [{}, "see you\nthere"],
    [{ status: 403 }, "thanks\nsee you\nthere"],
  ] as const) {
    // An empty refusal adds nothing, so the held post succeeds on release and its words leave the
    // composer. With 403 they come back in front of what was typed since.
    await service.fail({ method: "POST", path: MESSAGES, isHeld: true, ...refusal })
    await say(page, "thanks")
    // Nothing has been typed behind the message yet, so this Enter must change nothing in the
    // field.
    await page.keyboard.press("Enter")
    await expect(composer(page)).toHaveValue("thanks")
    await page.keyboard.type("see you")
    // With a message still on its way this Enter doesn't send: it ends see you, and there begins a
    // new line.
    await page.keyboard.press("Enter")
    await page.keyboard.type("there")
    await service.endFaults()
    // The button comes back once the post is over, so the value is checked after the answer has
    // been dealt with.
    await expect(sendButton(page)).toBeEnabled()
    await expect(composer(page)).toHaveValue(left)
  }

  await service.fail({ method: "POST", path: MESSAGES, isHeld: true })
  await say(page, "周三见")
  // The answer arrives in the middle of a composition. Changing the field then would disturb the
  // input method, so the sent words stay in front of haode until a word is chosen, and only then
  // go.
  await compose("hao")
  await service.endFaults()
  await expect(messages(page).getByText("周三见")).toBeVisible()
  await compose("haode")
  await expect(composer(page)).toHaveValue("周三见haode")
  await choose("好的")
  await expect(composer(page)).toHaveValue("好的")
})

test("words that fail after their thread was left wait there, and arrive once", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  const entry = page.getByRole("button", { name: /许念安/ })
  await entry.click()
  await service.fail({ method: "POST", path: MESSAGES, times: 3, drop: "after" })
  await say(page, "周四也行")
  await page.goBack()
  // Waiting for the notice makes sure that all three tries have failed before the thread is opened
  // again.
  await expect(page.getByText("网络连接不稳定，请稍后再试")).toBeVisible()
  await entry.click()
  await expect(composer(page)).toHaveValue("周四也行")
  await sendButton(page).click()
  await expect(composer(page)).toHaveValue("")
  await expect(messages(page).getByText("周四也行")).toHaveCount(1)
  const bodies = (await service.requests(MESSAGES, "POST")).map(({ body }) => body)
  // Whole bodies are compared, so the fourth post repeats both the words and the id of the three
  // before it.
  expect([bodies.length, new Set(bodies).size]).toEqual([4, 1])
})

test("words that were refused wait in their thread, however often the member looks in", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  const entry = page.getByRole("button", { name: /许念安/ })
  await entry.click()
  await service.fail({ method: "POST", path: MESSAGES, status: 403 })
  await say(page, "周四也行")
  await expect.poll(() => service.requests(MESSAGES, "POST")).toHaveLength(1)
  // The button is enabled again once the refusal has come back. Leaving earlier would test a
  // message that is still on its way.
  await expect(sendButton(page)).toBeEnabled()
  // Looks in twice, because words handed back only once would be gone the second time.
  for (const _ of ["first", "second"]) {
    await page.goBack()
    await entry.click()
    await expect(composer(page)).toHaveValue("周四也行")
  }
})

test("words whose thread was left when the session ended are there again for their member", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  const entry = page.getByRole("button", { name: /许念安/ })
  await entry.click()
  await service.fail({ method: "POST", path: MESSAGES, isHeld: true, status: 401 })
  await say(page, "周四也行")
  await page.goBack()
  // The list must be there before the 401 is let go, so that the session ends with the thread
  // already left.
  await expect(entry).toBeVisible()
  await service.endFaults()
  await signInByPhone(page, service, LIN)
  await page.getByRole("tab", { name: "私信" }).click()
  await entry.click()
  await expect(composer(page)).toHaveValue("周四也行")
})

test("half a message outlasts a look at the profile, also in the page that the app began with", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: THREAD })
  await expect(messages(page)).toBeVisible()
  await composer(page).fill("周四晚上")
  // The page began with the thread, so no list was opened before it. The way back from the profile
  // must find the half message even so.
  await page.getByRole("button", { name: /许念安/ }).click()
  await expect(page).toHaveURL(/profile\/u-xu-nian-an/)
  await page.goBack()
  await expect(page).toHaveURL(/dm-lin-xu/)
  await expect(composer(page)).toHaveValue("周四晚上")
})

test("half a message waits in its thread, behind one on its way and beside a link's", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  const entry = page.getByRole("button", { name: /许念安/ })
  await entry.click()
  await service.fail({ method: "POST", path: MESSAGES, isHeld: true })
  await say(page, "周四也行")
  await composer(page).press("End")
  await page.keyboard.insertText("，六点")
  // Leaves with 周四也行 still held and ，六点 typed behind it. On return the first must be in the thread
  // and the second in the composer.
  await page.goBack()
  await service.endFaults()
  await entry.click()
  await expect(messages(page).getByText("周四也行")).toHaveCount(1)
  await expect(composer(page)).toHaveValue("，六点")
  // A link's draft doesn't replace the half message: it goes below it, on a line of its own.
  await page.goto(`${service.url}/web/${THREAD}?draft=${encodeURIComponent("周三见？")}`)
  await expect(composer(page)).toHaveValue("，六点\n周三见？")
})

test("an answer that was under way doesn't take a new message back", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: THREAD })
  await expect(messages(page)).toBeVisible()
  await hears(service, LIN)
  const before = await service.requests(MESSAGES, "GET")
  // A read that began before the new message and answers with an empty thread. Taken at its word,
  // it would wipe the message out.
  await service.fail({ method: "GET", path: MESSAGES, isHeld: true, body: { messages: [] } })
  // Set up before the event that starts the read, and known by its exact body, so that no other
  // answer is mistaken for it.
  const lateAnswer = page.waitForResponse(async (answer) => (await answer.text()) === '{"messages":[]}')
  await service.event(LIN, "dm-message", { convId: "dm-lin-xu" })
  // The read must be under way before the message is sent, or its answer wouldn't be out of date.
  await expect
    .poll(async () => (await service.requests(MESSAGES, "GET")).length)
    .toBeGreaterThan(before.length)
  await say(page, "周五呢？")
  await expect(messages(page).getByText("周五呢？")).toBeVisible()
  await service.endFaults()
  await lateAnswer
  // Gives the page time to act on the late answer. Checked at once, the message could still be
  // there merely because nothing had happened yet.
  await page.waitForTimeout(300)
  await expect(messages(page).getByText("周五呢？")).toBeVisible()
})

test("only what the member can see is marked as read", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  const entry = page.getByRole("button", { name: /许念安/ })
  await expect(entry).toContainText("你哪天在？")
  // The list page reads the list and not the messages, so that is the request to watch for here.
  await hears(service, LIN, "/api/dm/list")
  await expect(entry.getByText("2", { exact: true })).toBeVisible()
  await entry.click()
  await expect(messages(page)).toBeVisible()
  // The name must end the text, so no number of unread messages may follow it. Hidden tabs are
  // included, since an open thread may cover them.
  await expect(page.getByRole("tab", { name: "私信", includeHidden: true })).toHaveText(/私信$/)
  const marks = 2 // One for opening the thread, and one for the newest message, which arrives a little later.
  await expect.poll(() => service.requests(READ_MARK)).toHaveLength(marks)

  await page.getByRole("button", { name: /许念安/ }).click()
  await expect(page).toHaveURL(/profile\/u-xu-nian-an/)
  const { token } = await service.token(XU)
  const headers = { Authorization: `Bearer ${token}` }
  const body = JSON.stringify({ content: "在吗？", clientRequestId: "1" })
  await fetch(service.url + MESSAGES, { method: "POST", headers, body })
  // The thread stays in the document behind the profile and takes the message in there. That is
  // why it is counted and not expected to be visible, and why no read mark may follow yet.
  await expect(messages(page).getByText("在吗？")).toHaveCount(1)
  expect(await service.requests(READ_MARK)).toHaveLength(marks)
  await page.goBack()
  await expect(messages(page).getByText("在吗？")).toBeVisible()
  await expect.poll(() => service.requests(READ_MARK)).toHaveLength(marks + 1)
})

test("the ages of the last messages go on while the list stays open", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  await page.clock.install()
  // The clock was installed in a page already running, so the app is started again under it.
  await page.reload()
  const entry = page.getByRole("button", { name: /许念安/ })
  await expect(entry).toContainText("分钟前")
  // A message less than an hour old is between 3 and 4 hours old after this, which shows as 3
  // hours.
  await page.clock.fastForward("03:00:00")
  await expect(entry).toContainText("3 小时前")
})

test("an open thread calls a day by another name after midnight", async ({ openApp, service }) => {
  await service.resetAt("2026-12-28T23:50:00+08:00", "two-friends")
  const page = await openApp({
    as: LIN,
    path: THREAD,
    // The page's clock starts at the same moment as the service's, and before the app loads.
    // Twenty minutes from 23:50 lead to 00:10 of the next day.
    prepare: (empty) => empty.clock.install({ time: "2026-12-28T23:50:00+08:00" }),
  })
  const day = (name: string) => messages(page).getByText(name, { exact: true })
  await expect(day("今天")).toBeVisible()
  await page.clock.fastForward("00:20:00")
  await expect(day("昨天")).toBeVisible()
  // The old name has to go: the day is called something else, not listed twice.
  await expect(day("今天")).toHaveCount(0)
})

test("a list that can't be read says so, and an empty one offers a meetup", async ({ openApp, service }) => {
  // So many failures outlast the app's own repeats, and the list stays unread until `endFaults`.
  // The long timeout below leaves time for those repeats.
  await service.fail({ method: "GET", path: "/api/dm/list", status: 500, times: 99 })
  const page = await openApp({ as: XU, path: "dm" })
  await service.untilListening(XU)
  await expect(page.getByTestId("dm-list-load-failed")).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText("还没有私聊")).toHaveCount(0)
  // Pressed before the faults end: a read that the app begins by itself could take the button away.
  await page.getByRole("button", { name: "重试" }).click()
  await service.endFaults()
  await expect(page.getByText("还没有私聊")).toBeVisible()

  await service.fail({ method: "GET", path: "/api/dm/list", status: 500, times: 99 })
  await page.getByRole("button", { name: "刷新" }).click()
  await expect(page.getByTestId("dm-list-load-failed")).toBeVisible({ timeout: 20_000 })
  await page.getByRole("button", { name: "重试" }).click()
  await service.endFaults()
  await page.getByRole("button", { name: "发起一次约见 →" }).click()
  // The offer doesn't open a form: it sends a request to the assistant's chat.
  await expect.poll(() => service.requests("/api/chat")).toHaveLength(1)
  await expect(page.getByText("帮我发起一次约见")).toBeVisible()
})

test("older messages come page by page and stay while new ones arrive", async ({ openApp, service }) => {
  await service.reset("long-thread")
  const page = await openApp({ as: LIN, path: THREAD })
  const requests = () => service.requests(`${MESSAGES}*`, "GET")
  /** The time before which the last page was asked for. */
  const lastStart = async () => {
    // Reads without `before=` add nothing to the list. As long as there are no others, the result
    // is NaN.
    const starts = (await requests()).flatMap(({ path }) => path.split("before=")[1] ?? [])
    return Date.parse(decodeURIComponent(starts.at(-1) ?? ""))
  }
  const loadEarlier = async () => {
    // `toBe` takes NaN as equal to NaN, so the first call too waits until a page of older messages
    // has really been asked for.
    const before = await lastStart()
    // A click may come to nothing while the thread is changing, so it is repeated. The short
    // timeouts keep one failed try from using up the test's time.
    await expect(async () => {
      await page.getByRole("button", { name: "加载更早的消息" }).click({ timeout: 2_000 })
      await expect.poll(lastStart, { timeout: 2_000 }).not.toBe(before)
    }).toPass()
  }

  await loadEarlier()
  const first = await lastStart()
  await say(page, "翻到以前的了")
  await expect(messages(page).getByText("翻到以前的了")).toBeVisible()
  await loadEarlier()
  // The second page starts more than a day before the first, so the message sent in between hasn't
  // moved the paging back to the newest end.
  expect(await lastStart()).toBeLessThan(first - 86_400_000)
})

test("the assistant's first words wait for the member, and a failed read is never an empty thread", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  let answer: { status: number; json: unknown } = { status: 200, json: { messages: [] } }
  // `answer` is looked up at each read, so assigning it later changes what the app gets. Posts go
  // on to the service, where they would be counted.
  await page.route(/\/messages(\?|$)/, (route) =>
    route.request().method() === "GET" ? route.fulfill(answer) : route.fallback(),
  )
  await page.getByRole("button", { name: /许念安/ }).click()
  await expect(page.getByText("还没消息 · 打个招呼？")).toBeVisible()
  await page.getByTestId("dm-draft-opener").click()
  await expect(page.getByText("已起一句 · 改一改再发")).toBeVisible()
  await expect(composer(page)).not.toHaveValue("")
  // The suggested words are only put into the composer; sending them is left to the member.
  expect(await service.requests(MESSAGES, "POST")).toHaveLength(0)

  answer = { status: 404, json: {} }
  // The event is repeated until the page reacts, as this test hasn't made sure beforehand that it
  // listens.
  await expect(async () => {
    await service.event(LIN, "dm-message", { convId: "dm-lin-xu" })
    await expect(page.getByTestId("dm-msgs-load-failed")).toBeVisible({ timeout: 1_000 })
  }).toPass()
  await expect(page.getByText("还没消息 · 打个招呼？")).toHaveCount(0)
})

test("a reported message is out of sight at once, and blocking its author leaves the thread", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  await page.getByRole("button", { name: /许念安/ }).click()
  const reported = messages(page).getByText("你哪天在？")
  await expect(reported).toBeVisible()
  // With the reads held, no fresh answer can remove the message, so it disappears only if the app
  // hides it by itself.
  await service.fail({ method: "GET", path: MESSAGES, isHeld: true, times: 99 })
  await page.getByRole("button", { name: "举报这条内容" }).last().click()
  await page.getByRole("button", { name: "确认举报" }).click()
  await expect(reported).toHaveCount(0)
  await service.endFaults()
  await page.goBack()
  // The list quotes a conversation's last message, so the reported one must be gone from there as
  // well.
  await expect(page.getByRole("button", { name: /许念安/ })).not.toContainText("你哪天在？")
  await page.goForward()

  await page.getByRole("button", { name: "举报并屏蔽这条内容的作者" }).first().click()
  await page.getByRole("button", { name: "举报并屏蔽", exact: true }).click()
  await expect(page).toHaveURL(/\/dm$/)
})

test("an address can't turn a request elsewhere, and a visitor signs in first", async ({
  openApp,
  service,
}) => {
  // Decoded, the id is `../auth/logout#`. Put into an address as it is, the post that marks the
  // thread as read would go to `/api/auth/logout`, with the rest cut off behind the #.
  const page = await openApp({ as: LIN, path: "dm/..%2Fauth%2Flogout%23" })
  await expect(page.getByTestId("dm-msgs-load-failed")).toBeVisible()
  await expect(composer(page)).toBeHidden()
  await expect(page.getByTestId("dm-draft-opener")).toBeHidden()
  expect((await service.requests("/api/auth*", "POST")).map(({ path }) => path)).toEqual([])
  // The id stays encoded as one part of the path, so the post goes to a conversation that doesn't
  // exist.
  await expect.poll(() => service.requests("/api/dm/..%2Fauth%2Flogout%23/read", "POST")).not.toEqual([])

  // Without `as` nobody is signed in. The address of the thread goes along, so that the visitor
  // can be led back to it.
  const visitor = await openApp({ path: THREAD })
  await expect(visitor).toHaveURL(/sign-in\?returnTo=%2Fdm%2Fdm-lin-xu/)
})

/*
 * Takes the conversation page through sending, streaming, failing, restoring and leaving. Tests
 * script the service's next answer or fault, ask through the composer, then look at the page and
 * often at the requests that the service has recorded. Something marked isHeld stays unfinished
 * until endFaults, which lets a test act in the middle of a reply. An enabled send button serves
 * as the sign that the page has loaded, or that the last reply has ended and another question may
 * follow.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test, XU } from "../support/app"
import { composerOf } from "../support/chat"
import { heardWords, listenIn } from "../support/heardWords"
import { signInByPhone } from "../support/signInByPhone"

/**
 * Playwright compares names by substring, so without exact this would match the 重试发送 button too.
 */
const sendButton = (page: Page) => page.getByRole("button", { name: "发送", exact: true })
const retryBar = (page: Page) => page.getByRole("button", { name: "重试发送" })

async function ask(page: Page, question: string): Promise<void> {
  await composerOf(page).fill(question)
  await composerOf(page).press("Enter")
}

/** Has elements take the place of all words, also of later ones, as a browser does that translates the page. */
const translateWords = (page: Page) =>
  page.addInitScript(() => {
    // Words already inside a font element are left out. Otherwise each replacement would wake the
    // observer again, and the wrapping would never end.
    const bareWords = "//body//text()[not(ancestor::font or ancestor::script)]"
    new MutationObserver(() => {
      // A snapshot stays usable while its nodes are being replaced; a live XPath iterator becomes
      // invalid at the first change to the document.
      const found = document.evaluate(bareWords, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE)
      for (let at = 0; at < found.snapshotLength; at++) {
        const words = found.snapshotItem(at) as Text
        const translated = document.createElement("font")
        translated.textContent = words.data
        // The text node that the app had rendered is detached here. Code that still holds it and
        // writes to it changes nothing on the page any more.
        words.replaceWith(translated)
      }
    }).observe(document, { childList: true, characterData: true, subtree: true })
  })

const posted = (body: string) => JSON.parse(body).messages as Array<{ role: string; content: string }>

test("a question brings an answer that names people, and both are there after a restart", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await ask(page, "想认识做 AI Agent 的同学")
  await expect(composerOf(page)).toHaveValue("")
  await expect(page.getByText("沈知夏").first()).toBeVisible()
  const [request] = await service.requests("/api/chat")
  expect(JSON.parse(request!.body)).toMatchObject({
    messages: [{ role: "user", content: "想认识做 AI Agent 的同学" }],
    capabilities: { matchSurface: "card-v1" },
  })
  await expect(sendButton(page)).toBeEnabled()
  await page.reload()
  await expect(page.getByText("沈知夏").first()).toBeVisible()

  await page.getByRole("button", { name: "开始新对话" }).click()
  await expect(page.getByText("已开始新对话")).toBeVisible()
  await page.reload()
  // Waits for the page to be ready first, because a count of zero would also hold on one that has
  // rendered nothing yet.
  await expect(sendButton(page)).toBeEnabled()
  await expect(page.getByText("沈知夏")).toHaveCount(0)
})

test("a question that meets an ended session waits in the composer until its member is back", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await service.fail({ path: "/api/chat", status: 401 })
  await ask(page, "想认识做 AI Agent 的同学")
  await expect(page.getByText("登录状态已失效，请重新登录")).toBeVisible()
  await signInByPhone(page, service, LIN)
  await expect(composerOf(page)).toHaveValue("想认识做 AI Agent 的同学")

  // Mostly it is a page loaded anew that finds the session ended.
  const token = await page.evaluate(() => localStorage.getItem("kq_ss_kq_session_token"))
  // The app's page is left before the token is ended, so the refusal is met by a fresh load and
  // not by a page that is still running.
  await page.goto("about:blank")
  await service.endToken(token ?? "")
  await page.goto(`${service.url}/web/chat`)
  await signInByPhone(page, service, LIN)
  await expect(composerOf(page)).toHaveValue("想认识做 AI Agent 的同学")
})

test("a question whose answer hasn't begun stands in the composer after a reload, once", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat" })
  // The request is held without any answer, which keeps the question in the state between sent and
  // begun.
  await service.fail({ path: "/api/chat", isHeld: true })
  await ask(page, "想认识做投资的同学")
  await expect(composerOf(page)).toHaveValue("")
  await composerOf(page).fill("只要北京的")
  await page.reload()
  // The unanswered question is put before the newer text, with a space between them. The second
  // reload shows that it isn't put there again.
  await expect(composerOf(page)).toHaveValue("想认识做投资的同学 只要北京的")
  await page.reload()
  await expect(composerOf(page)).toHaveValue("想认识做投资的同学 只要北京的")

  await service.endFaults()
  await service.script({ text: "有两位。" })
  await composerOf(page).press("Enter")
  await expect(page.getByText("有两位。")).toBeVisible()
  await expect(sendButton(page)).toBeEnabled()
  // Now that the answer has come, a reload must no longer bring the question back to the composer.
  await page.reload()
  await expect(page.getByText("有两位。")).toBeVisible()
  await expect(composerOf(page)).toHaveValue("")
})

test("two chips in one frame ask one question, and typed text stays", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await composerOf(page).fill("还没写完")
  await service.script({ text: "一句话。" })
  // The chips are exchanged once the member's kind is known.
  await page.getByRole("button", { name: "帮我记下刚才的想法" }).waitFor()
  // Both clicks run in a single synchronous call, so no Playwright step and no new frame can come
  // between them. The sibling is looked up before the first click, which may change the chips.
  await page.getByRole("button", { name: "彩排一下明天的对话" }).evaluate((first: HTMLElement) => {
    const second = first.nextElementSibling as HTMLElement
    first.click()
    second.click()
  })
  await expect(page.getByText("一句话。")).toBeVisible()
  expect(await service.requests("/api/chat")).toHaveLength(1)
  // The text of the second chip must be gone both as a chip and as a question in the conversation.
  await expect(page.getByText("帮我记下刚才的想法")).toHaveCount(0)
  await expect(composerOf(page)).toHaveValue("还没写完")
})

test("a passing failure is tried again once, after a pause and without a word", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  // A single 502: the scripted answer is there for the request that follows it.
  await service.fail({ path: "/api/chat", status: 502 })
  await service.script({ text: "第二次就到了。" })
  await ask(page, "在吗")
  await expect(page.getByText("第二次就到了。")).toBeVisible()
  const [first, second, ...more] = await service.requests("/api/chat")
  expect(more).toHaveLength(0)
  // The distance is taken from the times at which the service got the requests, so a second try
  // without the pause fails here, even if the page shows the right answer.
  expect(second!.at - first!.at).toBeGreaterThanOrEqual(600)
  await expect(retryBar(page)).toHaveCount(0)
})

test("a failure of the service is told, and its question can be sent again", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await service.fail({ path: "/api/chat", status: 500 })
  await ask(page, "在吗")
  await expect(page.getByText("（AI 连接失败 · 500 服务暂时不可用，请稍后再试）")).toBeVisible()
  // Unlike the 502 above, a 500 isn't tried again by itself; the second request comes only from
  // the tap on the retry bar.
  expect(await service.requests("/api/chat")).toHaveLength(1)
  await service.script({ text: "在。" })
  await retryBar(page).click()
  await expect(page.getByText("在。", { exact: true })).toBeVisible()
  const [, again] = await service.requests("/api/chat")
  // The failed question stays in the conversation and the retry adds it anew, so it is posted
  // twice. The failure text shown on the page isn't posted at all.
  expect(posted(again!.body)).toEqual([
    { role: "user", content: "在吗" },
    { role: "user", content: "在吗" },
  ])
})

test("a screen reader says each reply once, when it is whole, and why there is none", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "chat", prepare: listenIn })
  // The pause splits a pair of bold marks. Speaking the reply as it grows would give more than one
  // entry, or leave asterisks in it.
  await service.script({ text: "先说**一半" }, { waitMs: 300 }, { text: "**，再说完。" })
  await ask(page, "讲讲")
  await expect.poll(() => heardWords(page)).toEqual(["船长: 先说一半，再说完。"])
  await expect(sendButton(page)).toBeEnabled()
  // Two failures, so that a silent second try, like the one after a 502, fails as well and the
  // member has to be told.
  await service.fail({ path: "/api/chat", times: 2, status: 503, body: { msg: "维护中" } })
  await ask(page, "再讲讲")
  await expect.poll(() => heardWords(page)).toEqual([expect.anything(), expect.stringContaining("503")])
})

test("in a page that the browser translates, a reply grows to its end and names people", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, prepare: translateWords })
  // The held first half is already wrapped in a font element when the rest arrives, so the reply
  // has to grow although its text node has been taken away.
  await service.script({ text: "周末可以去", isHeld: true }, { text: "北京的老城走走。" })
  await ask(page, "周末去哪儿")
  await expect(page.getByText("周末可以去", { exact: true })).toBeVisible()
  await service.endFaults()
  // The exact match wants the full sentence as the text of one element, so a half that is lost or
  // doubled fails.
  await expect(page.getByText("周末可以去北京的老城走走。", { exact: true })).toBeVisible()

  await expect(sendButton(page)).toBeEnabled()
  await ask(page, "想认识早期投资的同学")
  await expect(page.getByText("乔安然帮创业者看合同，最常说的一句是先别签。")).toBeVisible()
})

test("a stream that breaks keeps its text, says so and sends nothing again", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  await service.script({ text: "只说到这里" }, { waitMs: 1_000 }, { cut: true })
  await ask(page, "说个长的")
  await expect(page.getByText("回答被中断 · 点下方重试可以接着问")).toBeVisible()
  await expect(page.getByText("只说到这里")).toBeVisible()
  await expect(page.getByText("回答只到一半 · 说个长的")).toBeVisible()
  // Longer than the pause of 600 that the retry test asks for, which gives an unwanted second
  // request time to show up.
  await page.waitForTimeout(800)
  expect(await service.requests("/api/chat")).toHaveLength(1)

  await page.reload()
  // The note about the half answer outlives the reload. It goes only once the retry has brought a
  // whole one.
  await expect(page.getByText("回答只到一半 · 说个长的")).toBeVisible()
  await service.script({ text: "这回说完了" })
  await page.getByRole("button", { name: "重试发送" }).click()
  await expect(page.getByText("这回说完了")).toBeVisible()
  await expect(page.getByText("回答只到一半 · 说个长的")).toHaveCount(0)
})

test("a restart brings back all turns but the failed one, to nobody else", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  for (let round = 1; round <= 10; round++) {
    // Round 5 fails in the middle, so there are good turns both before and after the one that must
    // not come back.
    if (round === 5) await service.fail({ path: "/api/chat", status: 500 })
    else await service.script({ text: `答复 ${round}。` })
    await ask(page, `问题 ${round}？`)
    await expect(page.getByText(round === 5 ? /AI 连接失败/ : `答复 ${round}。`)).toBeVisible()
    await expect(sendButton(page)).toBeEnabled()
  }
  const kept = () =>
    page.evaluate(() => JSON.parse(localStorage.getItem("kq_chat_session_v1_web") ?? "null")?.messages.length)
  // Ten questions and nine answers make 19, which leaves no place for the failure text of round 5.
  // Polling allows for a save that comes after the reply has been shown.
  await expect.poll(kept).toBe(19)
  await page.reload()
  await expect(page.getByText("答复 10。")).toBeVisible()
  await expect(page.getByText(/AI 连接失败/)).toHaveCount(0)

  const records = await service.sessionRecords(XU)
  await page.evaluate((entries) => {
    // Nothing is cleared: keys that the records of XU don't name stay in storage. What was kept
    // for LIN must therefore be turned away for its owner, not because it is missing.
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
  }, records)
  await page.reload()
  await expect(sendButton(page)).toBeEnabled()
  await expect(page.getByText("答复 10。")).toHaveCount(0)
})

test("a growing reply is followed until the member scrolls away", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  const lines = (count: number) => ({ text: "一行又一行，写到纸的尽头也还没有写完。\n".repeat(count) })
  const lull = { isHeld: true }
  // Each endFaults lets one more block of lines in. The last hold keeps the reply unfinished, so
  // the final check is still made on one that is growing.
  await service.script(lines(40), lull, lines(20), lull, lines(20), lull)
  await ask(page, "写一首长诗")

  const list = page.getByTestId("conversation")
  // The distance between the bottom of the visible part and the end of the list. It is rounded
  // because scrollTop can be a fraction on scaled screens.
  const fromEnd = () => list.evaluate((e) => Math.round(e.scrollHeight - e.scrollTop - e.clientHeight))
  const height = () => list.evaluate((e) => e.scrollHeight)
  /** Resolves once the app knows of it: of scroll events close together it hears the last one a moment later. */
  const scrollUpBy = (points: number) =>
    list.evaluate((e, by) => {
      // The listener is added before the position is set, so the event can't be missed.
      const isHeard = new Promise((resolve) => {
        e.addEventListener("scroll", () => setTimeout(resolve, 300), { once: true })
      })
      // With a scrollHeight of 1000 and a clientHeight of 600, 79 gives a scrollTop of 321, and
      // fromEnd then returns 79.
      e.scrollTop = e.scrollHeight - e.clientHeight - by
      return isHeard
    }, points)

  await expect.poll(height).toBeGreaterThan(900)
  await expect.poll(fromEnd).toBeLessThan(2)
  const first = await height()
  // 79 still counts as being at the end, so the new lines are followed; 81, further down, counts
  // as having scrolled away. The limit lies between the two.
  await scrollUpBy(79)
  await service.endFaults()
  await expect.poll(height).toBeGreaterThan(first)
  await expect.poll(fromEnd).toBeLessThan(2)

  const second = await height()
  await scrollUpBy(81)
  const held = await list.evaluate((e) => e.scrollTop)
  await service.endFaults()
  await expect.poll(height).toBeGreaterThan(second)
  // Leaves time for a late jump. The position itself is compared because the distance from the end
  // grows with every new line.
  await page.waitForTimeout(500)
  expect(await list.evaluate((e) => e.scrollTop)).toBe(held)
})

test("a session that the service has ended leads to the sign-in page; the next one is untouched", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  await expect(sendButton(page)).toBeEnabled()
  const token = await page.evaluate(() => localStorage.getItem("kq_ss_kq_session_token"))
  await composerOf(page).fill("在吗")
  await service.endToken(token ?? "")
  // Not on the composer: a request of the home may have met the refusal first.
  await page.keyboard.press("Enter")
  await expect(page).toHaveURL(/\/web\/sign-in$/)
  const left = await page.evaluate(() =>
    Object.keys(localStorage).filter((key) => /chat_session|token|user$/.test(key)),
  )
  // No key that contains chat_session or token, or that ends in user, may be left in storage.
  expect(left).toEqual([])
})

test("a member who leaves mid-reply leaves nothing to the next one", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  // The page has to be listening before the event is sent further down, or it could miss it.
  await service.untilListening(LIN)
  await service.script({ text: "说到一半" }, { isHeld: true }, { text: "，这才说完。" })
  await ask(page, "林舟的秘密")
  await expect(page.getByText("说到一半")).toBeVisible()
  // The refusal waits on the list of direct messages, and the event makes the page ask for that
  // list. The session thus ends during the held reply without the member doing anything.
  await service.fail({ path: "/api/dm/list", status: 401 })
  await service.event(LIN, "dm-message")

  await signInByPhone(page, service, XU)
  await expect(sendButton(page)).toBeEnabled()
  // The rest of the first member's reply is let go only now that XU is signed in. The second that
  // follows gives it time to land in the wrong conversation.
  await service.endFaults()
  await page.waitForTimeout(1_000)
  await expect(page.getByText(/说到一半|林舟的秘密/)).toHaveCount(0)
  await expect(composerOf(page)).toHaveValue("")
  // Two tab bars would mean that the screens of the former session are still mounted beside the
  // new ones.
  await expect(page.getByRole("tablist")).toHaveCount(1)
  expect(await page.evaluate(() => localStorage.getItem("kq_chat_session_v1_web"))).toBeNull()
})

test("Enter sends and leaves the field ready for more, unless it ends a word being composed", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN })
  const devtools = await page.context().newCDPSession(page)
  await composerOf(page).focus()
  await devtools.send("Input.imeSetComposition", { text: "zaima", selectionStart: 5, selectionEnd: 5 })
  // 229 is the key code that browsers report while an input method handles the key, so this Enter
  // belongs to the composition and must not send.
  await devtools.send("Input.dispatchKeyEvent", {
    type: "rawKeyDown",
    key: "Enter",
    windowsVirtualKeyCode: 229,
  })
  // Commits the composition: 在吗 takes the place of zaima in the field, and there is still no
  // request.
  await devtools.send("Input.insertText", { text: "在吗" })
  await expect(composerOf(page)).toHaveValue("在吗")
  expect(await service.requests("/api/chat")).toHaveLength(0)
  await service.script({ text: "在。" })
  await page.keyboard.press("Enter")
  await expect(page.getByText("在。", { exact: true })).toBeVisible()
  await expect(composerOf(page)).toBeFocused()
})

test("the tabs show where the member is and leave each page as it was", async ({ openApp }) => {
  const page = await openApp({ as: LIN, language: "en" })
  const tabs = page.getByRole("tab")
  await expect(tabs).toHaveText([/Chat$/, /Explore$/, /DM$/, /Inbox$/, /Me$/])
  await composerOf(page).fill("half a question")
  await tabs.nth(1).click()
  await expect(page).toHaveURL(/\/web\/activities$/)
  await expect(page.getByRole("tab", { selected: true })).toHaveText("Explore")
  await tabs.nth(0).click()
  await expect(composerOf(page)).toHaveValue("half a question")
})

test("a new member's own words replace the first question, and complete any other that waits", async ({
  openApp,
}) => {
  const newcomer = await openApp({ as: LIN, isFirstRun: true })
  await expect(composerOf(newcomer)).toHaveValue("帮我在圈子里找几个值得认识的人")
  // Nothing to scroll means that the prefilled question can be read in full.
  const isWhole = (field: HTMLElement) => field.scrollHeight <= field.clientHeight
  expect(await composerOf(newcomer).evaluate(isWhole)).toBe(true)
  await composerOf(newcomer).click()
  const selected = () => newcomer.evaluate(() => String(getSelection()))
  // The first tap selects the whole question, which is why typing hi replaces it instead of adding
  // to it.
  await expect.poll(selected).toBe("帮我在圈子里找几个值得认识的人")
  await newcomer.keyboard.type("hi")
  await expect(composerOf(newcomer)).toHaveValue("hi")

  const member = await openApp({ as: LIN, path: `chat?seed=${encodeURIComponent("帮我约")}` })
  await expect(composerOf(member)).toHaveValue("帮我约")
  await composerOf(member).click()
  // End puts the caret behind the seed; had the tap selected this text too, the key would undo
  // that before Ann is typed.
  await member.keyboard.press("End")
  await member.keyboard.type("Ann")
  await expect(composerOf(member)).toHaveValue("帮我约Ann")
})

test("an address can't make the app ask by itself", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "chat?seed=hi&autoSend=1&requestId=7" })
  await expect(composerOf(page)).toHaveValue("hi")
  // Nothing is expected to happen, so the test has to give a request time to be made before it
  // counts none.
  await page.waitForTimeout(500)
  expect(await service.requests("/api/chat")).toHaveLength(0)
  await expect(page).not.toHaveURL(/autoSend/)
})

test("a second press on the tab, and a link to a section, show the home over the conversation, which waits as it was", async ({
  openApp,
  service,
}) => {
  await service.reset("daily-questions")
  await service.script({ text: "先说说你在做什么。" })
  const page = await openApp({ as: LIN })
  await ask(page, "陪我聊两句")
  await expect(page.getByText("先说说你在做什么。")).toBeVisible()
  // As a start of the app shows it.
  await page.reload()
  await expect(page.getByText("先说说你在做什么。")).toBeVisible()
  await page.getByRole("tab", { name: "聊" }).click()
  await expect(page.getByTestId("chat-home")).toBeVisible()
  // The home only covers the conversation; this button uncovers it with its reply still there.
  await page.getByRole("button", { name: "接着聊" }).click()
  await expect(page.getByText("先说说你在做什么。")).toBeVisible()

  await page.goto(`${service.url}/web/chat?focus=probe`)
  await expect(page.getByText("用一次回答、站队或共鸣，让下一次匹配更准")).toBeInViewport()
  await page.getByRole("button", { name: "接着聊" }).click()
  await expect(page.getByText("先说说你在做什么。")).toBeVisible()

  await page.goto(`${service.url}/web/channel`)
  await page.getByRole("button", { name: "去喊一声" }).last().click()
  await expect(page.getByText("公开寻人", { exact: true })).toBeInViewport()
  await service.script({ text: "那就从一句话开始。" })
  // Asking from the home goes on with the waiting conversation: the old reply and the new one must
  // both be there, so no new conversation has been started.
  await ask(page, "我还没想好")
  await expect(page.getByText("先说说你在做什么。")).toBeVisible()
  await expect(page.getByText("那就从一句话开始。")).toBeVisible()
})

/*
 * Covers moving about the app: tabs, Back, links, keyboard focus, page titles, and recovery after
 * a crash. The tests act as a member would and then look at the address, the focus or the title.
 * Where a screen reader matters, listenIn is installed before the app loads, and heardWords
 * returns what was announced, in order. Several tests rely on the exact history built up by their
 * earlier steps.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { composerOf, sendQuestion } from "../support/chat"
import { followToast } from "../support/followToast"
import { heardWords, listenIn } from "../support/heardWords"

/**
 * Takes a pattern because a tab's name can have an unread count in front, as in "2 unread DM".
 */
const tab = (page: Page, name: RegExp) => page.getByRole("tab", { name })

test("the chat tab stays in the app where another tab was the first page", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm" })
  await page.getByText("许念安").click()
  await expect(page).toHaveURL(/\/dm\/dm-lin-xu$/)
  await page.goBack()
  await tab(page, /聊$/).click()
  await expect(page).toHaveURL(/\/web\/chat$/)
  await expect(composerOf(page)).toBeVisible()
  // The first page was a tab, not the chat, so Back has to return to that tab and not leave the
  // app.
  await page.goBack()
  await expect(tab(page, /私信/)).toHaveAttribute("aria-selected", "true")
})

test("Back leads from a tab to what lay below the page before it, and stays in the app", async ({
  openApp,
  service,
}) => {
  // Prepares the answer to the next question: a sentence, then a person whose card opens the
  // profile.
  await service.script(
    { text: "有一位" },
    { people: [{ id: XU, name: "许念安", initials: "许", school: "zu", score: 91, reasons: [] }] },
  )
  const page = await openApp({ as: LIN, path: "chat", prepare: listenIn })
  await sendQuestion(page, "想认识一个同路人")
  await page.getByRole("button", { name: "看档案" }).click()
  await page.getByRole("button", { name: /直接约咖啡/ }).click()
  await followToast(page, "已送达 许念安")
  await expect(page).toHaveTitle(/^收件 · /)
  // The way was chat, profile, inbox. Back from the inbox tab skips the profile and shows the
  // chat, which lay below it.
  await page.goBack()
  await expect(page.getByText("想认识一个同路人")).toBeVisible()
  await expect.poll(() => heardWords(page)).toEqual(["船长: 有一位", "同学主页", "收件", "聊"])

  const linked = await openApp({ as: LIN, path: `profile/${XU}` })
  await linked.getByRole("button", { name: /让漾帮我起草|记一笔/ }).click()
  await expect(linked).toHaveURL(/\/chat/)
  // A profile opened by a link is the first page, so here Back does return to it.
  await linked.goBack()
  await expect(linked).toHaveURL(new RegExp(`/profile/${XU}$`))

  // The page's own way back takes its place. Back would otherwise lead round.
  const me = await openApp({ as: LIN, path: "me" })
  await me.goto(`${service.url}/web/settings`)
  await me.getByRole("button", { name: "返回" }).click()
  await expect(me).toHaveURL(/\/me$/)
  // The history held /me and /settings, and the button put /me in place of /settings. Back
  // therefore reaches the first /me. Had the button added an entry, Back would show the settings
  // again.
  await me.goBack()
  await expect(me).toHaveURL(/\/me$/)
})

test("each page has a name of its own, which a screen reader hears when the page comes to the front", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "chat", language: "en", prepare: listenIn })
  await expect(page).toHaveTitle(/^Chat · SilTPath/)
  await expect(page.locator("html")).toHaveAttribute("lang", "en")
  await page.getByRole("tab", { name: /^2 unread DM$/ }).click()
  await expect(page).toHaveTitle(/^DM · /)
  await page.getByRole("main").getByText("许念安").click()
  await expect(page).toHaveTitle(/^许念安 · /)
  await page.goBack()
  await expect(page).toHaveTitle(/^DM · /)
  // The chat isn't announced at the start, only the pages that come to the front afterwards.
  await expect.poll(() => heardWords(page)).toEqual(["DM", "许念安", "DM"])
})

test("Enter opens a link, and after Back the keyboard is where it was, whichever way that went", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN, path: "settings" })
  const link = page.getByRole("link", { name: /^黑名单/ })
  // Kept as functions, so that neither way back runs before its turn in the loop.
  const goBack = [() => page.goBack(), () => page.getByRole("button", { name: "返回" }).press("Enter")]
  for (const back of goBack) {
    await link.press("Enter")
    await expect(page).toHaveURL(/\/blocklist$/)
    await back()
    // Focus on the link itself lets a keyboard user go on from there instead of from the top of
    // the page.
    await expect(link).toBeFocused()
  }
})

test("Enter that is held down on Back doesn't open the page again", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "me" })
  const opener = page.getByRole("button", { name: "同船频道" })
  await opener.press("Enter")
  await expect(page).toHaveURL(/\/channel$/)
  await page.getByRole("button", { name: "返回" }).focus()
  await page.keyboard.down("Enter")
  await expect(opener).toBeFocused()
  // A second down without an up counts as a repeat of the held key. By now the focus is on the
  // opener, which the repeat would press.
  await page.keyboard.down("Enter")
  await page.keyboard.up("Enter")
  // Gives a wrongly opened page the time to appear before the address is checked.
  await waitUntilSettled(page)
  await expect(page).toHaveURL(/\/me$/)
})

test("after a crash at the start, the way out is not covered by the splash", async ({
  openApp,
  expectProblem,
}) => {
  expectProblem(/The first screen is broken/)
  const page = await openApp({ as: LIN, path: "chat" })
  // The script runs before the app's own on the next load, which is why a reload follows.
  await page.addInitScript(() => {
    const create = document.createElement.bind(document)
    document.createElement = (name: string) => {
      // The chat's composer needs a textarea, so the first screen fails for as long as the address
      // has no hash.
      if (name === "textarea" && !location.hash) throw new Error("The first screen is broken")
      return create(name)
    }
  })
  await page.reload()
  await expect(page.getByText("出错了")).toBeVisible()
  await expect(page.locator("#splash")).toHaveCount(0)

  // Adding the hash without a load ends the failure, and also keeps it ended should the button
  // load the page again.
  await page.evaluate(() => history.replaceState(history.state, "", "#mended"))
  await page.getByRole("button", { name: "重新打开" }).click()
  await expect(composerOf(page)).toBeVisible()
})

test("a toast's link leads back to the one set of tabs, also from a dialog on a page above them", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN })
  await service.script({
    people: [{ id: "m3", name: "同路人", initials: "同", school: "zu", score: 91, reasons: [] }],
  })
  await composerOf(page).fill("想认识一个同路人")
  await composerOf(page).press("Enter")
  // The requests get lost on the way, so the invitation is queued and not refused.
  await service.fail({ path: "/api/meetup", method: "POST", drop: "before", times: 9 })
  await page.getByRole("button", { name: "☕ 约咖啡" }).click()
  await expect(page.getByRole("button", { name: "⏳ 已入队" })).toBeVisible()
  await tab(page, /私信/).click()
  await page.getByTestId("dm-list").getByText("许念安").click()
  await page.getByRole("button", { name: "更多 · 举报或拉黑" }).click()
  const dialog = page.getByRole("dialog")
  await expect(dialog).toBeVisible()

  // This route answers inside the browser, so the faults still set at the service no longer
  // matter.
  await page.route("**/api/meetup", (route) => route.fulfill({ json: { ok: true } }))
  // Leaving the app and coming back prompts it to send what is queued.
  await page.evaluate(() => {
    for (const value of ["hidden", "visible"]) {
      Object.defineProperty(document, "visibilityState", { value, configurable: true })
      document.dispatchEvent(new Event("visibilitychange"))
    }
  })
  await dialog.getByRole("button", { name: "1 条离线消息已补发" }).click()
  await expect(page).toHaveURL(/\/web\/inbox$/)
  await expect(dialog).toHaveCount(0)
  // Hidden tabs are counted as well, since a second set might lie unseen beneath the first.
  await expect(page.getByRole("tab", { name: /^聊$/, includeHidden: true })).toHaveCount(1)
})

test("a route's parameters are decoded once", async ({ openApp, service }) => {
  await service.reset("two-friends")
  const text = "x%20y%26z"
  // The text already looks encoded. The link carries x%2520y%2526z, and decoding once restores
  // x%20y%26z. Decoding twice would give "x y&z".
  const thread = await openApp({ as: LIN, path: `dm/dm-lin-xu?draft=${encodeURIComponent(text)}` })
  await expect(thread.getByRole("textbox", { name: "写一条消息…" })).toHaveValue(text)
  const chat = await openApp({ as: LIN, path: `chat?seed=${encodeURIComponent(text)}` })
  await expect(composerOf(chat)).toHaveValue(text)
})

test("the space bar presses a tab, and a small button is hit beyond its edge", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN })
  await tab(page, /私信/).press("Space")
  await page.getByTestId("dm-list").getByText("许念安").click()
  await expect(page.getByTestId("dm-messages")).toBeVisible()
  const back = (await page.getByRole("button", { name: "返回" }).boundingBox())!
  // Five pixels left of the button's edge, at half its height, must still count as a press.
  await page.mouse.click(back.x - 5, back.y + back.height / 2)
  await expect(page).toHaveURL(/\/web\/dm$/)
})

test("the code of the tabs and the thread has been fetched before they are opened", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN })
  const scripts = () =>
    page.evaluate(() =>
      performance
        .getEntriesByType("resource")
        .map(({ name }) => name)
        .join(),
    )
  // None of these screens has been opened yet, so their code can only have been fetched ahead.
  for (const screen of ["InboxScreen", "DmListScreen", "DmThreadScreen"])
    await expect.poll(scripts).toContain(screen)

  // From here no script can be loaded, so the tabs and the thread open only with what is already
  // there.
  await page.route("**/*.js", (route) => route.abort())
  await tab(page, /收件/).click()
  await expect(tab(page, /约见/)).toBeVisible()
  await tab(page, /私信/).click()
  await page.getByTestId("dm-list").getByText("许念安").click()
  await expect(page.getByTestId("dm-messages")).toBeVisible()
})

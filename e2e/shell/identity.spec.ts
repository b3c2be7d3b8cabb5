/*
 * Checks that what belongs to one member doesn't reach the next person at the same browser. The
 * tests end sessions in different ways: by a button, by a 401, from another tab, or with a cookie
 * left behind. They then look at the screen and, through storedTexts, into both storages of the
 * page. Service events and held answers set the order in which things happen, so the steps can't
 * be rearranged freely. Drafts are followed too: they must survive for their writer and for nobody
 * else.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const OF_LIN = "叠衣服" // What the people who write to Lin write about.

/**
 * Puts the values of both storages into one string, so a test can search for a text without
 * knowing the keys. sessionStorage belongs to a single tab, so it matters which page is passed in.
 */
const storedTexts = (page: Page) =>
  page.evaluate(() => Object.values({ ...localStorage, ...sessionStorage }).join("\n"))

/** The browser under test holds every tab for visible. */
const setVisibility = (page: Page, state: DocumentVisibilityState) =>
  page.evaluate((visibilityState) => {
    // The property is put on the document itself, over the browser's own. It has to be
    // configurable, or the second call in a test would throw. The browser doesn't announce the
    // change, so the event is sent by hand.
    Object.defineProperty(document, "visibilityState", { value: visibilityState, configurable: true })
    document.dispatchEvent(new Event("visibilitychange"))
  }, state)

test("nothing of a member who left shows or stays for the next one, late answers included", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("invitations")
  const page = await openApp({ as: LIN })
  const inboxTab = page.getByRole("tab", { name: "收件" })
  await expect(inboxTab.getByText("3", { exact: true })).toBeVisible()
  // Waits until Lin's texts have been saved. Otherwise finding none of them later would prove
  // nothing.
  await expect.poll(() => storedTexts(page)).toContain(OF_LIN)
  // Not before, or the answer awaited next could be the first start's.
  await service.untilListening(LIN)
  await Promise.all([page.waitForResponse("**/api/pusher/auth"), page.reload()])
  // An event sent before the app listens would be lost, and the steps below depend on two of them.
  await service.untilListening(LIN)
  await expect(inboxTab.getByText("3", { exact: true })).toBeVisible()
  // An app that begins to listen reads its inbox anew, which must not use up what follows.
  await waitUntilSettled(page)

  // One answer for Lin is still on its way while another one ends the session.
  const inbox = { incoming: [{ id: "late", message: `${OF_LIN} late` }], outgoing: [], sys: [] }
  // The fault is bound to LIN, so the inbox that XU loads later isn't held and doesn't get this
  // body.
  await service.fail({ path: "/api/inbox", memberId: LIN, isHeld: true, status: 200, body: inbox })
  // The event makes the app read its inbox. Waiting for the request makes sure that it is under
  // way before the session ends.
  await Promise.all([page.waitForRequest("**/api/inbox"), service.event(LIN, "inbox-new")])
  await service.fail({ path: "/api/dm/list", status: 401 })
  // This event makes the app read the list of threads, and the 401 prepared above ends the
  // session.
  await service.event(LIN, "dm-message")

  // Watched from here and awaited only after endFaults releases it. The word "late" tells this
  // answer from XU's own inbox.
  const lateAnswer = page.waitForResponse(
    async (answer) => answer.url().endsWith("/api/inbox") && (await answer.text()).includes("late"),
  )
  await expect(page).toHaveURL(/\/sign-in$/)
  expect(await storedTexts(page)).not.toContain(OF_LIN)
  await signInByPhone(page, service, XU)
  // The whole text has to match, so a leftover count beside the label would fail.
  await expect(inboxTab).toHaveText("收件")
  await service.endFaults()
  await lateAnswer
  await page.waitForTimeout(3_500) // Longer than the cache takes to be saved.
  // Asked again because Lin's answer has now arrived during XU's session, and may neither show a
  // count nor be saved.
  await expect(inboxTab).toHaveText("收件")
  expect(await storedTexts(page)).not.toContain(OF_LIN)
})

test("a sign-out that the service never heard of leaves the next visitor no card, and no name to answer under", async ({
  openApp,
  service,
}) => {
  const page = await openApp()
  // The cookie that such a sign-out leaves behind.
  await page.request.post(`${service.url}/__service/token`, { data: { memberId: LIN } })
  await page.goto(`${service.url}/web/profile/me`)
  await expect(page.getByText("新船员").first()).toBeVisible()
  await expect(page.getByText("林舟")).toHaveCount(0)

  await page.goto(`${service.url}/web/probe-answer`)
  const asked = () => service.requests("/api/probe/resolve")
  // Waits for a request first, since the check for cookies below would also pass on an empty list.
  await expect.poll(asked).not.toEqual([])
  expect((await asked()).filter(({ headers }) => headers.cookie)).toEqual([])
})

test("every tab of the browser follows who signs out and in, and none ends the next member's session", async ({
  openApp,
  service,
}) => {
  await service.reset("invitations")
  const page = await openApp({ as: LIN, path: "inbox" })
  await expect(page.getByText(OF_LIN).first()).toBeVisible()
  // A page of the same context shares cookies and localStorage with the first, as tabs of one
  // browser do.
  const tabInView = await page.context().newPage()
  await tabInView.goto(`${service.url}/web/settings`)
  // The first tab has to follow the sign-out even while it is in the background.
  await setVisibility(page, "hidden")
  await tabInView.getByRole("button", { name: /^退出登录/ }).click()
  await expect(page.getByText("手机登录")).toBeVisible()
  await expect(page.getByText(OF_LIN)).toHaveCount(0)

  await tabInView.goto(`${service.url}/web/dm/abc`)
  await signInByPhone(tabInView, service, XU)
  await expect(tabInView).toHaveURL(/\/dm\/abc$/)
  await setVisibility(page, "visible")
  await expect(page.getByRole("tab", { name: "我" })).toBeVisible()
  // Loading anew shows whose session the browser now holds. Had the first tab ended it on coming
  // back, XU's address would not appear.
  await page.goto(`${service.url}/web/settings`)
  const xu = (await service.members()).find(({ id }) => id === XU)
  await expect(page.getByText(xu!.email)).toBeVisible()
})

test("what a member was writing is there again when the browser loads the page anew, until it is sent", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm/dm-lin-xu" })
  const message = page.getByRole("textbox", { name: "写一条消息…" })
  const place = page.getByPlaceholder(/^地点/)
  const time = page.getByRole("radio", { name: /明/ }).first()
  await place.fill("荷塘")
  await time.click()
  await message.fill("周三晚上见")
  await page.reload()
  await expect(message).toHaveValue("周三晚上见")
  await expect(place).toHaveValue("荷塘")
  await expect(time).toBeChecked()
  // The draft has come back, yet neither storage holds it while the page is visible.
  expect(await storedTexts(page)).not.toContain("周三晚上见")

  // It arrives while the member looks something up in another app, and the browser then ends the page.
  await service.fail({ method: "POST", path: "/api/dm/dm-lin-xu/messages", isHeld: true })
  await message.press("Enter")
  // Going out of view is the last sure moment to save, so the unsent message is now written to
  // storage.
  await setVisibility(page, "hidden")
  expect(await storedTexts(page)).toContain("周三晚上见")
  // Without a status of its own the held request goes through once the faults end, as the thread
  // shows after the reload.
  await service.endFaults()
  await expect(message).toHaveValue("")
  await page.reload()
  await expect(page.getByTestId("dm-messages").getByText("周三晚上见")).toBeVisible()
  // A message that was sent must not come back as a draft from the copy saved while the page was
  // hidden.
  await expect(message).toHaveValue("")

  await message.fill("只有林舟知道")
  await setVisibility(page, "hidden")
  const otherTab = await page.context().newPage()
  await otherTab.goto(`${service.url}/web/settings`)
  await otherTab.getByRole("button", { name: /^退出登录/ }).click()
  // Signing out in the other tab must also clear what this hidden one has saved. The news takes a
  // moment to cross over, hence the poll.
  await expect.poll(() => storedTexts(page)).not.toContain("只有林舟知道")
})

test("what a member was writing doesn't wait in the browser for whoever comes after them", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "dm/dm-lin-xu" })
  await page.getByRole("textbox", { name: "写一条消息…" }).fill("只有林舟知道")
  // A page without a form takes the thread's place, and there they sign out.
  await page.goto(`${service.url}/web/settings`)
  await page.getByRole("button", { name: /^退出登录/ }).click()
  await expect(page).toHaveURL(/sign-in/)
  expect(await storedTexts(page)).not.toContain("只有林舟知道")
})

test("what a member was writing when their session ended is there again after signing in, for them alone", async ({
  openApp,
  service,
}) => {
  await service.reset("two-friends")
  const page = await openApp({ as: LIN, path: "spots" })
  const button = (name: string) => page.getByRole("button", { name, exact: true })
  const scores = page.getByRole("radio", { name: "4 分" })
  const review = page.getByLabel("评价补充")
  await button("评价 紫荆园").click()
  for (const score of await scores.all()) await score.click()
  await review.fill("面档的队最短")
  await service.fail({ method: "POST", path: "/api/me/spot-reviews", status: 401 })
  await button("提交学生评价").click()
  await expect(page.getByText("登录后才能记进画像")).toBeVisible()
  // The session is over, so the text may not lie readable in storage, though its writer gets it
  // back further down.
  expect(await storedTexts(page)).not.toContain("面档的队最短")
  // Without a session the same button leads to signing in.
  await button("评价 紫荆园").click()
  await signInByPhone(page, service, LIN)
  await page.getByRole("tab", { name: "我" }).click()
  await page.getByText("蹭饭指南 · 去哪蹭").click()
  await button("评价 紫荆园").click()
  await expect(review).toHaveValue("面档的队最短")
  for (const score of await scores.all()) await expect(score).toBeChecked()

  // The next member has the very same thread.
  const message = page.getByRole("textbox", { name: "写一条消息…" })
  const openThreadWith = async (name: string) => {
    await page.getByRole("tab", { name: "私信" }).click()
    await page.getByTestId("dm-list").getByText(name).click()
  }
  await page.getByRole("button", { name: "关闭评价" }).click()
  await page.goBack()
  await openThreadWith("许念安")
  await message.fill("还没想好")
  await service.fail({ method: "POST", path: "/api/dm/dm-lin-xu/messages", status: 401 })
  await message.press("Enter")
  await expect(page.getByText("登录状态已失效，请重新登录")).toBeVisible()
  await signInByPhone(page, service, XU)
  await openThreadWith("林舟")
  // XU opens the very thread in which LIN's message was refused, so a draft kept by thread alone
  // would show up here.
  await expect(message).toHaveValue("")
})

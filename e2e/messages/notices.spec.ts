/*
 * Exercises the notices tab: passing on an introduction, adopting an answer, confirming a recall
 * and opening a card from a notice. Faults in the service answer with success but without the
 * expected content, so the page has to judge by the body. The requests that arrived, or the pages
 * of the other members, then show what really took effect. All tests start from the same scene,
 * except that the last one resets it and writes its own notices.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const NOTICES = "inbox?tab=sys"
const RECALL = "/api/context-relay/recall/respond"

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })

// Tall enough for long notices to be in view, since being drawn on screen matters to what is
// reported as seen.
test.use({ viewport: { width: 390, height: 1_800 } })
test.beforeEach(({ service }) => service.reset("notices"))

test("a refused forward stays open; the next one reaches the target, and the requester hears of it", async ({
  openApp,
  service,
}) => {
  const target = await openApp({ as: "u-zhou-yu", path: "inbox" })
  const requester = await openApp({ as: "u-han-mu-yang", path: NOTICES })
  const page = await openApp({ as: LIN, path: NOTICES })
  const request = page.getByTestId("inbox-notice-intro_request")

  // The status says success and the body says no. Reading the status alone would mark the request
  // as done; the fault covers one call, so the second press gets through.
  await service.fail({ path: "/api/intros/*", status: 200, body: { ok: false } })
  await button(page, "同意代转 →").click()
  await expect(page.getByText("处理失败 · 稍后再试")).toBeVisible()
  // A failed answer must leave the notice unread, or the member would lose sight of a request that
  // is still open.
  await expect(request.getByTestId("notice-unread")).toBeVisible()

  await button(page, "同意代转 →").click()
  await expect(request.getByText(/^已代转/)).toBeVisible()
  await expect(button(page, "婉拒")).toHaveCount(0)
  await expect(request.getByTestId("notice-unread")).toHaveCount(0)
  await expect(target.getByText("经 林舟 引荐")).toBeVisible()
  await expect(requester.getByText("林舟 替你转达了")).toBeVisible()
})

test("an answer is adopted once, and its notice opens the thread", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: NOTICES })
  await button(page, "这条有用 · 记一笔 →").waitFor()
  await expectAccessible(page, "notices", { spokenNames: /举报并屏蔽/ })
  await button(page, "这条有用 · 记一笔 →").click()
  await expect(page.getByText("✓ 已采纳")).toBeVisible()

  // The leading slash replaces the whole path of the current address and keeps its host. Loading
  // anew shows that the adoption is remembered by the service and not just by the button.
  await page.goto(new URL(`/web/${NOTICES}`, page.url()).href)
  await page.getByRole("button", { name: "刷新" }).click()
  const answer = page.getByTestId("inbox-notice-idea_response")
  await answer.waitFor()
  await expect(button(page, "这条有用 · 记一笔 →")).toHaveCount(0)
  await answer.getByRole("button", { name: "进私聊 →" }).click()
  await expect(page).toHaveURL(/\/dm\//)
})

test("a recall is viewed only once it is drawn, and is confirmed without a new list", async ({
  openApp,
  service,
}) => {
  // Lists the reported actions in order of arrival, so a repeated or early one shows up in the
  // comparison.
  const actions = async () => (await service.requests(RECALL)).map(({ body }) => JSON.parse(body).action)
  const page = await openApp({ as: LIN, path: "chat" })
  // The promise's function runs at once and replaces this placeholder, so a real release is in
  // place before the route is set up.
  let letCodeThrough = () => {}
  const code = new Promise<void>((resolve) => {
    letCodeThrough = resolve
  })
  // Holds back the code that draws the recall, while the rest of the tab loads as usual.
  await page.route(/ContextRelayRecallRow/, (route) => code.then(() => route.continue()))
  await page.getByRole("tab", { name: /收件/ }).click()
  await page.getByRole("tab", { name: /通知/ }).click()
  // Waiting for the read report proves that the list has been handled; without it, the empty list
  // of actions could merely mean that the check came too early.
  await expect.poll(() => service.requests("/api/inbox/read")).not.toEqual([])
  expect(await actions()).toEqual([])

  letCodeThrough()
  await expect.poll(actions).toEqual(["viewed"])
  // Leaving and coming back draws the recall again. The final list still has a single "viewed".
  await page.getByRole("tab", { name: /私信/ }).click()
  await page.getByRole("tab", { name: /收件/ }).click()

  await service.fail({ path: RECALL, status: 200, body: {} })
  await button(page, "确认，开启我的互补寻找").click()
  await expect(page.getByText("确认没有完成 · 请再试一次")).toBeVisible()
  // A new list would take 20 seconds, so the change to "已开启" has to come from the answer to the
  // confirmation itself.
  await service.fail({ path: "/api/inbox", delayMs: 20_000, times: 9 })
  await button(page, "确认，开启我的互补寻找").click()
  await expect(page.getByText("已开启", { exact: true })).toBeVisible()
  await expect(page.getByText("你和这门课有过交集")).toHaveCount(0)
  // The first "confirm" is the one answered with an empty body, the second the one that succeeded.
  expect(await actions()).toEqual(["viewed", "confirm", "confirm"])
})

test("in English a notice of a whisper, and one of times to choose from, asks for its card in English", async ({
  openApp,
  service,
}) => {
  await service.reset()
  const headers = { Authorization: `Bearer ${(await service.token(LIN)).token}` }
  const write = (path: string, words: object) =>
    fetch(service.url + path, { method: "POST", headers, body: JSON.stringify({ toUserId: XU, ...words }) })
  await write("/api/whisper", { body: "谢谢你" })
  await write("/api/secretary", { topic: "聊聊剪辑" })

  // Each row holds the kind of notice, the question it asks, the reply to expect and the member's
  // own words, which stay Chinese on the card.
  for (const [kind, question, answer, onCard] of [
    ["touch", "Show me my whispers", /A whisper carries no name/, "谢谢你"],
    ["secretary_invite", "Secretary, show me the times I can choose from", /three times/, "聊聊剪辑"],
  ] as const) {
    const page = await openApp({ as: XU, language: "en", path: NOTICES })
    await page.getByTestId(`inbox-notice-${kind}`).getByRole("button", { name: "View →" }).click()
    await expect(page.getByText(question, { exact: true })).toBeVisible()
    await expect(page.getByText(answer)).toBeVisible()
    await expect(page.getByTestId("intent-card")).toContainText(onCard)
  }
})

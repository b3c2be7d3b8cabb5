/*
 * Covers referral posts from writing to taking down, for offers as well as requests, with two or
 * three members on separate pages. The tests watch the screen and also the service's own traffic,
 * since some promises can't be seen on a page: that a resent post keeps its id, or that a seeker's
 * name stays out of the answers. Faults are set just before the step that must survive them. Steps
 * that end or relist a post need a second, confirming tap.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"
import { signInByPhone } from "../support/signInByPhone"

const API = "/api/referrals"
const THIRD = "u-bai-ning"
const COMPANY = "邻里储能"
/** Pictures, tiles and short labels are named by what a press does. */
const SPOKEN = { spokenNames: /^(查看|生成|举报并屏蔽|复制这条|分享这条|已招满，|移除这条|不求了)/ }

/**
 * The exact match applies to strings only. Playwright ignores it for a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })
const openTab = (page: Page, name: string) => page.getByRole("tab", { name }).click()
const companyField = (page: Page) => page.getByPlaceholder(/哪家公司/)

/**
 * Fills in the form but doesn't send it, so a caller can set a fault first. The note is filled
 * last and keeps the focus, which the draft test relies on.
 */
async function writePost(page: Page, opener: string, company: string, note = "") {
  await button(page, opener).click()
  await companyField(page).fill(company)
  await page.getByPlaceholder(/选填/).fill(note)
}

test("a request stays unseen, an offer tells its seeker, and the two write to each other", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const seeker = await openApp({ as: XU, path: "referrals" })
  await writePost(seeker, "发布求推", COMPANY, "想悄悄换个方向")
  await expectAccessible(seeker, "referral composer")
  await button(seeker, "发布").click()
  await expect(seeker.getByTestId("referral-mine")).toContainText("仅你能看到这条记录")
  // The seeker waits on the notifications while the offer is published, and later follows it from
  // there without a reload.
  await seeker.goto(`${service.url}/web/inbox?tab=sys`)
  await expect(seeker.getByRole("tab", { name: /通知/ })).toBeVisible()

  const publisher = await openApp({ as: LIN, path: "referrals" })
  await writePost(publisher, "发布内推", COMPANY, "招一位做调度的后端")
  // Two refusals make the page send the same post three times, of which only the last can succeed.
  await service.fail({ method: "POST", path: API, status: 503, times: 2 })
  await button(publisher, "发布").click()
  await expect(publisher.getByText(`已发布 · 已提醒 1 位正在求 ${COMPANY} 内推的校友`)).toBeVisible()
  await expect(publisher.getByTestId(/^referral-mine-/)).toHaveCount(1)
  const attempts = (await service.requests(API, "POST"))
    .slice(1)
    .map(({ body }) => JSON.parse(body).clientRequestId)
  // Checks number and sameness at once: with the first id a, the list must be a, a, a. The shared
  // id goes with the single post found above.
  expect(attempts).toEqual(Array(3).fill(attempts[0]))

  await button(seeker, "看内推 →").click()
  await button(seeker, "私信发布者 · 问内推").click()
  await seeker.getByPlaceholder("写一条消息…").fill("还招人吗")
  await button(seeker, "发送").click()
  await publisher.goto(seeker.url())
  await expect(publisher.getByText("还招人吗")).toBeVisible()
  await publisher.getByPlaceholder("写一条消息…").fill("招，把简历发我")
  await button(publisher, "发送").click()
  // The text may stand in more than one place, so the last one is taken.
  await expect(seeker.getByText("招，把简历发我").last()).toBeVisible()

  const third = await openApp({ as: THIRD, path: "referrals" })
  const answers: Promise<string>[] = []
  // Keeps the raw answers of the service, because a name could be sent without being shown. It
  // must listen before the refresh, or that answer would be missed.
  third.on("response", (response) => response.url().includes(API) && answers.push(response.text()))
  await button(third, "↻ 刷新").click()
  await openTab(third, "按公司")
  await button(third, `查看 ${COMPANY} 的内推机会`).click()
  await expect(third.getByTestId("referral-company")).toContainText("1个公开机会1人匿名求推")
  await expectAccessible(third, "company's referrals", SPOKEN)
  const told = (await Promise.all(answers)).join()
  // Finding the offer's text proves that answers were really collected. Without it, the next check
  // would also pass on an empty string.
  expect(told).toContain("做调度的后端")
  expect(told).not.toMatch(new RegExp(`悄悄|许念安|${XU}`))
})

test("the owner edits a post, takes it down and lists it again, and its link leads through sign-in", async ({
  openApp,
  service,
}) => {
  await service.reset("referrals")
  const lin = await openApp({ as: LIN, path: "referrals" })
  await openTab(lin, "我的发布")
  await expect(button(lin, /^重新挂出/)).toBeVisible()
  await expectAccessible(lin, "own referrals", SPOKEN)
  await button(lin, "查看详情 / 编辑发布").click()
  await expect(button(lin, "查看第 1 张内推图片")).toBeVisible()
  await expectAccessible(lin, "referral", SPOKEN)
  await button(lin, "编辑发布").click()
  await lin.getByLabel("岗位 / 机会说明").fill("改招一位硬件助理")
  await button(lin, "移除这条内推的全部已有图片").click()
  await button(lin, "保存修改").click()
  await expect(lin.getByText("内推信息已更新")).toBeVisible()
  await expect(button(lin, "查看第 1 张内推图片")).toBeHidden()

  await lin.context().grantPermissions(["clipboard-read", "clipboard-write"])
  await button(lin, "复制这条内推的分享链接").click()
  const copied = () => lin.evaluate(() => navigator.clipboard.readText())
  await expect.poll(copied).toContain("/api/s/referral/ref-robot-lab?invite=")
  // The copied text may hold words besides the link, so the match runs from "http" to the next
  // blank.
  const [link = ""] = /http\S+/.exec(await copied()) ?? []
  await button(lin, "已招满，下架这条内推").click()
  await confirmByTap(button(lin, "再点一次确认下架"))
  await expect(button(lin, "重新挂出这条内推")).toBeVisible()
  // After a reload the state can only come from what was stored, not from the page's memory.
  await lin.reload()
  await expect(lin.getByText("已招满 · 已下架 · 其他校友不可见")).toBeVisible()

  const xu = await openApp()
  // The link is opened without a session while the post is down. Sign-in must still lead to that
  // post, which then says that it can't be seen.
  await xu.goto(link)
  await signInByPhone(xu, service, XU)
  await expect(xu.getByText("这条内推已下架或暂不可见")).toBeVisible()
  await expect(xu).toHaveURL(/referrals\/ref-robot-lab/)

  await button(lin, "重新挂出这条内推").click()
  await confirmByTap(button(lin, "再点一次确认重新挂出"))
  await expect(lin.getByText("已发布 · 其他校友可见")).toBeVisible()
  await button(xu, "返回内推墙").click()
  await expect(xu.getByText("改招一位硬件助理")).toBeVisible()
})

test("whoever asks twice for a company is led to their request, and ends it there", async ({ openApp }) => {
  const page = await openApp({ as: XU, path: "referrals" })
  // The second round asks for the same company with another note, so it must be turned away and
  // pointed to the first request.
  for (const note of ["调度", "后端"]) {
    await writePost(page, "发布求推", COMPANY, note)
    await button(page, "发布").click()
    await expect(
      page.getByText(note === "调度" ? /^已记下「我求内推」/ : /请进入「我的求推」修改/).first(),
    ).toBeVisible()
  }
  await openTab(page, "我的求推")
  // The click needs exactly one such button, so a second stored request would make it fail.
  await button(page, "查看 / 修改").click()
  await expect(button(page, "编辑求推")).toBeVisible()
  await expectAccessible(page, "own request", SPOKEN)
  await button(page, "不求了 · 结束这条求推").click()
  await confirmByTap(button(page, "再点一次确认结束"))
  await expect(page.getByText("求推已结束 · 不再计入匿名人数", { exact: true })).toBeVisible()
})

test("a draft outlasts a new width, a reload and a refusal, is its writer's alone, and ends with the post", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "referrals" })
  async function reloadAs(memberId: string) {
    const records = await service.sessionRecords(memberId)
    // Writes the other member's session over the present one and leaves other keys alone, so
    // whatever the first writer stored is still there. The void keeps the storage object from
    // being returned to the test.
    await page.evaluate((entries) => void Object.assign(localStorage, entries), records)
    await page.reload()
  }
  const note = page.getByPlaceholder(/选填/)
  await writePost(page, "帮朋友推", COMPANY)
  await page.setViewportSize({ width: 1280, height: 900 })
  // Types into whatever has the focus. The text reaches the note only if the new width has neither
  // rebuilt the form nor moved the focus.
  await page.keyboard.type("backend")
  await page.reload()
  await expect(note).toHaveValue("backend")

  await service.fail({ method: "POST", path: API, status: 422, body: { msg: "说明再具体一点" } })
  await button(page, "发布").click()
  await expect(page.getByTestId("referral-wall").getByRole("alert")).toHaveText("说明再具体一点")
  await reloadAs(XU)
  await button(page, "发布内推").click()
  // The other member opens the same form in the same browser and must not find the first one's
  // draft.
  await expect(companyField(page)).toHaveValue("")

  await reloadAs(LIN)
  // No button is pressed before this, so the form must come back open with its draft.
  await expect(companyField(page)).toHaveValue(COMPANY)
  await button(page, "发布").click()
  await expect(page.getByText(/^已发布上墙/)).toBeVisible()
  await page.reload()
  await button(page, "发布内推").click()
  await expect(companyField(page)).toHaveValue("")
})

test("wall, company and post each say that they failed and recover, and a broken picture gives the mark", async ({
  openApp,
  service,
}) => {
  // Triples the time limit, since three failures are awaited below, for up to 20 seconds each.
  test.slow()
  await service.reset("referrals")
  await service.fail({ path: "/web/assets/referrals/sheet-warehouse.png", status: 404, times: 99 })
  const page = await openApp({ as: XU, path: "me" })
  async function failsAndRecovers(open: () => Promise<unknown>, words: string) {
    // Only the exact path is caught, whatever its query. The wall, a company and a post all read
    // from it, so one helper serves the three.
    const reads = (url: URL) => url.pathname === API
    await page.route(reads, (route) => route.fulfill({ status: 503 }))
    await open()
    await expect(page.getByText(words)).toBeVisible({ timeout: 20_000 })
    // The block must go before the button is pressed, or the new attempt would fail as well.
    await page.unroute(reads)
    await button(page, "重新加载").click()
  }

  await failsAndRecovers(() => page.goto(`${service.url}/web/referrals`), "这不代表内推墙是空的")
  await expect(
    page.getByTestId("referral-wall-card-ref-warehouse").getByLabel(/机器人公司标识/),
  ).toBeVisible()
  await expectAccessible(page, "referral wall", SPOKEN)
  await openTab(page, "按公司")
  const tile = button(page, "查看 澄明智能 的内推机会")
  await expect(tile).toBeVisible()
  await expectAccessible(page, "referrals by company", SPOKEN)
  await failsAndRecovers(() => tile.click(), "内推信息加载失败")
  await expect(page.getByText("可发起小组")).toBeVisible()
  await failsAndRecovers(() => button(page, "查看详情").first().click(), "这条内推没读出来 · 它可能还在")
  await expect(button(page, "私信发布者 · 问内推")).toBeVisible()
})

test("late answers leave a member on the page that they have gone to, and close a reported post on their return", async ({
  openApp,
  service,
}) => {
  await service.reset("referrals")
  const page = await openApp({ as: XU, path: "referrals/ref-robot-lab" })
  // Both answers are held back, so the member can leave the post while they are still due.
  for (const path of ["/api/referrals/reach", "/api/report"]) await service.fail({ path, isHeld: true })
  await button(page, "私信发布者 · 问内推").click()
  await button(page, "举报这条内容").click()
  await button(page, "确认举报").click()
  await button(page, "看发布者 →").click()
  await expect(page.getByTestId("profile")).toBeVisible()

  await service.endFaults()
  await expect(page.getByText("已收到举报 · 我们会尽快处理")).toBeVisible()
  // Waits for the page to come to rest, so that a late answer which wrongly moved the member would
  // have shown itself before the address is read.
  await waitUntilSettled(page)
  await expect(page).toHaveURL(/\/profile\//)
  await page.goBack()
  // Going back leads to the wall, because the post that was open before has been reported.
  await expect(page).toHaveURL(/\/referrals$/)
})

/*
 * Runs the gala's auction from a donor's draft to the hand-over, and tries bids and proposals
 * whose answers get lost. Pages of several members are open side by side, each let in through the
 * gate first, and what one does has to show up on another's board. Time is moved on the service,
 * and once in a page too. The recorded requests show what the screens can't: whether a repeated
 * bid was the same bid, and for how much.
 */
import type { Page } from "@playwright/test"
import { GALA_AUCTION_END_AT } from "../../features/gala/live/auction/bidRules"
import { GALA_HOST_PASS, GALA_PASS } from "../../service/features/gala/pass"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { confirmByTap } from "../support/confirmByTap"
import { signInByPhone } from "../support/signInByPhone"
import { passGate, reloadGala } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

const ZHOU = "u-zhou-yu"
const LU = "u-lu-yi-fan"
const SHEN = "u-shen-zhi-xia"
const AUCTION = "gala?focus=auction"
const OWN_PROPOSAL = "/api/gala/auction/submission"
const MEAL = "一顿我来做的饭"
const REPORT = "陪你读完一份年报的附注"

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })
/**
 * Finds a lot by its title within the auction's list, so the same title elsewhere on the page
 * isn't taken for it.
 */
const lot = (page: Page, title: string) =>
  page.getByTestId("gala-auction").getByRole("listitem").filter({ hasText: title })

/**
 * Takes the promise of a page, so that a call that opens one can be handed over directly.
 */
async function entered(opening: Promise<Page>): Promise<Page> {
  const page = await opening
  await passGate(page)
  return page
}

/**
 * The button's name carries the amount, so it's found only once the page has taken over the typed
 * number.
 */
async function bid(page: Page, title: string, amount: number) {
  await page.getByLabel(`对「${title}」出价几颗贝`).fill(String(amount))
  await button(page, `对「${title}」出 ${amount} 贝`).click()
}

test("a lot goes from a visitor's draft past the host and two bidders to its hand-over", async ({
  openApp,
  service,
}) => {
  test.slow()
  await service.reset("gala-before")
  const donor = await entered(openApp({ path: AUCTION }))
  await button(donor, "用“一顿拿手饭”作为拍品灵感").click()
  // The donor has no account open yet. The draft has to survive signing in, which the filled-in
  // title shows afterwards.
  await button(donor, "保存草稿并登录").click()
  await signInByPhone(donor, service, ZHOU)
  await expect(donor.getByLabel("拍品名")).toHaveValue(MEAL)
  await button(donor, "提交拍品").click()
  await button(donor, "撤回").click()
  await button(donor, "提交拍品").click()
  await donor.getByText("已提交 · 等组织者终审").waitFor()

  const host = await entered(openApp({ path: "gala?host=1&focus=live-systems" }))
  const review = host.getByTestId("auction-review")
  await review.getByLabel("主持人口令").fill("猜的")
  await button(host, "读取待审拍品").click()
  await review.getByText("主持人口令不对").waitFor()
  // A wrong pass mustn't be kept, or it would come back after a reload. The right one is kept, as
  // the reload further down shows.
  expect(await host.evaluate(() => sessionStorage.getItem("kq_gala_auction_review_pass_v1"))).toBeNull()
  await review.getByLabel("主持人口令").fill(GALA_HOST_PASS)
  await button(host, "读取待审拍品").click()
  // By keyboard: a script's click comes before anybody could read the lots that have just come up, and isn't taken.
  const lotToReview = review.getByRole("group", { name: MEAL })
  await lotToReview.getByRole("button").filter({ hasText: "批准入选" }).press("Enter")
  await review.getByText("已入选 4 / 8 · 共 7 份").waitFor()
  await expectAccessible(host, "the review of lots", GALA_SPOKEN)
  await reloadGala(host)
  await expect(review.getByLabel("主持人口令")).toHaveValue(GALA_HOST_PASS)
  await host.close()

  // Moves the service into the auction before the bidders open their pages.
  await service.setClock("2026-08-28T20:10:00+08:00")
  const lu = await entered(openApp({ as: LU, path: AUCTION }))
  const shen = await entered(openApp({ as: SHEN, path: AUCTION }))
  await bid(lu, MEAL, 2)
  await expect(lot(shen, MEAL)).toContainText("领先 2 贝 · 师兄师姐")
  await bid(shen, MEAL, 3)
  await expect(lot(lu, MEAL)).toContainText("领先 3 贝 · 师兄师姐")
  await expect(lot(lu, MEAL)).toContainText("你出到 2 贝")
  // The other bidder sees which group the leader belongs to, but not the name. The donor does
  // learn it once the auction is over.
  await expect(lot(lu, MEAL)).not.toContainText("沈知夏")

  await service.setClock(GALA_AUCTION_END_AT)
  // The page has a clock of its own that the service's doesn't move, so its time is set to the end
  // as well. The value is passed in because the function runs in the browser, where the test's
  // constants don't exist.
  await shen.evaluate((gavel) => {
    Date.now = () => gavel
  }, GALA_AUCTION_END_AT)
  await expect(lot(shen, MEAL)).toContainText("已经落锤 · 不再收价。")
  // Of itself, since a winner whose page is open has no reason to refresh it.
  await expect(button(shen, `我去不了，释放「${MEAL}」`)).toBeVisible()
  // One confirmation isn't enough: the lot is complete only after the donor has confirmed too, and
  // then it can't be released any more.
  await button(shen, `确认「${MEAL}」已经兑现`).click()
  await expect(lot(shen, MEAL)).toContainText("等对方确认后完成")

  await reloadGala(donor)
  await expect(lot(donor, MEAL)).toContainText("你的拍品由 沈知夏 · 师兄师姐 拍到")
  await button(donor, `确认「${MEAL}」已经兑现给对方`).click()
  await expect(lot(donor, MEAL)).toContainText("双方都已确认")
  await button(shen, "刷新拍卖看板").click()
  for (const page of [donor, shen]) {
    await expect(lot(page, MEAL).getByText("已完成")).toBeVisible()
    await expect(lot(page, MEAL).getByText(/释放/)).toHaveCount(0)
  }
})

test("a bid whose answer was lost is made once, and a failing board keeps its lots", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await entered(openApp({ as: XU, path: AUCTION }))
  // Without its letter this would be 995, but the field makes 99 of it, and a bid that high can't
  // be sent.
  await page.getByLabel(`对「${REPORT}」出价几颗贝`).fill("9x95")
  await expect(button(page, `对「${REPORT}」出 99 贝`)).toBeDisabled()
  await expectAccessible(page, "the auction", GALA_SPOKEN)

  const retry = button(page, `再出一次「${REPORT}」的价`)
  const loseOneAnswer = () => service.fail({ method: "POST", path: "/api/gala/bid", drop: "after" })
  // While the board can't be read, the page can't find out that its bid was taken, so the member
  // is asked to try again.
  await service.fail({ path: "/api/gala/auction", status: 500, times: 99 })
  await loseOneAnswer()
  await bid(page, REPORT, 2)
  await retry.click()
  await expect(lot(page, REPORT)).toContainText("这一口刚才已经受理过了 · 你现在是 2 贝")
  const sent = await service.requests("/api/gala/bid", "POST")
  // Every try has to carry the same id. By that the service knows the second as a repeat, and
  // answers that the bid is already in.
  expect(new Set(sent.map(({ body }) => JSON.parse(body).clientRequestId)).size).toBe(1)

  await button(page, "刷新拍卖看板").click()
  await page.getByText("同步中断 · 下面保留最后结果").waitFor()
  await expect(lot(page, REPORT)).toContainText("你出到 2 贝")
  await service.endFaults()
  await page.getByText("每 5 秒自动同步").waitFor()

  await page.waitForTimeout(3_000) // The service takes no second bid on a lot sooner.
  // With the board at hand, the member need not ask twice.
  await loseOneAnswer()
  await bid(page, REPORT, 3)
  await expect(lot(page, REPORT)).toContainText("你出到 3 贝")
  await expect(retry).toHaveCount(0)
  await expect(lot(page, REPORT).getByText("网络")).toHaveCount(0)

  // The least bid rises meanwhile, but not the one that the member made.
  await service.fail({ method: "POST", path: "/api/gala/bid", drop: "before" })
  // The bid is lost before it reaches the service, so this time there is nothing to recognise and
  // the retry is a first bid.
  await button(page, `对「${REPORT}」出 4 贝`).click()
  await retry.waitFor()
  // Lin bids past the page, with the gate's pass in a header. The pass is percent-encoded, since a
  // header can't carry characters such as Chinese ones.
  const headers = {
    authorization: `Bearer ${(await service.token(LIN)).token}`,
    "x-gala-pass": encodeURIComponent(GALA_PASS),
  }
  // The lot's id comes from the first recorded bid, which was made on this same lot.
  const { itemId } = JSON.parse(sent[0]?.body ?? "")
  const data = { itemId, amount: 4, clientRequestId: "bid.of.lin" }
  expect((await page.request.post(`${service.url}/api/gala/bid`, { headers, data })).status()).toBe(200)
  await expect(lot(page, REPORT)).toContainText("领先 4 贝")
  // With Lin leading at 4, the next possible bid is 5. The retry has to repeat the 4 that the
  // member agreed to, so no request may ever name 5.
  await retry.click()
  await expect(retry).toHaveCount(0)
  const amounts = (await service.requests("/api/gala/bid", "POST")).map(({ body }) => JSON.parse(body).amount)
  expect(amounts).not.toContain(5)
})

test("the proposal keeps what is typed, and after a withdrawal the same text is handed in anew", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-before")
  const page = await entered(openApp({ as: ZHOU, path: AUCTION }))
  const when = page.getByLabel("怎么兑现（可选）")
  await button(page, "用“一顿拿手饭”作为拍品灵感").click()
  // The request is held, so the member types on while the submission is still under way.
  await service.fail({ method: "POST", path: OWN_PROPOSAL, isHeld: true })
  await button(page, "提交拍品").click()
  await when.fill("周末")
  await service.endFaults()
  await page.getByText("已经交到组织者手里").waitFor()
  await reloadGala(page)
  // The device's draft holds "周末", which the submitted version lacks, so after the reload the
  // newer draft must win.
  await page.getByText("已恢复这台设备上更新的草稿").waitFor()
  await expect(when).toHaveValue("周末")

  const loseOneAnswer = () => service.fail({ method: "POST", path: OWN_PROPOSAL, drop: "after" })
  // Only the answer to the save is lost. The page can still read its own proposal, and so reports
  // success without a second press.
  await loseOneAnswer()
  await button(page, "保存修改").click()
  await page.getByText("已经交到组织者手里").waitFor()

  await when.fill("周日")
  await loseOneAnswer()
  // Nor does the page learn what has become of it.
  await service.fail({ method: "GET", path: OWN_PROPOSAL, status: 503 })
  await button(page, "保存修改").click()
  await page.getByText("网络没接上 · 你写的还在").waitFor()
  // The page doesn't know whether "周日" has arrived. After a withdrawal the same text must count as
  // a new submission, not as a repeat of the lost one; the reload then shows what the service
  // holds.
  await button(page, "撤回").click()
  await button(page, "提交拍品").click()
  await page.getByText("已经交到组织者手里").waitFor()
  await reloadGala(page)
  await page.getByText("已提交 · 等组织者终审").waitFor()

  // The rehearsal's form is the real one, and would otherwise replace the proposal unseen.
  await page.getByRole("tab", { name: /^当晚/ }).click()
  await page.getByRole("heading", { name: "一小时经验交换" }).waitFor()
  await expect(page.getByLabel("拍品名")).toHaveValue(MEAL)
})

test("a winner finds the donor, and releases only with a second tap", async ({ openApp, service }) => {
  await service.reset("gala-settled")
  const page = await entered(openApp({ as: LIN, path: AUCTION }))
  const title = "凌晨四点的宁波港"
  await button(page, `去找「${title}」的捐赠人封单`).click()
  await expect(page.getByRole("dialog")).toContainText("戚长风")
  await button(page, "知道了").click()

  await button(page, `我去不了，释放「${title}」`).click()
  // The first press only asks for confirmation, so no request may have gone out yet.
  expect(await service.requests("/api/gala/bid")).toEqual([])
  await confirmByTap(button(page, `再点一次确认释放「${title}」`))
  await expect(lot(page, title)).toContainText("这件你已经释放了")
  // A released lot offers its former winner nothing more to press.
  await expect(lot(page, title).getByRole("button")).toHaveCount(0)
})

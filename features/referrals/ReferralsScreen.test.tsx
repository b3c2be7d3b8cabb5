/*
 * Runs the referral board against a faked service and a local store that is cleared before each
 * test. The composer tests follow a draft from typing to its saved copy and on to the request that
 * ends it. The others deal with cards: reaching a publisher, listing a closed post again,
 * reporting one, and asking from a company's page.
 */
import { fireEvent, screen, within } from "@testing-library/react-native"
import { asyncStore } from "@/platform/asyncStore"
import { type Answer, type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { loadReferralDraft, saveReferralDraft } from "./composer/referralDraft"
import { ReferralsScreen } from "./ReferralsScreen"

const POST = "POST /api/referrals"
const OFFER = { id: "a", userId: "xu", kind: "offer", company: "远帆", name: "许念安", isMine: false }

/** One answer serves every list. */
async function openBoard(lists: Answer = {}, answers: Answers = {}, board = <ReferralsScreen />) {
  const app = await renderScreen(board, {
    answers: { "GET /api/channel/pulse": {}, "GET /api/me": {}, "GET /api/referrals": lists, ...answers },
  })
  await pass(100)
  return app
}

async function press(name: string) {
  fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name))
  await pass(50)
}

const typeCompany = (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/哪家公司/), text)

beforeEach(() => asyncStore.clear())

describe("the composer", () => {
  test("a refused post keeps its words and its request id, and a success ends both", async () => {
    // Three answers for three sendings: a refusal whose HTML mustn't be shown, a success, and a
    // success for a second post with the same words.
    await openBoard({}, { [POST]: inTurn({ msg: "<html>" }, { ok: true, notified: 3 }, { ok: true }) })
    await press("发布内推")
    // Blanks alone are no company name, and nothing goes out for them.
    typeCompany("  ")
    await press("发布")
    expect(screen.getByText("先填公司名")).toBeOnTheScreen()

    typeCompany(" 远帆 ")
    await press("发布")
    expect(screen.getAllByText("发布失败 · 草稿已保留，请稍后重试")).toHaveLength(2)
    // The draft keeps the spaces as typed, while the request body checked below is trimmed.
    expect(await loadReferralDraft("lin")).toMatchObject({ company: " 远帆 " })
    await press("发布")
    expect(screen.getByText("已发布 · 已提醒 3 位正在求 远帆 内推的校友")).toBeOnTheScreen()
    expect(screen.getByRole("tab", { name: "我的发布" })).toBeSelected()
    // Gives a delayed save the time to run, which would bring the posted draft back.
    await pass(1_000)
    expect(await loadReferralDraft("lin")).toBeNull()

    await press("发布内推")
    typeCompany("远帆")
    await press("发布")
    // The retry equals the refused request down to its `clientRequestId`. The third has the same
    // kind, company and note, so it takes a new id to make it differ.
    const [refused, taken, again] = fakeService.bodies(POST)
    expect(refused).toEqual({ kind: "offer", company: "远帆", note: "", clientRequestId: expect.any(String) })
    expect(taken).toEqual(refused)
    expect(again).not.toEqual(taken)
  })

  test("the last key is saved at once by a tab and by leaving, and never after a cancel", async () => {
    await openBoard()
    await press("发布内推")
    typeCompany("不要了")
    await press("取消")
    // A save still waiting when the form was cancelled would show up by now.
    await pass(1_000)
    expect(await loadReferralDraft("lin")).toBeNull()

    await press("发布求推")
    typeCompany("远")
    await press("我的求推")
    expect(await loadReferralDraft("lin")).toMatchObject({ kind: "seek", company: "远" })
    expect(screen.queryByText("发布内推")).toBeNull()

    await press("帮朋友推")
    typeCompany("远帆")
    // No time is passed between leaving and the look into the store, so leaving itself has to
    // write the draft.
    screen.unmount()
    expect(await loadReferralDraft("lin")).toMatchObject({ kind: "broker", company: "远帆" })
  })

  test("a post that is on its way is no unposted draft, and its form closes once it has arrived", async () => {
    // Stays unanswered until `release`, so the post is still under way at the checks in between.
    const sending = heldAnswer()
    await openBoard({}, { [POST]: sending }, <Visits to={ReferralsScreen} />)
    await press("发布内推")
    typeCompany("远帆")
    await press("发布")
    await press("再来")
    expect(screen.getByText("发布中…")).toBeOnTheScreen()
    expect(screen.queryByText("已恢复上次未发布的内推草稿")).toBeNull()
    sending.release({ ok: true })
    await pass(100)
    expect(screen.getByText(/^已发布上墙/)).toBeOnTheScreen()
    expect(screen.queryByText("发布")).toBeNull()
    await press("发布内推")
    expect(screen.getByPlaceholderText(/哪家公司/).props.value).toBe("")
  })

  test("nothing is sent with an earlier draft's pictures, or while the draft can't be saved", async () => {
    const image = { base64: "A".repeat(100), mime: "image/png" } as const
    // Two pictures are left from an earlier visit. Removing one isn't enough: sending stays
    // refused while the other is there.
    await saveReferralDraft("lin", { kind: "offer", company: "远帆", note: "", images: [image, image] })
    await openBoard()
    expect(screen.getByText("已恢复上次未发布的内推草稿")).toBeOnTheScreen()
    await press("删除第 2 张图片")
    expect(screen.getByText("旧草稿 · 1/1")).toBeOnTheScreen()
    await press("发布")
    expect(screen.getAllByText(/请先移除本机旧图片草稿/)).toHaveLength(2)

    // From here on `setItem` rejects, so even the cleared form can't be saved.
    const fullStore = jest.spyOn(asyncStore, "setItem").mockRejectedValue(new Error("full"))
    await press("清空全部")
    await pass(300)
    expect(screen.getByText(/^本机草稿保存失败/)).toBeOnTheScreen()
    await pass(10_000)
    // By now the notice has gone, and another failed save doesn't bring it back, yet posting is
    // still refused.
    typeCompany("远帆科技")
    await pass(300)
    expect(screen.queryByText(/^本机草稿保存失败/)).toBeNull()
    await press("发布")
    expect(screen.getAllByText(/^无法在本机保存草稿/)).toHaveLength(2)
    expect(fakeService.bodies(POST)).toEqual([])
    fullStore.mockRestore()
  })
})

test("a card offers what fits its owner, and one publisher is reached at a time", async () => {
  const refusal = heldAnswer()
  // `isMine` is false, missing and true in turn: a missing one still allows a message but no
  // report, and an own post offers neither.
  const wall = [
    OFFER,
    { ...OFFER, id: "b", isMine: undefined, name: "王𠮷安" },
    { ...OFFER, id: "c", isMine: true },
  ]
  const app = await openBoard(
    { wall },
    { [`${POST}/reach`]: inTurn(refusal, { ok: true, conversationId: "d" }) },
  )
  const card = (id: string) => within(screen.getByTestId(`referral-wall-card-${id}`))
  const offered = (id: string) => ["私信发布者", "举报"].filter((words) => card(id).queryByText(words))
  expect(["a", "b", "c"].map(offered)).toEqual([["私信发布者", "举报"], ["私信发布者"], []])
  // `𠮷` takes two UTF-16 units, so picking one by index would show half a character. The option is
  // there to find it even if it's hidden from accessibility.
  expect(card("b").getByText("𠮷", { includeHiddenElements: true })).toBeTruthy()

  fireEvent.press(card("a").getByText("私信发布者"))
  await pass(50)
  expect(card("a").getByText("打开中…")).toBeOnTheScreen()
  expect(card("b").getByLabelText("私信发布者")).toBeDisabled()
  // The service's raw text mustn't reach the screen; the app's own words are shown.
  refusal.release({ ok: false, msg: "SQL错误" })
  await pass(50)
  expect(screen.getByText("开对话失败 · 稍后再试")).toBeOnTheScreen()

  fireEvent.press(card("b").getByText("私信发布者"))
  await pass(50)
  expect(fakeService.bodies(`${POST}/reach`).at(-1)).toEqual({ toUserId: "xu", referralId: "b" })
  expect(app.address()).toBe("/dm/d")
})

test("a closed post is listed again by two taps on the same card within four seconds", async () => {
  const mine = ["甲", "乙"].map((id) => ({ id, company: id, kind: "offer", status: "closed" }))
  await openBoard({ mine }, { [`${POST}/status`]: { ok: true } })
  await press("我的发布")
  await press("重新挂出 甲 内推")
  // Lets the first tap lapse, so the next one on this card is a first tap again. The tap on 乙 then
  // moves the question there instead of confirming 甲.
  await pass(4_000)
  await press("重新挂出 甲 内推")
  await press("重新挂出 乙 内推")
  await pass(1_000)
  expect(fakeService.bodies(`${POST}/status`)).toEqual([])
  await press("再点一次确认重新挂出")
  expect(fakeService.bodies(`${POST}/status`)).toEqual([{ id: "乙", status: "open" }])
  expect(screen.getByText("已重新挂出 · 其他校友重新可见")).toBeOnTheScreen()
})

test("in a company, a reported post leaves at once, and only a request that was taken leads away", async () => {
  // The one answer feeds both the list of companies and the page of 远帆. With `alumniCount` at 2,
  // one more makes the group of three.
  await openBoard(
    { companies: [{ company: "远帆" }], offers: [OFFER], alumniCount: 2 },
    { [POST]: inTurn(status(429, {}), { ok: true }), "POST /api/report": { ok: true } },
  )
  await press("按公司")
  await press("查看 远帆 的内推机会")
  expect(screen.getByText("已有 2 位 · 再来 1 位愿意加入即可成群")).toBeOnTheScreen()
  await press("举报这条内容")
  await press("确认举报")
  await pass(500)
  expect(screen.queryByTestId("referral-company-a")).toBeNull()

  // The 429 leaves the member here to try again; the second answer is the one that moves them to
  // their requests.
  await press("我也求这家的内推")
  expect(screen.getByText("操作太频繁 · 请稍后再试")).toBeOnTheScreen()
  await press("我也求这家的内推")
  expect(screen.getByRole("tab", { name: "我的求推" })).toBeSelected()
})

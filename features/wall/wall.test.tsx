/*
 * Drives the wall and a post's own screen against a fake service, from taps and typing to the
 * requests sent and the words shown. `openWall` and `openPost` render a screen with the answers
 * that a test gives. An answer from `heldAnswer` stays back until the test releases it, which lets
 * the test look at the screen while a request is still under way.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native"
import {
  type Answer,
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  signInAs,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { UndertowPostScreen } from "./UndertowPostScreen"
import { UndertowWallScreen } from "./UndertowWallScreen"

const POSTS = "/api/undertow/posts"
const TOP_BAR = { "GET /api/channel/pulse": {}, "GET /api/me": { name: "林舟" } }
const POST = { id: "p", kind: "ask", topic: "life", body: "有人吗", reactionCount: 2, viewerIsAuthor: false }
/**
 * Eight votes in all and no entry for the third option, so that both rounding and a missing count
 * are put to the test.
 */
const POLL = {
  ...POST,
  kind: "poll",
  pollOptions: ["去", "留", "等"].map((label, idx) => ({ idx, label })),
  pollTally: { 0: 1, 1: 7 },
}
const REPLY = { id: "r", body: "有的", connectable: true, viewerIsAuthor: false }

/**
 * The words must match in full, so pressing a label such as "我也是 2" checks its number as well.
 */
async function press(words: string) {
  fireEvent.press(screen.getByText(words))
  await pass(500)
}

/**
 * The test's own answers come last and replace a default for the same route.
 */
async function openWall(page: Answer, answers: Answers = {}) {
  await renderScreen(<UndertowWallScreen />, { answers: { ...TOP_BAR, [`GET ${POSTS}`]: page, ...answers } })
  await pass(100)
}

/**
 * The id is that of `POST`, and the faked paths contain it.
 */
const Post = () => <UndertowPostScreen id="p" />

async function openPost(post: Answer, answers: Answers = {}) {
  const app = await renderScreen(<Visits to={Post} />, {
    answers: { [`GET ${POSTS}/p`]: post, ...answers },
  })
  await pass(10_000)
  return app
}

describe("the wall", () => {
  test("a me-too counts at once, stays through the reload, and is sent once", async () => {
    // The first load is answered and the second held, so for a while the screen has only the old
    // record to go by.
    const reload = heldAnswer()
    await openWall(inTurn({ items: [POST] }, reload), { [`POST ${POSTS}/p/react`]: { ok: true } })
    await press("我也是 2")
    // 2 from the record and 1 for the member's own, which `myReactions` doesn't list yet.
    expect(screen.getByText("我也是 3")).toBeOnTheScreen()
    // A count of 5 tells the new record from the raised old one. It lists `metoo`, so nothing is
    // added: the label must read 5, not 6.
    reload.release({ items: [{ ...POST, reactionCount: 5, myReactions: ["metoo"] }] })
    await pass(100)
    await press("我也是 5")
    // The second press met a pill that was already lit, for which `sayMeToo` sends nothing.
    expect(fakeService.bodies(`POST ${POSTS}/p/react`)).toEqual([{ kind: "metoo" }])
  })

  test("both filters reach the request, and the composer starts on the topic and sends only what its kind needs", async () => {
    // Publishing is refused each time, which leaves the composer open for the same text to go out
    // again as another kind.
    await openWall({ items: [] }, { [`POST ${POSTS}`]: status(403, { blocked: true, reason: "" }) })
    await press("⚓ 爆料")
    await press("实习")
    expect(fakeService.requests(`GET ${POSTS}`).at(-1)?.query).toEqual({
      topic: "intern",
      kind: "truth",
      limit: "30",
    })

    await press("丢第一句真话 →")
    // Searched for within the composer, since the wall's own filter offers kinds by the same
    // labels.
    const chooseKind = (name: string) =>
      fireEvent.press(within(screen.getByLabelText("问所有人")).getByText(name))
    fireEvent.changeText(screen.getByLabelText("你的问题"), " 去留 ")
    chooseKind("⚖ 投票")
    await press("加一项")
    fireEvent.changeText(screen.getByPlaceholderText("选项 1"), " 去 ")
    // One option is too few. Option 2 stays blank to the end, so filling option 3 must be enough,
    // and the blank one must not be sent.
    expect(screen.getByRole("button", { name: "发布 · 问所有人" })).toBeDisabled()
    fireEvent.changeText(screen.getByPlaceholderText("选项 3"), "留")
    await press("发布 · 问所有人")
    chooseKind("？ 提问")
    await press("发布 · 问所有人")

    // The topic comes from the wall's filter and the body has lost its spaces. The second request
    // has no `pollOptions`, although they were typed before the kind was changed.
    const common = { topic: "intern", body: "去留", anonymous: true }
    expect(fakeService.bodies(`POST ${POSTS}`)).toEqual([
      { ...common, kind: "poll", pollOptions: ["去", "留"] },
      { ...common, kind: "ask" },
    ])
    expect(screen.getByText("⚠ 内容未通过审核")).toBeOnTheScreen()
  })
})

describe("a post", () => {
  // The first three codes read as a post that is gone, 500 as one that couldn't be loaded.
  test.each([
    [403, /沉下去了/],
    [404, /沉下去了/],
    [410, /沉下去了/],
    [500, /没读出来/],
  ])("that is answered with %d says %s", async (code, words) => {
    await openPost(status(code))
    expect(screen.getByText(words)).toBeOnTheScreen()
  })

  test("shows a poll's result from the tap on, and takes it back when the vote is refused", async () => {
    const vote = heldAnswer()
    await openPost(POLL, { [`POST ${POSTS}/p/react`]: vote })
    await press("去")
    // The tapped option still has its 1 vote of 8, which is 12.5 and rounds to 13: the tap reveals
    // the service's tally without adding to it.
    for (const share of ["13% · 1", "88% · 7", "0% · 0"]) expect(screen.getByText(share)).toBeOnTheScreen()
    // The request itself succeeds; `ok: false` in its body is what counts as a refusal.
    vote.release({ ok: false })
    await pass(500)
    expect(screen.queryByText(/%/)).toBeNull()
    expect(screen.getByText("没成功 · 稍后再试")).toBeOnTheScreen()
  })

  test("keeps what was typed while an answer was on its way", async () => {
    const sending = heldAnswer()
    await openPost(POST, { [`POST ${POSTS}/p/reply`]: sending })
    const field = () => screen.getByPlaceholderText(/^以亲历回答/)
    fireEvent.changeText(field(), "我经历过")
    fireEvent.press(screen.getByRole("checkbox", { name: /可被连接/ }))
    await press("答")
    fireEvent.changeText(field(), "还有一句")
    sending.release({ ok: true })
    await pass(100)
    expect(field().props.value).toBe("还有一句")
    // The tick went with the answer that was sent, whereas the words typed since belong to the
    // next one.
    expect(screen.getByRole("checkbox", { name: /可被连接/ })).not.toBeChecked()
  })

  test.each([
    ["is closed", ""],
    ["is closed", "还有一句"],
    ["was opened again", ""],
    ["was opened again", "还有一句"],
  ])("that %s lets go of an answer once it has arrived, and keeps %j behind it", async (state, behind) => {
    const sending = heldAnswer()
    await openPost(POST, { [`POST ${POSTS}/p/reply`]: sending })
    const field = () => screen.getByPlaceholderText(/^以亲历回答/)
    fireEvent.changeText(field(), "我经历过")
    await press("答")
    // Typed on after the sent words, which are still in the field. On arrival only those may go:
    // "我经历过还有一句" must leave "还有一句", and an unchanged text must leave nothing.
    fireEvent.changeText(field(), `我经历过${behind}`)
    fireEvent.press(screen.getByRole("checkbox", { name: /匿名回答/ }))
    await press("离开")
    if (state === "was opened again") await press("再来")
    // Where the screen was closed, the answer arrives before the member comes back; where it was
    // opened again, afterwards.
    await act(async () => sending.release({ ok: true }))
    if (state === "is closed") await press("再来")
    expect(field().props.value).toBe(behind)
    // Unticked while the answer was on its way, the box is back at its starting state.
    expect(screen.getByRole("checkbox", { name: /匿名回答/ })).toBeChecked()
  })

  test("an answer by name takes its choice along", async () => {
    const box = () => screen.getByRole("checkbox", { name: /匿名回答/ })
    await openPost(POST, { [`POST ${POSTS}/p/reply`]: { ok: true } })
    fireEvent.press(box())
    fireEvent.changeText(screen.getByPlaceholderText(/^以亲历回答/), "我经历过")
    // The choice outlives a sign-in while its draft is unsent. After the answer has gone, the
    // second sign-in finds the box ticked again.
    await act(() => signInAs("lin"))
    await pass(100)
    expect(box()).not.toBeChecked()
    await press("答")
    await act(() => signInAs("lin"))
    await pass(100)
    expect(box()).toBeChecked()
  })

  // The second case succeeds but names no conversation to open; the third names one, yet its `ok:
  // false` must win.
  test.each([
    [status(403, { msg: "closed" }), "这位答主暂时没开放连接"],
    [{ ok: true }, "连不上 · 稍后再试"],
    [{ ok: false, convId: "c", reason: "今天连得太多了" }, "今天连得太多了"],
  ])("opens no thread without a conversation: case %#", async (answer, toast) => {
    const app = await openPost(
      { ...POST, replies: [REPLY] },
      { "POST /api/undertow/replies/r/connect": answer },
    )
    await press("想认识这位")
    await press("连答主")
    expect(screen.getByText(toast)).toBeOnTheScreen()
    expect(app.address()).not.toMatch(/^\/dm/)
  })

  // The faked post stays the same after the report, so the answer has to be hidden on the device.
  test("hides a reported answer that the service still sends", async () => {
    await openPost({ ...POST, replies: [REPLY] }, { "POST /api/report": { ok: true } })
    fireEvent.press(screen.getByTestId("undertow-reply-r-report"))
    await pass(500)
    await press("确认举报")
    expect(screen.queryByText("有的")).toBeNull()
  })
})

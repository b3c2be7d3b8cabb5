/*
 * Renders the home hero against a fake service and checks what the member sees, what is sent and
 * where a press leads. Each test states its answers by route, opens the screen through one helper,
 * then taps and lets time pass before it looks. Answers given in turn or held back let a test
 * decide which read or save comes first. Covered are the progress nudges, the visitor's view, the
 * ticket, the brief, the same-boat picker and the first tag.
 */
import { act, fireEvent, screen, within } from "@testing-library/react-native"
import { flushTrack } from "@/core/telemetry/track"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Hero } from "./Hero"

const PROFILE = "GET /api/profile/me"
const SAVE = "PATCH /api/me"
const FOUND = { name: "林舟", company: "澄明", role: "产品", city: "北京", bio: "做了六年产品，周末爬山。" }
/**
 * Has a name but no tags, the state in which the first-tag card is offered.
 */
const UNFOUND = { name: "何小满", tags: [] }

/** Whatever a test gives no answer for is refused. */
async function openHome(answers: Answers, as: string | null = "lin") {
  const onAsk = jest.fn()
  // The shared answers are spread last, so a test can't replace the one for telemetry.
  const app = await renderScreen(<Hero onAsk={onAsk} sectionRef={() => () => {}} onScrollTo={() => {}} />, {
    as,
    answers: { ...answers, "POST /api/track": { ok: true }, "GET /api/*": status(404) },
  })
  // Time passes in eight steps of 20 instead of one of 160, so that what one step sets off can be
  // taken up by the next.
  for (let frame = 0; frame < 8; frame++) await pass(20)
  return { ...app, onAsk }
}

async function tap(name: string | RegExp) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(50)
}

async function tracked(name: string) {
  // Events wait in a queue; without the flush the fake service might not have received them yet.
  // One request can carry several, hence the flattening below.
  await act(() => flushTrack())
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  return sent.filter(({ event }) => event === name)
}

const PROGRESS = /圈子里的人还找不到你|^PORTRAIT$|圈子简报已解锁|随时说|随时可以出来聊/

// The rows sit on both sides of the steps: 29 gives 2/4 and 30 gives 3/4, 59 gives 3/4 and 60
// gives 4/4. Without a percentage there is a dash and no nudge. A "lurker" gets other words than
// the rest at 12, and none at 100.
test.each([
  [null, null, "—", undefined],
  [12, null, "2/4", "圈子里的人还找不到你"],
  [13, null, "2/4", "漾正在认识你 · 聊聊你在做什么"],
  [29, "mover", "2/4", "漾懂你大概了 · 谁和你互补，它快算出来了"],
  [30, "builder", "3/4", "漾正在认识你 · 说说你在搭什么"],
  [49, "scout", "3/4", "正在为你看人 · 圈子简报快好了"],
  [59, "scout", "3/4", "✓ 圈子简报已解锁 · 见下方动态"],
  [60, "builder", "4/4", "PORTRAIT"],
  [12, "lurker", "2/4", "圈子里有人在找相关背景的同学 · 随时说 →"],
  [80, "lurker", "4/4", "圈子已经知道你在这里 · 随时可以出来聊 →"],
  [100, "lurker", "4/4", undefined],
])("at %s percent, as a %s: casts %s, and the nudge %s", async (pct, kind, casts, nudge) => {
  await openHome({ "/api/portrait-pct": { pct, kind } })
  expect(within(screen.getByTestId("current-voyage-metric-casts")).getByText(casts)).toBeTruthy()
  expect(screen.queryAllByText(PROGRESS)).toHaveLength(nudge ? 1 : 0)
  if (nudge) expect(screen.getByText(nudge)).toBeTruthy()
})

test("a visitor's home has no voyage, and a status becomes a question", async () => {
  const { onAsk } = await openHome({}, null)
  expect(screen.queryByTestId("current-voyage-panel")).toBeNull()
  await tap("在找工作")
  const question = "我最近在看新机会，帮我在圈子里找几个也在找工作、或能帮上忙的清北人"
  // By its words alone the answer would get the briefing's card.
  expect(onAsk).toHaveBeenCalledWith(question, { card: "match" })
  // Signed out, the screen must not even ask for the member's own record.
  expect(fakeService.requests("/api/me*")).toEqual([])
})

test.each([
  ["逛一圈", "browse", "/activities"],
  ["自己先试", "solo", "/deeds"],
])("the ticket's %s is counted once as %s and leads to %s", async (action, mode, page) => {
  const { address } = await openHome({})
  await tap(action)
  expect(address()).toBe(page)
  // Matching against an array also checks its length, so a second event for the same press would
  // fail.
  expect(await tracked("playground_action_select")).toMatchObject([{ props: { surface: "home", mode } }])
})

test("the brief shows three items with their bold runs, and no action that lacks its field", async () => {
  const actions = [
    { kind: "ask", label: "空问题" },
    { kind: "ask", label: "问问看", prompt: "谁在做机器人" },
    { kind: "profile", label: "看名片", userId: "xu" },
  ]
  // Four items for three places: the last must not appear. The first carries an "ask" action
  // without a prompt, whose button must be left out.
  const items = [
    { tone: "red", html: "<b>两位</b>同学刚上船", actions },
    ...["<i>二</i><b>断\n行</b>", "三", "四"].map((html) => ({ html })),
  ]
  const { onAsk, address } = await openHome({ "/api/briefing": { title: "顺风", dateLabel: "冬至", items } })
  for (const text of ["顺风", "LIVE", "BRIDGE LOG · 冬至", "<i>二</i><b>断 行</b>", "三"]) {
    expect(screen.getByText(text)).toBeTruthy()
  }
  expect(screen.getByText("两位")).toHaveStyle({ fontWeight: "700" })
  expect(screen.queryByText(/^(四|空问题)$/)).toBeNull()
  await tap("问问看")
  expect(onAsk).toHaveBeenCalledWith("谁在做机器人")
  await tap("看名片")
  expect(address()).toBe("/profile/xu")
})

describe("the same-boat picker", () => {
  test("is gone at once, whatever an older read of the profile says", async () => {
    // Both answers are held so that the test sets the order: the older read starts, the choice is
    // tapped, the read returns without a voyage, and the save ends last.
    const [older, save] = [heldAnswer(), heldAnswer()]
    const { queryClient } = await openHome({
      [PROFILE]: inTurn(FOUND, older, { ...FOUND, voyage: { k: "exam" } }),
      [SAVE]: save,
    })
    // Not awaited, because the refetch can't finish until the held answer is released further
    // down.
    void queryClient.invalidateQueries({ queryKey: ["profile", "me"] })
    await pass(50)
    await tap("在备考")
    older.release(FOUND)
    await pass(50)
    // The stale profile has arrived and the save is still open. A picker that trusted the latest
    // read alone would be back by now.
    expect(screen.queryByText("在备考")).toBeNull()

    save.release({ ok: true })
    await pass(50)
    expect(fakeService.bodies(SAVE)).toEqual([{ voyage: { k: "exam" } }])
    expect(screen.getByText("已记 · 在「我的 → 名片」里随时改")).toBeTruthy()
    expect(screen.queryByText("在备考")).toBeNull()
  })

  test("comes back after a refusal, with what was typed", async () => {
    // The refusal comes as an ordinary answer with ok false, not as an HTTP error, and must still
    // count as a failure.
    await openHome({ [PROFILE]: FOUND, [SAVE]: { ok: false } })
    await tap("✏️ 自己写")
    fireEvent.changeText(screen.getByPlaceholderText(/你此刻在经历什么/), " 在带娃 ")
    await tap("找同船 →")
    // What is sent is trimmed, while the field keeps the spaces as typed, so a retry starts from
    // the member's own text.
    expect(fakeService.bodies(SAVE)).toEqual([{ voyage: { k: "custom", customText: "在带娃" } }])
    expect(screen.getByText("打标失败 · 再试一次")).toBeTruthy()
    expect(screen.getByDisplayValue(" 在带娃 ")).toBeTruthy()
  })
})

describe("a first tag", () => {
  const search = { "/api/search": { results: [{ id: "xu", name: "许念安", tags: ["徒步"] }] } }
  const twenty = Array.from({ length: 20 }, (_, index) => `标签${index}`)

  // The second profile answer holds tags the screen hasn't seen when it opens. With 摄影 there, the
  // save must send both tags, as sending 徒步 alone would drop the other. With 徒步 there, nothing is
  // sent. With twenty, nothing is sent either and the editor opens.
  test.each([
    ["joins the tags written elsewhere since", ["摄影"], [{ tags: ["摄影", "徒步"] }], "/"],
    ["is not added twice", ["徒步"], [], "/"],
    ["is left to the editor where the list is full", twenty, [], "/card-edit?section=tags"],
  ])("%s", async (_, tags, sent, address) => {
    const app = await openHome({
      ...search,
      [PROFILE]: inTurn(UNFOUND, { ...UNFOUND, tags }),
      [SAVE]: { ok: true },
    })
    await tap("徒步 1")
    expect(fakeService.bodies(SAVE)).toEqual(sent)
    expect(app.address()).toBe(address)
    // Hidden elements are included so that the payoff is counted even while it is hidden from
    // accessibility, and its absence in the editor case is real.
    const payoff = screen.queryAllByText(/你现在能被搜到了/, { includeHiddenElements: true })
    expect(payoff).toHaveLength(address === "/" ? 1 : 0)
  })

  test("waits for the name, without which no tag makes a member found", async () => {
    const app = await openHome({ ...search, [PROFILE]: { ...UNFOUND, name: "" } })
    expect(screen.queryByText("徒步 1")).toBeNull()
    await tap("去写名字 →")
    expect(app.address()).toBe("/card-edit?section=basics")
  })

  test("that wasn't saved says so, and is sent again", async () => {
    await openHome({ ...search, [PROFILE]: UNFOUND, [SAVE]: inTurn(status(400), { ok: true }) })
    // Events stay recorded in the fake service, so the count taken here is cut off below, leaving
    // those of this attempt.
    const before = (await tracked("tag_add")).length
    await tap("徒步 1")
    expect(screen.getByText("没存上「徒步」")).toBeTruthy()
    await tap("重试")
    // One event for two presses: the refused save and its retry together count as a single added
    // tag.
    expect((await tracked("tag_add")).slice(before)).toMatchObject([
      { props: { source: "first_tag_card", tag: "徒步" } },
    ])
    expect(screen.getByText("找到 1 位也标了「徒步」的船员")).toBeTruthy()
    await tap("知道了")
    expect(screen.queryByText(/徒步/)).toBeNull()
  })
})

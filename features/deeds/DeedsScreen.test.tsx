/*
 * Drives the deeds page and its home entry against a fake service, mostly through answers that
 * fail, arrive late or get lost. Each test opens the page with its own answers laid over harmless
 * defaults, presses what a member would press, then checks the screen and the requests sent. The
 * central rule is that a stored note is never lost: a save without a typed note has to know the
 * stored one first. Held answers and answers given in turn fix the order of events, so the number
 * of reads before each step matters.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { deedCommitmentInput } from "@/core/deeds/deedCommitment"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { DeedsHomeEntry } from "./DeedsHomeEntry"
import { DeedsScreen } from "./DeedsScreen"

const WALK = "both-midnight-walk"
const CHECKINS = "/api/me/deed-checkins"
const MARKS = "/api/me/deed-commitment"
/**
 * Answers about marks need these fields to be accepted; the test on marks leaves out the version
 * to get an answer that can't be read.
 */
const ENVELOPE = { ok: true, version: "deed_commitment_v1" }
const MARK = { id: "m1", ...deedCommitmentInput(WALK), selectedAt: "2026-03-14T11:00:00Z" }
/**
 * A check-in with showOnCard true is one shown under the member's name, which the form presents as
 * 署名可见 and posts as named.
 */
const CHECKIN = { deedId: WALK, completedAt: "2026-03-15T11:00:00Z", note: "走了两圈", showOnCard: true }

/** The stations come one a frame, and React draws only between two waits. */
async function passFrames() {
  // Five rounds, one for each station of a chain; 20 ms is a little more than a frame at 60 per
  // second.
  for (let frame = 0; frame < 5; frame++) await pass(20)
}

/**
 * The test's own answers are spread last, so they replace a default for the same route.
 */
async function open(answers: Answers = {}) {
  const app = await renderScreen(<DeedsScreen />, {
    answers: {
      [`GET ${CHECKINS}`]: { ok: true, checkins: [] },
      [`GET ${MARKS}`]: { ...ENVELOPE, commitments: [] },
      "GET /api/commitment-peers": { ok: true, total: 3 },
      "GET /api/me/invite-code": { code: "LIN2026", ownerId: "lin" },
      ...answers,
    },
  })
  await passFrames()
  return app
}

/**
 * A press can start requests and redraw the stations, so frames are let through before the next
 * check.
 */
async function press(element: Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(element)
  await passFrames()
}
const pressId = (testID: string) => press(screen.getByTestId(testID))
const pressLabel = (label: string) => press(screen.getByLabelText(label))
const note = () => screen.getByLabelText("个人完成感受")

test("the member's chain gives way to a filter and comes back; no match leaves a word and no stations", async () => {
  await open()
  await pressId("deeds-chain-lamplit-night")
  // The sport filter excludes the chosen chain, so another one with five stations takes its place.
  await pressId("deeds-cat-sport")
  expect(screen.queryByTestId(`deed-card-${WALK}`)).toBeNull()
  expect(screen.getAllByTestId(/^deed-card-/)).toHaveLength(5)

  await pressId("deeds-mode-filter-solo")
  await pressId("deeds-radius-filter-campus_edge")
  expect(screen.getByText(/^这个组合暂时没有关系线/)).toBeTruthy()
  expect(screen.queryAllByTestId(/^deed-card-/)).toEqual([])

  // Pressing the category a second time lifts it, while mode and radius have an ALL button. The
  // chain chosen at the start returns without being picked again.
  for (const filter of ["deeds-cat-sport", "deeds-mode-filter-ALL", "deeds-radius-filter-ALL"])
    await pressId(filter)
  expect(screen.getByTestId(`deed-card-${WALK}`)).toBeTruthy()
})

test("one mark changes at a time, and only by an answer that can be read", async () => {
  const put = heldAnswer()
  await open({ [`PUT ${MARKS}`]: put, [`DELETE ${MARKS}`]: { ...ENVELOPE, deleted: false } })
  await pressId(`deed-commitment-${WALK}`)
  // The first PUT is still unanswered, so this second mark must not send a request.
  await pressId("deed-commitment-both-lamplit-signal")
  expect(fakeService.bodies(`PUT ${MARKS}`)).toEqual([deedCommitmentInput(WALK)])

  // Without the version this answer doesn't count as saved, although it holds the mark. The page
  // says so and reads the marks a second time, after the read on opening.
  put.release({ ok: true, commitment: MARK })
  await pass(100)
  expect(screen.getByText("这次没有保存上 · 稍后再试")).toBeTruthy()
  expect(fakeService.requests(`GET ${MARKS}`)).toHaveLength(2)

  await pressId(`deed-commitment-${WALK}`)
  put.release({ ...ENVELOPE, commitment: MARK })
  await screen.findByText("还有 3 位同学也想试 · 你们能互相看见")

  // The DELETE answers deleted: false, yet the mark goes: for marks, a readable answer is enough.
  // A check-in is handled more strictly, as its own test shows.
  await pressId(`deed-commitment-${WALK}`)
  expect(screen.getByText("已从我的行动移出")).toBeTruthy()
  expect(screen.queryByText("✓ 已想试 · 取消")).toBeNull()
})

test("a list that failed is read again for the sheet, and its note fills a form whose note was not touched", async () => {
  const list = heldAnswer()
  // The refusal meets the read on opening; the held answer is the one the sheet asks for.
  await open({ [`GET ${CHECKINS}`]: inTurn(status(403), list), [`POST ${CHECKINS}`]: { checkin: CHECKIN } })
  await pressId(`deed-checkin-${WALK}`)
  // Changing the visibility leaves the note untouched, so the list arriving next may still fill it
  // in.
  await pressLabel("完成回执可见性：匿名可见")
  list.release({ ok: true, checkins: [CHECKIN] })
  await screen.findByText("更新这笔记录 →")

  // Saved on another device since.
  fakeService.answer({ [`GET ${CHECKINS}`]: { ok: true, checkins: [{ ...CHECKIN, note: "走了三圈" }] } })
  // The form holds 走了两圈 at this point, so 走了三圈 in the POST shows that the list is read once more
  // when saving with an untouched note.
  await pressLabel("更新完成记录")
  expect(await screen.findByText("已记入今日航迹 · 匿名可见")).toBeTruthy()
  expect(fakeService.bodies(`POST ${CHECKINS}`)).toMatchObject([
    { note: "走了三圈", visibility: "anon", showOnCard: false },
  ])
})

test("a save without a note never wipes a stored one that hasn't been read", async () => {
  const list = heldAnswer()
  // The three refusals meet the opening, the sheet and the first save; the retry gets the held
  // list. No POST may leave until that list is there.
  await open({
    [`GET ${CHECKINS}`]: inTurn(status(403), status(403), status(403), list),
    [`POST ${CHECKINS}`]: { checkin: CHECKIN },
  })
  await pressId(`deed-checkin-${WALK}`)
  await pressLabel("确认完成并保存")
  await press(screen.getByText("重新保存 →"))
  expect(fakeService.requests(`POST ${CHECKINS}`)).toEqual([])

  list.release({ ok: true, checkins: [CHECKIN] })
  await screen.findByText("已记入今日航迹 · 我的名片也同步了")
  // Nothing was typed or chosen, so both the note and the visibility come from the stored
  // check-in.
  expect(fakeService.bodies(`POST ${CHECKINS}`)).toMatchObject([{ note: "走了两圈", visibility: "named" }])
})

test("a note that arrived although the connection broke outlasts a later save without one", async () => {
  let checkins: object[] = []
  // The service stores the check-in and then the connection breaks, so the app sees a failure for
  // a save that worked.
  const losesAnswer = () => {
    checkins = [{ ...CHECKIN, note: "风很大" }]
    return lostConnection
  }
  await open({
    // A function as the answer makes every read see the list as it stands at that moment.
    [`GET ${CHECKINS}`]: () => ({ ok: true, checkins }),
    [`POST ${CHECKINS}`]: inTurn(losesAnswer, { checkin: CHECKIN }),
  })
  await pressId(`deed-checkin-${WALK}`)
  fireEvent.changeText(note(), "风很大")
  await pressLabel("确认完成并保存")
  await pressLabel("关闭个人完成记录")
  // The tag appears although the save looked failed, because the list read since then contains the
  // check-in.
  expect(screen.getByTestId(`deed-complete-tag-${WALK}`)).toBeTruthy()

  await pressId(`deed-checkin-${WALK}`)
  await pressLabel("完成回执可见性：匿名可见")
  await pressLabel("更新完成记录")
  // Index 1 is the second save. Its note was not typed again, so it has to come from the list.
  expect(fakeService.bodies(`POST ${CHECKINS}`)[1]).toMatchObject({ note: "风很大", visibility: "anon" })
})

test("a refused save keeps the note, and a save without a list is followed by its read", async () => {
  // A check-in for another deed can't come from the answer to the save, so its tag at the end
  // proves that the list was read afterwards.
  const other = { ...CHECKIN, deedId: "both-lamplit-signal" }
  await open({
    [`GET ${CHECKINS}`]: inTurn(status(403), status(403), { ok: true, checkins: [CHECKIN, other] }),
    [`POST ${CHECKINS}`]: inTurn({ ok: false, msg: "感受里不能留电话" }, { checkin: CHECKIN }),
  })
  await pressId(`deed-checkin-${WALK}`)
  fireEvent.changeText(note(), " 风很大 ")
  await pressLabel("确认完成并保存")
  expect(screen.getByText("感受里不能留电话")).toBeTruthy()
  // The field keeps the spaces as typed; only the note that is posted is trimmed.
  expect(note().props.value).toBe(" 风很大 ")

  await press(screen.getByText("重新保存 →"))
  // A typed note has nothing stored to wait for, so it is sent even though both reads were
  // refused. The visibility is private, as none was chosen.
  expect(fakeService.bodies(`POST ${CHECKINS}`)[1]).toMatchObject({ note: "风很大", visibility: "private" })
  expect(await screen.findByTestId("deed-complete-tag-both-lamplit-signal")).toBeTruthy()
})

// In the first case the list still holds the check-in, and the service's word alone is enough. In
// the second the service says deleted: false, and the empty list settles it.
test.each([
  ["says that it was deleted", true, [CHECKIN]],
  ["lists it no longer, since the answer to the first request was lost", false, []],
])("a check-in is withdrawn once the service %s", async (_name, deleted, checkinsLeft) => {
  let checkins = [CHECKIN]
  await open({
    [`GET ${CHECKINS}`]: () => ({ ok: true, checkins }),
    [`DELETE ${CHECKINS}`]: inTurn({ ok: true, deleted: false }, { ok: true, deleted }),
  })
  await pressId(`deed-checkin-${WALK}`)
  expect(screen.getByLabelText("完成回执可见性：署名可见")).toBeChecked()
  // The first press only asks for confirmation, and updating is disabled meanwhile; the DELETE
  // belongs to the confirming press.
  await pressLabel("撤销这条完成记录")
  expect(screen.getByLabelText("更新完成记录")).toBeDisabled()
  await pressLabel("确认撤销整条完成记录")
  // This first DELETE says deleted: false while the check-in is still listed, so it counts as
  // failed and can be tried again.
  expect(screen.getByText("这笔记录暂时没存上，请稍后再试")).toBeTruthy()

  checkins = checkinsLeft
  await pressLabel("确认撤销整条完成记录")
  expect(screen.getByText("这笔完成记录已撤销")).toBeTruthy()
  expect(screen.queryByTestId(`deed-complete-tag-${WALK}`)).toBeNull()
})

test.each([
  ["zh", "走「怀民亦未寝」五站关系线 →", "/deeds?chain=lamplit-night"],
  ["en", "Choose one and leave a receipt when it is done →", "/deeds"],
] as const)("the home entry in %s: %s", async (language, route, address) => {
  const app = await renderScreen(<DeedsHomeEntry />, { language })
  // Chinese characters may appear only in the Chinese version, so a text left untranslated fails
  // the English case.
  expect(screen.queryAllByText(/\p{Script=Han}/u).length > 0).toBe(language === "zh")
  await press(screen.getByText(route))
  expect(app.address()).toBe(address)
})

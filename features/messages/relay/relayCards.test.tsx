/*
 * Runs the hand-off and community cards inside the real thread screen against a fake service. Each
 * test opens a thread with a given record, presses buttons or changes the record, and then checks
 * the texts shown and the bodies posted. The cases centre on what is easily broken: reports sent
 * twice, refused or lost answers, and answers that arrive late.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { Linking } from "react-native"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { refreshAll } from "@/ui/useWrite"
import { DmThreadScreen } from "../DmThreadScreen"
import { everyDmMeta } from "../dm/thread"

const THREAD = "/api/dm/lin-xu"
const HANDOFF = `POST ${THREAD}/wechat-handoff`
const CONTINUATION = `POST ${THREAD}/brinn-continuation`
const COMMUNITY = { itemId: "c1", title: "散场之后", canonicalUrl: "https://brinn.example/c1", shown: true }

/** Returns what has the service change the record, and tell of it. */
async function open(record: object, answers: Answers) {
  // Merges one level deep and starts from the opening record each time. A change therefore
  // replaces a whole field such as wechatHandoff, and the changes of earlier calls don't add up.
  const recordWith = (change: object) => ({
    [`GET ${THREAD}`]: {
      origin: { relayCaseId: "r1" },
      wechatHandoff: { myOffered: true },
      ...record,
      ...change,
    },
  })
  const { queryClient } = await renderScreen(<DmThreadScreen id="lin-xu" />, {
    answers: {
      [`GET ${THREAD}/messages*`]: { messages: [] },
      [`POST ${THREAD}/read`]: { ok: true },
      ...recordWith({}),
      ...answers,
    },
  })
  await pass(100)
  await pass(100)
  return async (change: object) => {
    // The new answer must be in place before the refresh, which reads it.
    fakeService.answer(recordWith(change))
    refreshAll(queryClient, [everyDmMeta("lin-xu")])
    await pass(100)
  }
}

/**
 * The community card needs a reviewed thread, and a "noshow" review is enough for that.
 */
const openReviewed = (community: object, answers: Answers) =>
  open({ myReview: { sentiment: "noshow" }, brinnContinuation: { ...COMMUNITY, ...community } }, answers)

async function press(role: "button" | "link", name: RegExp) {
  fireEvent.press(screen.getByRole(role, { name }))
  await pass(100)
}

test("the hand-off is offered once a case; a refused offer is silent, and goes out when its case is back", async () => {
  // Only the first offer is refused. The next change leaves the case the same, so nothing is sent
  // again yet.
  const change = await open({ wechatHandoff: null }, { [HANDOFF]: inTurn({ ok: false }, {}, {}) })
  await change({ peerReviewed: true })
  expect(screen.queryByText(/稍后再试/)).toBeNull()
  // r2 is offered, then r1 again because its first offer failed. The second round finds both
  // already reported, and the unlinked r3 is never due, which leaves r1, r2, r1.
  for (const relayCaseId of ["r2", "r1", "r2", "r1"]) await change({ origin: { relayCaseId } })
  await change({ origin: { relayCaseId: "r3", relayUnlinked: true } })
  expect(fakeService.bodies(HANDOFF)).toEqual(
    ["r1", "r2", "r1"].map((relayCaseId) => ({ relayCaseId, action: "offered" })),
  )
})

test("a refused consent keeps its button, and a slow answer doesn't undo the other's consent", async () => {
  const change = await open({}, { [HANDOFF]: { ok: false } })
  await press("button", /^同意转到微信/)
  expect(screen.getByText("没记上 · 稍后再试")).toBeOnTheScreen()

  const slow = heldAnswer()
  fakeService.answer({ [HANDOFF]: slow })
  await press("button", /^同意转到微信/)
  // The slow answer knows only the member's own consent. Written over the newer record, it would
  // take back the confirmation.
  const mine = { myOffered: true, myConsented: true }
  await change({ wechatHandoff: { ...mine, peerConsented: true, confirmedAt: "2026-07-05T06:30:00Z" } })
  await act(async () => slow.release({ handoff: mine }))
  await pass(100)
  expect(screen.getByText("✓ 已完成微信交接")).toBeOnTheScreen()
})

test("a consent that arrived although the connection broke shows as given", async () => {
  const consented = { origin: { relayCaseId: "r1" }, wechatHandoff: { myOffered: true, myConsented: true } }
  // The service takes the consent and only then loses the connection, so the record read
  // afterwards already holds it.
  const losesAnswer = () => {
    fakeService.answer({ [`GET ${THREAD}`]: consented })
    return lostConnection
  }
  await open({}, { [HANDOFF]: losesAnswer })
  await press("button", /^同意转到微信/)
  expect(screen.getByText("你已确认 · 等对方也确认")).toBeOnTheScreen()
})

test.each([
  ["https://brinn.example/c1", true],
  ["javascript:alert(1)", false],
  ["intent://scan#Intent;end", false],
  ["", false],
])("the community at %j opens at the press: %s", async (canonicalUrl, opens) => {
  const openURL = jest.spyOn(Linking, "openURL").mockClear().mockResolvedValue(true)
  // The report is never answered here, so an opening that waited for it would fail the test.
  await openReviewed({ canonicalUrl }, { [CONTINUATION]: heldAnswer() })
  await press("link", /^去 Brinn 查看/)
  expect(openURL.mock.calls.flat()).toEqual(opens ? [canonicalUrl] : [])
  expect(screen.queryByText("暂时打不开 · 稍后再试") === null).toBe(opens)
  // The report goes out for all four addresses, as it is sent before the address is looked at.
  expect(fakeService.bodies(CONTINUATION)).toEqual([
    { action: "opened", communityItemId: "c1", relayCaseId: "r1" },
  ])
})

test("a community is reported as shown once, and a refused joining isn't marked", async () => {
  const change = await openReviewed({ shown: false }, { [CONTINUATION]: inTurn({}, { ok: false }) })
  // The record still says that the community wasn't shown, so only the hook's own memory holds
  // back a second report.
  await change({ peerReviewed: true })
  await press("button", /^标记已联系或加入/)
  expect(screen.getByText("没记上 · 稍后再试")).toBeOnTheScreen()
  // The button stays usable, so the member can try again.
  expect(screen.getByRole("button", { name: /^标记已联系或加入/ })).toBeEnabled()
  expect(fakeService.bodies(CONTINUATION)).toMatchObject([{ action: "shown" }, { action: "joined" }])
})

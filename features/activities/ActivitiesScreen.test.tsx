/*
 * Renders the activities screen against a fake service and follows two separate reads: the catalog
 * of activities and the member's marks on them. `openTab` sets the usual answers, which a test
 * overrides by route, and `press` gives the screen time to react. The tests cover odd catalog
 * entries, filters, links to an activity, failed reads, and marks whose answers arrive late,
 * malformed or refused.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setRouteParams } from "@/ui/navigation"
import { ActivitiesScreen } from "./ActivitiesScreen"

const MARKS = "/api/me/activity-commitment"
const WALK = { id: "walk", title: "夜游", school: "zu", when: "今天 20:00", companionEligible: true }
const FILM = { id: "film", title: "放映", school: "北大", when: "明天 19:00" }
const TIME = "2026-03-14T11:00:00.000Z"
/**
 * The item's id is the catalog id behind a fixed prefix. Marks and links use this long form, while
 * the catalog itself has plain "walk".
 */
const WALK_MARK = {
  id: "m1",
  itemId: "tolva:activity:walk",
  title: "夜游",
  selectedAt: TIME,
  expiresAt: TIME,
}
const marks = (fields: object) => ({ ok: true, version: "activity_commitment_v1", ...fields })
const NO_MARKS = marks({ commitments: [] })

async function openTab(answers: Answers = {}) {
  // What the top bar and the entry panel read.
  fakeService.answer({ "GET /api/*": {} })
  // The test's own answers are spread last, so they replace the defaults for the same route.
  const app = await renderScreen(<ActivitiesScreen />, {
    answers: { "GET /api/activities": { activities: [WALK, FILM] }, [`GET ${MARKS}`]: NO_MARKS, ...answers },
  })
  // The first reads need time to be answered; without this pause a test would look at a screen
  // that is still loading.
  await pass(100)
  return app
}

const press = async (label: string) => {
  fireEvent.press(screen.getByLabelText(label))
  await pass(100)
}

test("what can be read of the catalog is listed, and only a sound id can be marked", async () => {
  // A space in the id, a number as the place and a string where a boolean belongs: the entry must
  // still be listed, but without the buttons that depend on these fields.
  const odd = { id: "two words", title: "没写时间", location: 7, companionEligible: "yes" }
  await openTab({ "GET /api/activities": { activities: [null, WALK, { id: 3 }, odd] } })
  expect(screen.getByText("没写时间")).toBeTruthy()
  // Of four entries, the null and the one with just a number as id drop out, which leaves two.
  // Companions are offered for the walk alone, as "yes" isn't `true`, and so is the mark, because
  // of the space in the other id.
  expect(screen.getAllByText("详情")).toHaveLength(2)
  expect(screen.getAllByText("找同行")).toHaveLength(1)
  expect(screen.getAllByText("想试")).toHaveLength(1)
})

test("a chosen school keeps its chip in a list that lacks it", async () => {
  await openTab({
    "GET /api/activities": ({ query }) => ({ activities: query.scope ? [WALK] : [WALK, FILM] }),
  })
  await press("北大")
  expect(screen.queryByText("夜游")).toBeNull()
  await press("往期回顾")
  // The past list holds just the walk, which is of another school, so the chosen filter leaves
  // nothing.
  expect(screen.getByText(/暂时没新活动/)).toBeTruthy()

  // The second press takes the choice back. That works because the chip is still there, although
  // no entry in this list belongs to its school.
  await press("北大")
  expect(screen.getByText("夜游")).toBeTruthy()
  expect(screen.queryByLabelText("zu")).toBeNull()
  expect(screen.queryByText("想试")).toBeNull()
})

test("a link to an activity undoes the filters, and a bare catalog id does nothing", async () => {
  await openTab({ "GET /api/activities": ({ query }) => ({ activities: query.scope ? [] : [WALK, FILM] }) })
  await press("北大")
  await press("往期回顾")
  // The bare id must leave both filters alone, so the list is still empty.
  act(() => setRouteParams({ activity: "walk" }))
  expect(screen.getByText(/暂时没新活动/)).toBeTruthy()

  // The long id lifts both filters. Either of them alone would hide the walk: the school doesn't
  // fit, and the past list is empty.
  act(() => setRouteParams({ activity: WALK_MARK.itemId }))
  await pass(100)
  expect(screen.getByText("夜游")).toBeTruthy()
  expect(screen.queryByTestId("activity-deep-link-missing")).toBeNull()
})

test("an event that an old copy of the catalog lacks isn't called gone where the catalog can't be read", async () => {
  const { queryClient } = await openTab({ "GET /api/activities": { activities: [FILM] } })
  fakeService.answer({ "GET /api/activities": lostConnection })
  // The promise isn't awaited, because the read settles only as the test lets time pass below.
  void queryClient.invalidateQueries({ queryKey: ["activities"] })
  act(() => setRouteParams({ activity: WALK_MARK.itemId }))
  // The long wait lets the repeated attempts run out. The screen then still has the old catalog
  // without the walk, and must say that it couldn't read, not that the event is gone.
  await pass(20_000)
  expect(screen.queryByTestId("activity-deep-link-missing")).toBeNull()
  expect(screen.getByTestId("activity-deep-link-unread")).toBeTruthy()

  fakeService.answer({ "GET /api/activities": { activities: [WALK, FILM] } })
  await press("重试")
  expect(screen.getByText("夜游")).toBeTruthy()
  expect(screen.queryByTestId(/^activity-deep-link/)).toBeNull()
})

test("failed reads say so and can be tried again; what was loaded stays", async () => {
  // Both reads fail, and each has its own notice and its own button to try again.
  const { queryClient } = await openTab({ "GET /api/activities": status(500), [`GET ${MARKS}`]: status(500) })
  await pass(20_000)
  expect(screen.getByText("活动目录暂时没读到")).toBeTruthy()
  expect(screen.queryByText(/暂时没新活动/)).toBeNull()

  fakeService.answer({ "GET /api/activities": { activities: [WALK] }, [`GET ${MARKS}`]: NO_MARKS })
  await press("重新读取 →")
  // The catalog is back, but the marks haven't been read yet, so no button may claim that the walk
  // is unmarked.
  expect(screen.queryByText("想试")).toBeNull()
  await press("重试")
  expect(screen.queryByTestId("activity-commitment-load-failed")).toBeNull()

  fakeService.answer({ "GET /api/*": lostConnection })
  // This time all reads fail after a good load. The activities and their buttons must stay,
  // without the notice that the marks couldn't be loaded.
  void queryClient.invalidateQueries()
  await pass(20_000)
  expect(screen.getByLabelText("想试 · 夜游")).toBeTruthy()
  expect(screen.queryByTestId("activity-commitment-load-failed")).toBeNull()
})

test("a mark waits for the answer, and a read that was under way does not undo it", async () => {
  // Both answers are held back so that the test can set their order: the change is answered first,
  // and the list that was asked for before it comes last.
  const [change, lateList] = [heldAnswer(), heldAnswer()]
  const { queryClient } = await openTab({
    [`GET ${MARKS}`]: inTurn(NO_MARKS, lateList),
    [`PUT ${MARKS}`]: change,
  })
  void queryClient.invalidateQueries({ queryKey: ["me", "lin", "activity-commitments"] })
  await press("想试 · 夜游")
  await press("想试 · 放映")
  // The second press, on the film, came while the first change was still open, and sent nothing.
  expect(fakeService.bodies(`PUT ${MARKS}`)).toEqual([{ itemId: WALK_MARK.itemId }])
  expect(screen.getByLabelText("想试 · 夜游")).toBeDisabled()

  change.release(marks({ commitment: WALK_MARK }))
  await pass(100)
  // This list was asked for before the mark was set and doesn't contain it. If it were taken over,
  // the mark would vanish again.
  lateList.release(NO_MARKS)
  await pass(100)
  expect(screen.getByText("已加入我的行动 · 不会进入撮合池")).toBeTruthy()

  fakeService.answer({ [`DELETE ${MARKS}`]: marks({ deleted: false }) })
  // The button has this name just while the mark is set, so finding it shows that the late list
  // didn't undo the change.
  await press("取消想试 · 夜游")
  // `deleted: false` means that there was nothing left to delete. The member is told so, and the
  // button goes back to unmarked.
  expect(screen.getByText("已不在我的行动中")).toBeTruthy()
  expect(screen.getByLabelText("想试 · 夜游")).toBeTruthy()
})

// The malformed answer comes with a good status but an empty mark, and gets the general text. A
// refusal shows the service's own message.
test.each([
  ["a malformed answer", marks({ commitment: {} }), "这次没有加入 · 点按钮重试"],
  ["a refusal", status(404, { msg: "这场活动已不在当前目录" }), "这场活动已不在当前目录"],
])("%s leaves the mark unset and reads the list anew", async (_name, answer, toast) => {
  await openTab({ [`PUT ${MARKS}`]: answer })
  await press("想试 · 夜游")
  expect(screen.getByText(toast)).toBeTruthy()
  expect(screen.getByLabelText("想试 · 夜游")).toBeEnabled()
  // One read came with the opening, and the second follows the failed change, since the screen
  // can't know what the service kept.
  expect(fakeService.requests(`GET ${MARKS}`)).toHaveLength(2)
})

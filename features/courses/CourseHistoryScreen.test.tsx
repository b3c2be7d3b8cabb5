/*
 * Drives the course history screen against a fake service, and checks the words shown, the request
 * bodies sent and the dismissals stored. Each test opens the screen with its own answers laid over
 * a set of empty ones, then presses controls by their labels. Where a route gets its answers in
 * turn, their order is that of the requests, so an added or dropped request shifts what the later
 * ones receive.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { kv } from "@/core/stores/kv"
import { fakeService, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CourseHistoryScreen } from "./CourseHistoryScreen"

const DISMISSED = "kq_course_sugg_dismissed"
/**
 * The id holds an ampersand, so a deletion that put it into the query unencoded would be cut to
 * "a" and fail the check on the request.
 */
const LAW = { id: "a&b", courseName: "商法", instructor: "闻松岚", term: "春季" }
const suggestion = (courseId: string) => ({ itemId: `item:${courseId}`, courseId })

/**
 * The given answers are spread last, so they replace the empty ones route by route.
 */
async function open(answers: Parameters<typeof fakeService.answer>[0]) {
  await renderScreen(<CourseHistoryScreen />, {
    answers: {
      "GET /api/me/courses": { courses: [] },
      "GET /api/me/course-suggestions": { suggestions: [] },
      "GET /api/me/spots": { spots: [] },
      "GET /api/courses": { courses: [{ id: "econ", name: "管理经济学" }] },
      ...answers,
    },
  })
  await pass(100)
}

async function press(label: string) {
  await act(async () => fireEvent.press(screen.getByLabelText(label)))
  await pass(100)
}

test("a failed or refused save keeps the form's texts; a successful one keeps only the attribution", async () => {
  await open({
    "POST /api/me/courses": inTurn(
      lostConnection,
      { ok: false, msg: "履历已满" },
      { ok: false, msg: "postgres down" },
      { ok: true },
    ),
  })
  await press("添加一门课")
  // An ideographic space and a plain one count as no name. The press sends nothing: the bodies
  // checked below hold four requests, none of them for this one.
  await fireEvent.changeText(screen.getByLabelText("课程名 *"), "\u3000 ")
  await press("保存课程")
  expect(screen.getByText("课程名必填")).toBeTruthy()

  await fireEvent.changeText(screen.getByLabelText("课程名 *"), " 商法 ")
  await fireEvent.press(screen.getByText("仅自己"))
  // Three failures in turn: a lost connection, a refusal whose words are shown as they came, and a
  // refusal whose words give way to the general text.
  for (const words of ["保存失败 · 稍后再试", "履历已满", "保存失败 · 稍后再试"]) {
    await pass(5_000)
    await press("保存课程")
    expect(screen.getByText(words)).toBeTruthy()
  }
  // Folding the form away must not clear it either; the fourth body equals the first three only if
  // name and visibility outlast this.
  await press("收起表单")
  await press("添加一门课")
  await press("保存课程")
  expect(fakeService.bodies("POST /api/me/courses")).toEqual(
    Array(4).fill({ courseName: "商法", takeawayVisibility: "private" }),
  )

  await press("添加一门课")
  expect(screen.getByLabelText("课程名 *").props.value).toBe("")
  expect(screen.getByRole("radio", { name: "仅自己" })).toBeChecked()
})

test("suggestions take the directory's name, and the last fifty dismissals are stored", async () => {
  // These are item:0 to item:49, so the suggestion for "0" counts as dismissed and the one for
  // "econ" is left as the only match for the labels pressed below.
  const earlier = Array.from({ length: 50 }, (_, index) => `item:${index}`)
  kv.set(DISMISSED, JSON.stringify(earlier))
  await open({
    "GET /api/me/course-suggestions": { suggestions: [suggestion("0"), suggestion("econ")] },
    "POST /api/me/courses": status(403),
  })
  await press("加入履历")
  expect(fakeService.bodies("POST /api/me/courses")).toEqual([
    { itemId: "item:econ", courseName: "管理经济学" },
  ])
  // A refused addition leaves the suggestion in place to be tried again.
  expect(screen.getByText("加入失败 · 稍后再试")).toBeTruthy()
  expect(screen.queryByText("EMPTY · 等你确认")).toBeNull()

  await press("忽略这条建议")
  expect(screen.getByText("EMPTY · 等你确认")).toBeTruthy()
  // Fifty and one more make 51, so the oldest, item:0, drops out and item:econ goes to the end.
  expect(kv.getString(DISMISSED)).toBe(JSON.stringify([...earlier.slice(1), "item:econ"]))
})

// The first DELETE loses its connection and the second gets a 404, which here has to count as
// done. The list read afterwards is empty.
test("a course whose deletion got through leaves the list, though its repetition finds nothing to delete", async () => {
  await open({
    "GET /api/me/courses": inTurn({ courses: [LAW] }, { courses: [] }),
    "DELETE /api/me/courses": inTurn(lostConnection, status(404)),
  })
  await press("删除 商法")
  await pass(2_000)
  expect(screen.queryByLabelText("删除 商法")).toBeNull()
})

test("a failed read says so above the records that were held, and never passes for an empty list", async () => {
  await open({
    "GET /api/me/courses": inTurn({ courses: [LAW] }, status(403)),
    "GET /api/me/spots": status(403),
    "GET /api/me/course-suggestions": { suggestions: [suggestion("acct")] },
    "GET /api/courses": status(403),
    "DELETE /api/me/courses": { ok: true },
  })
  // The deletion succeeds, but the read that follows gets a 403, so the course read first stays on
  // the screen under the notice.
  await press("删除 商法")
  await pass(10_000)
  expect(fakeService.requests("DELETE /api/me/courses")).toMatchObject([{ query: { id: "a&b" } }])
  // With the directory unread as well, the suggestion has no name to take and shows its id.
  for (const words of [/^课程履历没读出来/, /^常去点位没读出来/, "闻松岚 · 春季", /《acct》/])
    expect(screen.getByText(words)).toBeTruthy()
  expect(screen.queryByText(/^EMPTY/)).toBeNull()

  // Now that the spots are read and there are none, the empty text is true and may appear.
  fakeService.answer({ "GET /api/me/spots": { spots: [] } })
  await press("重试点位 →")
  expect(screen.getByText("EMPTY · 等你落点")).toBeTruthy()
})

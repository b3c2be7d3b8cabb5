/*
 * Checks the course directory on two levels: the rendered screen, when the service fails or a link
 * names a course, and the plain rules for merging the catalog, reading a link and finding the way
 * back. The screen tests let 20 seconds pass after a failing read, so that its repetitions are
 * over before the words are checked. The rules are called directly and need no service.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setRouteParams } from "@/ui/navigation"
import { CoursesScreen } from "./CoursesScreen"
import { directoryOf } from "./directory/directoryRules"
import { courseDirectoryTarget, isExactCourseRelay, readCourseRoute } from "./record/courseRoute"

test("a failed read says so above the built-in catalog, which can still be searched", async () => {
  await renderScreen(<CoursesScreen />, {
    answers: { "GET /api/courses": status(500), "GET /api/courses/people": { ok: true, count: 0 } },
  })
  await pass(20_000)
  expect(screen.getByText(/^课程目录没读到/)).toBeTruthy()
  // Spaces around the search and the case of its letters are ignored: " Ai " finds the one course
  // with "AI" in its name.
  await fireEvent.changeText(screen.getByLabelText("搜索课程"), " Ai ")
  expect(screen.getByText("AI 伦理")).toBeTruthy()
  expect(screen.getByText("1 门")).toBeTruthy()
})

test("a link's course is called missing only where the directory could be read", async () => {
  const people = { "GET /api/courses/people": { ok: true, count: 0 } }
  await renderScreen(<CoursesScreen />, { answers: { "GET /api/courses": status(500), ...people } })
  act(() => setRouteParams({ from: "vexo", item: "vexo:course:sailing" }))
  await pass(20_000)
  expect(screen.getByText("还不知道这门课在不在关系目录")).toBeTruthy()

  // This directory is read but lacks "sailing", so the screen may now say that the course is
  // missing.
  fakeService.answer({ "GET /api/courses": { courses: [{ id: "econ", name: "经济" }] } })
  fireEvent.press(screen.getByText("重试 →"))
  await pass(100)
  expect(screen.getByText("这门课尚未同步到关系目录")).toBeTruthy()
})

// An empty string counts as left out, so "econ" gets the built-in thesis but keeps its own
// subtitle. "ops" has no built-in entry and passes through as it is.
test("the built-in catalog fills in what the service leaves empty, and stands in for an empty list", () => {
  expect(directoryOf([{ id: "econ", thesis: "", subtitle: "新版" }, { id: "ops" }])).toEqual([
    { id: "econ", thesis: expect.stringMatching(/^所有激励设计/), subtitle: "新版" },
    { id: "ops" },
  ])
  expect(directoryOf([])).toHaveLength(15)
})

// Broken JSON and an array both fall back to the separate id and name. In the third case the id
// "law" wins, the unreadable name is replaced by the separate one, and the color and quotes are
// dropped.
test.each([
  ["{", { id: "econ", name: "经济" }],
  ["[1]", { id: "econ", name: "经济" }],
  ['{"id":"law","name":{},"color":"red","quotes":3,"credits":2}', { id: "law", name: "经济", credits: 2 }],
])("a link's course %s keeps only what can be read", (data, course) => {
  expect(readCourseRoute({ data, id: "econ", courseName: "经济" }).course).toEqual(course)
})

// Case and outer spaces don't matter, but a relay with the goal "go_together" is no match, and an
// empty id doesn't match an empty item.
test.each([
  [{ relayItem: "vexo:course:ECON" }, " econ ", true],
  [{ relayItem: "vexo:course:econ", relayGoal: "go_together" }, "econ", false],
  [{ relayItem: "vexo:course:law" }, "econ", false],
  [{ relayItem: "vexo:course:" }, "", false],
])("the relay %j names the course %j: %s", (nav, courseId, isExact) => {
  expect(isExactCourseRelay(nav, courseId)).toBe(isExact)
})

test("the way back leads to the timetable, or to a directory that won't reopen the course", () => {
  expect(courseDirectoryTarget({ from: "schedule" })).toBe("/schedule")
  expect(courseDirectoryTarget({ relayFrom: "vexo", relayItem: "vexo:course:econ" })).toMatchObject({
    pathname: "/courses",
    params: { from: "vexo", item: "vexo:course:econ", browse: "1" },
  })
})

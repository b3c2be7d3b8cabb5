/*
 * Renders the course page's parts against a fake service and checks what the member sees, which
 * requests go out and where presses lead. Answers are set by route for each rendering, and `pass`
 * lets time go by so that queries settle before the assertions. The id rules are tested directly,
 * without rendering.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { Linking } from "react-native"
import { fakeService, heldAnswer, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { courseItemIdFromCatalogId } from "../record/courseItemId"
import { CoursePeerRoster } from "./CoursePeerRoster"
import { CourseProfsHint } from "./CourseProfsHint"
import { DetailNavBar } from "./DetailNavBar"
import { MbaCourseView } from "./MbaCourseView"

const accent = "#660874"

// Spaces are trimmed and an id that already has the prefix is kept as it is. A foreign prefix, a
// leading hyphen, Chinese characters and an empty id yield no item id.
test.each([
  [" econ ", "vexo:course:econ"],
  ["vexo:course:econ", "vexo:course:econ"],
  ["tolva:activity:1", undefined],
  ["-econ", undefined],
  ["商法", undefined],
  ["", undefined],
])("the course %j is marked as %j", (id, itemId) => {
  expect(courseItemIdFromCatalogId(id)).toBe(itemId)
})

test("people can be sought for a course once its name is known, or can't be", async () => {
  const course = heldAnswer()
  await renderScreen(<MbaCourseView course={{ id: "econ" }} nav={{}} entry={{}} />, {
    answers: { "GET /api/course": course, "GET /api/*": status(404) },
  })
  // The course's answer is still held back here, so the name is unknown and the spinner stands in
  // for the search. Once the 404 is released the read is over, and the search appears even without
  // a name.
  await pass(100)
  expect(screen.queryByText("找一起上课的人")).toBeNull()
  course.release(status(404))
  await pass(100)
  expect(screen.getByText("找一起上课的人")).toBeOnTheScreen()
})

test("the roster counts everybody, draws twelve, and opens only who is connected and has an id", async () => {
  // Three confirmed and ten seeking make 13 peers. With twelve cards drawn, the three confirmed
  // leave room for nine of the ten masked names, hence the 9 below.
  const items = [
    { name: "周屿", source: "confirmed", connected: true, userId: "zhou" },
    { name: "许**", source: "confirmed", connected: false, userId: "xu" },
    { name: "唐棣", source: "confirmed", connected: true },
    ...Array.from({ length: 10 }, () => ({ name: "白**", source: "intent" })),
  ]
  const { address } = await renderScreen(<CoursePeerRoster courseId="law" accent={accent} />, {
    answers: { "GET /api/courses/peers": { ok: true, items } },
  })
  await pass(100)
  expect(screen.getByText(/^3 位说自己上过这门课，另有 10 位在找同课人。/)).toBeTruthy()
  expect(screen.getAllByText("白**")).toHaveLength(9)
  // getByRole throws unless exactly one element matches, so this also proves that the unconnected
  // peer and the one without a user id have no button.
  fireEvent.press(screen.getByRole("button"))
  expect(address()).toBe("/profile/zhou")
})

// The rows cover a trailing space, which still matches, a difference in case, which doesn't, and a
// school outside the hint, for which no request may be sent.
test.each([
  ["北大光华", "AI 伦理 ", true, 1],
  ["北大", "ai 伦理", false, 1],
  ["zu", "AI 伦理", false, 0],
])("the reviews' hint for %s's %j: shown %s", async (school, name, isShown, requests) => {
  // The numeric name and the unknown tier check that odd records don't break the hint: the course
  // is still found, and its tier reads as the thin one.
  const courses = [{ name: 7 }, { name: "AI 伦理", tier: "unheard of", recommendPct: 80, samples: 5 }]
  await renderScreen(<CourseProfsHint courseName={name} school={school} accent={accent} />, {
    answers: { "GET /api/profs": { courses } },
  })
  await pass(100)
  expect(screen.queryByText("样本较少") !== null).toBe(isShown)
  expect(fakeService.requests("/api/profs")).toHaveLength(requests)
})

test("where nothing can open Vexo, closing leads to the Explore tab", async () => {
  // The rejection stands for a device on which no app can open the link.
  jest.spyOn(Linking, "openURL").mockRejectedValueOnce(new Error("No activity found"))
  const { address } = await renderScreen(<DetailNavBar nav={{ relayFrom: "vexo" }} />)
  fireEvent.press(screen.getByRole("button", { name: /^关闭课程页/ }))
  await pass(100)
  expect(address()).toBe("/activities")
})

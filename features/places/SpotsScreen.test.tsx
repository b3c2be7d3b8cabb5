/*
 * Drives the canteen guide against a fake service and checks what members see when answers come
 * late, fail, or disagree with what the screen has just done. Usual spots, reviews and reported
 * tips are covered in turn, and then the visitor's way to sign-in. Each test starts from `open`,
 * which renders the screen with empty answers that the test can override and then picks the
 * campus; later changes to the service go through `fakeService.answer`.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { SpotsScreen } from "./SpotsScreen"

const PLACE = { school: "DOD", kind: "food", name: "跃进厅" }
const STORED = { ...PLACE, taste: 2, value: 2, queue: 2, social: 2, comment: "旧的", visibility: "private" }

const button = (name: string) => screen.getByRole("button", { name })
const comment = () => screen.getByLabelText("评价补充")

async function press(name: string) {
  fireEvent.press(button(name))
  await pass(50)
}

/** On the medical campus, which has three canteens. */
async function open(answers: Answers = {}, as: string | null = "lin") {
  const app = await renderScreen(<SpotsScreen />, {
    as,
    answers: {
      "GET /api/spots/popular": {},
      "GET /api/spots/reviews": {},
      "GET /api/me/spots": { spots: [] },
      "GET /api/me/spot-reviews": { reviews: [] },
      ...answers,
    },
  })
  fireEvent.press(screen.getByTestId("school-DOD"))
  fireEvent.press(screen.getByTestId("campus-DOD_MEDICAL"))
  await screen.findByText("和园餐厅")
  return app
}

test("a tap on a spot that was added but isn't listed yet fetches the list and removes it", async () => {
  const adding = heldAnswer()
  await open({ "POST /api/me/spots": adding, "DELETE /api/me/spots": { ok: true } })
  await press("我也常去 跃进厅")
  await press("我也常去 德园餐厅")
  expect(button("我也常去 跃进厅")).toBeDisabled()
  expect(button("我也常去 德园餐厅")).toBeDisabled()

  // From here the member's list can't be read, so the screen knows of the added spot only through
  // its own save.
  fakeService.answer({ "GET /api/me/spots": status(403) })
  adding.release({ ok: true }, 0)
  await pass(50)
  // The second request, for 德园餐厅, fails with a server's internal text. The member must see the
  // general message instead.
  adding.release(status(400, { msg: "at save (/var/app/spots.js:3)" }), 1)
  await pass(50)
  expect(screen.getByText("保存失败 · 稍后再试")).toBeOnTheScreen()
  await pass(5_000)
  expect(button("我也常去 德园餐厅")).toBeEnabled()

  // The first read supplies the id that the removal needs, the second is the list afterwards. The
  // `&` in the id would split the query if it weren't encoded.
  fakeService.answer({ "GET /api/me/spots": inTurn({ spots: [{ ...PLACE, id: "a&b" }] }, { spots: [] }) })
  await press("移出常去 跃进厅")
  expect(fakeService.requests("DELETE /api/me/spots")).toMatchObject([{ query: { id: "a&b" } }])
  // Still the two from the start: the tap on 跃进厅 removed it and didn't save it again.
  expect(fakeService.bodies("POST /api/me/spots")).toHaveLength(2)
  expect(button("我也常去 跃进厅")).toBeEnabled()
})

test("the refreshed list has the last word on an added spot", async () => {
  // The save succeeds, yet the list keeps its default answer of no spots, so the button must offer
  // the spot again.
  await open({ "POST /api/me/spots": { ok: true } })
  await pass(50)
  await press("我也常去 跃进厅")
  expect(screen.getByText("已加入我的常去地点")).toBeOnTheScreen()
  expect(button("我也常去 跃进厅")).toBeEnabled()
})

test.each([
  ["fills an untouched sheet", undefined, "旧的"],
  ["leaves what the member has begun", "新的", "新的"],
])("a stored review that is read on a retry %s", async (_, typed, shown) => {
  await open({ "GET /api/me/spot-reviews": status(403) })
  await pass(5_000)
  await press("评价 跃进厅")
  if (typed) fireEvent.changeText(comment(), typed)
  // Without the stored review, sending could overwrite it unseen, so it stays barred even after
  // typing.
  expect(button("提交学生评价")).toBeDisabled()

  fakeService.answer({ "GET /api/me/spot-reviews": { reviews: [STORED] } })
  await press("重试 →")
  await pass(2_000)
  expect(screen.getByText("更新评价")).toBeOnTheScreen()
  expect(comment()).toHaveDisplayValue(shown)
})

test("the sheet stays while it saves, and keeps its text when the service refuses", async () => {
  const saving = heldAnswer()
  await open({ "GET /api/me/spot-reviews": { reviews: [STORED] }, "POST /api/me/spot-reviews": saving })
  await press("更新 跃进厅")
  fireEvent.changeText(comment(), " 面档不错 ")
  await press("提交学生评价")
  // Pressed while the save is still open; the sheet has to survive this for the refusal to be
  // shown on it.
  await press("关闭评价")
  saving.release(status(429, { msg: "今天评得够多了" }))
  await pass(50)
  expect(screen.getByText("今天评得够多了")).toBeOnTheScreen()
  expect(comment()).toHaveDisplayValue(" 面档不错 ")
  // The comment is sent trimmed, while the field keeps the blanks as typed. The ratings and
  // visibility come from the stored review.
  expect(fakeService.bodies("POST /api/me/spot-reviews")).toEqual([{ ...STORED, comment: "面档不错" }])
})

test("a reported tip gives way to the next, though the service still sends it", async () => {
  // The second tip is the member's own, so it takes the first one's place without a report action.
  const tips = ["一", "二"].map((text) => ({ id: text, text, viewerIsAuthor: text === "二" }))
  await open({
    "GET /api/spots/popular": { spots: [{ ...PLACE, count: 2, tips }] },
    "POST /api/report": { ok: true },
  })
  await press("举报这条内容")
  await press("确认举报")
  expect(screen.getByText("常去的人说 · 「二」")).toBeOnTheScreen()
  expect(screen.queryByLabelText("举报这条内容")).toBeNull()
})

test.each(["评价 跃进厅", "我也常去 跃进厅"])("%s sends a visitor to sign in", async (name) => {
  const app = await open({}, null)
  await press(name)
  expect(app.address()).toBe("/sign-in")
  // Covers the loading of the screen too: a visitor causes no request for personal data.
  expect(fakeService.requests("/api/me/*")).toEqual([])
})

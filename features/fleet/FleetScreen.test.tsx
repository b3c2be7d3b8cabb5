/*
 * Tests the class form against a fake service, above all what becomes of edits, saves and submits
 * when answers come late, fail or arrive after the form was closed. `inTurn` gives a route's
 * answers one after another, and `heldAnswer` keeps a request pending until the test releases it.
 * `Door` closes and reopens the form within the same app, so whatever lives outside the form
 * survives.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { FleetScreen } from "./FleetScreen"
import { SAVED_DRAFT } from "./parts/testRecords"

/**
 * Passing null for `as` opens the form as a visitor; leaving it out keeps the default member.
 * Given answers replace the defaults by route.
 */
async function openForm(answers: Answers, as?: null) {
  const app = await renderScreen(<FleetScreen />, {
    as,
    answers: { "GET /api/fleet": { application: SAVED_DRAFT }, "GET /api/cohorts": {}, ...answers },
  })
  await pass(100)
  return app
}

async function tap(label: string) {
  fireEvent.press(screen.getByLabelText(label))
  await pass(100)
}

test("an edit outlasts a refetch and a refused save, is sent once and trimmed, and holds the submit back", async () => {
  // Held so that the second save button can be pressed while the first save is still under way.
  const slow = heldAnswer()
  const { queryClient } = await openForm({
    "PUT /api/fleet": inTurn(status(400, { msg: "班级名太长" }), slow),
  })
  // Only a trailing space differs from the saved name, which doesn't count as an edit, so
  // submitting stays possible. The next change is a real one and blocks it.
  fireEvent.changeText(screen.getByLabelText("班级 *"), "P4 班 ")
  expect(screen.getByLabelText("正式提交申请")).toBeEnabled()
  fireEvent.changeText(screen.getByLabelText("班级 *"), " P5 班 ")
  expect(screen.getByLabelText("正式提交申请")).toBeDisabled()

  // The service now holds another name. The refetch brings it in, but it must not replace what was
  // typed.
  fakeService.answer({ "GET /api/fleet": { application: { ...SAVED_DRAFT, className: "别处改的" } } })
  await act(() => queryClient.refetchQueries())
  await tap("保存班级信息")
  expect(screen.getByText("草稿保存失败，请重试 · 班级名太长")).toBeOnTheScreen()
  expect(screen.getByDisplayValue(" P5 班 ")).toBeOnTheScreen()

  // Both buttons save the same form. The second press comes during the first request and must not
  // send another, so the two bodies below are the refused save and this one.
  await tap("保存班级信息")
  await tap("保存吉祥物资料")
  slow.release({ application: { ...SAVED_DRAFT, className: "P5 班" } })
  await pass(100)
  expect(fakeService.bodies("PUT /api/fleet")).toMatchObject([{ className: "P5 班" }, { className: "P5 班" }])
  expect(screen.getByText("班级信息已保存为草稿。")).toBeOnTheScreen()
  expect(screen.getByLabelText("正式提交申请")).toBeEnabled()
})

function Door() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <>
      <Button label="door" onPress={() => setIsOpen(!isOpen)} />
      {isOpen && <FleetScreen />}
    </>
  )
}

// The three answers serve the first opening, the reopening and the reload, in that order.
test("opened again, the form waits for what another device has saved, and shows no kept copy without it", async () => {
  const slow = heldAnswer()
  await renderScreen(<Door />, {
    answers: {
      "GET /api/fleet": inTurn({ application: SAVED_DRAFT }, status(400), slow),
      "GET /api/cohorts": {},
    },
  })
  await pass(100)
  expect(screen.getByLabelText("班级 *")).toBeOnTheScreen()

  // The first tap unmounts the form and the second mounts it anew, which starts the read that
  // fails.
  await tap("door")
  await tap("door")
  expect(screen.getByText(/^申请资料加载失败/)).toBeOnTheScreen()
  await tap("重新加载")
  // The reload is still pending, so the draft from the first read must not appear as if it were
  // current.
  expect(screen.queryByLabelText("班级 *")).toBeNull()
  slow.release({ application: { ...SAVED_DRAFT, className: "别处改的" } })
  await pass(100)
  expect(screen.getByDisplayValue("别处改的")).toBeOnTheScreen()
  expect(fakeService.requests("GET /api/fleet")).toHaveLength(3)
})

// Each row gives the name, the method, the button to press, the class name expected back and the
// closing message.
test.each([
  ["save", "PUT", "保存班级信息", "P5 班", "班级信息已保存为草稿。"],
  ["submit", "POST", "正式提交申请", SAVED_DRAFT.className, "申请已正式提交，资料现已只读。"],
])(
  "a form that is opened again during a %s tells how it ends",
  async (_what, method, button, className, done) => {
    const route = `${method} /api/fleet`
    const [refused, taken] = [heldAnswer(), heldAnswer()]
    // For a save the condition is false, and spreading false adds nothing; a submit gets its new
    // status this way.
    const application = { ...SAVED_DRAFT, className, ...(method === "POST" && { status: "submitted" }) }
    await renderScreen(<Door />, {
      answers: {
        "GET /api/fleet": { application: SAVED_DRAFT },
        "GET /api/cohorts": {},
        [route]: inTurn(refused, taken),
      },
    })
    await pass(100)
    // Only the save case types something, since an unsaved edit would disable the submit button.
    if (method === "PUT") fireEvent.changeText(screen.getByLabelText("班级 *"), className)
    await tap(button)
    // Closed and reopened while the request is pending, so its answer reaches a form that didn't
    // send it.
    await tap("door")
    await tap("door")
    refused.release(status(400, { msg: "班级名太长" }))
    await pass(100)
    expect(screen.getByText(/ · 班级名太长$/)).toBeOnTheScreen()

    // The same again with an answer that succeeds, as the refusal must leave the button usable.
    await tap(button)
    await tap("door")
    await tap("door")
    taken.release({ ok: true, application })
    await pass(100)
    expect(screen.getByText(done)).toBeOnTheScreen()
    if (method === "PUT") expect(screen.getByDisplayValue(className)).toBeOnTheScreen()
  },
)

// The request itself succeeds, but the returned application is still a draft. That must read as a
// failure and leave the form open to editing.
test("a submit that the service answers with a draft has failed", async () => {
  await openForm({ "POST /api/fleet": { application: SAVED_DRAFT } })
  await tap("正式提交申请")
  expect(screen.getByText("正式提交失败，请重试 · 服务端尚未确认提交状态")).toBeOnTheScreen()
  expect(screen.getByLabelText("保存班级信息")).toBeEnabled()
})

test("each failed read has a retry of its own, and a figure that is no number is a dash", async () => {
  // An answer without `application` is a failed read, whereas a null one is valid and opens the
  // form. The cohorts fail on their own and are then read again separately.
  await openForm({
    "GET /api/fleet": inTurn({}, { application: null }),
    "GET /api/cohorts": inTurn(status(404), {
      myCohort: { label: "2025 级", rosterTotal: "many", onBoard: 3, gap: 9 },
    }),
  })
  expect(screen.getByText("申请资料加载失败 · 申请接口响应缺少 application")).toBeOnTheScreen()
  await tap("重新加载")
  expect(screen.getByText("同班数据暂时无法读取 · 没有找到相关内容")).toBeOnTheScreen()
  await tap("重新读取")
  // `getByText` fails on more than one match, so only the total of "many" may become a dash, not
  // the 3 or the 9.
  expect(screen.getByText("—")).toBeOnTheScreen()
})

// The 401 goes with the missing member, and the button has to end at the sign-in address.
test("a visitor is led to sign in", async () => {
  const app = await openForm({ "GET /api/fleet": status(401) }, null)
  await tap("去登录")
  expect(app.address()).toBe("/sign-in")
})

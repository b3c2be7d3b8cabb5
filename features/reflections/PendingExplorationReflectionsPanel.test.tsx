/*
 * Renders the panel against a faked service and plays a member's path through it: the gate, the
 * two lists, the sheet that opens from them, saving, conflicts and withdrawal. `open` sets the
 * shared `held` anew and waits until the first reads have settled, so it comes first in each test.
 * Tests then change the service's side, by assigning `held` or by giving new answers, and press
 * on; each press lets two seconds pass so that its requests can finish.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { session } from "@/core/session/session"
import {
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  type SentRequest,
  signInAs,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { samplePending, sampleReflection, WALK } from "@/testing/sampleReflections"
import { PendingExplorationReflectionsPanel } from "./PendingExplorationReflectionsPanel"
import { reflectionQuery } from "./reflectionCache"

const PATH = "/api/exploration-reflection"
const GATES = "GET /api/capabilities"
const OPEN_GATE = { enabled: true, contractVersion: "exploration_reflection_v1" }

/** What the service holds. */
let held: { revision: number; reflections: object[] }

/**
 * Raises the revision before it answers, so the first save after `open` gets 4 back. The
 * reflection is not added to `held.reflections`.
 */
const takeSave = ({ body }: SentRequest) => ({
  ok: true,
  replayed: false,
  reflection: sampleReflection({ ...body, revision: ++held.revision }),
})

/**
 * A test's own answers are spread last and so replace the default ones for the same path.
 */
async function open({ saved = [] as object[], pending = [samplePending()], answers = {} as Answers } = {}) {
  held = { revision: 3, reflections: saved }
  const app = await renderScreen(<PendingExplorationReflectionsPanel />, {
    answers: {
      [GATES]: { explorationReflectionV1: OPEN_GATE },
      [`GET ${PATH}/pending`]: { ok: true, pending },
      // A function, so that a read gets `held` as it stands then; a plain object would keep
      // answering with the state from the opening.
      [`GET ${PATH}`]: () => ({ ok: true, ...held }),
      [`PUT ${PATH}`]: takeSave,
      ...answers,
    },
  })
  // The lists are read only once the gate has opened, so this wait has to cover two rounds of
  // requests.
  await pass(2_000)
  return app
}

const button = (name: string | RegExp) => screen.getByRole("button", { name })
const note = () => screen.getByLabelText("经历回声短备注（可选）")

async function press(name: string | RegExp) {
  fireEvent.press(button(name))
  await pass(2_000)
}

async function writeDraft() {
  await press(/^打开待写回声/)
  fireEvent.press(screen.getByRole("radio", { name: "这次我发现了什么：还说不清" }))
  // Only one of the two questions is answered here, which is not enough to save.
  expect(button("保存经历回声")).toBeDisabled()
  fireEvent.press(screen.getByRole("radio", { name: "接下来想怎么走：换种方式" }))
  fireEvent.changeText(note(), "下次带伞")
}

// The gate opens only for a flag that is the boolean true under the known contract version. The
// text "true" counts as closed, and so does a failed read.
test.each([
  ["another contract", { explorationReflectionV1: { ...OPEN_GATE, contractVersion: "v2" } }],
  ["a text for its flag", { explorationReflectionV1: { ...OPEN_GATE, enabled: "true" } }],
  ["no answer", status(404)],
])("a gate with %s draws and reads nothing", async (_name, gates) => {
  await open({ answers: { [GATES]: gates } })
  expect(screen.queryByText(/回声/)).toBeNull()
  // Hiding the panel would not be enough: behind a closed gate no reflection path may be asked at
  // all.
  expect(fakeService.paths(`${PATH}*`)).toEqual([])
})

test("each section counts all, lists three, and fails alone", async () => {
  const expedition = { expeditionId: "e", theme: null, campus: null, mode: null, startAt: null }
  const pending = [
    samplePending({ sourceId: "a", summary: { label: null, title: " 看日出 " } }),
    samplePending({ sourceId: "b", summary: { label: " ", title: "不看这个" } }),
    samplePending({ sourceType: "expedition", summary: expedition }),
    samplePending(),
  ]
  const saved = ["c", "d", "e", "f"].map((id) => sampleReflection({ id, sourceId: id }))
  // A failed read is tried once more by itself, so it takes two failures to show the notice. The
  // third answer is for the pressed retry.
  const failingTwice = inTurn(status(404), status(404), { ok: true, pending })
  await open({ saved, answers: { [`GET ${PATH}/pending`]: failingTwice } })
  expect(screen.getAllByRole("button", { name: /^打开我的回声/ })).toHaveLength(3)
  await press("查看其余 1 条我的回声")
  expect(button("打开我的回声：100 件事，第 4 条；比预想更喜欢 · 再来一次")).toBeOnTheScreen()

  await press("重试读取待写回声")
  expect(screen.getByText("待写回声 · 4")).toBeOnTheScreen()
  expect(screen.getAllByLabelText(/^打开待写回声/).map(({ props }) => props.accessibilityLabel)).toEqual(
    ["看日出", "这件 100 件事", "这次实景局"].map((label) => `打开待写回声：${label}`),
  )
})

test("a draft outlasts a failed gate and a failed save, and the time counts from the opening", async () => {
  // A refusal's message is shown cut to 80 characters; one that reads like a stack trace gives way
  // to a fixed sentence.
  const refusals = [status(400, { msg: "长".repeat(100) }), status(400, { msg: "at put (/var/app.js:1)" })]
  const { queryClient } = await open({ answers: { [`PUT ${PATH}`]: inTurn(...refusals, takeSave) } })
  await writeDraft()
  fakeService.answer({ [GATES]: status(404) })
  // Has the gate read again while the sheet is open. It now fails, and the draft must still be
  // there.
  void queryClient.invalidateQueries({ queryKey: ["capabilities"] })
  // With the two seconds of the opening press this makes 15, and the three saves go out at 15, 17
  // and 19 seconds, all within "10_20s". The update goes out at 73 seconds. Counted from the
  // return to editing it would be 52, and so "36_60s".
  await pass(13_000)

  await press("保存经历回声")
  expect(screen.getByText("长".repeat(80))).toBeOnTheScreen()
  await press("保存经历回声")
  expect(screen.getByText("这条回声还没存上，内容仍在，可以直接重试")).toBeOnTheScreen()
  await press("保存经历回声")
  await press("继续编辑经历回声")
  await pass(50_000)
  await press("更新经历回声")
  // Refused saves leave the revision at 3, so each retry sends it again; the update carries the 4
  // that the accepted save brought back.
  expect(
    fakeService
      .requests(`PUT ${PATH}`)
      .map(({ body, headers }) => [headers.get("If-Match"), body.elapsedBucket, body.reflectionText]),
  ).toEqual([
    ['"3"', "10_20s", "下次带伞"],
    ['"3"', "10_20s", "下次带伞"],
    ['"3"', "10_20s", "下次带伞"],
    ['"4"', "gt_60s", "下次带伞"],
  ])
})

test("a failed read shows no form, and its retry does", async () => {
  await open()
  // Set after `open`, so that the saved list is already there and the failures meet the read that
  // the sheet makes.
  fakeService.answer({ [`GET ${PATH}`]: inTurn(status(404), status(404), { ok: true, ...held }) })
  await press(/^打开待写回声/)
  expect(screen.queryByLabelText("经历回声短备注（可选）")).toBeNull()
  await press("重试读取经历回声")
  expect(note().props.value).toBe("")
})

test("a save that a newer state has overtaken is a conflict, and no success", async () => {
  const late = heldAnswer()
  const { queryClient } = await open({ answers: { [`PUT ${PATH}`]: late } })
  await writeDraft()
  await press("保存经历回声")
  // The sheet can't be closed while its save is on the way.
  expect(button("关闭经历回声")).toBeDisabled()
  // Puts revision 9 into the cache while the save is still running. The save then answers with
  // revision 4, which is older, so it must not pass for the latest state.
  act(
    () =>
      void queryClient.setQueryData(reflectionQuery("lin", WALK).queryKey, { revision: 9, reflections: [] }),
  )
  late.release(takeSave)
  await pass(100)
  expect(screen.queryByText("回声已保存")).toBeNull()
  expect(button("确认最新版本并继续编辑")).toBeOnTheScreen()
})

test("a conflict whose latest state can't be read holds every write back until it can", async () => {
  await open({ saved: [sampleReflection()], answers: { [`PUT ${PATH}`]: status(412) } })
  await press(/^打开我的回声/)
  // From here on the sheet can't learn what the service holds after the 412.
  fakeService.answer({ [`GET ${PATH}`]: status(404) })
  await press("更新经历回声")
  await press("撤回这条经历回声")
  // The question may be asked during the conflict, but its yes stays disabled.
  expect(button("确认撤回经历回声")).toBeDisabled()

  // The latest state holds no reflection any more, so the sheet goes from updating to saving and
  // offers no withdrawal, while the note stays as it was.
  fakeService.answer({ [`GET ${PATH}`]: { ok: true, revision: 5, reflections: [] } })
  await press("重新读取经历回声最新版本")
  await press("确认最新版本并继续编辑")
  expect(screen.getByText("保存回声 →")).toBeOnTheScreen()
  expect(screen.queryByText("撤回这条回声")).toBeNull()
  expect(note().props.value).toBe("风很大")
})

test("a withdrawal after which another device has saved keeps the sheet open", async () => {
  // Answers that the reflection is deleted, yet leaves a newer one at revision 5, as if another
  // device had saved in between.
  const takeDelete = () => {
    held = { revision: 5, reflections: [sampleReflection({ revision: 5 })] }
    return { ok: true, deleted: true, replayed: false }
  }
  await open({
    saved: [sampleReflection()],
    answers: { [`DELETE ${PATH}`]: inTurn(status(400), takeDelete) },
  })
  await press(/^打开我的回声/)
  await press("撤回这条经历回声")
  await press("确认撤回经历回声")
  expect(screen.getByText("重试撤回")).toBeOnTheScreen()
  await press("确认撤回经历回声")
  expect(button("确认最新版本并继续编辑")).toBeOnTheScreen()

  await act(() => session.signOut())
  expect(screen.queryByText(/回声/)).toBeNull()
})

test("an entry that was withdrawn elsewhere opens nothing, now or later, and leaves the list", async () => {
  const { queryClient } = await open({ saved: [sampleReflection()], pending: [] })
  // Changed only after the list was read, so the entry is still shown and can be pressed.
  held = { revision: 4, reflections: [] }
  await press(/^打开我的回声/)
  expect(screen.queryByText(/回声/)).toBeNull()

  // An entry that becomes due afterwards must not bring the sheet up by itself.
  fakeService.answer({ [`GET ${PATH}/pending`]: { ok: true, pending: [samplePending()] } })
  void queryClient.invalidateQueries()
  await pass(100)
  expect(screen.queryByText("给自己留一小段回声")).toBeNull()
})

test("a draft whose session ends during a conflict can still be saved by the same member", async () => {
  await open({ answers: { [`PUT ${PATH}`]: inTurn(status(412), takeSave) } })
  await writeDraft()
  const latest = heldAnswer()
  fakeService.answer({ [`GET ${PATH}`]: latest })
  await press("保存经历回声")
  // The 401 comes while the latest state is being read, and it ends the session in the middle of
  // the conflict.
  latest.release(status(401))
  await pass(2_000)
  expect(session.getSnapshot().identity).toBeNull()

  fakeService.answer({ [`GET ${PATH}`]: { ok: true, ...held } })
  await act(() => signInAs("lin"))
  await pass(2_000)
  await press(/^打开待写回声/)
  // The conflict has outlasted the session together with the draft: the latest version must be
  // read and confirmed before the save goes out.
  await press("重新读取经历回声最新版本")
  await press("确认最新版本并继续编辑")
  await press("保存经历回声")
  expect(fakeService.requests(`PUT ${PATH}`).at(-1)?.body.reflectionText).toBe("下次带伞")
})

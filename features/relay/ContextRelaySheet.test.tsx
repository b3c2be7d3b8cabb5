/*
 * Drives the relay sheet against a fake service and checks what the member sees and what was sent.
 * The cases cover shut gates, refused and lost writes, the 18+ confirmation, course hand-offs,
 * options, links and tracking. Tests give the service its answers through open, move the sheet by
 * accessibility labels with press and activate, then compare texts and recorded requests. inTurn
 * hands out write answers in order, so such a list has to follow the order of the requests: the
 * preview comes first.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { Linking } from "react-native"
import { flushTrack } from "@/core/telemetry/track"
import { DEFAULT_VEXO_RETURN_URL } from "@/core/vexoReturn"
import { newCourseRelayHandoff } from "@/shell/links/courseRelay"
import {
  type Answer,
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  type SentRequest,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Text } from "@/ui/Text"
import { setLocale } from "@/ui/texts/locale"
import { ContextRelaySheet, type ContextRelaySheetProps } from "./ContextRelaySheet"
import { useCourseRelayEnabled } from "./useCourseRelayEnabled"

/**
 * These keys serve both ways: they choose the answer that the fake service gives and find the
 * requests it recorded.
 */
const WRITE = "POST /api/context-relay"
const OPTIONS = "GET /api/context-relay"
const GATES = "GET /api/capabilities"
const ADULT = "我确认已满18周岁"
const PAUSE = "暂停这次寻找"
const ITEMS = { tolva: "tolva:activity:film", vexo: "vexo:course:econ" }
const ACTIVATE = { tolva: "开始找同行的人 · 14天", vexo: "开始找学习搭子 · 30天" }

type Source = keyof typeof ITEMS

/**
 * The version suffix goes to both capabilities. With "v2" they say enabled under a version that
 * the schema does not accept, which has to read as an error.
 */
const gates = (enabled: boolean, version = "v1") => ({
  matrixEventCompanionV1: { enabled, safetyPolicyVersion: `matrix_event_companion_safety_${version}` },
  matrixCourseRelayV1: { enabled, contractVersion: `matrix_course_relay_${version}` },
})

/**
 * Echoes the mode and item of the request and reports the member as visible only for an
 * activation. The changes are spread last and win, so answering(ACTIVE) turns a plain preview into
 * the sign of a search already running.
 */
const answering =
  (changes = {}) =>
  ({ body: { mode, itemId } }: SentRequest) => ({
    ok: true,
    mode,
    relay: { id: "relay-1" },
    privacy: { visibleToPeers: mode === "activate" },
    item: { id: itemId, title: "末班渡船" },
    candidates: [],
    ...changes,
  })

const ACTIVE = { privacy: { visibleToPeers: true } }
const option = (itemId: string, title = "") => ({ itemId, title, origin: "catalog" as const, why: "" })

/**
 * Owns visible, so that closing really unmounts the sheet, as the test of abandoned stays needs.
 */
function Host(props: Omit<ContextRelaySheetProps, "visible" | "onClose">) {
  const [visible, setVisible] = useState(true)
  return <ContextRelaySheet {...props} visible={visible} onClose={() => setVisible(false)} />
}

const Reader = () => <Text>{String(useCourseRelayEnabled())}</Text>

/** A press puts a new reader in the place of the last. */
function Readers() {
  const [count, setCount] = useState(0)
  return (
    <Text aria-label="next" onPress={() => setCount(count + 1)}>
      <Reader key={count} />
    </Text>
  )
}

/**
 * Answers and props of a test replace the defaults key by key. The default option makes the sheet
 * preview at once; passing initialOption as null starts it at the choice of a goal instead.
 */
async function open(source: Source, answers: Answers = {}, props: Partial<ContextRelaySheetProps> = {}) {
  const app = await renderScreen(<Host source={source} initialOption={option(ITEMS[source])} {...props} />, {
    answers: { [GATES]: gates(true), [WRITE]: answering(), [OPTIONS]: {}, ...answers },
  })
  // Gives the first gate read and preview time to settle before the test presses anything.
  await pass(5_000)
  return app
}

async function press(label: string) {
  fireEvent.press(screen.getByLabelText(label))
  await pass(1_000)
}

/**
 * Ticks the 18+ row first for tolva, so this fits only while that row is shown. A repeated
 * activation presses the button directly.
 */
async function activate(source: Source) {
  if (source === "tolva") await press(ADULT)
  await press(ACTIVATE[source])
}

const modes = () => fakeService.bodies(WRITE).map(({ mode }) => mode)

/** The events since the last call. */
async function tracked() {
  await act(() => flushTrack())
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  // Forgets more than the tracking requests, so a test that also checks modes() has to do so
  // before calling this.
  fakeService.forgetRequests()
  return sent.map(({ props }) => [props.stage ?? props.goal, props.errorClass].join(" ").trim())
}

describe("the gates", () => {
  // Only a readable answer under the expected version counts as closed. A foreign version, a
  // missing capability and a 500 all leave the gate unverified, which has its own wording.
  const SHUT: [string, Answer, "closed" | "unverified"][] = [
    ["closed", gates(false), "closed"],
    ["open under another version", gates(true, "v2"), "unverified"],
    ["missing", {}, "unverified"],
    ["not answering", status(500), "unverified"],
  ]

  describe.each([
    ["tolva", "活动同行", "重新检查开放状态"],
    ["vexo", "课程互助", "重新检查课程互助状态"],
  ] as const)("of %s", (source, name, checkAgain) => {
    const SHOWN = {
      closed: { label: `${name}暂未开放`, notice: `${name}当前已关闭新开启` },
      unverified: { label: `暂不能开启${name}`, notice: `无法确认${name}是否开放` },
    }

    test.each(SHUT)("%s: preview and pause work, activation only once it opens", async (_, gate, shown) => {
      // The first preview is answered as active, so that there is a search to pause.
      await open(source, { [GATES]: gate, [WRITE]: inTurn(answering(ACTIVE), answering()) })
      await press(PAUSE)
      expect(screen.getByText(new RegExp(SHOWN[shown].notice))).toBeTruthy()
      await press(SHOWN[shown].label)
      // Pressing the shut button sent nothing, or a third mode would stand here.
      expect(modes()).toEqual(["preview", "pause"])

      // Holding the answer keeps the new gate read in flight, so the disabled button can be seen
      // before the gate opens.
      const held = heldAnswer()
      fakeService.answer({ [GATES]: held })
      await press(checkAgain)
      expect(screen.getByLabelText(`正在确认${name}是否开放…`)).toBeDisabled()
      held.release(gates(true))
      await pass(0)
      await activate(source)
      expect(screen.getByText("已开启 · 正在匹配")).toBeTruthy()
    })
  })

  // The columns are source, status, error code, text shown, button label after choosing the item
  // again, and number of gate reads. A disabled code shuts the button without a second read, while
  // a lost safety confirmation reads the gate again and asks anew. "constructor" must not match an
  // inherited property, and the number 7 is no code, so both fall back to the status.
  test.each([
    ["tolva", 403, "matrix_event_companion_disabled", /^活动同行已暂停开放/, "活动同行暂未开放", 1],
    ["tolva", 400, "adult_safety_confirmation_required", /^安全确认已失效/, "确认已满 18 周岁后开启", 2],
    ["vexo", 403, "matrix_course_relay_disabled", /^课程互助已暂停开放/, "课程互助暂未开放", 1],
    ["tolva", 403, "gala_ticket_required", /点亮自己的名字/, ACTIVATE.tolva, 1],
    ["tolva", 409, "activity_companion_not_verified", /还没完成本轮核验/, ACTIVATE.tolva, 1],
    ["tolva", 404, "item_not_found", /^这条活动线索尚未同步/, ACTIVATE.tolva, 1],
    ["vexo", 403, "constructor", /^登录状态已失效/, ACTIVATE.vexo, 1],
    ["vexo", 500, 7, /^这次接力没有建立/, ACTIVATE.vexo, 1],
  ] as const)(
    "a %s activation refused with %d %s",
    async (source, code, error, text, labelAfter, gateReads) => {
      await open(source, {
        [WRITE]: inTurn(answering(), status(code, { error }), answering()),
        [OPTIONS]: { options: [option(ITEMS[source], "渡船")] },
      })
      await activate(source)
      expect(screen.getByText(text)).toBeTruthy()

      await press("返回重选")
      await press(source === "tolva" ? "找人一起去" : "找正在学的人")
      await press(source === "tolva" ? "围绕这场活动找人: 渡船" : "用这门课找人: 渡船")
      expect(screen.getByLabelText(labelAfter)).toBeTruthy()
      expect(fakeService.requests(GATES)).toHaveLength(gateReads)
      // The last preview comes from choosing the item again: these refusals are final answers and
      // are not looked up.
      expect(modes()).toEqual(["preview", "activate", "preview"])
    },
  )

  test.each([
    ["has begun, though its answer was lost", answering(ACTIVE), /^已开启 · 正在匹配/],
    ["has not", answering(), /^这次接力没有建立/],
  ])("after a lost connection the sheet tells whether the search %s", async (_, preview, text) => {
    // The third answer serves the preview that sendRelay makes to find out what became of the lost
    // activation. An active one counts as success, an inactive one leaves the failure standing.
    await open("vexo", { [WRITE]: inTurn(answering(), lostConnection, preview) })
    await activate("vexo")
    expect(screen.getByText(text)).toBeTruthy()
    expect(modes()).toEqual(["preview", "activate", "preview"])
  })

  test("a pause whose answer was lost shows as made", async () => {
    // The 504 leaves the pause in doubt. The preview that follows finds nobody visible, which is
    // what a pause should lead to, so it is shown as paused.
    await open("vexo", { [WRITE]: inTurn(answering(ACTIVE), status(504), answering()) })
    await press(PAUSE)
    expect(screen.getByText("已暂停 · 不再匹配")).toBeTruthy()
    expect(modes()).toEqual(["preview", "pause", "preview"])
  })

  test("a failed read closes the course relay only until the next reader asks", async () => {
    // The first reader gets the 400 and shows "false"; the remounted one reads again and gets the
    // open gate.
    await renderScreen(<Readers />, { answers: { [GATES]: inTurn(status(400), gates(true)) } })
    await pass(5_000)
    expect(screen.getByText("false")).toBeTruthy()
    await press("next")
    expect(screen.getByText("true")).toBeTruthy()
  })
})

test("the 18+ confirmation is needed once, and only activations carry it", async () => {
  await open("tolva")
  await press("确认已满 18 周岁后开启")
  await activate("tolva")
  expect(screen.queryByLabelText(ADULT)).toBeNull()
  await press(PAUSE)
  // Pressed without the 18+ row, which is gone by now, yet the request must carry the confirmation
  // again.
  await press(ACTIVATE.tolva)
  const confirmation = { policyVersion: "matrix_event_companion_safety_v1", age18: true }
  expect(fakeService.bodies(WRITE).map((body) => [body.mode, body.safetyConfirmation])).toEqual([
    ["preview", undefined],
    ["activate", confirmation],
    ["pause", undefined],
    ["activate", confirmation],
  ])
})

test("hand-offs are held by course and goal, and all keep the way back", async () => {
  const arrived = newCourseRelayHandoff({ itemId: ITEMS.vexo, goal: "study_together" })
  const courseHandoff = { ...arrived, returnUrl: `${DEFAULT_VEXO_RETURN_URL}?plan=7` }
  const options = [option(ITEMS.vexo, "经济学"), option("vexo:course:law", "商法")]
  // "go_together" is no goal of vexo, so it is ignored and the first preview goes out for
  // "study_together", the goal of the arriving hand-off.
  await open("vexo", { [OPTIONS]: { options } }, { courseHandoff, initialGoal: "go_together" })
  for (const [goal, course] of [
    ["问修过的人", "经济学"],
    ["找正在学的人", "商法"],
    ["找正在学的人", "经济学"],
  ] as const) {
    await press("换一个目的或共同线索")
    await press(goal)
    await press(`用这门课找人: ${course}`)
  }
  const sent = fakeService.bodies(WRITE)
  // The economics course with "study_together" comes first and last and gets the arriving hand-off
  // both times. Another goal or another course in between gets one of its own.
  expect(sent.map(({ handoff }) => handoff.id === arrived.id)).toEqual([true, false, false, true])
  for (const { itemId, goal, handoff } of sent) {
    expect(handoff).toMatchObject({ entity: itemId, intent: goal, returnUrl: courseHandoff.returnUrl })
  }
  // Going back to choose again reuses the options already read.
  expect(fakeService.requests(OPTIONS)).toHaveLength(1)
})

test("failed options stay failed after a goal is chosen, until going back loads them", async () => {
  await open("tolva", { [OPTIONS]: lostConnection }, { initialOption: null })
  await press("找人一起去")
  expect(screen.getByText("共同线索读取失败，请稍后重试。")).toBeTruthy()
  expect(screen.queryByText(/当前没有可用的真实线索/)).toBeNull()

  // Five readable options and one whose id is a number: the bad entry is dropped without spoiling
  // the list. Three are shown at first, which leaves the two that the button offers.
  const options = [...["a", "b", "c", "d", "e"].map((id) => option(`tolva:activity:${id}`)), { itemId: 7 }]
  fakeService.answer({ [OPTIONS]: { options } })
  await press("返回重选目的")
  await press("找人一起去")
  expect(screen.getAllByText("目录候选")).toHaveLength(3)
  await press("再看 2 条线索")
  expect(screen.getAllByText("目录候选")).toHaveLength(5)
})

test("an item's page opens only when it is a web address", async () => {
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true)
  const withPage = (canonicalUrl: string) => answering({ item: { id: ITEMS.tolva, canonicalUrl } })
  // The preview carries a script address, which must give no link. The activation carries a web
  // address, which is opened in normalized form, with a lower-case host and a closing slash.
  await open("tolva", { [WRITE]: inTurn(withPage("javascript:alert(1)"), withPage("https://Hall.example")) })
  expect(screen.queryByText(/原页面/)).toBeNull()
  await activate("tolva")
  await press("打开 Tolva.|渚 原页面")
  expect(openURL).toHaveBeenLastCalledWith("https://hall.example/")
})

// Without a relay id the press leads nowhere: the address stays at the root and no opening is
// reported.
test.each([
  ["relay-1", /^\/profile\/xu\?.*relayIntentId=relay-1/],
  [null, /^\/$/],
])("with the relay id %s, a candidate leads to %s", async (id, address) => {
  const candidates = [{ id: "xu", name: "许念安" }]
  const app = await open("tolva", { [WRITE]: answering({ ...ACTIVE, relay: { id }, candidates }) })
  await press("查看候选 许念安")
  expect(app.address()).toMatch(address)
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  expect(sent.filter(({ event }) => event === "context_relay_candidate_open")).toHaveLength(id ? 1 : 0)
})

test("a stay is abandoned once unless it activated, and a late answer says nothing", async () => {
  await open("vexo")
  // Drops the events of opening the sheet, so the next call shows only what activating and closing
  // add.
  await tracked()
  await activate("vexo")
  await press("关闭")
  expect(await tracked()).toEqual(["activate_ok"])

  const late = heldAnswer()
  await open("tolva", { [WRITE]: inTurn(status(502), late) })
  // Changing the language restarts the steps and sends a second preview, the held one. The session
  // lasts as long as the sheet, so no second "sheet_open" is expected.
  act(() => setLocale("en"))
  await pass(0)
  await press("Close")
  // Fails after the sheet has closed, so it may add neither a message nor another "preview_error".
  late.release(status(500))
  await pass(0)
  expect(modes()).toEqual(["preview", "preview"])
  expect(screen.queryByText(/was not created/)).toBeNull()
  expect(await tracked()).toEqual(["sheet_open", "go_together", "preview_error server", "abandon"])
})

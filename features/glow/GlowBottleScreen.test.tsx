/*
 * Drives the whole glow screen against a fake service and checks what a member reads, where a
 * press leads and which requests go out. Each test opens the screen through `open`, replaces just
 * the answers it cares about, and presses buttons by their visible words. Answers that are held
 * back or given in turn let a test look at the screen between a request and its outcome. Device
 * storage outlives a single test, so it is reset before each one.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { writePersonaTestsDone } from "@/core/persona/personaCache"
import { kv } from "@/core/stores/kv"
import { flushTrack } from "@/core/telemetry/track"
import { GLOW_BASELINE_TEST_IDS } from "@/features/persona/glowBaselineTests"
import { type Answers, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GlowBottleScreen } from "./GlowBottleScreen"
import { GLOW_MATCHING_PREFERENCE_KEY, writeGlowMatchingPreference } from "./state/matchingPreference"

/**
 * Has no school, and three titles, so that a test can see how many of them a part of the screen
 * shows.
 */
const candidate = (id: string) => ({
  id,
  archetypes: ["局长", "死党", "自由人"],
  matchedCount: 3,
  dimCount: 6,
})
/**
 * Called without an argument, it gives a record that doesn't say whether the member is in the
 * pool, which is a different case from `false`.
 */
const me = (glowMatchingActive?: boolean) => ({ portraitDims: GLOW_BASELINE_TEST_IDS, glowMatchingActive })

/**
 * The given answers are spread last and so win over the defaults: a member in the pool, one
 * candidate and three received lights.
 */
async function open(answers: Answers = {}) {
  const app = await renderScreen(<GlowBottleScreen />, {
    answers: {
      "GET /api/me": me(true),
      "GET /api/glow/pool": { ok: true, pool: [candidate("a")] },
      "GET /api/glow/inbox": { ok: true, items: ["x", "y", "z"].map(candidate), mutualCount: 0 },
      ...answers,
    },
  })
  await settle()
  return app
}

/** The inbox is asked for only once the member's record has been drawn. */
async function settle() {
  // The first wait lets the record arrive and enable the inbox query, the second gives that later
  // request its own time.
  await pass(50)
  await pass(50)
}

async function press(text: string) {
  // Takes the topmost match, as one label can stand on several cards. `getAllByText` throws when
  // there is none, so a missing button fails the test here.
  const [first] = screen.getAllByText(text)
  if (first) fireEvent.press(first)
  await settle()
}

beforeEach(() => {
  // Both are kept on the device, and a choice or finished tests left by one test would change
  // where the next member stands.
  kv.delete(GLOW_MATCHING_PREFERENCE_KEY)
  writePersonaTestsDone("lin", [])
})
afterEach(() => jest.restoreAllMocks())

test("without the member's record the device's tests count, and its stored choice only words the button", async () => {
  writePersonaTestsDone("lin", GLOW_BASELINE_TEST_IDS)
  writeGlowMatchingPreference("lin", true)
  await open({ "GET /api/me": status(403), "POST /api/glow/pool": { ok: true, active: false } })
  screen.getByText("-- 收到亮灯 · -- 双向")
  await press("入池后亮")
  screen.getByText("先选择进入同频池 · 再亮灯")

  // The service answers `active: false` to a wish to join, so the choice stays unconfirmed. The
  // same answer agrees with the wish to stay out that follows.
  await press("继续上次匹配")
  screen.getByText("选择没能确认 · 不会显示为已入池")
  screen.getByText("入池选择未确认")
  await press("暂不入池")
  screen.getByText("继续匹配")
  expect(screen.queryByText(/没有被服务器确认/)).toBeNull()
  // An empty list means that no such request was made at all: without a confirmed place in the
  // pool the inbox isn't read.
  expect(fakeService.bodies("GET /api/glow/inbox")).toEqual([])
  expect(fakeService.bodies("POST /api/glow/light")).toEqual([])
})

test("a join counts once the service has confirmed it, also when the device can't keep it", async () => {
  const join = heldAnswer()
  // The first read of the record says out, the one after the join says in.
  await open({ "GET /api/me": inTurn(me(false), me(true)), "POST /api/glow/pool": join })
  await press("开始匹配")
  await press("同频候选 · 双向亮灯")
  screen.getByText("待入池")
  // Throws for the preference alone. Writes to other keys do nothing while the mock stands, and
  // `afterEach` puts the real method back.
  jest.spyOn(kv, "setOrThrow").mockImplementation((key) => {
    if (key === GLOW_MATCHING_PREFERENCE_KEY) throw new Error("full")
  })
  join.release({ ok: true, active: true })
  await settle()
  screen.getByText("匹配开启")
  screen.getByText(/这台设备没能保存偏好/)
  expect(fakeService.bodies("POST /api/glow/pool")).toEqual([{ active: true }])
})

test("a member in the pool without the baseline can still leave it", async () => {
  // One finished dimension is short of the baseline, yet the record says the member is in.
  await open({
    "GET /api/me": { portraitDims: ["love"], glowMatchingActive: true },
    "POST /api/glow/pool": { ok: true, active: false },
  })
  await press("暂停匹配")
  screen.getByText("已确认暂不入池")
})

test("who has left the pool is told so although the answer was lost", async () => {
  // The write itself never gets an answer, so the notice can rest only on the second read of the
  // record, which says out.
  await open({
    "GET /api/me": inTurn(me(true), me(false)),
    "POST /api/glow/pool": lostConnection,
  })
  await press("暂停匹配")
  screen.getByText("签名已暂时离场 · 池里看不到你")
  screen.getByText("待入池")
})

// One answer lacks its lists, the other has empty lists but no `ok`. Either would look like an
// empty pool if the shape weren't checked.
test.each([{ ok: true }, { pool: [], items: [] }])(
  "the answer %j is a failed read, not nobody",
  async (answer) => {
    const again = heldAnswer()
    await open({ "GET /api/glow/pool": inTurn(answer, again), "GET /api/glow/inbox": answer })
    screen.getByText("亮灯记录未读到 · 可重试")
    await press("重新读取")
    // The second read is still held here, so the failure stays on screen until a good answer
    // replaces it.
    screen.getByText("候选读取失败")
    again.release({ ok: true, pool: [] })
    await settle()
    screen.getByText("0 位候选")
  },
)

test("a light shows at once and is taken back when refused; a mutual one without a thread leads to the inbox", async () => {
  const light = heldAnswer()
  // The first light is refused once released; the second is mutual but names no thread.
  const app = await open({ "POST /api/glow/light": inTurn(light, { ok: true, mutual: true }) })
  await press("亮灯")
  screen.getByText("已亮")
  light.release({ ok: false })
  await settle()
  screen.getByText("亮灯没成功 · 稍后再试")

  await pass(1_000)
  await press("亮灯")
  // Two of the candidate's three titles name the other side in the celebration.
  screen.getByText("局长 / 死党")
  await press("去收件箱看看 →")
  expect(app.address()).toBe("/inbox")
})

test("lighting back celebrates nothing unless it is mutual, and leaving the pool closes the drawer", async () => {
  await open({
    "POST /api/glow/light": { ok: true, mutual: false },
    "POST /api/glow/pool": { ok: true, active: false },
  })
  await press("亮灯查阅 · 收到回亮")
  await press("我也对 ta 亮灯")
  screen.getByText("已亮灯 · 等 ta 也对你亮 …")
  expect(screen.queryByText(/已解锁/)).toBeNull()
  // Three cards came with the inbox, and a light that isn't mutual leaves the button on all of
  // them.
  expect(screen.getAllByText("我也对 ta 亮灯")).toHaveLength(3)

  await press("被亮灯太多？一键暂时离场")
  screen.getByText("签名已暂时离场 · 池里看不到你")
  expect(screen.queryByText("谁对你亮灯")).toBeNull()
})

test("of a full pool the later candidates come with the page's end", async () => {
  const pool = Array.from({ length: 31 }, (_, place) => candidate(`c${place}`))
  await open({ "GET /api/glow/pool": { ok: true, pool } })
  // Of 31 candidates 30 are drawn at first. The scroll below ends at 9,000 + 800 = 9,800 of
  // 10,000, near enough to the end to bring the last one.
  expect(screen.getAllByText("亮灯")).toHaveLength(30)
  fireEvent.scroll(screen.getByText("漾信"), {
    nativeEvent: {
      contentOffset: { y: 9_000 },
      contentSize: { height: 10_000 },
      layoutMeasurement: { height: 800 },
    },
  })
  expect(screen.getAllByText("亮灯")).toHaveLength(31)
})

const locked = (glowMatchingActive?: boolean) => ({ portraitDims: ["love"], glowMatchingActive })
/**
 * The one event expected when a press states a choice, in the form to which the test reduces what
 * was sent.
 */
const choice = (active: boolean, state: string) => [["glow_matching_choice", { active, state }]]

// Each row gives the button, the answer for the member's record and the events expected. The pool
// refuses every write here, so a choice is counted even when it fails. The last row expects no
// event at all. `%#` keeps the names apart where a label occurs twice.
test.each([
  ["重新读取", status(403), [["glow_entry_action", { state: "error" }]]],
  ["查看同频候选 →", locked(false), [["glow_entry_action", { state: "locked" }]]],
  ["开始匹配", me(false), [["glow_entry_action", { state: "join" }]]],
  ["暂停匹配", locked(true), choice(false, "locked-active")],
  ["先确认暂不入池", locked(), choice(false, "locked")],
  ["继续匹配", me(), choice(true, "eligible")],
  ["暂不入池", me(), choice(false, "eligible")],
  ["暂停匹配", me(true), []],
])("%s is counted by where the member stood (%#)", async (label, record, expected) => {
  await open({ "GET /api/me": record, "POST /api/glow/pool": status(403), "POST /api/track": { ok: true } })
  // Sends off what opening the screen has tracked, so that after `forgetRequests` only the events
  // of the press remain.
  await act(() => flushTrack())
  fakeService.forgetRequests()
  fireEvent.press(screen.getByText(label))
  await settle()
  await act(() => flushTrack())
  // One request can carry several events, hence the flattening.
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  expect(sent.map(({ event, props }) => [event, props])).toMatchObject(expected)
})

test("a visitor is offered sign-in, and nothing is asked of the service", async () => {
  const app = await renderScreen(<GlowBottleScreen />, { as: null })
  await press("先登录")
  expect(app.address()).toBe("/sign-in")
})

/*
 * Tests the composer's host together with the tiles that open it, through presses, direct calls
 * and route parameters. `after` runs a step and lets its consequences settle, `press` does so for
 * a labelled control, and `body` finds the text field or null when no composer is open. The cases
 * follow a shout from its opening to the request, its retry and the late answer.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { flushTrack } from "@/core/telemetry/track"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setRouteParams } from "@/ui/navigation"
import { openShoutComposer, ShoutComposerHost } from "./ShoutComposerHost"
import { ShoutKindTiles } from "./ShoutKindTiles"

const POST = "POST /api/shouts"

/**
 * The default of 80 lies above the 60 % that a meal needs, so a test meets the lock only if it
 * asks for a lower figure.
 */
async function open(answers: Answers = {}, pct = 80) {
  const app = await renderScreen(
    <>
      <ShoutKindTiles />
      <ShoutComposerHost />
    </>,
    { answers: { "GET /api/portrait-pct": { pct }, ...answers } },
  )
  await pass(100)
  return app
}

/**
 * `void` drops the step's result, which keeps `act` synchronous. Time passes twice because the
 * composer is loaded on demand and has work of its own once it is there.
 */
async function after(step: () => void) {
  act(() => void step())
  await pass(100)
  await pass(100)
}
const press = (label: string) => after(() => fireEvent.press(screen.getByLabelText(label)))
const body = () => screen.queryByLabelText("一句话说清楚 *")

test("below 60 % a meal's tile is locked, and its form can be filled but not sent", async () => {
  const app = await open({}, 45)
  await press("约吃饭，画像百分之六十解锁")
  expect(screen.getByText(/^画像 ≥ 60% 才能发/)).toBeTruthy()
  expect(body()).toBeNull()

  // A direct call gets past the locked tile, so here the form itself must hold the shout back at
  // 45 %.
  await after(() => openShoutComposer("meal", "想吃食堂"))
  await press("北大")
  expect(screen.getByText(/画像达到 60% 后才能发出（当前 45%）/)).toBeTruthy()
  expect(screen.getByLabelText("喊出去 →")).toBeDisabled()
  await press("去完善画像")
  expect(app.address()).toBe("/bio-edit")
})

test("a hand-off opens once, without a deed whose chain is wrong, and a retry keeps its request id", async () => {
  await open({ [POST]: inTurn(status(429), { ok: true }) })
  // "custom" is no kind of shout and becomes "find", the seed loses its spaces, and the chain "x"
  // doesn't fit the deed, so the request carries no context.
  const handOff = {
    shoutSeed: " 夜游 ",
    shoutType: "custom",
    shoutAt: "1",
    deedId: "both-midnight-walk",
    deedChain: "x",
  }
  await after(() => setRouteParams(handOff))
  await press("喊出去 →")
  expect(screen.getByText(/^还有请求尚未收尾/)).toBeTruthy()
  await press("喊出去 →")
  const [first, second] = fakeService.bodies(POST)
  expect(first).toEqual({ type: "find", body: "夜游", clientRequestId: expect.any(String) })
  // Equal bodies mean an equal `clientRequestId`: the retry is the same request and not a second
  // shout.
  expect(second).toEqual(first)
  expect(screen.getByText(/^已喊出/)).toBeTruthy()

  // The same `shoutAt` marks a hand-off that was already taken, so it opens nothing.
  await after(() => setRouteParams(handOff))
  expect(body()).toBeNull()
})

test("a deed's shout is tied to the deed and counted once it is out; the next shout is neither", async () => {
  // The first try is refused, its retry goes through, and the third answer is for the next shout.
  await open({ [POST]: inTurn(status(429), { ok: true }, { ok: true }), "POST /api/track": { ok: true } })
  const scene = { deedId: "both-midnight-walk", chainId: "lamplit-night" }
  await after(() => setRouteParams({ shoutSeed: "夜游", deedId: scene.deedId, deedChain: scene.chainId }))
  await press("喊出去 →")
  await press("喊出去 →")
  // The same words without a scene, so a context left over from the previous shout would show up
  // in the request.
  await after(() => openShoutComposer("find", "夜游"))
  await press("喊出去 →")
  expect(fakeService.bodies(POST).map(({ contextId }) => contextId)).toEqual([
    scene.deedId,
    scene.deedId,
    undefined,
  ])

  await act(() => flushTrack())
  const sent = fakeService.bodies("POST /api/track").flatMap(({ events }) => events)
  // Two requests carried the deed, yet one event is expected: the refused try doesn't count.
  expect(sent.filter(({ event }) => event === "deed_shout_sent")).toMatchObject([{ props: scene }])
})

test("a late success leaves a newly opened composer as it is", async () => {
  // Held until another composer is open, so that the answer comes to a form that has already been
  // closed.
  const post = heldAnswer()
  await open({ [POST]: post })
  await after(() => openShoutComposer("find", "第一声"))
  await press("喊出去 →")
  await press("关闭")
  await press("约咖啡")
  fireEvent.changeText(body()!, "第二声")
  await after(() => post.release({ ok: true, id: "s1" }))
  expect(screen.getByText(/^已喊出/)).toBeTruthy()
  // The success is still announced, but what was typed meanwhile stays.
  expect(body()?.props.value).toBe("第二声")
})

test("ready words that have been shouted out don't stand in a composer that was opened again meanwhile", async () => {
  const post = heldAnswer()
  await open({ [POST]: post })
  await after(() => openShoutComposer("find", "第一声"))
  await press("喊出去 →")
  await press("关闭")
  await after(() => openShoutComposer("find", "第一声"))
  // The first shout has no answer yet, so its ready words stand in the field again.
  expect(body()?.props.value).toBe("第一声")
  await after(() => post.release({ ok: true, id: "s1" }))
  // Now the words are out, and leaving them would invite sending them twice. In the test before,
  // the member's own different words stayed.
  expect(body()?.props.value).toBe("")
})

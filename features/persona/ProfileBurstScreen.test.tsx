/*
 * Runs the whole persona screen against a fake service, from the first question to the stored and
 * posted result. `open` empties the cache and renders, `answerAll` stops inside the pause after
 * the last answer, and each case then decides what happens in that pause. That moment matters
 * most, because a result must survive the screen closing but not a change of member or of test.
 * The recap cases check what is shown before and after the service answers.
 */
import { act, fireEvent, screen } from "expo-router/testing-library"
import { useState } from "react"
import {
  PERSONA_LOCAL_CACHE_KEYS,
  personaDimsForFlush,
  readPersonaTestsDone,
} from "@/core/persona/personaCache"
import { kv } from "@/core/stores/kv"
import { type Answer, fakeService, heldAnswer, signInAs } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { canGoBack } from "@/ui/navigation"
import { type ProfileBurstParams, ProfileBurstScreen } from "./ProfileBurstScreen"
import { TESTS } from "./personaTests"
import { readStoredResult } from "./result/storedResults"

const [SOCIAL] = TESTS
/**
 * Must outlast the pause after an answer, since the next question's options are looked up as soon
 * as it has passed.
 */
const PAUSE_MS = 1_300

let showInstead: (params: ProfileBurstParams | null) => void

/** The screen, until a test closes it or changes its address. */
function Changing(first: ProfileBurstParams) {
  const [params, setParams] = useState<ProfileBurstParams | null>(first)
  // Wrapped in `act` so that the change and its clean-ups have run before the test goes on.
  showInstead = (next) => act(() => setParams(next))
  return params && <ProfileBurstScreen {...params} />
}

async function open(params: ProfileBurstParams, me: Answer = {}) {
  // Has to come before the render: the cases read these keys back to tell whether a result was
  // stored.
  for (const key of Object.values(PERSONA_LOCAL_CACHE_KEYS)) kv.delete(key)
  const app = await renderScreen(<Changing {...params} />, {
    answers: {
      "GET /api/me": me,
      "GET /api/me/invite-code": { code: "AB12CD", ownerId: "lin" },
      "POST /api/portrait/dim": { ok: true },
      "POST /api/probe/burst": { ok: true },
    },
  })
  // The screen shows only its loading state for the first 64 ms.
  await pass(100)
  return app
}

/** Picks the second option of every question, and stops in the last pause. */
async function answerAll() {
  for (const [step, { opts }] of SOCIAL.probes.entries()) {
    if (step > 0) await pass(PAUSE_MS)
    fireEvent.press(screen.getByText(opts[1]!.t))
    // This press falls in the pause and must be ignored; the posted answers are expected to carry
    // `optionIndex` 1 throughout.
    fireEvent.press(screen.getByText(opts[2]!.t))
  }
}

test("an invited member's result shows the match, counts the service's tests too, and offers the next", async () => {
  const app = await open(
    { test: "love", cp: "connect", cpt: "织网者" },
    { portraitDims: ["dinner", "social"] },
  )
  // The link names `love`, yet it is the social questions that are expected, because `cp` is
  // present.
  await answerAll()
  await pass(PAUSE_MS)
  expect(screen.getByText("你 × 织网者 · 互补 · 92/100")).toBeTruthy()
  // Social is in the service's list and has just been finished here as well, but counts once:
  // dinner and social make 2, not 3.
  expect(screen.getByText(/^2 \/ 44 已点亮/)).toBeTruthy()
  expect(fakeService.bodies("POST /api/probe/burst")).toEqual([
    { answers: SOCIAL.probes.map(({ id }) => ({ probeId: id, optionIndex: 1 })) },
  ])
  fireEvent.press(screen.getByText("下一测 · 决策风格 →"))
  expect(app.address()).toBe("/profile-burst?test=2")
  // The way out of the next test must not end at this result.
  expect(canGoBack()).toBe(false)
})

test("leaving in the pause after the last answer still stores and posts the result", async () => {
  await open({ test: "0" })
  await answerAll()
  showInstead(null)
  await pass(PAUSE_MS)
  expect(readStoredResult("lin", "social")?.tags).toEqual(["内向驱动", "开放", "自省型", "事业锚"])
  expect(fakeService.bodies("POST /api/portrait/dim")).toEqual([{ dim: "social", key: "观星者" }])
  expect(personaDimsForFlush("lin")).toEqual([])
})

test.each([
  ["another member signs in", () => act(() => signInAs("xu"))],
  [
    "the screen closes and another member signs in",
    () => {
      // Closing alone does not cancel the result, as the case above shows, so the change of member
      // has to stop it even with no screen left.
      showInstead(null)
      return act(() => signInAs("xu"))
    },
  ],
  ["the address names another test", () => showInstead({ test: "dinner" })],
])("nothing is stored or posted when in the last pause %s", async (_, change) => {
  await open({ test: "0" })
  await answerAll()
  await change()
  await pass(PAUSE_MS)
  // Looks under both members and under no member, so a result filed under the wrong one fails too.
  expect(["lin", "xu", null].flatMap(readPersonaTestsDone)).toEqual([])
  expect(fakeService.bodies("POST /api/portrait/dim")).toEqual([])
  expect(fakeService.bodies("POST /api/probe/burst")).toEqual([])
})

test("a recap waits for the service's key, and says so when there is none", async () => {
  const me = heldAnswer()
  await open({ test: "dinner", view: "recap" }, me)
  expect(screen.getByText("正在同步你的上次结果。")).toBeTruthy()
  me.release({ portraitDims: ["dinner", "love"], portraitDimKeys: { dinner: "局长" } })
  await pass(100)
  expect(screen.getByText("局长 · 人格航图")).toBeTruthy()
  expect(screen.queryByText(/下一测/)).toBeNull()

  // The service lists `love` as done but sent no key for it, so there is no result to show.
  showInstead({ test: "love", view: "recap" })
  expect(screen.getByText("这台设备暂时没有取到上次结果。")).toBeTruthy()
})

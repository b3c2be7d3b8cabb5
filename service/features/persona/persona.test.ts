/*
 * Checks the stored test results and social answers, from made-up members and through the HTTP
 * service. Besides what is accepted, it makes sure that a refused request leaves earlier data as
 * it was.
 */
import { personaFromKey } from "@/features/persona/personaTests"
import { madeUpMembers } from "../../members"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

/**
 * Index 3 is the last option of the first question; index 4 is refused further down.
 */
const ANSWERS = ["weekend4h", "stranger", "env24", "pin"].map((probeId) => ({ probeId, optionIndex: 3 }))

test("every result of a made-up member is one that its test can give", () => {
  const results = madeUpMembers(0).flatMap(({ portraitDimKeys }) => Object.entries(portraitDimKeys))
  // Compared with an empty list so that a failure shows the results that do not fit.
  expect(results.filter(([dim, key]) => !personaFromKey(dim, key))).toEqual([])
})

test("a retest replaces one result and leaves the others; a visitor's is refused", async () => {
  const token = await signedIn()
  const result = { dim: "love", key: "guard" }
  expect((await send("POST", "/api/portrait/dim", result)).status).toBe(401)
  expect((await send("POST", "/api/portrait/dim", { dim: "love" }, token)).status).toBe(400)
  await send("POST", "/api/portrait/dim", result, token)
  const me = await send("GET", "/api/me", undefined, token)
  // The other result was there before and has to survive the change.
  expect(me.body.portraitDimKeys).toMatchObject({ love: "guard", chrono: "lark" })
})

test("the social test's answers are kept only when each question has one of its options", async () => {
  const token = await signedIn()
  const post = async (answers: unknown) => (await send("POST", "/api/probe/burst", { answers }, token)).status
  expect(await post(ANSWERS)).toBe(200)

  const rest = ANSWERS.slice(1)
  // In turn: one answer too few, the right number but one question answered twice and another not
  // at all, and an option that does not exist.
  for (const first of [[], [rest[0]], [{ probeId: "weekend4h", optionIndex: 4 }]]) {
    expect(await post([...first, ...rest])).toBe(400)
  }
  // Still the first answers, untouched by the three refusals.
  const exported = await send("GET", "/api/me/export", undefined, token)
  expect(exported.body.socialTestAnswers).toEqual(ANSWERS)
})

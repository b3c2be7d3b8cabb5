/*
 * Renders the landing page against a fake service and checks which counts are visible after good,
 * bad, missing and late answers.
 */
import { screen } from "@testing-library/react-native"
import { heldAnswer, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Landing } from "./Landing"

/**
 * Shown whenever an answer is not usable, with the Chinese units.
 */
const FLOORS = ["347 位", "86 局", "124 瓶"]
/**
 * Each count lies above its floor, so seeing a floor proves that the answer was not used.
 */
const BUSY = { stats: { active: 1200, meetups: 90, bottles: 130 }, peek: [] }

const LANDING = <Landing onEnter={() => {}} />

function expectCounts(counts: string[]) {
  for (const count of counts) expect(screen.getByText(count)).toBeVisible()
}

// In the second case each count fails differently: "999" is a string, 12 is below 86, and 124.5 is
// not whole.
test.each([
  ["higher counts", BUSY, ["1200 位", "90 局", "130 瓶"]],
  ["low and odd counts", { stats: { active: "999", meetups: 12, bottles: 124.5 }, peek: [] }, FLOORS],
  ["an answer without its list", { stats: BUSY.stats }, FLOORS],
  ["a failure with a good body", status(503, BUSY), FLOORS],
  ["no network", lostConnection, FLOORS],
])("the counts after %s", async (_case, answer, counts) => {
  await renderScreen(LANDING, { as: null, answers: { "GET /api/landing": answer } })
  await pass(100)
  expectCounts(counts)
})

test("the floors stand before any answer, and an answer after the time limit changes nothing", async () => {
  const late = heldAnswer()
  await renderScreen(LANDING, { as: null, answers: { "GET /api/landing": late } })
  await pass(50)
  expectCounts(FLOORS)
  await pass(3_500)
  // A good answer on purpose: only its lateness can keep the floors in place.
  late.release(BUSY)
  await pass(100)
  expectCounts(FLOORS)
})

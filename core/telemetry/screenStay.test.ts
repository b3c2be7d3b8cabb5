/*
 * Plays stays on screens with a fake clock and a hand-set app state, then reads back what the fake
 * service received. Both tests use the app's one outbox and the module's memory of an earlier
 * screen view, so their order matters: the first test gets the direct view, the second already an
 * internal one.
 */
import { fakeService } from "@/testing/fakeService"
import { nativeUserActivity } from "../activity/userActivity"
import { beginScreenStay } from "./screenStay"
import { discardTrackOutboxForAccountDeletion, flushTrack } from "./track"

type Sent = { event: string; props: Record<string, unknown> }

const sent = (): Sent[] => fakeService.bodies("/api/track").flatMap(({ events }) => events)

beforeEach(async () => {
  jest.useFakeTimers({ now: Date.now() })
  await discardTrackOutboxForAccountDeletion()
  nativeUserActivity.setAppState("active")
  nativeUserActivity.markActivity()
})
afterEach(() => jest.useRealTimers())

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1_000)
const touch = () => nativeUserActivity.markActivity()

async function reports(): Promise<unknown[]> {
  await pass(5)
  await flushTrack()
  // Views are shown by their entry source, the other events by their seconds.
  return sent().map(({ event, props }) => [event, props.entrySource ?? props.activeSeconds])
}

test("a screen reports its use in portions, and the first one where the visit began", async () => {
  const leave = beginScreenStay("/profile/u-1")
  await pass(20)
  leave()
  beginScreenStay("/profile/u-2")()
  expect(await reports()).toEqual([
    ["screen_view", "direct"],
    ["screen_active", 15],
    ["screen_active", 5],
    ["screen_exit", 20],
    ["screen_view", "internal"],
    ["screen_exit", 0],
  ])
  expect(sent().every(({ props }) => props.screen === "profile/:id")).toBe(true)
  expect(sent()[3]!.props.activeBucket).toBe("10_29s")
})

test("only use counts: not half a minute after the last touch, nor the time in the background", async () => {
  const leave = beginScreenStay("/chat")
  await pass(60)
  touch()
  await pass(4)
  nativeUserActivity.setAppState("background")
  await pass(100)
  nativeUserActivity.setAppState("active")
  await pass(6)
  leave()
  // The touch before the test gives 30 seconds, as two portions. The 4 seconds before the
  // background and the 6 after it make the last 10, so an unreported remainder outlives the pause.
  expect(await reports()).toEqual([
    ["screen_view", "internal"],
    ["screen_active", 15],
    ["screen_active", 15],
    ["screen_active", 10],
    ["screen_exit", 40],
  ])
})

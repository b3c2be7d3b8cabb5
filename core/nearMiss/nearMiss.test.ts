/*
 * Runs the pings against a fake service, a fake clock and an app state that the tests move by
 * hand. A start goes through permission, place and request, and each of these waits is a moment at
 * which the run may end. The tests end it there and then look at two things: which requests
 * reached the service, and whether the member's stored wish for pings is still there.
 */
import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
} from "expo-location"
import { AppState, type AppStateStatus } from "react-native"
import { fakeService, signInAs } from "@/testing/fakeService"
import { session } from "../session/session"
import { kv } from "../stores/kv"
import { resumeNearMissIfEnabled, startNearMiss } from "./nearMiss"
import {
  clearNearMissPreferences,
  isNearMissEnabled,
  pauseNearMiss,
  setNearMissEnabled,
  stopNearMiss,
} from "./nearMissRun"

type Permission = Awaited<ReturnType<typeof getForegroundPermissionsAsync>>
type Place = Awaited<ReturnType<typeof getCurrentPositionAsync>>

const UNDECIDED = { status: "undetermined", granted: false } as Permission
const REFUSED = { status: "denied", granted: false } as Permission

let moveApp: (state: AppStateStatus) => void

const pings = () => fakeService.requests("/api/nearmiss/ping").map(({ token, body }) => ({ token, ...body }))
/**
 * Advancing by 0 leaves the clock where it is but lets waiting promises go on, which a ping needs
 * because `startNearMiss` returns without awaiting it.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)

beforeEach(async () => {
  jest.useFakeTimers()
  const listeners = new Set<(state: AppStateStatus) => void>()
  jest.spyOn(AppState, "addEventListener").mockImplementation((_type, listener) => {
    listeners.add(listener)
    return { remove: () => void listeners.delete(listener) } as ReturnType<typeof AppState.addEventListener>
  })
  moveApp = (state) => {
    // Set before the listeners are called, since a ping reads `AppState.currentState` and not the
    // state it is handed.
    AppState.currentState = state
    for (const listener of listeners) listener(state)
  }
  moveApp("active")
  fakeService.answer({ "POST /api/nearmiss/*": { ok: true } })
  await signInAs("lin")
  // The run and the stored wish outlive a test, so both are cleared here.
  stopNearMiss("lin")
})

test("a member's pings go out at once, every five minutes, and when the app comes back", async () => {
  expect(await startNearMiss("lin")).toBe("started")
  await pass(0)
  expect(pings()).toEqual([{ token: "token of lin", lat: 39.99, lng: 116.31 }])
  await pass(300_000)
  expect(pings()).toHaveLength(2)
  moveApp("background")
  // Three intervals go by. The timer still ticks in the background, but each ping returns before
  // it asks for a place.
  await pass(900_000)
  expect(pings()).toHaveLength(2)
  // The change of state sends this ping, with no wait for the next tick of the timer.
  moveApp("active")
  await pass(0)
  expect(pings()).toHaveLength(3)
})

// Pausing is the one ending here that keeps the wish, so that `resumeNearMissIfEnabled` can pick
// the pings up later.
test.each<[string, () => unknown, { isStillWanted: boolean }]>([
  ["the member switches them off", () => stopNearMiss("lin"), { isStillWanted: false }],
  ["the member signs out", () => session.signOut(), { isStillWanted: false }],
  ["another member signs in", () => signInAs("mei"), { isStillWanted: false }],
  ["the account is deleted", () => clearNearMissPreferences("lin"), { isStillWanted: false }],
  ["the screens are built afresh", pauseNearMiss, { isStillWanted: true }],
])(
  "the pings end when %s, also one whose place is still being found",
  async (_name, end, { isStillWanted }) => {
    let find = (_place: Place) => {}
    // Holds back the first place alone. The ping stays in the middle of its work until the test
    // calls `find`, after the run has ended.
    jest.mocked(getCurrentPositionAsync).mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          find = resolve
        }),
    )
    await startNearMiss("lin")
    await pass(0)
    await end()
    find({ coords: { latitude: 1, longitude: 1 } } as Place)
    // Two intervals, so a timer left running would show up as well as the late place.
    await pass(600_000)
    expect(pings()).toEqual([])
    expect(isNearMissEnabled("lin")).toBe(isStillWanted)
  },
)

test("a start that waits for its permission when the member leaves never happens", async () => {
  let allow = (_permission: Permission) => {}
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValueOnce(UNDECIDED)
  jest.mocked(requestForegroundPermissionsAsync).mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        allow = resolve
      }),
  )
  const start = startNearMiss("lin")
  await pass(0)
  await session.signOut()
  // The permission is granted after all, but the start checks its run and identity before it
  // stores the wish. Otherwise the yes would switch the pings on again for somebody who has left.
  allow({ granted: true } as Permission)
  expect(await start).toBe("stopped")
  await pass(300_000)
  expect(pings()).toEqual([])
  expect(isNearMissEnabled("lin")).toBe(false)
})

test("the pings can be switched off while the device's store is full", async () => {
  await startNearMiss("lin")
  // Only writes fail here. Switching off passes because it deletes the record and doesn't store
  // `false`.
  const write = jest.spyOn(kv, "setOrThrow").mockImplementation(() => {
    throw new Error("QuotaExceededError")
  })
  stopNearMiss("lin")
  write.mockRestore()
  expect(isNearMissEnabled("lin")).toBe(false)
})

test("a refusal switches the pings off, and only the member's own start asks", async () => {
  jest.mocked(getForegroundPermissionsAsync).mockResolvedValueOnce(UNDECIDED)
  // Cleared first, so that the count at the end covers this test alone.
  jest.mocked(requestForegroundPermissionsAsync).mockClear().mockResolvedValueOnce(REFUSED)
  expect(await startNearMiss("lin")).toBe("denied")

  // The refusal has deleted the wish, and without one a resume does nothing.
  setNearMissEnabled("lin", true)
  await resumeNearMissIfEnabled("lin")
  await pass(0)
  expect(pings()).toHaveLength(1)

  jest.mocked(getForegroundPermissionsAsync).mockResolvedValueOnce(REFUSED)
  // This start replaces the run before it learns of the refusal, so the earlier timer is gone too
  // and the count stays at one.
  await resumeNearMissIfEnabled("lin")
  expect(isNearMissEnabled("lin")).toBe(false)
  await pass(300_000)
  expect(pings()).toHaveLength(1)
  expect(requestForegroundPermissionsAsync).toHaveBeenCalledTimes(1)
  await expect(startNearMiss(" ")).rejects.toThrow("nearmiss_requires_authenticated_owner")
})

/*
 * Checks the record of use on its own, with times passed in by hand, and then the polling hook
 * that reads the app's shared record under a fake clock. The hook's tests move time forward to the
 * millisecond at which the member becomes idle, and count timers to show that none outlives its
 * use.
 */
import { act, renderHook } from "@testing-library/react-native"
import { useIdlePolling } from "./useIdlePolling"
import { createNativeUserActivityRegistry, nativeUserActivity } from "./userActivity"

// The hook's tests share one record, so its state is reset here. If it stayed "active" from the
// test before, setting "active" again would change nothing and leave an old time of use.
beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 })
  nativeUserActivity.setAppState("unknown")
})
afterEach(() => jest.useRealTimers())

test("touches wake the listeners once a second, a change of state at once", () => {
  const registry = createNativeUserActivityRegistry()
  const listener = jest.fn()
  const unsubscribe = registry.subscribe(listener)
  expect(registry.markActivity(0)).toBe(false)
  expect(registry.setAppState("active", 0)).toBe(true)
  expect(registry.setAppState("active", 5)).toBe(false)
  // Each touch is recorded, but only those at 1,000 and 2,000 are a full second after the last
  // notification.
  for (let at = 200; at <= 2_000; at += 200) expect(registry.markActivity(at)).toBe(true)
  expect(listener.mock.calls.map(([snapshot]) => snapshot.lastActivityAt)).toEqual([0, 1_000, 2_000])

  // Wakes nobody, only 100 ms after the last notification, yet the next snapshot must carry its
  // time.
  registry.markActivity(2_100)
  registry.setAppState("background", 2_200)
  expect(listener).toHaveBeenLastCalledWith({ appState: "background", lastActivityAt: 2_100 })
  registry.setAppState("active", 2_300)
  registry.markActivity(1_500) // The clock moved back.
  expect(listener).toHaveBeenLastCalledWith({ appState: "active", lastActivityAt: 1_500 })

  unsubscribe()
  registry.setAppState("background")
  // Three calls from the first stretch, then background, active and the touch at 1,500; the change
  // after unsubscribing adds none.
  expect(listener).toHaveBeenCalledTimes(6)
})

test("polling follows the member: active, idle, in the background and back", () => {
  const { result } = renderHook(() => useIdlePolling(8_000, { idleMs: 30_000, idleAfterMs: 60_000 }))
  expect(result.current).toBe(false) // Nothing is known of the app's state yet.
  act(() => void nativeUserActivity.setAppState("active"))
  expect(result.current).toBe(8_000)

  act(() => jest.advanceTimersByTime(500))
  nativeUserActivity.markActivity() // Too soon after the last notification to cause one.
  // The first timer fires 60,001 ms after the start, finds the touch at 500 and waits another 500
  // ms. At 60,500 the member has been idle for exactly 60,000 ms, which still counts as active.
  act(() => jest.advanceTimersByTime(60_000))
  expect(result.current).toBe(8_000)
  act(() => jest.advanceTimersByTime(1))
  expect(result.current).toBe(30_000)

  act(() => void nativeUserActivity.markActivity())
  expect(result.current).toBe(8_000)
  act(() => void nativeUserActivity.setAppState("background"))
  expect(result.current).toBe(false)
  // Ten minutes away would mean idle, but coming to the foreground counts as use.
  act(() => jest.advanceTimersByTime(600_000))
  act(() => void nativeUserActivity.setAppState("active"))
  expect(result.current).toBe(8_000)
})

test("a switched-off poll holds no timer", () => {
  nativeUserActivity.setAppState("active")
  nativeUserActivity.markActivity()
  const { result, rerender, unmount } = renderHook(
    ({ enabled }: { enabled: boolean }) => useIdlePolling(8_000, { enabled }),
    { initialProps: { enabled: true } },
  )
  expect(result.current).toBe(8_000)
  expect(jest.getTimerCount()).toBe(1)
  rerender({ enabled: false })
  expect(result.current).toBe(false)
  expect(jest.getTimerCount()).toBe(0)
  rerender({ enabled: true })
  unmount()
  expect(jest.getTimerCount()).toBe(0)
})

/*
 * Taps a two-step delete button at set moments on a fake clock and counts how often its action
 * runs.
 */
import { act, render, screen } from "@testing-library/react-native"
import { touch } from "@/testing/touch"
import { Button } from "./Button"
import { useSecondTap } from "./useSecondTap"

const deleted = jest.fn()

function DeleteButton() {
  const { isArmed, onPress } = useSecondTap(deleted, { armedMs: 5_000 })
  return <Button label={isArmed ? "再点一次确认" : "删除"} onPress={onPress} />
}

beforeAll(() => jest.useFakeTimers())

// The pause counts from the tap before, even an ignored one: at 1,200 the button has long been
// armed, but only 810 ms have passed since 390.
test.each([
  ["a slow double click", [0, 430], 0],
  ["four taps in a hurry", [0, 150, 300, 450], 0],
  ["taps that never pause for a second", [0, 390, 1_200, 1_900, 2_800], 0],
  ["a tap, and another once its words can have been read", [0, 1_100], 1],
  ["the same after some in a hurry", [0, 150, 300, 1_400], 1],
])("%s", (_what, times, count) => {
  deleted.mockClear()
  render(<DeleteButton />)
  act(() => jest.advanceTimersByTime(2_000))
  let now = 0
  for (const time of times) {
    // Times are counted from the first tap, so the clock moves by the difference.
    act(() => jest.advanceTimersByTime(time - now))
    now = time
    touch(screen.getByRole("button"))
  }
  expect(deleted).toHaveBeenCalledTimes(count)
})

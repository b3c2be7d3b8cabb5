/*
 * Checks which presses reach a control's action when the screen changes between two taps, or when
 * taps follow each other fast. Most tests render controls, let the clock run until they count as
 * seen, press one, change what is shown or wait, and press again; `pressed` lists the actions that
 * ran. Layout is faked through `boxes`, and time by Jest's timers, which also run the frames that
 * the press logic waits for. That logic keeps its state in its module, so it outlives a test and
 * has to age out before the next.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { View } from "react-native"
import { Pressable } from "./Pressable"
import { Rows } from "./Rows"

/**
 * Lies 20 px below `HERE`, so the held point is clamped to 300, 180, and the control counts as in
 * place while its box contains that.
 */
const PLACE = { pageX: 300, pageY: 200 }
/** Just beside the touch, which a control also takes. */
const HERE = { left: 280, right: 320, top: 140, bottom: 180 }
/**
 * Leaves out the held point 300, 180, so a control with this box counts as moved.
 */
const GONE = { left: 0, right: 0, top: 0, bottom: 0 }

/** Where each control stands, by its name. */
let boxes: Record<string, object> = {}
/**
 * One object per name, kept across renders, because two presses count as on the same control by
 * identity.
 */
const controls: Record<string, object> = {}
const pressed: string[] = []

function press(name: string, nativeEvent: object = PLACE) {
  // The box is looked up at each call, so a test can move a control after it was pressed. An
  // object put there beforehand is kept.
  controls[name] ??= { getBoundingClientRect: () => boxes[name] ?? GONE }
  fireEvent.press(screen.getByLabelText(name), { nativeEvent, currentTarget: controls[name] })
}

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

beforeAll(() => jest.useFakeTimers())
beforeEach(() => {
  // Nothing that an earlier test has pressed counts any more.
  pass(2_000)
  // Emptied in place, as the controls push to this very array.
  pressed.length = 0
  boxes = { first: HERE }
})

const control = (name: string, takesFastTaps = false) => (
  <Pressable
    key={name}
    aria-label={name}
    takesFastTaps={takesFastTaps}
    onPress={() => void pressed.push(name)}
  />
)

/**
 * "below" stands outside the list, so it stays mounted while the rows change.
 */
const page = (rows: string[]) => (
  <View>
    <Rows items={rows} keyOf={(name) => name}>
      {(name) => control(name)}
    </Rows>
    {control("below")}
  </View>
)

type Case = {
  /**
   * The rows that remain after the first tap.
   */
  left: string[]
  next?: string
  at?: object
  /**
   * 500 unless given: past the 400 ms for what has just come up, but short of the 1,000 ms for a
   * changed list, so it is the list's rule that can refuse the tap.
   */
  afterMs?: number
  firstIs?: object
  isScrolled?: boolean
}

test.each<[string, Case, boolean]>([
  ["the next row that slid there", { left: ["second"] }, false],
  ["what stood below the last row", { left: [], next: "below" }, false],
  ["the next row, once it can have been read", { left: ["second"], afterMs: 1_100 }, true],
  ["the next row elsewhere", { left: ["second"], at: { pageX: 300, pageY: 280 } }, true],
  ["the next row by a screen reader", { left: ["second"], at: {} }, true],
  ["the next row by the keyboard", { left: ["second"], at: { ...PLACE, detail: 0 } }, true],
  ["another control while the list stays", { left: ["first", "second"], afterMs: 500 }, true],
  ["a dialog above the first control", { left: ["first"], next: "below", firstIs: HERE }, true],
  [
    "what the member has scrolled there",
    { left: ["first"], next: "below", firstIs: HERE, isScrolled: true },
    true,
  ],
])(
  "a second tap on %s",
  (_what, { left, next = "second", at, afterMs = 500, firstIs = GONE, isScrolled }, counts) => {
    const { rerender } = render(page(["first", "second"]))
    pass(2_000)
    press("first")
    rerender(page(left))
    // Set before the clock moves on: a list change looks on the next frame whether the pressed
    // control has left its place.
    boxes.first = firstIs
    pass(afterMs)
    // After that frame, so the move counts as the member's scrolling and not as the list's doing.
    if (isScrolled) boxes.first = GONE
    press(next, at)
    expect(pressed).toEqual(counts ? ["first", next] : ["first"])
  },
)

/** By mouse, as the browser counts those in one place. */
const click = (detail: number, pageX = PLACE.pageX) => ({ ...PLACE, pageX, pointerType: "mouse", detail })

// The number is how many clicks are taken. A plain 1 in the same place passes at any speed. After
// a move of 3 px, or after a third click, the browser's count says nothing, and time decides: the
// last of four comes 150 ms after the one taken, less than 220, and is refused.
test.each([
  ["single clicks, however fast", [click(1), click(1), click(1)], 3],
  ["a double click", [click(1), click(2)], 1],
  ["a double click of a trembling hand", [click(1), click(1, 303)], 1],
  ["four clicks in a hurry", [click(1), click(2), click(3), click(1)], 1],
])("%s", (_what, clicks, count) => {
  render(control("first"))
  pass(2_000)
  for (const one of clicks) {
    press("first", one)
    pass(50)
  }
  expect(pressed).toHaveLength(count)
})

const AT_ONCE = 80
/**
 * Longer than the 400 ms by more than a frame, since sight counts from the frame after the render.
 */
const SEEN = 450

// In the last two rows the browser's count outweighs the time: a single click passes after 80 ms,
// and a second one is refused even after 450.
test.each([
  ["what has come up over the first control", ["first", "sheet"], "sheet", AT_ONCE, PLACE, false],
  ["the same once it was seen", ["first", "sheet"], "sheet", SEEN, PLACE, true],
  ["the same elsewhere", ["first", "sheet"], "sheet", AT_ONCE, { pageX: 100, pageY: 200 }, true],
  ["the same by the keyboard", ["first", "sheet"], "sheet", AT_ONCE, { ...PLACE, detail: 0 }, true],
  ["what the first control has uncovered by going", ["below"], "below", AT_ONCE, PLACE, false],
  ["the same once it was seen", ["below"], "below", SEEN, PLACE, true],
  ["a neighbour that was there all along", ["first", "below"], "below", AT_ONCE, PLACE, true],
  ["what has come up, by a single click", ["first", "sheet"], "sheet", AT_ONCE, click(1), true],
  ["what has come up, by the second of two clicks", ["first", "sheet"], "sheet", SEEN, click(2), false],
] as const)("after a tap, one on %s", (_what, shown, next, afterMs, at, counts) => {
  const { rerender } = render(<View>{["first", "below"].map((name) => control(name))}</View>)
  pass(2_000)
  press("first")
  // What answers slowly comes up long after the tap.
  pass(700)
  rerender(<View>{shown.map((name) => control(name))}</View>)
  pass(afterMs)
  press(next, at)
  expect(pressed).toEqual(counts ? ["first", next] : ["first"])
})

test("two hurried taps on a control are one, unless it is stepped through or has the keyboard", () => {
  render(
    <View>
      {control("open")}
      {control("zoom", true)}
    </View>,
  )
  pass(2_000)
  for (const name of ["open", "zoom"]) {
    press(name)
    pass(AT_ONCE)
    press(name)
    pass(SEEN)
  }
  // With `detail` 0 these count as keyboard presses, which are not compared with the press before,
  // so both run without a pause.
  press("open", { ...PLACE, detail: 0 })
  press("open", { ...PLACE, detail: 0 })
  expect(pressed).toEqual(["open", "zoom", "zoom", "open", "open"])
})

test("a control that now says something else takes no second tap for what it said", () => {
  render(control("delete"))
  pass(2_000)
  const button = { getBoundingClientRect: () => HERE, textContent: "删除" }
  controls.delete = button
  press("delete")
  button.textContent = "再点一次确认"
  // Enough for a second tap under the same words, which needs 220 ms, but not under changed ones,
  // which need 400.
  pass(300)
  press("delete")
  expect(pressed).toEqual(["delete"])
  pass(SEEN)
  press("delete")
  expect(pressed).toEqual(["delete", "delete"])
})

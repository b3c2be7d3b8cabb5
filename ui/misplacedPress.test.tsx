import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Pressable } from "./Pressable"
import { Rows } from "./Rows"

const PLACE = { pageX: 300, pageY: 200 }
/** Just beside the touch, which a control also takes. */
const HERE = { left: 280, right: 320, top: 140, bottom: 180 }
const GONE = { left: 0, right: 0, top: 0, bottom: 0 }

/** Where each control stands, by its name. */
let boxes: Record<string, object> = {}
const controls: Record<string, object> = {}
const pressed: string[] = []

function press(name: string, nativeEvent: object = PLACE) {
  controls[name] ??= { getBoundingClientRect: () => boxes[name] ?? GONE }
  fireEvent.press(screen.getByLabelText(name), { nativeEvent, currentTarget: controls[name] })
}

beforeAll(() => jest.useFakeTimers())

const page = (rows: string[]) => (
  <>
    <Rows items={rows} keyOf={(name) => name}>
      {(name) => <Pressable aria-label={name} onPress={() => pressed.push(name)} />}
    </Rows>
    <Pressable aria-label="below" onPress={() => pressed.push("below")} />
  </>
)

type Case = { left: string[]; next?: string; at?: object; afterMs?: number; firstIs?: object }

test.each<[string, Case, boolean]>([
  ["the next row that slid there", { left: ["second"] }, false],
  ["what stood below the last row", { left: [], next: "below" }, false],
  ["the next row, once it can have been read", { left: ["second"], afterMs: 1_100 }, true],
  ["the next row elsewhere", { left: ["second"], at: { pageX: 300, pageY: 280 } }, true],
  ["the next row by a screen reader", { left: ["second"], at: {} }, true],
  ["the next row by the keyboard", { left: ["second"], at: { ...PLACE, detail: 0 } }, true],
  ["another control while the list stays", { left: ["first", "second"] }, true],
  ["a dialog above the first control", { left: ["first"], next: "below", firstIs: HERE }, true],
])("a second tap on %s", (_what, { left, next = "second", at, afterMs = 300, firstIs = GONE }, counts) => {
  const { rerender } = render(page(["first", "second"]))
  act(() => jest.advanceTimersByTime(2_000))
  pressed.length = 0
  boxes = { first: HERE }
  press("first")
  rerender(page(left))
  boxes.first = firstIs
  act(() => jest.advanceTimersByTime(afterMs))
  press(next, at)
  expect(pressed).toEqual(counts ? ["first", next] : ["first"])
})

/*
 * Tests how toasts come, go and move, through a page whose `ToastProvider` holds a `Sheet`.
 * `Screen` hands the tests `toast` and `redraw` through module variables; `isModalOpen` is a plain
 * variable too, so changing it shows only after a redraw. `pass` moves the faked clock inside
 * `act`, so a timer's state change is rendered when the step ends, and the animation that follows
 * begins after it.
 */
import { act, fireEvent, renderRouter, screen, testRouter } from "expo-router/testing-library"
import { useReducer } from "react"
import { DeviceEventEmitter, StyleSheet, View } from "react-native"
import { SafeAreaFrameContext } from "react-native-safe-area-context"
import { Sheet } from "./Sheet"
import { ToastProvider, useToast } from "./ToastProvider"

let toast: ReturnType<typeof useToast>
let isModalOpen = false
let redraw: () => void
const closeSheet = jest.fn()

const Screen = () => {
  toast = useToast()
  redraw = useReducer((count: number) => count + 1, 0)[1]
  return (
    <Sheet label="sheet" visible={isModalOpen} onClose={closeSheet}>
      <View />
    </Sheet>
  )
}

/**
 * The layer measures the keyboard against this frame, so its height of 800 enters the distances
 * expected below.
 */
const Home = () => (
  <SafeAreaFrameContext value={{ x: 0, y: 0, width: 390, height: 800 }}>
    <ToastProvider>
      <Screen />
    </ToastProvider>
  </SafeAreaFrameContext>
)

function open(options = { inModal: false }) {
  isModalOpen = options.inModal
  renderRouter({ index: Home, history: () => <View /> })
}

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

// The faked clock covers `performance.now` as well, so `shownAt` and `endsAt` keep step with the
// timers.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("a toast shown while another one leaves keeps its full time", () => {
  open()
  act(() => toast.show("first", { ms: 1_000 }))
  pass(1_000)
  pass(10)
  expect(screen.getByText("first")).toBeOnTheScreen()
  act(() => toast.show("second"))
  expect(screen.queryByText("first")).toBeNull()
  // The second toast ends 1,800 ms after its own start: it still stands at 1,750. The next 50 ms
  // start its leaving, and the fade of 220 ms needs a step of its own, as it begins only after
  // that render.
  pass(1_750)
  expect(screen.getByText("second")).toBeOnTheScreen()
  pass(50)
  pass(250)
  expect(screen.queryByText("second")).toBeNull()
})

test("a toast with a route opens it once and leaves", () => {
  open()
  act(() => toast.show("sent", { href: "/history", ms: 8_000 }))
  const button = screen.getByRole("button", { name: "sent" })
  fireEvent.press(button)
  // The first press has set `isLeaving`, so this one does nothing. Had it opened the page again,
  // one step back would not reach "/".
  fireEvent.press(button)
  pass(300)
  expect(screen.queryByText("sent")).toBeNull()
  testRouter.back("/")
})

test("a sheet shows the toasts itself, and closes for the page that one of them opens", () => {
  open({ inModal: true })
  act(() => toast.show("copied", { href: "/history" }))
  // The provider's own layer gets no toast while a modal is listed, so the text stands there once,
  // not twice.
  expect(screen.getAllByText("copied")).toHaveLength(1)
  fireEvent.press(screen.getByRole("button", { name: "copied" }))
  expect(closeSheet).toHaveBeenCalled()
  testRouter.back("/")
})

test.each([
  ["a page", false],
  ["a sheet", true],
])(
  "over %s a toast stands above the keyboard, also one that grows or closes meanwhile",
  (_place, inModal) => {
    // Climbs from the toast to the nearest ancestor with a `bottom`, which is the layer that
    // places it.
    const spaceBelow = () => {
      let place = screen.getByTestId("moving-toast").parent
      while (place && StyleSheet.flatten(place.props.style)?.bottom === undefined) place = place.parent
      return StyleSheet.flatten(place?.props.style).bottom
    }
    const openKeyboard = (screenY: number) =>
      act(() =>
        DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { screenY, height: 800 - screenY } }),
      )
    open({ inModal })
    openKeyboard(500)
    act(() => toast.show("refused"))
    // 800 - 500 + 100 = 400; with the keyboard's top at 450 it is 450, and without a keyboard the
    // 100 of the resting place remain.
    expect(spaceBelow()).toBe(400)
    openKeyboard(450)
    expect(spaceBelow()).toBe(450)
    act(() => DeviceEventEmitter.emit("keyboardDidHide"))
    expect(spaceBelow()).toBe(100)
  },
)

/** Where a screen reader reads a text out as it appears. */
const isReadOut = (text: string) => {
  // "off" is a filled string too, so the climb stops at the nearest layer, whether that one speaks
  // or not.
  let place = screen.getByText(text).parent
  while (place && !place.props["aria-live"]) place = place.parent
  return place?.props["aria-live"] === "polite"
}

test("a toast is read out once: also one that closes its sheet, and not again where it moves", () => {
  const turnSheet = (isOpen: boolean) => {
    isModalOpen = isOpen
    redraw()
  }
  open({ inModal: true })
  // Both changes fall into one `act`, so the toast first appears in the page's layer, with
  // `toldIn` still unset.
  act(() => {
    toast.show("saved")
    turnSheet(false)
  })
  expect(isReadOut("saved")).toBe(true)
  pass(1_000)
  expect(isReadOut("saved")).toBe(true)
  // The arrival ended in the page's layer and put its id in `toldIn`; the sheet's layer has
  // another id and stays silent.
  act(() => turnSheet(true))
  expect(isReadOut("saved")).toBe(false)
  act(() => toast.show("copied"))
  expect(isReadOut("copied")).toBe(true)
  pass(1_000)
  act(() => turnSheet(false))
  expect(isReadOut("copied")).toBe(false)
})

test("a toast moves into a sheet that opens, and back out, without beginning anew", () => {
  open()
  act(() => toast.show("sent", { href: "/history", ms: 3_000 }))
  pass(1_000)
  const turnSheet = (isOpen: boolean) => {
    isModalOpen = isOpen
    act(() => redraw())
  }
  turnSheet(true)
  expect(screen.getByTestId("moving-toast")).toHaveStyle({ opacity: 1 })
  // The toast is older than the sheet, so it loses its link there; the page's layer gives it back.
  expect(screen.queryByRole("button", { name: "sent" })).toBeNull()
  pass(1_000)
  turnSheet(false)
  expect(screen.getByRole("button", { name: "sent" })).toBeOnTheScreen()
  // At 3,050 ms the toast is 50 ms into its fade. A layer that receives a leaving toast draws
  // nothing, so it doesn't flash up again.
  pass(1_050)
  turnSheet(true)
  expect(screen.queryByText("sent")).toBeNull()
  turnSheet(false)
  expect(screen.queryByText("sent")).toBeNull()
})

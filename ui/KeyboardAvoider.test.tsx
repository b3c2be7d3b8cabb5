/*
 * Checks the bottom padding that `KeyboardAvoider` sets for an open keyboard. Nothing is really
 * laid out under Jest, so the tests fire `layout` by hand and emit the keyboard's events
 * themselves. The padding follows from both, together with the screen's top from the safe area
 * frame.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { DeviceEventEmitter, StyleSheet, View } from "react-native"
import { SafeAreaFrameContext } from "react-native-safe-area-context"
import { KeyboardAvoider } from "./KeyboardAvoider"

test.each([
  ["a screen from the window's top", 0, { y: 80, height: 660 }, 240],
  ["a screen that a banner has moved down", 60, { y: 56, height: 624 }, 240],
  ["a screen that ends above the keyboard", 0, { y: 0, height: 400 }, 0],
])("%s keeps its composer above the keyboard", (_name, screenTop, { y, height }, room) => {
  render(
    <SafeAreaFrameContext value={{ x: 0, y: screenTop, width: 390, height: 800 - screenTop }}>
      <KeyboardAvoider>
        <View />
      </KeyboardAvoider>
    </SafeAreaFrameContext>,
  )
  const view = screen.root
  const roomBelow = () => StyleSheet.flatten(view.props.style).paddingBottom
  fireEvent(view, "layout", { nativeEvent: { layout: { x: 0, y, width: 390, height } } })
  expect(roomBelow()).toBe(0)
  // The keyboard's top is at 500. The second case ends at 60 + 56 + 624 = 740 and needs 240; the
  // third ends at 400, and its -100 becomes 0.
  act(() => DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { screenY: 500, height: 300 } }))
  expect(roomBelow()).toBe(room)
  act(() => DeviceEventEmitter.emit("keyboardDidHide"))
  expect(roomBelow()).toBe(0)
})

test("a keyboard that is open already is heeded from the start", () => {
  // Emitted before the render: a listener that starts with the component would miss it.
  DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { screenY: 500, height: 300 } })
  render(<KeyboardAvoider>{null}</KeyboardAvoider>)
  fireEvent(screen.root, "layout", { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 800 } } })
  expect(screen.root).toHaveStyle({ paddingBottom: 300 })
  // The keyboard's state outlives the component, so it is closed again for whatever test follows.
  act(() => DeviceEventEmitter.emit("keyboardDidHide"))
})

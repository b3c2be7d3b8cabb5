import { type ReactNode, use, useEffect, useState } from "react"
import { Keyboard, type StyleProp, View, type ViewStyle } from "react-native"
import { SafeAreaFrameContext } from "react-native-safe-area-context"

type KeyboardAvoiderProps = { style?: StyleProp<ViewStyle>; children: ReactNode }

/**
 * Keeps what it holds above the phone's keyboard. It stands directly in a screen; React Native's own takes every
 * screen to begin at the window's top, and would leave a composer half covered while a banner moves the screens down.
 */
export function KeyboardAvoider({ style, children }: KeyboardAvoiderProps) {
  const screenTop = use(SafeAreaFrameContext)?.y ?? 0
  const [bottomInScreen, setBottomInScreen] = useState(0)
  // A keyboard that is open already sends no event.
  const [keyboardTop, setKeyboardTop] = useState(
    () => (Keyboard.isVisible() && Keyboard.metrics()?.screenY) || Number.POSITIVE_INFINITY,
  )

  useEffect(() => {
    const opening = Keyboard.addListener("keyboardDidShow", ({ endCoordinates }) =>
      setKeyboardTop(endCoordinates.screenY),
    )
    const closing = Keyboard.addListener("keyboardDidHide", () => setKeyboardTop(Number.POSITIVE_INFINITY))
    return () => {
      opening.remove()
      closing.remove()
    }
  }, [])

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setBottomInScreen(layout.y + layout.height)}
      style={[style, { paddingBottom: Math.max(0, screenTop + bottomInScreen - keyboardTop) }]}
    >
      {children}
    </View>
  )
}

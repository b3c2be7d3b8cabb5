import { type ReactNode, use, useState } from "react"
import { type StyleProp, View, type ViewStyle } from "react-native"
import { SafeAreaFrameContext } from "react-native-safe-area-context"
import { useKeyboardTop } from "./useKeyboardTop"

type KeyboardAvoiderProps = { style?: StyleProp<ViewStyle>; children: ReactNode }

/**
 * Keeps what it holds above the phone's keyboard. It stands directly in a screen; React Native's own takes every
 * screen to begin at the window's top, and would leave a composer half covered while a banner moves the screens down.
 */
export function KeyboardAvoider({ style, children }: KeyboardAvoiderProps) {
  const screenTop = use(SafeAreaFrameContext)?.y ?? 0
  const [bottomInScreen, setBottomInScreen] = useState(0)
  const keyboardTop = useKeyboardTop()

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setBottomInScreen(layout.y + layout.height)}
      style={[style, { paddingBottom: Math.max(0, screenTop + bottomInScreen - keyboardTop) }]}
    >
      {children}
    </View>
  )
}

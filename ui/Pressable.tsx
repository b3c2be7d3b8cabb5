import type { KeyboardEvent, ReactNode, Ref } from "react"
import {
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  Platform,
  type Role,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { type PressEvent, useMeantPress } from "./misplacedPress"
import { useOffMark } from "./useOffMark"

/** The least width and height that a finger hits. */
export const LEAST_TARGET = 40

const IS_BROWSER = Platform.OS === "web"

export type PressableProps = Omit<NativePressableProps, "children" | "hitSlop" | "onPress" | "style"> & {
  ref?: Ref<View>
  /** Without it there is no role and no pressed look: for what only takes a long press, or has nothing to open yet. */
  onPress?: () => void
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** In place of the usual dimming. */
  pressedStyle?: StyleProp<ViewStyle>
  /** For what must look smaller than the least target: how far it is hit beyond its edges, in a browser too. */
  hitSlop?: number
  /** For what the member steps through, tap after tap. Everywhere else two taps in a hurry are one. */
  takesFastTaps?: boolean
}

/** The ground of everything that can be pressed: a role, a pressed look, room for a finger, and the keyboard. */
export function Pressable({
  ref,
  onPress,
  role = onPress && "button",
  style,
  pressedStyle = onPress && styles.pressed,
  hitSlop,
  takesFastTaps,
  children,
  ...props
}: PressableProps) {
  // A browser takes the focus from a button that is disabled, and the keyboard is back at the top of the page.
  const isOffButton = IS_BROWSER && role === "button" && !!props.disabled
  const control = useOffMark(ref, isOffButton)
  const take = useMeantPress(takesFastTaps)
  const press = (event?: PressEvent) =>
    take(event, () => {
      if (!isOffButton) onPress?.()
    })
  const missingKey = IS_BROWSER && !!role && !props.disabled && missingKeyOf(role)
  return (
    <NativePressable
      {...props}
      {...(IS_BROWSER && HELD_KEYS)}
      {...(missingKey && onKey(missingKey, press))}
      {...(isOffButton && OFF_BUTTON)}
      ref={control}
      role={role}
      hitSlop={hitSlop}
      onPress={press}
      style={({ pressed }) => [
        hitSlop === undefined && styles.target,
        isOffButton && styles.off,
        style,
        pressed && !isOffButton && pressedStyle,
      ]}
    >
      {IS_BROWSER && !!hitSlop && <View aria-hidden style={[styles.slop, { margin: -hitSlop }]} />}
      {children}
    </NativePressable>
  )
}

/** A disabled button loses the focus, so react-native-web isn't told of it. The Tab key passes it by. */
const OFF_BUTTON = {
  disabled: undefined,
  tabIndex: -1,
  onPressIn: undefined,
  onLongPress: undefined,
} as const

/**
 * react-native-web leaves Enter on a link to the browser, which opens only a real one, and lets the space bar press plain
 * buttons only, not a tab, radio or checkbox.
 */
const missingKeyOf = (role: Role) => role !== "button" && (role === "link" ? "Enter" : " ")

const onKey = (key: string, press: () => void) => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== key) return
    event.preventDefault()
    press()
  },
})

/** A key that is held down would press again and again, also what takes the focus after the first press. */
const HELD_KEYS = {
  onKeyDownCapture(event: KeyboardEvent) {
    if (!event.repeat || event.target !== event.currentTarget || !PRESSING_KEYS.includes(event.key)) return
    event.preventDefault()
    event.stopPropagation()
  },
}

const PRESSING_KEYS = ["Enter", " "]

const styles = StyleSheet.create({
  target: { minWidth: LEAST_TARGET, minHeight: LEAST_TARGET },
  pressed: { opacity: 0.7 },
  off: { cursor: "auto" },
  slop: StyleSheet.absoluteFill,
})

import { useRef } from "react"
import { Platform, Switch, type SwitchProps, View } from "react-native"
import { type PressEvent, useMeantPress } from "./misplacedPress"
import { MARITIME } from "./palette"
import { useOffMark } from "./useOffMark"

/** Of switches, and of the controls that stand beside them. */
export const CONTROL_COLORS = { on: "#1d9e75", off: "#d4d4d4" }

const IS_BROWSER = Platform.OS === "web"

/** react-native-web's Switch takes the colour of its knob here. */
const BROWSER_KNOB = { activeThumbColor: MARITIME.surface }

type ToggleProps = Pick<SwitchProps, "aria-label" | "value" | "disabled" | "onValueChange"> & {
  /** Of the track while it is on. */
  color?: string
}

export function Toggle({ color = CONTROL_COLORS.on, disabled, onValueChange, ...props }: ToggleProps) {
  // A browser takes the focus from a switch that is disabled, as each is while it saves.
  const isOff = IS_BROWSER && !!disabled
  const control = useOffMark(undefined, isOff)
  const take = useMeantPress()
  // React Native's Switch tells of its new value, but not where it was pressed.
  const place = useRef<View>(null)
  const touch = useRef<PressEvent>(undefined)
  const noteTouch = ({ nativeEvent }: { nativeEvent: object }) => {
    // Nor does React Native name the `currentTarget` of an event that asks who responds.
    touch.current = { currentTarget: place.current, nativeEvent }
    return false
  }
  const change = (value: boolean) => {
    take(touch.current, () => onValueChange?.(value))
    touch.current = undefined
  }
  return (
    <View
      ref={place}
      {...(IS_BROWSER ? { onClick: noteTouch } : { onStartShouldSetResponderCapture: noteTouch })}
    >
      <Switch
        {...props}
        ref={control}
        disabled={disabled && !isOff}
        onValueChange={isOff ? undefined : change}
        trackColor={{ true: color, false: CONTROL_COLORS.off }}
        thumbColor={MARITIME.surface}
        {...BROWSER_KNOB}
      />
    </View>
  )
}

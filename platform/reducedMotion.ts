/*
 * Keeps the system's setting in `isOn`, so that it can be read at once though the system answers
 * later. It is false until a subscriber's query or a change event brings a value.
 */
import { AccessibilityInfo } from "react-native"
import type { ReducedMotion } from "./types"

let isOn = false

export const reducedMotion: ReducedMotion = {
  isOn: () => isOn,
  subscribe(onChange) {
    const note = (value: boolean) => {
      isOn = value
      onChange()
    }
    AccessibilityInfo.isReduceMotionEnabled().then(note, () => {})
    const subscription = AccessibilityInfo.addEventListener("reduceMotionChanged", note)
    return () => subscription.remove()
  },
}

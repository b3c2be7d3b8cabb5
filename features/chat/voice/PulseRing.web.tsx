/*
 * Draws the same pulse in the browser with CSS keyframes, so there is no effect to start or stop.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import type { PulseRingProps } from "./PulseRing"

export function PulseRing({ style }: PulseRingProps) {
  return <View style={[style, styles.pulsing]} />
}

/**
 * `alternate` plays each second pass backwards: 600 ms out, 600 ms back.
 */
const styles = StyleSheet.create({
  pulsing: {
    animationKeyframes: {
      from: { opacity: 0.8, transform: "scale(1)" },
      to: { opacity: 0, transform: "scale(1.3)" },
    },
    animationDuration: "600ms",
    animationDirection: "alternate",
    animationIterationCount: "infinite",
  } as ViewStyle,
})

/*
 * Draws the same ring for the web, with CSS keyframes built from the shared pulse numbers instead
 * of a value driven from JavaScript.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import { HALO_PULSE } from "./haloPulse"
import type { PinHaloProps } from "./PinHalo"

const { times, outMs, backMs, rest, peak } = HALO_PULSE

/** The browser moves the ring by itself, also while the page scrolls to the card. */
export function PinHalo({ isStill, style }: PinHaloProps) {
  return <View style={[style, styles.resting, !isStill && styles.pulsing]} />
}

const look = ({ scale, opacity }: typeof rest | typeof peak) => ({ opacity, transform: `scale(${scale})` })

/**
 * The swell ends at 100 * 620 / 1040, about 59.6% of a round. Each keyframe's easing holds until
 * the next one. The last keyframe equals the resting style, so the ring doesn't jump when the
 * animation ends.
 */
const styles = StyleSheet.create({
  resting: look(rest),
  pulsing: {
    animationKeyframes: {
      "0%": { ...look(rest), animationTimingFunction: "cubic-bezier(0.33, 1, 0.68, 1)" },
      [`${(100 * outMs) / (outMs + backMs)}%`]: { ...look(peak), animationTimingFunction: "ease-in-out" },
      "100%": look(rest),
    },
    animationDuration: `${outMs + backMs}ms`,
    animationIterationCount: times,
  } as ViewStyle,
})

import { StyleSheet, View, type ViewStyle } from "react-native"
import type { ThinkingDotProps } from "./ThinkingDot"

/** The browser moves the dot by itself; a script's animation would take time from the streaming reply. */
export function ThinkingDot({ delayMs, style }: ThinkingDotProps) {
  return <View style={[style, styles.hopping, { animationDelay: `${delayMs}ms` } as ViewStyle]} />
}

const styles = StyleSheet.create({
  hopping: {
    opacity: 0.35,
    animationKeyframes: {
      from: { opacity: 0.35, transform: "translateY(0)" },
      to: { opacity: 1, transform: "translateY(-3px)" },
    },
    animationDuration: "320ms",
    animationDirection: "alternate",
    animationIterationCount: "infinite",
    animationTimingFunction: "linear",
  } as ViewStyle,
})

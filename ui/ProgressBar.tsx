import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { clamp } from "@/core/numbers"
import { MARITIME } from "./palette"

type ProgressBarProps = {
  /** Without one it is only drawn: for a figure that stands beside it in words. */
  label?: string
  percent: number
  onDark?: boolean
  color?: string
  /** The colour of what is not filled. */
  track?: string
  height?: number
  /** Keeps a sliver of an empty bar in sight. */
  leastPercent?: number
  /** Its place among its neighbours. */
  style?: StyleProp<ViewStyle>
  /** Of the filled part. */
  testID?: string
}

export function ProgressBar({
  label,
  percent,
  onDark,
  color = onDark ? MARITIME.brassLight : MARITIME.red,
  track = onDark ? MARITIME.frameOnDark : MARITIME.hairline,
  height = 6,
  leastPercent = 0,
  style,
  testID,
}: ProgressBarProps) {
  const filled = clamp(percent, leastPercent, 100)
  const spoken = {
    role: "progressbar",
    "aria-label": label,
    "aria-valuemin": 0,
    "aria-valuemax": 100,
    "aria-valuenow": percent,
  } as const
  return (
    <View
      {...(label ? spoken : { "aria-hidden": true })}
      style={[styles.track, { height, backgroundColor: track }, style]}
    >
      <View testID={testID} style={[styles.fill, { width: `${filled}%`, backgroundColor: color }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  track: { borderRadius: 999, overflow: "hidden" },
  fill: { height: "100%", borderRadius: 999 },
})

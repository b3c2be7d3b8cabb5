import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { MARITIME } from "./palette"

type ProgressBarProps = {
  label: string
  percent: number
  onDark?: boolean
  color?: string
  height?: number
  /** Keeps a sliver of an empty bar in sight. */
  leastPercent?: number
}

export function ProgressBar({
  label,
  percent,
  onDark,
  color = onDark ? MARITIME.brassLight : MARITIME.red,
  height = 6,
  leastPercent = 0,
}: ProgressBarProps) {
  const filled = clamp(percent, leastPercent, 100)
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, onDark && styles.trackOnDark, { height }]}
    >
      <View style={[styles.fill, { width: `${filled}%`, backgroundColor: color }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  track: { borderRadius: 999, backgroundColor: MARITIME.hairline, overflow: "hidden" },
  trackOnDark: { backgroundColor: MARITIME.frameOnDark },
  fill: { height: "100%", borderRadius: 999 },
})

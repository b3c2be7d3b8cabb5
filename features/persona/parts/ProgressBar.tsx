/*
 * Draws a rounded track whose inner fill takes a share of its width, and gives assistive
 * technology the same number through the progressbar role.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"

/**
 * `percent` reaches the aria value and the width as it is, so callers keep it within 0 to 100.
 */
type ProgressBarProps = { label: string; percent: number; onDark?: boolean }

export function ProgressBar({ label, percent, onDark }: ProgressBarProps) {
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, onDark && styles.trackOnDark]}
    >
      <View style={[styles.fill, onDark && styles.fillOnDark, { width: `${percent}%` }]} />
    </View>
  )
}

/**
 * The dark variants come later in the style arrays, so their colours win.
 */
const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, backgroundColor: MARITIME.hairline, overflow: "hidden" },
  trackOnDark: { backgroundColor: MARITIME.frameOnDark },
  fill: { height: "100%", borderRadius: 3, backgroundColor: MARITIME.red },
  fillOnDark: { backgroundColor: MARITIME.brassLight },
})

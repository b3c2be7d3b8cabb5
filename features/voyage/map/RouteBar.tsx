/*
 * Draws a thin track with a gradient fill and, when `marked`, ticks at the quarters. The
 * percentage goes straight into the width without clamping, so callers must pass a value from 0 to
 * 100.
 */
import { StyleSheet, View } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { withAlpha } from "@/ui/palette"
import { CHART, SCHOOLS_TO_BRASS } from "../brass/chartLook"

const QUARTERS = ["25%", "50%", "75%"] as const

/** A bar filled to a percentage, which a text beside it always tells too. */
export function RouteBar({ filled, marked = false }: { filled: number; marked?: boolean }) {
  return (
    <View aria-hidden style={styles.track}>
      <View style={{ width: `${filled}%` }}>
        <GradientFill stops={SCHOOLS_TO_BRASS} radius={4} />
      </View>
      {marked && QUARTERS.map((left) => <View key={left} style={[styles.mark, { left }]} />)}
    </View>
  )
}

/**
 * The ticks reach 2 beyond the track at top and bottom, which makes them 12 high on a track of 8.
 */
const styles = StyleSheet.create({
  track: { flexDirection: "row", height: 8, borderRadius: 4, backgroundColor: withAlpha(CHART.brass, 0.16) },
  mark: {
    position: "absolute",
    top: -2,
    bottom: -2,
    width: 2,
    borderRadius: 1,
    backgroundColor: withAlpha(CHART.brass, 0.6),
  },
})

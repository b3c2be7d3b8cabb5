import { StyleSheet, View } from "react-native"
import { clampPercent } from "@/core/numbers"
import { MARITIME, withAlpha } from "@/ui/palette"

const TICKS = [60, 75, 90] as const

type ScaleBarProps = {
  /** 0 to 100; whatever lies beyond fills the bar, or nothing of it. */
  score: number
  accent: string
  width: number
}

/** How well somebody fits, on a scale with three marks. */
export function ScaleBar({ score, accent, width }: ScaleBarProps) {
  const filled = clampPercent(score)
  return (
    <View aria-hidden style={[styles.track, { width }]}>
      <View testID="scale-fill" style={[styles.fill, { width: `${filled}%`, backgroundColor: accent }]} />
      {TICKS.map((place) => (
        <View key={place} style={[styles.tick, { left: `${place}%` }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, backgroundColor: MARITIME.line, overflow: "hidden" },
  fill: { height: "100%", borderRadius: 2 },
  tick: {
    position: "absolute",
    top: 0,
    bottom: 0,
    width: 1,
    backgroundColor: withAlpha(MARITIME.brassDeep, 0.32),
  },
})

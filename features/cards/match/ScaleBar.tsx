import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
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
  return (
    <View aria-hidden style={{ width }}>
      <ProgressBar testID="scale-fill" percent={score} color={accent} track={MARITIME.line} height={4} />
      {TICKS.map((place) => (
        <View key={place} style={[styles.tick, { left: `${place}%` }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  tick: {
    position: "absolute",
    top: 0,
    bottom: 0,
    width: 1,
    backgroundColor: withAlpha(MARITIME.brassDeep, 0.32),
  },
})

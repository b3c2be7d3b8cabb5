/*
 * Draws a horizontal scale with a word at either end and a knob on its line. It takes no input and
 * is hidden from screen readers, so nothing may be told by the knob alone. The caller's style
 * comes last and can place or turn the whole, as the wide board does to stand it upright.
 */
import { StyleSheet, View, type ViewProps } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * The numbers 0 to 10; those divisible by 5 are drawn tall, which marks both ends and the middle.
 */
const TICKS = Array.from({ length: 11 }, (_, tick) => tick)

/** An ornament that reads from "quiet" to "first voice"; the knob's place is in percent of its line. */
export function Gauge({ knob, style }: { knob: number; style?: ViewProps["style"] }) {
  return (
    <View aria-hidden style={[styles.gauge, style]}>
      <Text variant="kicker" tone="dim" allowFontScaling={false} style={styles.label}>
        QUIET
      </Text>
      <View style={styles.line}>
        {TICKS.map((tick) => (
          <View key={tick} style={[styles.tick, tick % 5 === 0 && styles.tall]} />
        ))}
        <View testID="peek-knob" style={[styles.knob, { left: `${knob}%` }]} />
      </View>
      <Text variant="kicker" tone="dim" allowFontScaling={false} style={styles.label}>
        FIRST VOICE
      </Text>
    </View>
  )
}

/**
 * The knob's margin of -6 is half its width, so that its centre and not its left edge sits at the
 * given percentage.
 */
const styles = StyleSheet.create({
  gauge: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { fontSize: 8, letterSpacing: 1 },
  line: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    height: 1,
    backgroundColor: MARITIME.brass,
  },
  tick: { width: 1, height: 5, backgroundColor: MARITIME.brass },
  tall: { height: 11 },
  knob: {
    position: "absolute",
    width: 12,
    height: 12,
    marginLeft: -6,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: MARITIME.brassDeep,
    backgroundColor: MARITIME.brassLight,
  },
})

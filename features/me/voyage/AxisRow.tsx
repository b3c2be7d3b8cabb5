/*
 * Draws one line of the voyage card: the axis and stage names, a thin bar, and what is still
 * missing. It computes nothing but the bar's length, and takes the rest ready-made from an `Axis`.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type Axis, clampPct } from "./axes"

const DONE_GREEN = "#22c55e"

/**
 * `progress` may come in unrounded or out of range, since `clampPct` settles it here: 0 draws 5
 * percent, 130 draws 100. The colours follow `done` and not the length, so a finished axis at 85
 * is green though its bar isn't full.
 */
export function AxisRow({ axis, stageName, gap, progress, done }: Axis & { axis: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.names}>
        <Text variant="kicker" tone="dim">
          {axis}
        </Text>
        <Text variant="heading" style={styles.stage}>
          {stageName}
        </Text>
      </View>
      <ProgressBar
        percent={clampPct(progress)}
        color={done ? DONE_GREEN : MARITIME.brassDeep}
        height={3}
        style={styles.bar}
      />
      <Text variant="meta" tone={done ? "success" : "brass"} style={styles.gap}>
        {gap}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingBottom: 9,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.hairline,
  },
  // A stage's name goes below its axis rather than being cut short.
  names: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  stage: { flexShrink: 1, fontSize: 14, lineHeight: 22 },
  bar: { width: 48 },
  gap: { minWidth: 58, textAlign: "right" },
})

/*
 * Shows how many points are checked in, as a count, a percentage and a bar.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

export function ProgressBlock({ done, total, tone }: { done: number; total: number; tone: string }) {
  // With 2 of 3 done this is 66.7, rounded to 67. A total of 0 gives 0, as dividing would give
  // NaN. At 100 the text and bar change to the success colour.
  const percent = total > 0 ? Math.round((done / total) * 100) : 0
  const color = percent >= 100 ? MARITIME.success : tone
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Text variant="small" bold>{`进度 · 已打卡 ${done}/${total}`}</Text>
        <Text variant="small" bold style={{ color }}>{`${percent}%`}</Text>
      </View>
      <ProgressBar label="打卡进度" percent={percent} color={color} />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 6, paddingHorizontal: 4 },
  line: { flexDirection: "row", justifyContent: "space-between" },
})

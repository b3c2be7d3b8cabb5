/*
 * Draws a bar for each day, scaled to the busiest day given, with the total above and the end of
 * the date below.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { WeeklyRecap } from "./weeklyRecapQuery"

type Day = WeeklyRecap["pastWeek"][number]

const BAR = { tallest: 44, shortest: 8, idle: 3 }

export const dayTotal = ({ memos, probes, outbox }: Day) => memos + probes + outbox

export function WeekChart({ days }: { days: Day[] }) {
  // At least 1, so that a week without activity, or an empty list, doesn't divide by zero.
  const scale = Math.max(1, ...days.map(dayTotal))
  return (
    <View style={styles.chart}>
      {days.map((day) => {
        const total = dayTotal(day)
        // With a busiest day of 10, a total of 2 gives 9, and a total of 1 would give 4 but is
        // raised to 8, to stand clear of the idle line of 3.
        const height = Math.max(BAR.shortest, Math.round((total / scale) * BAR.tallest))
        return (
          <View key={day.day} style={styles.day}>
            {total > 0 && <Text variant="meta">{total}</Text>}
            <View testID="day-bar" style={[styles.bar, total > 0 ? { height } : styles.idle]} />
            <Text variant="meta" tone="dim">
              {day.day.slice(-2)}
            </Text>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  chart: { flexDirection: "row", alignItems: "flex-end", gap: 6 },
  day: { flex: 1, alignItems: "center", gap: 2 },
  bar: { width: "70%", borderRadius: 2, backgroundColor: MARITIME.ink },
  idle: { height: BAR.idle, backgroundColor: MARITIME.line },
})

/*
 * Lays pairs of label and value in a wrapping row beneath a thin rule.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** The figures at the foot of a dark panel, each below its name. */
export function StatRow({ stats }: { stats: readonly { label: string; value: string }[] }) {
  // Without this, an empty list would still draw the rule and its padding.
  if (stats.length === 0) return null
  // The label is the key, so the labels of one list must differ. `accessible` makes a screen
  // reader take name and figure as one element.
  return (
    <View style={styles.row}>
      {stats.map(({ label, value }) => (
        <View key={label} accessible style={styles.stat}>
          <Text variant="caption" tone="onDarkDim">
            {label}
          </Text>
          <Text variant="heading" tone="gold" style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: 12,
    paddingTop: 14,
    borderTopWidth: 1,
    borderColor: MARITIME.frameOnDark,
  },
  stat: { flexGrow: 1, gap: 2 },
  value: { fontSize: 18, fontWeight: "900" },
})

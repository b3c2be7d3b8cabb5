/*
 * Lays out labelled counts in columns of equal width.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type Figure = { label: string /** Absent while it isn't known. */; count: number | undefined }

/** A company's counts, side by side. */
export function Figures({ figures }: { figures: readonly Figure[] }) {
  // Only a missing count becomes a dash; a real 0 is shown as 0, so "none" and "not known yet"
  // stay apart. Labels serve as keys and must differ within one row.
  return (
    <View style={styles.line}>
      {figures.map(({ label, count }) => (
        <View key={label} style={styles.figure}>
          <Text variant="title">{count ?? "—"}</Text>
          <Text variant="caption" tone="dim" centered>
            {label}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 8 },
  figure: {
    flex: 1,
    alignItems: "center",
    paddingHorizontal: 4,
    paddingVertical: 8,
    borderRadius: 6,
    backgroundColor: MARITIME.paper,
  },
})

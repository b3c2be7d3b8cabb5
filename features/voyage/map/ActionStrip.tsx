/*
 * Draws a brass-edged row with an anchor, a label and an arrow, used as the visible call to action
 * at the foot of a pressable card. It handles no press itself, so the parent has to supply both
 * the press and the accessible name.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** Says what a press on its card does; the whole card is the button. */
export function ActionStrip({ label }: { label: string }) {
  return (
    <View style={styles.strip}>
      <Text variant="body" tone="gold">
        ⚓
      </Text>
      <Text variant="small" tone="onDark" bold style={styles.label}>
        {label}
      </Text>
      <Text variant="body" tone="gold">
        →
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.inkSoft,
  },
  label: { flex: 1 },
})

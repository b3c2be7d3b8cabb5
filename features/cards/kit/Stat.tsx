/*
 * Stacks a small label over a larger value in a tinted box, using the text colours of `WARM`.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { WARM } from "./Card"

/** A figure with its name, on a warm card. */
export function Stat({ label, value }: { label: string; value: string | number }) {
  return (
    <View style={styles.box}>
      <Text variant="meta" style={styles.label}>
        {label}
      </Text>
      <Text variant="title" style={styles.value}>
        {value}
      </Text>
    </View>
  )
}

/**
 * The ground is partly transparent, so the card's amber shows through. `minWidth` keeps boxes with
 * short figures from shrinking below 90.
 */
const styles = StyleSheet.create({
  box: {
    gap: 2,
    minWidth: 90,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: withAlpha(MARITIME.surface, 0.6),
  },
  label: { color: WARM.label },
  value: { color: WARM.text },
})

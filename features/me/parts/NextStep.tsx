/*
 * Draws a bar with a bold line of text and an arrow at its end. The text takes the free width, so
 * a long one wraps and leaves the arrow its place. The bar handles no press itself: the card
 * around it does.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { Arrow } from "./MeSection"

/** The gilded bar that says what a press of its card leads to. */
export function NextStep({ text, arrow = "→" }: { text: string; arrow?: string }) {
  return (
    <View style={styles.bar}>
      <Text variant="small" tone="soft" bold style={styles.text}>
        {text}
      </Text>
      <Arrow sign={arrow} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: withAlpha(MARITIME.brass, 0.45),
    backgroundColor: MARITIME.picked,
  },
  text: { flex: 1 },
})

import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { ThinkingDot } from "./ThinkingDot"

const DOT_DELAYS_MS = [0, 140, 280]

/** Stands in the bubble of a reply that has no text yet. */
export function ThinkingDots() {
  return (
    <View style={styles.row}>
      {DOT_DELAYS_MS.map((delayMs) => (
        <ThinkingDot key={delayMs} delayMs={delayMs} style={styles.dot} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 4, height: 24 },
  dot: { width: 5, height: 5, borderRadius: 3, backgroundColor: MARITIME.inkSoft },
})

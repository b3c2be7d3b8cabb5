import { StyleSheet } from "react-native"
import { THEME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** The outcome of a proof; a tick at its beginning tells success. */
export function NoticeBand({ text }: { text: string | undefined }) {
  if (!text) return null
  return (
    <Text
      role="alert"
      aria-live="polite"
      style={[styles.band, text.startsWith("✓") ? styles.passed : styles.refused]}
    >
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  band: {
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 8,
    overflow: "hidden",
    color: THEME.onDark,
    fontSize: 14,
    lineHeight: 21,
  },
  passed: { backgroundColor: THEME.revarovu },
  refused: { backgroundColor: THEME.accent },
})

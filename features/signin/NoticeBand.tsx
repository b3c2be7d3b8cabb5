/*
 * Shows a polite alert on a coloured band, or nothing for undefined or an empty text. The colour
 * hangs on the text's very first character, so even a space before the tick would give the
 * vermilion band.
 */
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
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
    color: MARITIME.onDark,
    fontSize: 14,
    lineHeight: 21,
  },
  passed: { backgroundColor: MARITIME.purple },
  refused: { backgroundColor: MARITIME.vermilion },
})

/*
 * Shows the outcome of a review as a coloured band, or nothing while there is no text.
 */
import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** The outcome of a proof; a tick at its beginning tells success. */
export function NoticeBand({ text, passedColor }: { text: string | undefined; passedColor: string }) {
  if (!text) return null
  // The text alone decides the colour, so the tick that submitProof puts first must stay the very
  // first character; without it a passed review would appear in vermilion.
  const backgroundColor = text.startsWith("✓") ? passedColor : MARITIME.vermilion
  return (
    <Text role="alert" aria-live="polite" variant="body" style={[styles.band, { backgroundColor }]}>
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
  },
})

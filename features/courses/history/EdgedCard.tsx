/*
 * Draws a bordered card whose left edge takes the accent colour; the caller's style comes last and
 * so overrides the card's own, while other View props pass through.
 */
import { StyleSheet, View, type ViewProps } from "react-native"
import { MARITIME } from "@/ui/palette"

/** The ground of the history's cards and notices. */
export function EdgedCard({ accent, style, ...props }: ViewProps & { accent: string }) {
  return <View {...props} style={[styles.card, { borderLeftColor: accent }, style]} />
}

const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 12,
    borderWidth: 1,
    borderLeftWidth: 3,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
})

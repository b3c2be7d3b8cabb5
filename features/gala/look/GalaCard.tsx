/*
 * Frames its children in a padded, bordered panel. The caller's style is applied last and can
 * override the card's.
 */
import { StyleSheet, View, type ViewProps } from "react-native"
import { type ArcTone, GalaCornerArc } from "./GalaCornerArc"
import { CARD, LINE } from "./palette"

/** The ground of a panel; `arc` gives it the corner ornament. */
export function GalaCard({ arc, style, children, ...props }: ViewProps & { arc?: ArcTone }) {
  return (
    <View {...props} style={[styles.card, style]}>
      {arc && <GalaCornerArc tone={arc} />}
      {children}
    </View>
  )
}

/**
 * Hidden overflow cuts the corner ornament off at the card's rounded edge.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 8,
    backgroundColor: CARD,
    overflow: "hidden",
  },
})

/*
 * Draws a section's heading: a brass dot and a serif title at the start of the line, and an
 * optional note at its end. The title is a level 2 heading, one below the title of ListHero.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { Text } from "../Text"

type MaritimeSectionLabelProps = {
  title: string
  /** A note at the end of the line. */
  right?: string
  style?: StyleProp<ViewStyle>
}

export function MaritimeSectionLabel({ title, right, style }: MaritimeSectionLabelProps) {
  // An empty note is left out just like a missing one.
  return (
    <View style={[styles.line, style]}>
      <View style={styles.start}>
        <View style={styles.dot} />
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      </View>
      {right ? <Text style={styles.right}>{right}</Text> : null}
    </View>
  )
}

/**
 * Both the start group and the title may shrink, so a long title wraps within the line instead of
 * pushing the note out of it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  start: { flexDirection: "row", alignItems: "center", gap: 8, flexShrink: 1 },
  dot: {
    width: 8,
    height: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: MARITIME.brassDeep,
    backgroundColor: MARITIME.brassLight,
  },
  title: { flexShrink: 1, color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 17, fontWeight: "900" },
  right: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10, letterSpacing: 1.5 },
})

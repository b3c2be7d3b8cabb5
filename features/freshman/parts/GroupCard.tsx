/*
 * Draws one group of the guide as a printed card, with a heading and a dashed line for each tip.
 * The tip's text is also the React key, so the items pass through a `Set` first: a group read from
 * a link may hold the same tip twice, and `[a, b, a]` then gives two lines, in the order of first
 * appearance.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { GuideGroup } from "../guide/section"
import { PRINTED_BOX } from "./GuideFrame"

export function GroupCard({ group }: { group: GuideGroup }) {
  return (
    <View style={[PRINTED_BOX, styles.card]}>
      <Text role="heading" variant="heading" style={styles.heading}>
        {group.h}
      </Text>
      {[...new Set(group.items)].map((tip) => (
        <View key={tip} style={styles.line}>
          <Text aria-hidden variant="reading" style={styles.dash}>
            —
          </Text>
          <Text variant="reading" style={styles.tip}>
            {tip}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { gap: 10, padding: 16 },
  heading: {
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderColor: withAlpha(MARITIME.ink, 0.1),
    fontWeight: "900",
  },
  line: { flexDirection: "row", gap: 8 },
  dash: { color: MARITIME.vermilion },
  tip: { flex: 1, color: withAlpha(MARITIME.ink, 0.8), fontFamily: FONT.serif },
})

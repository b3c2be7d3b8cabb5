/*
 * Draws one lane: a line down the left side, a round marker sitting on it, the titles, and the
 * cards beside it. The header and the line come and go with `isVisible`, while the children are
 * rendered either way. That matters because the cards' own reports decide whether the lane is
 * visible.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { WakeLaneId } from "./statuses"
import { WAKE_LANE_LOOKS, WAKE_TEXTS } from "./wakeTexts"

/**
 * Used twice: as the lane's left padding and, negated, in the header's margin. The margin is -16 -
 * 12 = -28, which takes the 24 wide marker from 16 inside the line to 12 outside it, so its centre
 * falls on the line. Change the padding and the margin together.
 */
const INDENT = 16
const MARKER = 24

type WakeLaneProps = { lane: WakeLaneId; isVisible: boolean; children: ReactNode }

/**
 * Returning null for a hidden lane would unmount its cards, and none could then report the status
 * that shows the lane. The wrapper around the cards also keeps its place in the tree, so showing
 * the header does not remount them.
 */
export function WakeLane({ lane, isVisible, children }: WakeLaneProps) {
  const { title, subtitle } = useOwnTexts(WAKE_TEXTS).lanes[lane]
  const { color, marker } = WAKE_LANE_LOOKS[lane]
  return (
    <View
      testID={`today-wake-lane-${lane}`}
      style={isVisible && [styles.lane, { borderColor: withAlpha(color, 0.33) }]}
    >
      {isVisible && (
        <View style={styles.header}>
          <View aria-hidden style={[styles.marker, { borderColor: color }]}>
            <Text allowFontScaling={false} style={[styles.glyph, { color }]}>
              {marker}
            </Text>
          </View>
          <View style={styles.titles}>
            <Text role="heading" variant="heading" style={styles.title}>
              {title}
            </Text>
            <Text variant="meta" tone="dim" style={styles.subtitle}>
              {subtitle}
            </Text>
          </View>
        </View>
      )}
      <View style={styles.cards}>{children}</View>
    </View>
  )
}

/**
 * The marker needs its own background, or the lane's line would run through the glyph.
 */
const styles = StyleSheet.create({
  lane: { marginTop: 16, marginLeft: 4, paddingLeft: INDENT, borderLeftWidth: 1 },
  header: { flexDirection: "row", gap: 8, marginBottom: 10, marginLeft: -INDENT - MARKER / 2 },
  marker: {
    width: MARKER,
    height: MARKER,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: MARKER / 2,
    backgroundColor: MARITIME.paperSoft,
  },
  glyph: { fontSize: 12, lineHeight: 14, fontWeight: "700" },
  titles: { flex: 1 },
  title: { fontSize: 14, fontWeight: "900" },
  subtitle: { fontSize: 8.5, lineHeight: 14 },
  cards: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", gap: 12 },
})

/*
 * Gives the labels equal columns, aligning the first and last outwards and centring the rest, so
 * that the end dots sit at the two ends of the line.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A chain's stops as dots on a line, each above its label. */
export function StopRail({ labels }: { labels: readonly string[] }) {
  return (
    <View style={styles.rail}>
      <View style={styles.line} />
      {labels.map((label, index) => {
        // The first test wins, so a single label counts as first, not last.
        const place = index === 0 ? "first" : index === labels.length - 1 ? "last" : "between"
        const { alignItems, textAlign, tone } = PLACES[place]
        // Labels double as keys, so they have to differ within one rail.
        return (
          <View key={label} style={[styles.stop, { alignItems }]}>
            <View style={place === "first" ? styles.firstDot : styles.dot} />
            <Text variant="caption" tone={tone} numberOfLines={2} style={[styles.label, { textAlign }]}>
              {label}
            </Text>
          </View>
        )
      })}
    </View>
  )
}

/**
 * Read only while rendering, after the module has been evaluated, so it can stand below the
 * component.
 */
const PLACES = {
  first: { alignItems: "flex-start", textAlign: "left", tone: "danger" },
  between: { alignItems: "center", textAlign: "center", tone: "dim" },
  last: { alignItems: "flex-end", textAlign: "right", tone: "dim" },
} as const

/**
 * Both kinds of dot take up 11 in height: the small one is 8 plus a margin of 1.5 above and below.
 * Their centres thus lie at 5.5, the middle of a line that is 1 high and starts at 5.
 */
const styles = StyleSheet.create({
  rail: { flexDirection: "row", gap: 6, marginTop: 6 },
  line: { position: "absolute", top: 5, left: 4, right: 4, height: 1, backgroundColor: MARITIME.frame },
  stop: { flex: 1, gap: 6 },
  firstDot: { width: 11, height: 11, borderRadius: 6, backgroundColor: MARITIME.red },
  dot: { width: 8, height: 8, marginVertical: 1.5, borderRadius: 4, backgroundColor: MARITIME.brassDeep },
  label: { paddingHorizontal: 2, fontSize: 11, lineHeight: 16 },
})

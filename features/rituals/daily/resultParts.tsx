/*
 * Small pieces that show the results of daily rituals: a tag that marks sample figures, a headed
 * block, and a row of chips for other members. The block draws the tag itself when told its
 * content is a sample, and the tag can also stand alone beside other figures.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { DAILY_TEXTS } from "./dailyTexts"

export function SampleTag() {
  return <Tag tone="dim" label={useOwnTexts(DAILY_TEXTS).sample} />
}

/**
 * Leaving out `isSample` shows the heading without a tag.
 */
type ResultBlockProps = { heading: string; isSample?: boolean; children: ReactNode }

export function ResultBlock({ heading, isSample, children }: ResultBlockProps) {
  return (
    <View style={styles.block}>
      <View style={styles.wrapping}>
        <Text variant="meta" tone="brass" bold>
          {heading}
        </Text>
        {isSample && <SampleTag />}
      </View>
      {children}
    </View>
  )
}

/** Other members, each known by a label alone. */
export function EchoChips({ labels, note }: { labels: string[]; note: string }) {
  // Labels may repeat between members, so the place serves as the key. It also alternates the
  // dots: places 0 and 2 are purple, 1 and 3 red.
  return (
    <View style={styles.wrapping}>
      {labels.map((label, place) => (
        <View key={place} style={styles.chip}>
          <View style={[styles.dot, { backgroundColor: place % 2 === 0 ? MARITIME.purple : MARITIME.red }]} />
          <Text variant="caption" bold style={styles.shrinking}>
            {label}
          </Text>
          <Text variant="caption" tone="dim">
            {note}
          </Text>
        </View>
      ))}
    </View>
  )
}

/**
 * A long label shrinks inside its chip, which is itself held to the width of the row, so the note
 * after it keeps its room.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderColor: MARITIME.hairline },
  wrapping: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6 },
  chip: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: MARITIME.paper,
  },
  shrinking: { flexShrink: 1 },
  dot: { width: 6, height: 6, borderRadius: 3 },
})

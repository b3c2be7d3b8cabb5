/*
 * Draws the stops of a chain as a row of dots joined by lines, each with its label beneath. The
 * row's width is measured after layout and kept in state, and from it comes one font size shared
 * by all labels. The first render therefore uses the least size, and the next one the fitted size.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { type CharacterWeights, posterTextUnits } from "@/features/posters/posterText"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"

const SIZES = { least: 7.2, usual: 10 }
/**
 * Space between two neighbouring labels, made of half from each side. The outer ends have none, so
 * four labels use 3 × 4 = 12.
 */
const GAP = 4
const WEIGHTS: CharacterWeights = [[/[ -~]/, 0.5]]

/** A chain's stops as dots on a line, the first of them lit. */
export function StopsPreview({ heading, labels }: { heading: string; labels: readonly string[] }) {
  const [width, setWidth] = useState(0)
  // One size for all, in which the line holds them together; a longer label takes more of it.
  const fitting = (width - GAP * (labels.length - 1)) / posterTextUnits(labels.join(""), WEIGHTS)
  // At a width of 300, four labels of 24 units in all would fit at (300 - 12) / 24 = 12, which is
  // capped at 10 for a text ratio of 1. With 48 units the result is 6, raised to 7.2, and labels
  // too long for that are cut to one line. The ratio is already counted here, which is why the
  // labels turn font scaling off.
  const fontSize = clamp(fitting, SIZES.least, SIZES.usual * useTextRatio())
  return (
    <View style={styles.preview}>
      <Text variant="kicker" tone="brass">
        {heading}
      </Text>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.line}>
        {labels.map((label, index) => {
          // A lone stop is both first and last, and so draws no link.
          const [isFirst, isLast] = [index === 0, index === labels.length - 1]
          // The label is the key, so the labels of one chain must differ.
          return (
            <View key={label} style={[styles.stop, isFirst && styles.firstStop, isLast && styles.lastStop]}>
              <View style={[styles.line, styles.track]}>
                {!isFirst && <View style={styles.link} />}
                <View style={[styles.dot, isFirst && styles.firstDot]} />
                {!isLast && <View style={styles.link} />}
              </View>
              <Text
                allowFontScaling={false}
                numberOfLines={1}
                style={[styles.label, { fontSize }, isFirst && styles.first, isLast && styles.last]}
              >
                {label}
              </Text>
            </View>
          )
        })}
      </View>
    </View>
  )
}

/**
 * The line style serves the outer row and each stop's track. It must have no gap, because the
 * links of neighbouring stops meet at their shared edge to form one unbroken line.
 */
const styles = StyleSheet.create({
  preview: { gap: 8, paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  line: { flexDirection: "row", alignItems: "center" },
  stop: { flexGrow: 1, flexShrink: 1, alignItems: "center", gap: 5 },
  firstStop: { alignItems: "flex-start" },
  lastStop: { alignItems: "flex-end" },
  track: { alignSelf: "stretch" },
  link: { flex: 1, height: 1, backgroundColor: MARITIME.frame },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: MARITIME.brass },
  firstDot: { backgroundColor: MARITIME.red },
  label: { color: MARITIME.dim, lineHeight: 16, paddingHorizontal: GAP / 2 },
  first: { color: MARITIME.red, paddingLeft: 0 },
  last: { paddingRight: 0 },
})

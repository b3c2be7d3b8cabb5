/*
 * Fits one line of text to its container by measuring both. Two layout callbacks store the
 * container's width and the text's own width, and each render derives a scale from them. The scale
 * is applied as a transform, which leaves layout alone, so drawing the text smaller doesn't change
 * the measured width.
 */
import { useState } from "react"
import { type LayoutChangeEvent, StyleSheet, View } from "react-native"
import type { FittedLineProps } from "./FittedLine"
import { Text } from "./Text"
import { useTextRatio } from "./textScale"

const widthOf = (event: LayoutChangeEvent) => event.nativeEvent.layout.width

/** Browsers can't fit a text by themselves: it is laid out in full and then drawn smaller, and cut where that is not enough. */
export function FittedLine({ children, style, smallestScale, appSizeOnly }: FittedLineProps) {
  const [space, setSpace] = useState(0)
  const [length, setLength] = useState(0)
  const least = smallestScale / useTextRatio()
  // With 200 of space and a least of 0.5, a text of 250 is drawn at 0.8. One of 600 is held to 400
  // by `maxWidth`, gets its ellipsis there and fills the 200 at 0.5. Before the first layout both
  // widths are 0 and the scale is 1.
  const scale = space < length ? Math.max(least, space / length) : 1
  return (
    <View style={styles.space} onLayout={(event) => setSpace(widthOf(event))}>
      <Text
        appSizeOnly={appSizeOnly}
        style={[style, styles.line, { transform: [{ scale }] }, space > 0 && { maxWidth: space / least }]}
        onLayout={(event) => setLength(widthOf(event))}
      >
        {children}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  space: { flexDirection: "row", maxWidth: "100%", overflow: "hidden" },
  line: {
    flexShrink: 0,
    transformOrigin: "left",
    whiteSpace: "nowrap",
    overflow: "hidden",
    textOverflow: "ellipsis",
  } as object,
})

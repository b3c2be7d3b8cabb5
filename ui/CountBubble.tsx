/*
 * Draws a count, passed in as finished text, in a red bubble; font scaling is off because the
 * height is fixed at 16.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "./palette"
import { Text } from "./Text"

/** How much is unread behind a tab or row. */
export function CountBubble({ count, style }: { count: string; style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.bubble, style]}>
      <Text allowFontScaling={false} style={styles.count}>
        {count}
      </Text>
    </View>
  )
}

/**
 * The padding leaves 8 of the minimum width for text: wider counts stretch the bubble sideways,
 * and the radius of 9 keeps its ends round.
 */
const styles = StyleSheet.create({
  bubble: {
    minWidth: 16,
    height: 16,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: MARITIME.red,
  },
  count: { color: MARITIME.onDark, fontSize: 10, lineHeight: 13, fontWeight: "700" },
})

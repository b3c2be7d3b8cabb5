/*
 * Sets a message apart with a coloured bar and a tinted ground, and lets the reader select its
 * text.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** Words that go to another member just as they stand. */
export function Quote({ children }: { children: string }) {
  return (
    <View style={styles.quote}>
      <Text selectable variant="body" tone="soft">
        {children}
      </Text>
    </View>
  )
}

/**
 * Just the left side has a border width, so `borderColor` paints the bar alone.
 */
const styles = StyleSheet.create({
  quote: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderLeftWidth: 3,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paperSoft,
  },
})

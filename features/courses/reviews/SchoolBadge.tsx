/*
 * Shows a school's name in light text on the school colour, on one line and at most half as wide
 * as its parent.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { REVIEW_COLORS } from "./look"

export function SchoolBadge({ school }: { school: string }) {
  return (
    <View style={styles.badge}>
      <Text variant="caption" tone="onDark" bold numberOfLines={1}>
        {school}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    maxWidth: "50%",
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: REVIEW_COLORS.school,
  },
})

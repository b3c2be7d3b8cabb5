import { StyleSheet } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A few words in the corner of a picture. */
export function PictureBadge({ label }: { label: string }) {
  return (
    <Text variant="meta" tone="onDark" style={styles.badge}>
      {label}
    </Text>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    right: 6,
    bottom: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: withAlpha(MARITIME.ink, 0.8),
  },
})

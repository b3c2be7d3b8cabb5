/*
 * Pins a dark, slightly see-through tag 6 points from its parent's lower right corner, so the
 * parent must be the picture's box.
 */
import { StyleSheet } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"

/** A few words in the corner of a picture. */
export function PictureBadge({ label }: { label: string }) {
  return (
    <Tag
      square
      variant="meta"
      label={label}
      tone={filledTag(withAlpha(MARITIME.ink, 0.8))}
      style={styles.badge}
    />
  )
}

const styles = StyleSheet.create({
  badge: { position: "absolute", right: 6, bottom: 6 },
})

/*
 * Shows a school's name as a filled tag, kept to one line and at most half its parent's width.
 */
import { StyleSheet } from "react-native"
import { filledTag, Tag } from "@/ui/Tag"
import { REVIEW_COLORS } from "./look"

export function ReviewSchoolBadge({ school }: { school: string }) {
  return (
    <Tag
      square
      bold
      numberOfLines={1}
      label={school}
      tone={filledTag(REVIEW_COLORS.school)}
      style={styles.badge}
    />
  )
}

const styles = StyleSheet.create({
  badge: { maxWidth: "50%" },
})

/*
 * Shows one course's review as a row: name and sample count on the left, the recommending share on
 * the right. A press opens the review's page and hands over the review together with its school,
 * which the review itself doesn't hold.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { CourseReview } from "./courseReviews"
import { REVIEW_COLORS } from "./look"
import { openReview } from "./openReview"

/**
 * The label names the course and the share, but not the number of samples.
 */
export function CourseCard({ review, school }: { review: CourseReview; school: string }) {
  return (
    <Pressable
      aria-label={`${review.name} · 推荐度 ${review.recommendPct}%`}
      onPress={() => openReview(review, school)}
      style={styles.card}
      pressedStyle={styles.pressed}
    >
      <View style={styles.course}>
        <Text variant="heading" numberOfLines={2}>
          {review.name}
        </Text>
        <Text variant="meta" tone="dim">{`样本 ${review.samples} 条`}</Text>
      </View>
      <View style={styles.figure}>
        <Text variant="title" style={styles.share}>{`${review.recommendPct}%`}</Text>
        <Text variant="meta" tone="dim">
          推荐度
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The pressed card drops its shadow and moves 2 right and 2 down, the shadow's own offset, so it
 * seems to sink onto it. Change these numbers together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
    boxShadow: `2px 2px 0 ${MARITIME.line}`,
  },
  pressed: { boxShadow: "none", transform: [{ translateX: 2 }, { translateY: 2 }] },
  course: { flex: 1, gap: 2 },
  figure: { alignItems: "flex-end" },
  share: { color: REVIEW_COLORS.share },
})

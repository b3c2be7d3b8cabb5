/*
 * Shows a review's recommending share as a large figure and a bar, with the head counts beneath.
 * The share comes straight from the review, while the counts are worked out from it.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { GOLD, MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type CourseReview, splitSamples } from "./courseReviews"

export function ReviewFigures({ review }: { review: CourseReview }) {
  // The counts are rounded, so the share they imply can differ a little from the one shown: 5 of 7
  // stands under 70%.
  const { recommending, notRecommending } = splitSamples(review)
  return (
    <View style={styles.panel}>
      <View style={styles.figure}>
        <Text variant="body" tone="onDark">
          推荐度
        </Text>
        <Text variant="display" style={styles.share}>{`${review.recommendPct}%`}</Text>
      </View>
      <ProgressBar label="推荐度" percent={review.recommendPct} color={GOLD} height={10} onDark />
      <Text variant="caption" tone="onDarkDim">
        {`同学投稿样本 ${review.samples} 条 · 推荐 ${recommending} 人 / 不推荐 ${notRecommending} 人`}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 18, borderRadius: 8, backgroundColor: MARITIME.inkSoft },
  figure: { flexDirection: "row", alignItems: "baseline", justifyContent: "space-between", gap: 12 },
  share: { flexShrink: 1, color: GOLD, fontSize: 44, lineHeight: 54 },
})

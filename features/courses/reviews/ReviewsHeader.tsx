/*
 * Heads the list of reviews with a title, the caller's refresh button, the school and a line on
 * the size of the sample. It can be drawn before there is a list: the school then falls back to
 * the default, and the line goes without figures.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type CourseReviewList, DEFAULT_SCHOOL } from "./courseReviews"
import { ReviewSchoolBadge } from "./ReviewSchoolBadge"

type ReviewsHeaderProps = { list: CourseReviewList | undefined; refreshButton: ReactNode }

export function ReviewsHeader({ list, refreshButton }: ReviewsHeaderProps) {
  // Undefined without a list, and null where the list has no totals; both lead to the line without
  // figures. Totals of 0 are still an object, so they are shown.
  const total = list?.total
  return (
    <View style={styles.box}>
      <Text variant="kicker" style={styles.eyebrow}>
        课程经验 · 选课参考
      </Text>
      <View style={styles.top}>
        <Text role="heading" aria-level={2} variant="display">
          选课参考
        </Text>
        {refreshButton}
      </View>
      <Text variant="small" tone="dim">
        同学们的课程经验 · 课堂笔记知识精要
      </Text>
      <View style={styles.summary}>
        <ReviewSchoolBadge school={list?.school ?? DEFAULT_SCHOOL} />
        <Text variant="caption" tone="soft" style={styles.line}>
          {total
            ? `${total.reviews} 条同学投稿 · ${total.courses} 门课 —— 选课参考，非排名，样本随投稿增长`
            : "来自同学投稿的课程经验 —— 选课参考，非排名"}
        </Text>
      </View>
    </View>
  )
}

/**
 * The summary's text takes the width that the badge leaves.
 */
const styles = StyleSheet.create({
  box: {
    gap: 4,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  top: { flexDirection: "row", alignItems: "center" },
  eyebrow: { color: MARITIME.vermilion },
  summary: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: MARITIME.hairline,
  },
  line: { flex: 1 },
})

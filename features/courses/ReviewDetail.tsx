/*
 * Shows the figures of one course, read entirely from the text passed in with the address. That
 * text is parsed first, and the parsed review and school are then drawn by an inner component,
 * which can rely on having both. The way back is fixed to the list of reviews, so it doesn't
 * depend on how the page was reached.
 */
import { StyleSheet, View } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { Page, PageScroll } from "@/ui/Page"
import { GOLD, goldA } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { type CourseReview, readReviewLink, TIER_LABELS } from "./reviews/courseReviews"
import { REVIEWS_PAGE_TITLE } from "./reviews/look"
import { ReviewFigures } from "./reviews/ReviewFigures"
import { ReviewSchoolBadge } from "./reviews/ReviewSchoolBadge"

/** One course's figures. They come with the address; nothing is fetched. */
export function ReviewDetail({ data }: { data: string | undefined }) {
  // Text that is absent or can't be read gives no link, and the page then asks the member to go
  // back and try again.
  const link = readReviewLink(data)
  return (
    <Page title={REVIEWS_PAGE_TITLE} backTo="/profs" width="narrow">
      <PageScroll>
        {link ? <Review {...link} /> : <EmptyState title="选课参考打不开了，回上一页重试～" />}
      </PageScroll>
    </Page>
  )
}

/**
 * A review may have no tier; the school's badge then stands alone, without an empty tag beside it.
 */
function Review({ review, school }: { review: CourseReview; school: string }) {
  return (
    <>
      <View style={styles.badges}>
        <ReviewSchoolBadge school={school} />
        {review.tier && <Tag label={TIER_LABELS[review.tier]} />}
      </View>
      <Text role="heading" aria-level={2} variant="display">
        {review.name}
      </Text>
      <ReviewFigures review={review} />
      <View style={styles.note}>
        <Text variant="small" tone="brass">
          选课参考 · 非排名。数字来自同学自愿投稿的选课经验，按课程聚合「推荐人数占比」，不展示老师评分 /
          难度；样本随同学投稿持续增长。
        </Text>
      </View>
      <Text variant="caption" tone="dim" centered>
        来自「课」· 学生选课经验聚合
      </Text>
    </>
  )
}

const styles = StyleSheet.create({
  badges: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 8 },
  note: { padding: 14, borderLeftWidth: 3, borderLeftColor: GOLD, backgroundColor: goldA(0.14) },
})

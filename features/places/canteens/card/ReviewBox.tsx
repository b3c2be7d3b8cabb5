import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { ChipRow } from "@/ui/ChipRow"
import { useIsHidden } from "@/ui/hiddenItems"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideButton } from "../../guide/GuideButton"
import { useGuide } from "../../guide/useGuide"
import { REVIEW_DIMENSIONS } from "../review/reviewRules"
import type { SpotReviewSummary } from "../spotRecords"
import { Remark } from "./Remark"

/**
 * Counted after hidden comments have been dropped, so the next one moves up: with the first of
 * five hidden, the second and third are shown.
 */
const SHOWN_COMMENTS = 2

// As many lines in both, so that the cards keep their height, and a jump its aim, when the reviews come late.
const UNREVIEWED = {
  count: "还没有投稿，等你写第一条",
  note: "第一条评价会从这里开始，分享你最想提醒同学的经验。",
}
const UNREAD = { count: "同学的投稿尚未读到", note: "吃过的话可以先写下评价，分享你最想提醒同学的经验。" }

type ReviewBoxProps = {
  name: string
  /** Null where nobody has reviewed it; undefined until the reviews have been read. */
  summary: SpotReviewSummary | null | undefined
  hasMyReview: boolean
  /**
   * Called for visitors too, whose button asks them to sign in; the caller has to tell the two
   * apart.
   */
  onOpenReview: () => void
}

/** What students say of a canteen, and the way to one's own review. */
export function ReviewBox({ name, summary, hasMyReview, onOpenReview }: ReviewBoxProps) {
  const { isSignedIn } = useAuth()
  const isHidden = useIsHidden()
  // A summary with a count of 0 is treated like none. The check for a summary also lets TypeScript
  // accept `summary.reviewCount` in the markup below.
  const isReviewed = !!summary && summary.reviewCount > 0
  // Only `undefined` means unread; `null` and a count of 0 both mean unreviewed. Mixing them up
  // would tell members that nobody has written before the reviews are known.
  const standIn = summary === undefined ? UNREAD : UNREVIEWED
  const write = isSignedIn ? "写评价" : "登录后评价"
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text variant="small" bold>
            学生评价
          </Text>
          <Text variant="caption" tone="dim">
            {isReviewed ? `${summary.reviewCount} 条真实投稿` : standIn.count}
          </Text>
        </View>
        <GuideButton
          look="text"
          label={`${hasMyReview ? "更新我的评价" : write} →`}
          description={`${hasMyReview ? "更新" : "评价"} ${name}`}
          onPress={onOpenReview}
        />
      </View>
      {isReviewed ? (
        <>
          <Averages ratings={summary.ratings} />
          {summary.comments
            .filter(({ id }) => !isHidden("spot_review", id))
            .slice(0, SHOWN_COMMENTS)
            .map((comment) => (
              <Remark key={comment.id} type="spot_review" remark={comment} speaker="匿名同学" />
            ))}
        </>
      ) : (
        <Text variant="caption" tone="dim">
          {standIn.note}
        </Text>
      )}
    </View>
  )
}

/**
 * A dimension that is `null` is left out, not shown as 0; an average of 3.67 prints as "3.7 / 5".
 * The `?.` is needed because the filter doesn't narrow the type for `map`.
 */
function Averages({ ratings }: Pick<SpotReviewSummary, "ratings">) {
  const { accent } = useGuide()
  return (
    <ChipRow style={styles.averages}>
      {REVIEW_DIMENSIONS.filter(({ key }) => ratings[key] !== null).map(({ key, label }) => (
        <Text key={key} variant="caption" tone="dim" style={styles.average}>
          {label}{" "}
          <Text bold style={{ color: accent }}>
            {ratings[key]?.toFixed(1)}
          </Text>{" "}
          / 5
        </Text>
      ))}
    </ChipRow>
  )
}

const styles = StyleSheet.create({
  box: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.notice,
  },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  titles: { flex: 1 },
  averages: { gap: 6 },
  average: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 8, backgroundColor: MARITIME.paper },
})

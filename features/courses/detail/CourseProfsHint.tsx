/*
 * Shows a short summary of a course's student reviews and opens the full review when pressed. It
 * reads the list of reviewed courses, picks the one whose name matches, and draws nothing without
 * a match. Courses that isDodCourse denies cause no request.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { isDodCourse } from "../record/course"
import type { SampleTier } from "../reviews/courseReviews"
import { openReview } from "../reviews/openReview"
import { courseReviewsHintQuery } from "../reviews/queries"

const HINT_TIERS: Record<SampleTier, string> = { rich: "样本充分", accum: "样本累积中", thin: "样本较少" }

/**
 * accent has to be a six-digit hex colour, because the box's border appends two more digits to it
 * as the alpha.
 */
type CourseProfsHintProps = { courseName: string; school?: string; accent: string }

/** What students said of a DOD course, and the way to its review. */
export function CourseProfsHint({ courseName, school, accent }: CourseProfsHintProps) {
  const enabled = !!courseName && isDodCourse({ school })
  const { data } = useQuery({ ...courseReviewsHintQuery(), enabled })
  // The match is exact and case-sensitive after trimming the asked name: "AI 伦理 " finds "AI 伦理",
  // but "ai 伦理" finds nothing.
  const review = data?.courses.find(({ name }) => name === courseName.trim())
  // enabled is tested again because a disabled query can still return data cached by an earlier
  // read.
  if (!enabled || !data || !review) return null
  return (
    <Pressable
      aria-label={`看选课参考 ${review.name}`}
      onPress={() => openReview(review, data.school)}
      style={[styles.box, { borderColor: `${accent}55` }]}
    >
      <Text variant="kicker" bold style={{ color: accent }}>
        COURSE REVIEWS · 选课参考
      </Text>
      <Text variant="body">
        <Text variant="display" style={{ color: accent }}>{`${review.recommendPct}%`}</Text>
        {` 推荐 · ${review.samples} 份样本\u3000`}
        <Text variant="caption" tone="dim">
          {HINT_TIERS[review.tier ?? "thin"]}
        </Text>
      </Text>
      <Text variant="small" bold style={{ color: accent }}>
        看选课参考 →
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { gap: 4, padding: 16, borderWidth: 1, borderRadius: 10, backgroundColor: MARITIME.notice },
})

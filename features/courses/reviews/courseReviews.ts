/*
 * Reads the service's reviews and the review in a link, and arranges a list into rows for display.
 * Both readers share the review and school schemas, so a linked review meets the same rules as a
 * listed one.
 */
import * as v from "valibot"
import { filledText, looseNumber, orNull, readableList } from "@/core/queries/recordFields"

/**
 * The order here is the order of the headings.
 */
const SAMPLE_TIERS = ["rich", "accum", "thin"] as const
export type SampleTier = (typeof SAMPLE_TIERS)[number]

export const TIER_LABELS: Record<SampleTier, string> = {
  rich: "样本较充分",
  accum: "样本积累中",
  thin: "样本初步",
}

const CourseReviewSchema = v.object({
  name: v.pipe(v.string(), v.trim(), v.nonEmpty()),
  tier: orNull(v.picklist(SAMPLE_TIERS)),
  recommendPct: looseNumber,
  samples: looseNumber,
})

export const DEFAULT_SCHOOL = "北大"
const SchoolSchema = v.fallback(filledText, DEFAULT_SCHOOL)

export const CourseReviewListSchema = v.object({
  school: SchoolSchema,
  courses: readableList(CourseReviewSchema),
  total: orNull(v.object({ reviews: looseNumber, courses: looseNumber })),
})

export type CourseReview = v.InferOutput<typeof CourseReviewSchema>
export type CourseReviewList = v.InferOutput<typeof CourseReviewListSchema>

const ReviewLinkSchema = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ c: CourseReviewSchema, school: SchoolSchema }),
)

/** The review in the `data` of an address, which anybody may have written. */
export function readReviewLink(data: string | undefined): { review: CourseReview; school: string } | null {
  // Absent data, broken JSON or a wrong shape gives null instead of throwing.
  const link = v.safeParse(ReviewLinkSchema, data)
  return link.success ? { review: link.output.c, school: link.output.school } : null
}

/** How many of a course's submissions recommend it, and how many don't. */
export function splitSamples({ samples, recommendPct }: CourseReview) {
  // With 7 samples at 70%, 4.9 rounds to 5, which leaves 2. The lower bounds keep odd figures from
  // giving negative counts.
  const recommending = Math.max(0, Math.round((samples * recommendPct) / 100))
  return { recommending, notRecommending: Math.max(0, samples - recommending) }
}

export type ReviewRow = { key: string } & ({ tier: SampleTier; count: number } | { review: CourseReview })

/** Each tier's heading, then its reviews in the service's order: the list is no ranking. */
export const reviewRows = ({ courses }: CourseReviewList): ReviewRow[] =>
  SAMPLE_TIERS.flatMap((tier) => {
    // A review whose tier is null matches no heading and gets no row. The index keeps keys apart
    // when a name repeats within a tier.
    const rows = courses
      .filter((review) => review.tier === tier)
      .map((review, index) => ({ key: `${tier}:${index}:${review.name}`, review }))
    // An empty tier gets no heading.
    return rows.length === 0 ? [] : [{ key: tier, tier, count: rows.length }, ...rows]
  })

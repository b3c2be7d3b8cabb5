/*
 * Works out a summary for each course from its tally once, when the module loads, and answers each
 * request with that same result.
 */
import type { CourseReview, SampleTier } from "@/features/courses/reviews/courseReviews"
import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { SUBMISSIONS } from "./submissions"

function tierOf(samples: number): SampleTier {
  if (samples >= 20) return "rich"
  return samples >= 8 ? "accum" : "thin"
}

const courses = SUBMISSIONS.map(({ name, recommending, notRecommending }): CourseReview => {
  const samples = recommending + notRecommending
  // 41 for and 5 against make 46 samples, so "rich" and 89 percent. A tally needs at least one
  // vote, since 0 / 0 would give NaN.
  return { name, tier: tierOf(samples), samples, recommendPct: Math.round((100 * recommending) / samples) }
})

const total = { reviews: courses.reduce((sum, { samples }) => sum + samples, 0), courses: courses.length }

const reviews = openRouter()

reviews.get("/api/profs", (c) => c.json({ ok: true, school: "北大", courses, total }))

export const courseReviews: Feature = { visitorEndpoints: [reviews] }

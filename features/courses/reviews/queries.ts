import { serverQuery } from "@/core/queries/serverQuery"
import { CourseReviewListSchema } from "./courseReviews"

const REVIEWS = { path: "/api/profs", schema: CourseReviewListSchema, retry: 1 }

export const courseReviewsQuery = () =>
  serverQuery({ ...REVIEWS, key: ["profs"], staleTime: 300_000, keptOnDevice: true })

/** For the hint on a course's page. Its key lies below the list's, so refreshing the list makes it stale too. */
export const courseReviewsHintQuery = () =>
  serverQuery({ ...REVIEWS, key: ["profs", "all"], staleTime: 600_000, keptOnDevice: true })

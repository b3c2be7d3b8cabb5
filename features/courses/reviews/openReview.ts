/*
 * Opens a review's page, with the review and school as JSON in the shape that `readReviewLink`
 * expects.
 */
import { openPage } from "@/ui/navigation"
import type { CourseReview } from "./courseReviews"

export const openReview = (review: CourseReview, school: string): void =>
  openPage({ pathname: "/review-detail", params: { data: JSON.stringify({ c: review, school }) } })

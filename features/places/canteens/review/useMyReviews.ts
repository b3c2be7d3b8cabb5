import { useQuery } from "@tanstack/react-query"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { spotKey } from "../directory/spotKey"
import { mySpotReviewsQuery } from "../spotRecords"

/** The member's own reviews by spot key; none for a visitor. */
export function useMyReviews() {
  const { isSignedIn } = useAuth()
  const { data, isError, errorUpdateCount, refetch } = useQuery({
    ...mySpotReviewsQuery(),
    enabled: isSignedIn,
  })
  const reviews = (isSignedIn && data?.reviews) || []
  // A further attempt clears the error of a read that has never succeeded.
  const isUnread = isError || (!data && errorUpdateCount > 0)
  return { myReviews: new Map(reviews.map((review) => [spotKey(review), review])), isUnread, refetch }
}

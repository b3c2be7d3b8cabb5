/*
 * Reads popularity and reviews for a campus's school and turns them into the numbered groups that
 * the list shows. The two reads fail and retry independently, and groups are built on each render
 * from whatever popularity data is there.
 */
import { useQuery } from "@tanstack/react-query"
import { type CampusId, campusSchool } from "@/core/campuses"
import { useRefresh } from "@/ui/useRefresh"
import { popularSpotsQuery, spotReviewsQuery } from "../spotRecords"
import { spotGroups } from "./spotList"

export type PublicSpots = ReturnType<typeof usePublicSpots>

function failedRead(popularity: boolean, reviews: boolean) {
  if (popularity) return reviews ? "both" : "popularity"
  return reviews ? "reviews" : undefined
}

/** A campus's canteens with what members say of them. Without the service, the directory alone fills the list. */
export function usePublicSpots(campus: CampusId) {
  // Both queries go by school, so campuses of one school ask for the same records; spotGroups then
  // sorts out which belong to this campus.
  const popularQuery = popularSpotsQuery(campusSchool(campus))
  const reviewsQuery = spotReviewsQuery(campusSchool(campus))
  const { data: popular, isLoading, isError: popularFailed, refetch: readPopular } = useQuery(popularQuery)
  const { data: summaries, isError: reviewsFailed, refetch: readReviews } = useQuery(reviewsQuery)
  const refresh = useRefresh([popularQuery, reviewsQuery])

  // Until popularity is read this passes undefined, which spotGroups takes as an empty list.
  const groups = spotGroups(campus, popular?.spots)
  const numbers = new Map(groups.flatMap(({ items }) => items.map(({ name, number }) => [name, number])))

  function retry(): void {
    if (popularFailed) void readPopular()
    if (reviewsFailed) void readReviews()
  }

  return {
    groups,
    count: numbers.size,
    // Cards are numbered from 1, so 0 marks a name that is not in the list.
    numberOf: (name: string) => numbers.get(name) ?? 0,
    summaries: summaries?.reviews,
    isCounted: popular !== undefined,
    isSyncing: isLoading,
    failed: failedRead(popularFailed, reviewsFailed),
    retry,
    refresh,
  } as const
}

/*
 * Holds spots and reviews for each community, one record per member and place. Age is told by a
 * Map's insertion order alone, and a record that is replaced keeps its id, so ids already handed
 * out still find it.
 */
import { randomUUID } from "node:crypto"
import type { MySpot } from "@/core/queries/mySpots"
import { spotKey } from "@/features/places/canteens/directory/spotKey"
import type { MySpotReview } from "@/features/places/canteens/spotRecords"
import { type Community, defineState } from "../../community"

export type Owned<Fields> = Fields & { id: string; memberId: string }
export type Place = Pick<MySpot, "school" | "kind" | "name">

/** Both by member and place, the oldest first. */
export const usualSpots = defineState(() => new Map<string, Owned<MySpot>>())
export const spotReviews = defineState(() => new Map<string, Owned<MySpotReview>>())

const recordKey = (memberId: string, place: Place) => `${memberId} ${spotKey(place)}`

/** Added again without a tip, a spot keeps the one it has. */
export function keepUsualSpot(community: Community, memberId: string, spot: Omit<MySpot, "id">): string {
  const key = recordKey(memberId, spot)
  const before = usualSpots(community).get(key)
  const id = before?.id ?? randomUUID()
  // Without a tip a second call changes nothing, tipVisibility included. With one it replaces the
  // record, which keeps its old position in the Map.
  if (!before || spot.tip) usualSpots(community).set(key, { ...spot, id, memberId })
  return id
}

/** A review that replaces another counts as the latest. */
export function keepReview(community: Community, memberId: string, review: MySpotReview): void {
  const key = recordKey(memberId, review)
  const id = spotReviews(community).get(key)?.id ?? randomUUID()
  // set alone would leave a known key where it first stood, and the new review would keep its old
  // rank.
  spotReviews(community).delete(key)
  spotReviews(community).set(key, { ...review, id, memberId })
}

export const recordsOf = <Fields>(records: Map<string, Owned<Fields>>, ownerId: string) =>
  [...records.values()]
    .filter(({ memberId }) => memberId === ownerId)
    .map(({ memberId: _, ...record }) => record)

/*
 * Turns all members' spots and reviews into lists by place for one viewer. Records pass through
 * seenBy for blocks, then through the rule for their visibility, then into byPlace, whose groups
 * become counts, averages and remarks. Blocked members are gone before the grouping, so the
 * numbers leave them out too.
 */
import { spotKey } from "@/features/places/canteens/directory/spotKey"
import { byDimension } from "@/features/places/canteens/review/reviewRules"
import type { PopularSpot, SpotRemark, SpotReviewSummary } from "@/features/places/canteens/spotRecords"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { isBlockedBetween } from "../safety/blocks"
import { type Owned, type Place, spotReviews, usualSpots } from "./records"

/**
 * Undefined stands for no member, and then no block is checked.
 */
type Viewer = Member | undefined
type Scope = Pick<Place, "school" | "kind">

/** The latest first. They name nobody, so a block by name doesn't count. */
const seenBy = <Fields>(viewer: Viewer, community: Community, records: Map<string, Owned<Fields>>) =>
  [...records.values()]
    .filter(({ memberId }) => !(viewer && isBlockedBetween(community, viewer.id, memberId, "spots")))
    .reverse()

/** With a private tip left out: such a spot still counts. */
export const publicSpots = (community: Community, viewer: Viewer) =>
  seenBy(viewer, community, usualSpots(community)).map((spot) =>
    spot.tipVisibility === "private" ? { ...spot, tip: undefined } : spot,
  )

/**
 * Unlike a spot with a private tip, a review that isn't "anon" drops out whole, from the averages
 * as well.
 */
export const publicReviews = (community: Community, viewer: Viewer) =>
  seenBy(viewer, community, spotReviews(community)).filter(({ visibility }) => visibility === "anon")

/**
 * Entries come latest first, so a group takes its name from the latest one with that spotKey, and
 * of two places with equally many entries the one with the latest stays ahead, as sort is stable.
 */
function byPlace<Entry extends Place>(entries: Entry[], { school, kind }: Scope) {
  const places = new Map<string, { place: Place; entries: Entry[] }>()
  for (const entry of entries.filter((one) => one.school === school && one.kind === kind)) {
    const group = places.get(spotKey(entry)) ?? { place: { school, kind, name: entry.name }, entries: [] }
    group.entries.push(entry)
    places.set(spotKey(entry), group)
  }
  return [...places.values()].sort((one, other) => other.entries.length - one.entries.length)
}

/**
 * One remark or none, for flatMap to join. Without a viewer, viewerIsAuthor is undefined and not
 * false.
 */
const remark = ({ id, memberId }: Owned<Place>, text: string | undefined, viewer: Viewer): SpotRemark[] =>
  text ? [{ id, text, viewerIsAuthor: viewer && viewer.id === memberId }] : []

/** The place with the most regulars first. */
export const popularSpots = (community: Community, viewer: Viewer, scope: Scope): PopularSpot[] =>
  byPlace(publicSpots(community, viewer), scope).map(({ place, entries }) => ({
    ...place,
    count: entries.length,
    tips: entries.flatMap((spot) => remark(spot, spot.tip, viewer)),
  }))

/**
 * byPlace makes a group only for an entry, so the division never meets a length of 0. Ratings of 4
 * and 5 average 4.5, unrounded.
 */
export const reviewSummaries = (community: Community, viewer: Viewer, scope: Scope): SpotReviewSummary[] =>
  byPlace(publicReviews(community, viewer), scope).map(({ place, entries }) => ({
    ...place,
    reviewCount: entries.length,
    ratings: byDimension((key) => entries.reduce((sum, review) => sum + review[key], 0) / entries.length),
    comments: entries.flatMap((review) => remark(review, review.comment, viewer)),
  }))

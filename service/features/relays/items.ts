/*
 * Turns the community's current activities and the known courses into one item shape, so that
 * callers can treat both sources alike. Activities are read afresh on each call, while the courses
 * are mapped once at load. A lookup by id and the list of options both draw on the same choice of
 * source, but only the options leave out unverified items; whoever looks up an item must check
 * that flag.
 */
import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import type { RelaySource } from "@/core/relaySources"
import { courseItemKey } from "@/features/courses/record/course"
import type { ContextRelayOption } from "@/features/relay/contextRelayOption"
import type { Community } from "../../community"
import { listActivities } from "../activities/catalog"
import { marksOf } from "../commitments/marks"
import { KNOWN_COURSES } from "../courses/knownCourses"
import { GALA_RELAY_ITEM } from "../gala/relayItem"

/**
 * Applied after sorting, so a marked item far down the catalog still gets in.
 */
const OPTIONS_LIMIT = 12

export type RelayItem = Pick<ContextRelayOption, "itemId" | "title" | "meta"> & {
  /** Strangers meet only at an event whose time, place and access were checked. */
  isVerified: boolean
  url?: string
  startsAt?: string
  endsAt?: number
}

const comingActivities = (community: Community): RelayItem[] =>
  listActivities(community, "now").map(({ activity, overAt }) => ({
    itemId: ACTIVITY_ITEM_PREFIX + activity.id,
    title: activity.title,
    meta: { topic: activity.tag, campus: activity.school, location: activity.location },
    isVerified: !!activity.companionEligible,
    url: activity.url,
    startsAt: activity.startsAt,
    endsAt: overAt,
  }))

/**
 * Courses have no times and no address, and count as verified, so the filter in relayOptions drops
 * none of them.
 */
const COURSE_ITEMS: RelayItem[] = KNOWN_COURSES.map(({ id, name, tag, category, school }) => ({
  itemId: courseItemKey(id),
  title: name,
  meta: { topic: tag ?? category, campus: school },
  isVerified: true,
}))

/** This service knows no communities. */
function itemsOf(community: Community, source: RelaySource): RelayItem[] {
  if (source === "tolva") return comingActivities(community)
  return source === "vexo" ? COURSE_ITEMS : []
}

/** Undefined for what is unknown or over. */
export function findRelayItem(
  community: Community,
  source: RelaySource,
  itemId: string,
): RelayItem | undefined {
  // Matched by exact id and returned as this very object, since the endpoint recognises it by
  // identity.
  if (source === "tolva" && itemId === GALA_RELAY_ITEM.itemId) return GALA_RELAY_ITEM
  // Items are compared with the lowercased id, so callers should go on with the found item's own
  // id.
  return itemsOf(community, source).find((item) => item.itemId === itemId.toLowerCase())
}

/** What the member has marked, then the catalog. */
export function relayOptions(
  community: Community,
  memberId: string,
  source: RelaySource,
): ContextRelayOption[] {
  const marks = marksOf(community, memberId, source === "tolva" ? "activity" : "course")
  // The sort is stable: with 20 items and only the 15th marked, that one comes first and the other
  // 19 keep their order. Filtering first makes a new array, so sorting never reorders the shared
  // COURSE_ITEMS.
  const isMarked = (item: RelayItem) => marks.some(({ itemId }) => itemId === item.itemId)
  return itemsOf(community, source)
    .filter(({ isVerified }) => isVerified)
    .sort((one, other) => Number(isMarked(other)) - Number(isMarked(one)))
    .slice(0, OPTIONS_LIMIT)
    .map((item) => ({
      itemId: item.itemId,
      title: item.title,
      meta: item.meta,
      ...(isMarked(item) ? { origin: "history", why: "你标记过「想试」" } : { origin: "catalog", why: "" }),
    }))
}

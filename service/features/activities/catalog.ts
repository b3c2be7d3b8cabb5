/*
 * Turns listings, whose days count from the catalog's first day, into dated activities and splits
 * them into coming and past. The first read fixes that day in the community's state. Each read
 * then works out the events afresh against the present clock, so an event changes lists without
 * anything being stored about it.
 */
import { activityCatalogIdFromItemId } from "@/core/activityItemId"
import { shanghaiDayNumber, shanghaiInstant } from "@/core/shanghaiTime"
import type { ActivityScope, CatalogActivity } from "@/features/activities/catalog/activity"
import { type Community, defineState } from "../../community"
import { campusDayOf, HOUR_MS, isoTime } from "../../time"
import { COMING_EVENTS } from "./comingEvents"
import type { ListedTime, Listing } from "./listing"
import { PAST_EVENTS } from "./pastEvents"

export type DatedActivity = {
  activity: CatalogActivity
  startsAt: number
  /** When it moves to the archive: at its end, or without one at the end of its day. */
  overAt: number
}

/** Set when the catalog is first read: from then on its events keep their dates, and pass. */
const calendar = defineState((): { firstReadAt?: number } => ({}))

/**
 * Adds the days to 1 January 1970 and leaves the carry over months to the date arithmetic. With a
 * first read on 1 March 2027, `[3, "18:30"]` becomes 4 March, 10:30 UTC.
 */
function instantOf(firstReadAt: number, [day, clock]: ListedTime): number {
  const [hour, minute] = clock.split(":").map(Number)
  return shanghaiInstant(1970, 1, 1 + shanghaiDayNumber(firstReadAt) + day, hour, minute)
}

function dayName(time: number, now: number): string {
  // A difference of 0 is today and 1 is tomorrow. Any other, a negative one too, finds no entry
  // and falls back to the date.
  const near = ["今天", "明天"][shanghaiDayNumber(time) - shanghaiDayNumber(now)]
  return near ?? campusDayOf(time)
}

function dated(listing: Listing, firstReadAt: number, now: number): DatedActivity {
  const { starts, ends, hourToCome, updatedDaysAgo, access, ...announced } = listing
  const startsAt = instantOf(firstReadAt, starts)
  // Hour 24 is the midnight that closes the starting day.
  const overAt = instantOf(firstReadAt, ends ?? [starts[0], "24:00"])
  const observedAt = isoTime(firstReadAt - 2 * HOUR_MS)
  // Only an event begun on an earlier day counts as under way here; one that began this morning
  // still shows its hour.
  const isStillOn = shanghaiDayNumber(startsAt) < shanghaiDayNumber(now) && now < overAt
  // Needs both a listed `access` and an event that isn't over, so past events are never eligible
  // for company.
  const companionVerification =
    access && now < overAt
      ? { verifiedAt: observedAt, validUntil: isoTime(overAt), accessRule: access, registrationState: "open" }
      : undefined
  const activity = {
    ...announced,
    when: isStillOn ? "今天 · 进行中" : `${dayName(startsAt, now)} ${hourToCome ?? starts[1]}`,
    startsAt: hourToCome ? undefined : isoTime(startsAt),
    endsAt: ends && isoTime(overAt),
    sourceUpdatedAt: updatedDaysAgo
      ? isoTime(instantOf(firstReadAt, [-updatedDaysAgo, starts[1]]))
      : undefined,
    sourceObservedAt: announced.url && observedAt,
    companionEligible: !!companionVerification,
    companionVerification,
  }
  return { activity, startsAt, overAt }
}

/** What is still ahead, the next first; or what is over, the latest first. */
export function listActivities(community: Community, scope: ActivityScope): DatedActivity[] {
  const now = community.clock.now()
  const firstReadAt = calendar(community).firstReadAt ?? now
  calendar(community).firstReadAt = firstReadAt
  const all = [...COMING_EVENTS, ...PAST_EVENTS].map((listing) => dated(listing, firstReadAt, now))
  // An event whose `overAt` is exactly now counts as past, so each event is in one list and never
  // in both.
  return scope === "past"
    ? all.filter(({ overAt }) => overAt <= now).sort((one, other) => other.overAt - one.overAt)
    : all.filter(({ overAt }) => overAt > now).sort((one, other) => one.startsAt - other.startsAt)
}

/** Undefined for an item that is unknown or over. */
export const findComingActivity = (community: Community, itemId: string): DatedActivity | undefined =>
  listActivities(community, "now").find(({ activity }) => activity.id === activityCatalogIdFromItemId(itemId))

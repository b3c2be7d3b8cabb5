import type { Campus } from "@/core/queries/expeditionArchive"
import { type Community, defineState } from "../../community"
import { MINUTE_MS } from "../../time"

const RECENT_MS = 30 * MINUTE_MS

/** On which campus each member last showed a position, by member id. The position itself is never kept. */
export const sightings = defineState(() => new Map<string, { campus: Campus; at: number }>())

export const noteSighting = (community: Community, memberId: string, campus: Campus) =>
  void sightings(community).set(memberId, { campus, at: community.clock.now() })

/** The others who were on the campus in the last half hour, also across a block and in shadow: few are more than counted. */
export const recentlyOnCampus = (community: Community, campus: Campus, viewerId = ""): string[] =>
  [...sightings(community)]
    .filter(([, seen]) => seen.campus === campus && community.clock.now() - seen.at <= RECENT_MS)
    .map(([id]) => id)
    .filter((id) => id !== viewerId)

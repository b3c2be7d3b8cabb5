import { type Community, defineState } from "../../community"

/** When each member's time in shadow ends, by member id. */
export const shadowEnds = defineState(() => new Map<string, number>())

/** A member in shadow is found by nobody and leaves no visits; who knows them already can still reach them. */
export const isInShadow = (community: Community, memberId: string) =>
  (shadowEnds(community).get(memberId) ?? 0) > community.clock.now()

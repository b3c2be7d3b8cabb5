import { type DeedCheckin, type DeedVisibility, upsertDeedCheckin } from "@/core/deedCheckin"
import { type Community, defineState } from "../../community"
import { isoTime } from "../../time"

/** By member id, the newest first. */
export const checkins = defineState(() => new Map<string, DeedCheckin[]>())

export const checkinsOf = (community: Community, memberId: string) => checkins(community).get(memberId) ?? []

type Given = Omit<DeedCheckin, "completedAt" | "showOnCard"> & { visibility: DeedVisibility }

/** Replaces the member's check-in for the same deed. */
export function addCheckin(community: Community, memberId: string, given: Given, at = community.clock.now()) {
  const checkin = { ...given, completedAt: isoTime(at), showOnCard: given.visibility === "named" }
  checkins(community).set(memberId, upsertDeedCheckin(checkinsOf(community, memberId), checkin))
  return checkin
}

import { type DeedCheckin, type DeedVisibility, upsertDeedCheckin } from "@/core/deedCheckin"
import { DEED_BY_ID } from "@/core/deeds/catalogue"
import { type Community, defineState } from "../../community"
import { isoTime } from "../../time"
import { reviseSource } from "../reflections/reflections"

/** By member id, the newest first. */
export const checkins = defineState(() => new Map<string, DeedCheckin[]>())

export const checkinsOf = (community: Community, memberId: string) => checkins(community).get(memberId) ?? []

type Given = Omit<DeedCheckin, "completedAt" | "showOnCard"> & { visibility: DeedVisibility }

/** Replaces the member's check-in for the same deed. */
export function addCheckin(community: Community, memberId: string, given: Given, at = community.clock.now()) {
  const checkin = { ...given, completedAt: isoTime(at), showOnCard: given.visibility === "named" }
  checkins(community).set(memberId, upsertDeedCheckin(checkinsOf(community, memberId), checkin))
  reviseSource(community, memberId, { sourceType: "deed", sourceId: given.deedId })
  return checkin
}

/** Takes the deed's reflection with it. False when there was none. */
export function removeCheckin(community: Community, memberId: string, deedId: string | undefined): boolean {
  const before = checkinsOf(community, memberId)
  const left = before.filter((checkin) => checkin.deedId !== deedId)
  if (!deedId || left.length === before.length) return false
  checkins(community).set(memberId, left)
  reviseSource(community, memberId, { sourceType: "deed", sourceId: deedId }, { reflection: undefined })
  return true
}

/** What the app sends of a deed with a check-in, for the scenes' sample records. */
export function sampleDeed(deedId: string) {
  const deed = DEED_BY_ID.get(deedId)
  if (!deed) throw new Error(`The catalogue has no deed "${deedId}"`)
  return { deedId, title: deed.title, school: deed.school, category: deed.category }
}

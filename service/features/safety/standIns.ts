import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"

/** Member ids by the id that stands in for them. */
export const standIns = defineState(() => new Map<string, string>())

/** An id under which an anonymous member can be reported and blocked. Each is new, so no two can be linked. */
export function standInFor(community: Community, memberId: string): string {
  const id = `anonymous-${randomUUID()}`
  standIns(community).set(id, memberId)
  return id
}

/** The member whom an id stands in for; any other id is its own. */
export const memberBehind = (community: Community, id: string) => standIns(community).get(id) ?? id

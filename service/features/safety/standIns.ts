import { createHmac, randomBytes, randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"

/**
 * Where members go without their names. The channel has the shouts, ideas and bounties; in each pod a member has
 * another code, and in some threads of the wall another pseudonym. A masked visitor can't be blocked.
 */
export type Place =
  | "wall"
  | "channel"
  | "letters"
  | "whispers"
  | "expeditions"
  | "spots"
  | "visits"
  | `pod ${string}`
  | `thread ${string}`

/** How an anonymous member is known. The label, which the blocklist shows, tells no more than the viewer knew. */
export type StandIn = { id: string; memberId: string; place: Place; label: string }

/** By id. */
export const standIns = defineState(() => new Map<string, StandIn>())

/** An id under which an anonymous member can be reported and blocked. Each is new, so no two can be linked. */
export function standInFor(community: Community, memberId: string, place: Place, label: string): string {
  const id = `anonymous-${randomUUID()}`
  standIns(community).set(id, { id, memberId, place, label })
  return id
}

const SECRET = randomBytes(32)

/** By which this viewer answers a masked member there. With one id for all, two viewers could compare what each has learned. */
export const idForViewer = (where: string, viewerId: string, memberId: string): string =>
  createHmac("sha256", SECRET).update(`${where} ${viewerId} ${memberId}`).digest("base64url")

/** Where members go by such ids; none for a member's own. */
export const placeOf = (community: Community, id: string) => standIns(community).get(id)?.place

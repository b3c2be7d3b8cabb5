import type { Community } from "../../community"
import { refusal } from "../../http/context"
import { isRepeatedBy } from "../../records"
import { ticketOf } from "../gala/tickets"
import { addShout, type NewShout, type StoredShout, shoutsSeenBy, statusOf } from "./shouts"
import { shoutDetailView } from "./shoutViews"

const MOST_OPEN = 3

const requestsSeenBy = (community: Community, viewerId: string) =>
  shoutsSeenBy(community, viewerId).filter(({ contextType }) => contextType === "gala")

/** The gala's aid desk: the viewer's own cases, then what is open. Guests learn which guest asks, as on the wall. */
export function galaAidCases(community: Community, viewerId: string) {
  const isGuest = (memberId: string) => !!ticketOf(community, memberId)
  const hasPart = ({ authorId, catcherId }: StoredShout) => [authorId, catcherId].includes(viewerId)
  return requestsSeenBy(community, viewerId)
    .filter((shout) => statusOf(community, shout) === "open" || (hasPart(shout) && shout.catcherId))
    .sort((one, other) => Number(hasPart(other)) - Number(hasPart(one)))
    .map((shout) => {
      const { item, deed, viewerRole } = shoutDetailView(community, shout, viewerId)
      const { authorId } = shout
      return {
        ...item,
        ...(isGuest(viewerId) && isGuest(authorId) && { authorId }),
        mine: authorId === viewerId,
        viewerRole: viewerRole || null,
        deed,
      }
    })
}

/** Adds a request, or finds it where it stands already. */
export function askForAid(community: Community, authorId: string, given: NewShout): StoredShout {
  const open = requestsSeenBy(community, authorId).filter(
    (shout) => shout.authorId === authorId && statusOf(community, shout) === "open",
  )
  const standing = open.find(isRepeatedBy({ ...given, authorId, createdAt: community.clock.now() }))
  if (standing) return standing
  if (open.length >= MOST_OPEN) throw refusal(429, "你还有没收尾的互助")
  return addShout(community, authorId, given)
}

/** The desk reads 409 as "somebody else was quicker", so the other ends have statuses of their own. */
export function requireStandingAid(community: Community, shout: StoredShout): void {
  const status = statusOf(community, shout)
  if (status === "cancelled") throw refusal(404, "这条已经撤回了")
  if (status === "expired") throw refusal(410, "这条已经过期了")
}

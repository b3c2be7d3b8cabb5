import type { GalaPhase } from "@/core/gala/clock"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import type { GalaMe } from "../records/me"
import type { GalaTicket, GalaWall } from "../records/wall"
import { galaRelationshipsOf } from "../rules/relationships"
import type { useMemberRecords } from "./useMemberRecords"

type Loaded = ReturnType<typeof useMemberRecords> & { pass: string; wall: GalaWall; phase: GalaPhase }

export const ticketOn = ({ tickets }: GalaWall, id: string | null | undefined): GalaTicket | undefined =>
  tickets.find((ticket) => ticket.id === id)

export const ownTicketId = (wall: GalaWall, me: GalaMe): string | null =>
  wall.me?.ticket.id ?? me.ticket?.id ?? null

/** What the page has loaded, with what follows from it. */
export function galaFacts(loaded: Loaded) {
  const { authed, wall, me, meState, profile } = loaded
  // A cookie can outlive a sign-out made offline, and the wall then still names the former member.
  const myTicketId = authed ? ownTicketId(wall, me) : null
  const myWallTicket = ticketOn(wall, myTicketId) ?? null
  return {
    ...loaded,
    myTicketId,
    myWallTicket,
    /** The record's own, or the wall's until that has come. */
    myTicket: me.ticket ?? myWallTicket,
    hasTicket: myTicketId !== null,
    ownBio: profile?.bio || (myWallTicket?.bio ?? ""),
    /** Known to have no ticket. Not so while the record is missing: nobody with a ticket is offered a name. */
    canClaim: myTicketId === null && (meState === "visitor" || meState === "ready"),
    isDiscoverable: profile ? isSelfDiscoverable(profile) : !!me.tasks?.hasBio || !!myWallTicket?.bio.trim(),
    relationships: galaRelationshipsOf(me),
    mutualEdges: me.edges.filter(({ mutual }) => mutual).length,
  }
}

export type GalaFacts = ReturnType<typeof galaFacts>

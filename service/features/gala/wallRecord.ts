import { galaPhaseLocal } from "@/core/gala/clock"
import { CLASS_KEY, CLASS_ORDER } from "@/features/gala/records/classes"
import type { GalaTicket, GalaWall } from "@/features/gala/records/wall"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import { type Ticket, ticketOf, tickets } from "./tickets"

/** A record of the gala as the service sends it: the page fills in the fields that are left out. */
export type Sent<Read> = Read extends object ? { [Field in keyof Read]?: Sent<Read[Field]> } : Read

/** What the printed roster says of a guest. */
export const rosterLine = ({ name, classLabel }: Ticket) => ({
  name,
  classLabel,
  color: CLASS_KEY[classLabel],
})

/** Account and card are for members, and for none across a block. A guest in shadow keeps the card back. */
function cardOf(community: Community, { lighting, industry }: Ticket, viewer: Member | undefined) {
  const holder = lighting && community.members.get(lighting.memberId)
  if (!holder || !viewer || isBlockedBetween(community, viewer.id, holder.id)) return {}
  if (holder !== viewer && isInShadow(community, holder.id)) return { userId: holder.id }
  return {
    userId: holder.id,
    bio: holder.bio || undefined,
    archetype: holder.portraitDimKeys.social,
    persona: Object.values(holder.portraitDimKeys)[0],
    industry,
  }
}

export function ticketRecord(community: Community, ticket: Ticket, viewer: Member | undefined) {
  const { id, serial, lighting } = ticket
  return {
    id,
    serial,
    ...rosterLine(ticket),
    lit: lighting !== undefined,
    ...(lighting && { litSeq: lighting.seq, litAt: isoTime(lighting.at), motto: lighting.motto }),
    ...cardOf(community, ticket, viewer),
  } satisfies Sent<GalaTicket>
}

const counts = (among: Ticket[]) => ({
  total: among.length,
  lit: among.filter(({ lighting }) => lighting).length,
})

export function wallRecord(community: Community, viewer: Member | undefined) {
  const all = [...tickets(community).values()]
  const own = ticketOf(community, viewer?.id)
  return {
    live: true,
    phase: galaPhaseLocal(community.clock.now()),
    ...counts(all),
    tickets: all.map((ticket) => ticketRecord(community, ticket, viewer)),
    classes: CLASS_ORDER.map((classLabel) => ({
      classLabel,
      ...counts(all.filter((ticket) => ticket.classLabel === classLabel)),
    })),
    me: own ? { ticket: { id: own.id } } : null,
  } satisfies Sent<GalaWall>
}

import { galaPhaseLocal } from "@/core/gala/clock"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import { isInShadow } from "../safety/shadow"
import type { ClassLabel } from "./roster"
import { type Ticket, ticketOf, tickets } from "./tickets"

const CLASS_KEYS: Record<ClassLabel, string> = {
  "1班": "c1",
  "2班": "c2",
  "3班": "c3",
  "4班": "c4",
  "5班": "c5",
  G班: "cg",
  师兄师姐: "cs",
}

/** What the printed roster says of a guest. */
export const rosterLine = ({ name, classLabel }: Ticket) => ({
  name,
  classLabel,
  color: CLASS_KEYS[classLabel],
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
  }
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
    classes: Object.keys(CLASS_KEYS).map((classLabel) => ({
      classLabel,
      ...counts(all.filter((ticket) => ticket.classLabel === classLabel)),
    })),
    ...(own && { me: { ticket: { id: own.id } } }),
  }
}

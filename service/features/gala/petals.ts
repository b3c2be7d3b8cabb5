import { randomUUID } from "node:crypto"
import type { GalaPetalFollowUp } from "@/features/gala/records/petalFollowUp"
import { type Community, defineState } from "../../community"
import { isBlockedBetween } from "../safety/blocks"
import { type LitTicket, type Ticket, tickets } from "./tickets"

/** One guest's word that they traded petals with another. Its follow-up is for the guest who ticked alone. */
export type Tick = {
  id: string
  fromTicketId: string
  toTicketId: string
  at: number
  followUp?: GalaPetalFollowUp
}

/** By `tickKey`. */
export const ticks = defineState(() => new Map<string, Tick>())

export const tickKey = (from: Ticket, to: Ticket) => `${from.id} ${to.id}`

/** A second tick of the same name is the first one. */
export function addTick(community: Community, from: Ticket, to: Ticket, at: number): Tick {
  const key = tickKey(from, to)
  const tick = ticks(community).get(key) ?? { id: randomUUID(), fromTicketId: from.id, toTicketId: to.id, at }
  ticks(community).set(key, tick)
  return tick
}

export const isAcrossBlock = (community: Community, own: LitTicket, { lighting }: Ticket) =>
  lighting !== undefined && isBlockedBetween(community, own.lighting.memberId, lighting.memberId)

/** Everybody whom the guest has ticked or was ticked by, with both ticks; nobody from across a block. */
export const petalsOf = (community: Community, own: LitTicket) =>
  [...tickets(community).values()]
    .map((peer) => ({
      peer,
      given: ticks(community).get(tickKey(own, peer)),
      received: ticks(community).get(tickKey(peer, own)),
    }))
    .filter(({ peer, given, received }) => (given || received) && !isAcrossBlock(community, own, peer))

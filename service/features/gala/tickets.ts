import type { GalaClassLabel } from "@/features/gala/records/classes"
import { type Community, defineState } from "../../community"
import { ROSTER } from "./roster"

export type Lighting = {
  memberId: string
  seq: number
  at: number
  motto?: string
  /** The ticket whose link brought the member in. */
  viaTicketId?: string
}

export type Ticket = {
  id: string
  serial: string
  name: string
  classLabel: GalaClassLabel
  industry?: string
  lighting?: Lighting
}

export type LitTicket = Ticket & { lighting: Lighting }

/** By id, in the roster's order. */
export const tickets = defineState(
  () =>
    new Map(
      ROSTER.map((entry, index): [string, Ticket] => {
        const serial = String(index + 1).padStart(3, "0")
        return [`ticket-${serial}`, { ...entry, id: `ticket-${serial}`, serial }]
      }),
    ),
)

/** Kept apart from the tickets, so that the number of a deleted account is not given again. */
const lightings = defineState(() => ({ count: 0 }))

export const isLit = (ticket: Ticket | undefined): ticket is LitTicket => ticket?.lighting !== undefined

/** In the order in which they were lit. */
export const litTickets = (community: Community): LitTicket[] =>
  [...tickets(community).values()].filter(isLit).sort((one, other) => one.lighting.seq - other.lighting.seq)

export const ticketOf = (community: Community, memberId: string | undefined) =>
  litTickets(community).find(({ lighting }) => lighting.memberId === memberId)

export function light(community: Community, ticket: Ticket, given: Omit<Lighting, "seq">): LitTicket {
  lightings(community).count += 1
  return Object.assign(ticket, { lighting: { ...given, seq: lightings(community).count } })
}

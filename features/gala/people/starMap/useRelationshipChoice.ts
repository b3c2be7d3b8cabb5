import { useState } from "react"
import type { GalaTicket } from "../../records/wall"
import { type GalaRelationship, sortGalaRelationshipsForAction } from "../../rules/relationships"
import { isMentor } from "./geometry/orbits"

export type TicketIndex = ReadonlyMap<string, GalaTicket>

/** A relationship with the ticket of the person at its other end. */
export type DirectRelationship = GalaRelationship & { ticket: GalaTicket }

export const RELATIONSHIP_FILTERS = {
  all: () => true,
  next: ({ depth }) => depth < 4,
  mentor: ({ ticket }) => isMentor(ticket),
  outcome: ({ depth }) => depth === 4,
} satisfies Record<string, (relationship: DirectRelationship) => boolean>

export type RelationshipFilter = keyof typeof RELATIONSHIP_FILTERS

/** Without those whose ticket is not on the roster, or is the member's own. */
export const directRelationships = (
  connections: readonly GalaRelationship[],
  ticketById: TicketIndex,
  myTicketId: string | null,
): DirectRelationship[] =>
  connections.flatMap((relationship) => {
    const ticket = ticketById.get(relationship.ticketId)
    return ticket && ticket.id !== myTicketId ? { ...relationship, ticket } : []
  })

/** The filter and the selection that graph and panel share. */
export function useRelationshipChoice(direct: readonly DirectRelationship[]) {
  const [filter, setFilter] = useState<RelationshipFilter>("all")
  const [chosenId, select] = useState<string>()
  const visible = sortGalaRelationshipsForAction(direct.filter(RELATIONSHIP_FILTERS[filter]))
  return {
    filter,
    setFilter,
    /** What the filter lets through, whatever waits most for the member first. */
    visible,
    /** The first visible one stands in while the filter hides the chosen one. */
    selected: visible.find(({ ticketId }) => ticketId === chosenId) ?? visible[0],
    select,
  }
}

export type RelationshipChoice = ReturnType<typeof useRelationshipChoice>

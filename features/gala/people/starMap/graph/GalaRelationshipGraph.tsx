/*
 * Joins the member's relationships and the suggested people into one map of stars and hands it to
 * the canvas, along with the background field and the corner notes. Gestures live in the canvas's
 * state, so this component need not run on their frames. Presses come back here and are routed by
 * depth: a relationship changes the shared choice, a suggestion goes to the caller.
 */
import type { GalaTicket } from "../../../records/wall"
import { galaRelationshipOrbit, isMentor } from "../geometry/orbits"
import { starName } from "../starLook"
import { useStarText } from "../starText"
import { trackRelationship } from "../trackRelationship"
import type { DirectRelationship, RelationshipChoice } from "../useRelationshipChoice"
import type { ChainStar } from "./chainStar"
import { GraphCanvas } from "./GraphCanvas"
import { MentorButton } from "./GraphControls"
import { GraphNotes } from "./GraphNotes"
import { StarField } from "./StarField"

type GraphProps = {
  tickets: readonly GalaTicket[]
  myTicketId: string
  /** All of them; those that the filter hides are dimmed. */
  connections: readonly DirectRelationship[]
  /** Suggested people with whom the member has no relationship yet. */
  routes: readonly GalaTicket[]
  choice: RelationshipChoice
  onPick: (ticketId: string) => void
}

/**
 * Selection and visibility are tested by object identity, so `choice` must hold the very objects
 * that are in `connections`; equal copies would appear unselected and dimmed.
 */
function chainStars({ connections, routes, choice }: Pick<GraphProps, "connections" | "routes" | "choice">) {
  const stars: ChainStar[] = [
    ...routes.map((ticket) => ({ ticket, isSelected: false, isDimmed: false })),
    ...connections.map((relationship) => ({
      ticket: relationship.ticket,
      depth: relationship.depth,
      isSelected: relationship === choice.selected,
      isDimmed: !choice.visible.includes(relationship),
    })),
  ]
  // Should a ticket be in both lists, the connection wins, because it comes later and a Map keeps
  // the last value for a key.
  return new Map(stars.map((star) => [star.ticket.id, star]))
}

/** The member amid the roster, with a line to everybody they know. */
export function GalaRelationshipGraph({
  tickets,
  myTicketId,
  connections,
  routes,
  choice,
  onPick,
}: GraphProps) {
  const t = useStarText()
  const roster = galaRelationshipOrbit(tickets)
  const stars = chainStars({ connections, routes, choice })
  // The mentor button works as a switch: pressing it while the filter is on returns to "all", and
  // from any other filter it goes to "mentor".
  const isMentorFilter = choice.filter === "mentor"

  function pressStar({ ticket, depth }: ChainStar): void {
    trackRelationship(depth ? "select_relation_canvas" : "select_route_canvas")
    // A suggested star has no depth and therefore nothing to select in the choice, so its ticket
    // is picked instead.
    if (depth) choice.select(ticket.id)
    else onPick(ticket.id)
  }

  return (
    <GraphCanvas
      label={t("gala.star.relationshipA11y", { total: tickets.length, direct: connections.length })}
      field={<StarField roster={roster} myTicketId={myTicketId} chainIds={[...stars.keys()]} />}
      stars={stars}
      selectedName={starName(choice.selected?.ticket)}
      onPressStar={pressStar}
    >
      <GraphNotes links={connections.length} total={tickets.length} />
      <MentorButton
        count={tickets.filter(isMentor).length}
        isOn={isMentorFilter}
        onToggle={() => choice.setFilter(isMentorFilter ? "all" : "mentor")}
      />
    </GraphCanvas>
  )
}

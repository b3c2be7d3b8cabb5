/*
 * Shows the roster in one of two pictures, chosen by whether there is a `myTicketId`. Before that
 * choice, the tickets are indexed by id, the connections are turned into direct relationships, and
 * one relationship choice is made from them. That single choice goes to the drawing and, for a
 * ticket holder, to the panel as well, so both speak of the same selected person. Both pictures
 * sit in the same frame, which supplies the card, the heading and the line under it.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { SectionHead } from "../../look/SectionHead"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { countTickets } from "../../records/wall"
import { ClassFlower } from "./flower/ClassFlower"
import { FlowerRelationships } from "./flower/FlowerRelationships"
import { galaFlowerLayout } from "./geometry/flowerLayout"
import { GalaRelationshipGraph } from "./graph/GalaRelationshipGraph"
import { RelationshipPanel } from "./panel/RelationshipPanel"
import { useStarText } from "./starText"
import { directRelationships, useRelationshipChoice } from "./useRelationshipChoice"

/**
 * The bound is inclusive: a width of 900 already counts as wide, 899 does not.
 */
const WIDE_FROM = 900

/** The whole roster: as the class flower, or, for a guest with a ticket, round their own relationships. */
export function GalaStarMap(props: GalaPanelProps<"starMap">) {
  // `moves` is whatever the panel needs beyond the props named here. `onPick` is taken out because
  // the graph needs it too, and the panel receives it as `onOpenProfile`.
  const { tickets, myTicketId, highlightIds, connections, onPick, ...moves } = props
  const t = useStarText()
  const isWide = useResponsiveWidth() >= WIDE_FROM
  const ticketById = new Map(tickets.map((ticket) => [ticket.id, ticket]))
  const direct = directRelationships(connections, ticketById, myTicketId)
  // This hook has to run before the early return below, or the order of hooks would change when a
  // member gains or loses a ticket.
  const choice = useRelationshipChoice(direct)
  const hasRoster = tickets.length > 0

  if (!myTicketId) {
    const { lit, total } = countTickets(tickets)
    return (
      <Frame
        title={t("gala.star.title")}
        right={`${lit} / ${total}`}
        sub={t(hasRoster ? "gala.star.sub" : "gala.star.empty")}
        isWide={isWide}
      >
        <ClassFlower flower={galaFlowerLayout(tickets)} highlightIds={highlightIds} isWide={isWide}>
          <FlowerRelationships direct={direct} highlightIds={highlightIds} choice={choice} />
        </ClassFlower>
      </Frame>
    )
  }

  // A stranger is neither the member nor somebody they already have a direct relationship with.
  const isStranger = (id: string) => id !== myTicketId && !direct.some(({ ticketId }) => ticketId === id)
  // Highlighted tickets become suggested routes unless they are already related: with b and c
  // highlighted and b direct, c alone is left. The graph gets no routes while the member's own
  // ticket is not in the roster.
  const suggested = tickets.filter(({ id }) => highlightIds.includes(id) && isStranger(id))
  return (
    <Frame
      title={t("gala.star.relationshipTitle")}
      right={t("gala.star.relationshipPrivateCount", { n: direct.length })}
      sub={t(hasRoster ? "gala.star.relationshipSubAction" : "gala.star.relationshipEmpty")}
      isWide={isWide}
    >
      <View style={isWide ? styles.beside : styles.stacked}>
        <View style={isWide && styles.graph}>
          <GalaRelationshipGraph
            tickets={tickets}
            myTicketId={myTicketId}
            connections={direct}
            routes={ticketById.has(myTicketId) ? suggested : []}
            choice={choice}
            onPick={onPick}
          />
        </View>
        <View style={isWide && styles.panel}>
          <RelationshipPanel {...moves} direct={direct} choice={choice} onOpenProfile={onPick} />
        </View>
      </View>
    </Frame>
  )
}

type FrameProps = { title: string; right: string; sub: string; isWide: boolean; children: ReactNode }

function Frame({ title, right, sub, isWide, children }: FrameProps) {
  return (
    <GalaCard testID="gala-star-map" arc="blue" style={isWide && styles.wideCard}>
      <SectionHead num="RELATION" title={title} right={right} />
      <GalaCopy variant="small" tone="dim">
        {sub}
      </GalaCopy>
      {children}
    </GalaCard>
  )
}

/**
 * The graph comes first in the tree, so it is on top when stacked; `row-reverse` then puts it on
 * the right when wide. The two share the width 3 to 2 until the graph reaches 600.
 */
const styles = StyleSheet.create({
  wideCard: { padding: 22 },
  stacked: { gap: 16 },
  beside: { flexDirection: "row-reverse", alignItems: "flex-start", gap: 18 },
  graph: { flex: 3, maxWidth: 600 },
  panel: { flex: 2 },
})

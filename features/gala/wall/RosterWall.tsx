/*
 * Sorts the roster into classes and draws them one below the other. `useDrawnInSteps` spreads the
 * drawing of the names over time, while heads and reserved room are there from the first. What the
 * guest has done, their own ticket, their edges and the ticks under way, is gathered once into
 * `marks` for the classes to share.
 */
import { StyleSheet } from "react-native"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { GalaCard } from "../look/GalaCard"
import { useGala, useGalaActions } from "../page/GalaContext"
import { useLasting } from "../page/useLasting"
import { CLASS_ORDER } from "../records/classes"
import type { GalaTicket } from "../records/wall"
import { ClassGroup } from "./ClassGroup"
import { WallHead } from "./WallHead"

/**
 * Up to 599 there are 4 columns, from 600 there are 6 and from 1,000 there are 9.
 */
const columnsAt = (width: number) => (width >= 1_000 ? 9 : width >= 600 ? 6 : 4)

/** The seven classes in their order, then any other that the roster names. */
function byClass(tickets: readonly GalaTicket[]): [string, GalaTicket[]][] {
  // A Map keeps the order in which its keys were first set. Seeding it with the known classes
  // fixes their places, whatever the order of the tickets.
  const classes = new Map<string, GalaTicket[]>(CLASS_ORDER.map((label) => [label, []]))
  // A label that isn't seeded gets its place at the end, when its first ticket comes up.
  for (const ticket of tickets)
    classes.set(ticket.classLabel, [...(classes.get(ticket.classLabel) ?? []), ticket])
  // Seeded classes without a ticket go, which also spares `ClassGroup` a division by zero.
  return [...classes].filter(([, ofClass]) => ofClass.length > 0)
}

/** Every name of the roster: where a guest lights their own, and ticks those with whom they traded petals. */
export function RosterWall() {
  const { wall, me, phase, myTicketId, myWallTicket, tickingIds } = useGala()
  const onPick = useLasting(useGalaActions().pickName)
  const columns = columnsAt(useResponsiveWidth())
  const classes = byClass(wall.tickets)
  // Compared with `<=` below, so at 0 the first class already shows its names.
  const drawnClasses = useDrawnInSteps(classes.length)
  // Ticking needs a ticket of one's own and a phase other than "before". Without a wall ticket
  // `ownClass` is undefined and equals no label.
  const marks = {
    myTicketId,
    canTick: myTicketId !== null && phase !== "before",
    ownClass: myWallTicket?.classLabel,
    ticked: new Set(me.edges.map(({ peer }) => peer?.id)),
    tickingIds,
  }
  return (
    <GalaCard nativeID="gala-wall" testID="gala-wall" arc="gold" style={styles.wall}>
      <WallHead />
      {classes.map(([label, tickets], index) => (
        <ClassGroup
          key={label}
          label={label}
          tickets={tickets}
          columns={columns}
          marks={marks}
          hasNames={index <= drawnClasses}
          onPick={onPick}
        />
      ))}
    </GalaCard>
  )
}

const styles = StyleSheet.create({ wall: { gap: 20, paddingHorizontal: 12 } })

/*
 * Draws one class of the wall: a head with logo, label and a bar for the share of lit names, and
 * below it the names. `RosterWall` hands the same `marks` to each class, and here they are turned
 * into plain flags for the single `NameCell`. The room for the names is reserved from their
 * number, whether or not they are drawn yet.
 */
import { Image, StyleSheet, View } from "react-native"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD, GOLD_DIM } from "../look/palette"
import { classColorOf, classKeyOf } from "../records/classes"
import { countTickets, type GalaTicket } from "../records/wall"
import { GALA_CLASS_LOGO } from "./classLogos"
import { NAME_PLACE_HEIGHT, NameCell } from "./NameCell"

/**
 * What the wall knows about the guest, the same for each class.
 */
type Marks = {
  myTicketId: string | null
  /**
   * Holds for the wall as a whole; the guest's own class is taken out when the cells are drawn.
   */
  canTick: boolean
  /** Whose guests trade no petals among themselves. */
  ownClass: string | undefined
  /**
   * May contain undefined, from an edge without a peer. That matches no ticket's id.
   */
  ticked: ReadonlySet<string | undefined>
  tickingIds: readonly string[]
}

type ClassGroupProps = {
  label: string
  /**
   * `RosterWall` leaves out empty classes. The bar's width divides by the total, so a class
   * without tickets has no valid share.
   */
  tickets: GalaTicket[]
  columns: number
  marks: Marks
  /** False for the frames in which the classes above are drawn; their room is kept, so that a jump lands right. */
  hasNames: boolean
  onPick: (ticket: GalaTicket) => void
}

export function ClassGroup({ label, tickets, columns, marks, hasNames, onPick }: ClassGroupProps) {
  const key = classKeyOf({ classLabel: label })
  // A class that the roster names but that has no colour gets gold; one without a key gets no
  // logo.
  const color = classColorOf({ classLabel: label }) ?? GOLD
  // The total also sets the least height: 23 names in 4 columns take 6 rows of 50, so 300. It is a
  // minimum, because names on two lines may need more.
  const { lit, total } = countTickets(tickets)
  return (
    <View role="group" aria-label={label} style={styles.group}>
      <View style={styles.head}>
        {key && <Image source={GALA_CLASS_LOGO[key]} aria-hidden style={styles.logo} />}
        <GalaCopy variant="heading">{label}</GalaCopy>
        <View style={styles.track}>
          <View style={{ width: `${(lit / total) * 100}%`, height: 2, backgroundColor: color }} />
        </View>
        <GalaCopy variant="meta" tone="dim">
          {lit} / {total}
        </GalaCopy>
      </View>
      <View style={[styles.names, { minHeight: Math.ceil(total / columns) * NAME_PLACE_HEIGHT }]}>
        {hasNames &&
          tickets.map((ticket) => (
            <NameCell
              key={ticket.id}
              ticket={ticket}
              color={color}
              columns={columns}
              isMine={ticket.id === marks.myTicketId}
              canTick={marks.canTick && label !== marks.ownClass}
              isTicked={marks.ticked.has(ticket.id)}
              isBusy={marks.tickingIds.includes(ticket.id)}
              onPick={onPick}
            />
          ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  head: { flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 3 },
  logo: { width: 32, height: 32 },
  track: { flex: 1, height: 1, justifyContent: "center", backgroundColor: GOLD_DIM },
  names: { flexDirection: "row", flexWrap: "wrap" },
})

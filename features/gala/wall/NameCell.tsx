/*
 * Draws a single name of the wall as a button whose look and spoken label tell its state. The cell
 * decides nothing itself: a press hands the ticket to `onPick` in any state, and `canTick` changes
 * only what is read aloud. `memo` skips a cell whose props are unchanged, which works because
 * `ClassGroup` passes simple flags and not the set and list behind them.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { withAlpha } from "@/ui/palette"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD, LINE } from "../look/palette"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"

const HEIGHT = 44
const SPACING = 3
/**
 * A cell with its spacing above and below: 44 + 2 × 3 = 50. `ClassGroup` reserves its rows by
 * this, so the cell's style must keep using the same two constants.
 */
export const NAME_PLACE_HEIGHT = HEIGHT + 2 * SPACING
/** A longer name takes a smaller size, and two lines if it must. Enlarged, its words would break in the middle. */
const MOST_LARGE_CHARACTERS = 4

type NameCellProps = {
  ticket: GalaTicket
  color: string
  columns: number
  isMine: boolean
  /**
   * True for the guest's own name as well if the class allows it, which is why `isMine` is checked
   * apart.
   */
  canTick: boolean
  isTicked: boolean
  isBusy: boolean
  onPick: (ticket: GalaTicket) => void
}

/** Unlit is an outline, lit is ink on a tint of the class colour; a tick adds a petal, one's own name a gold ring. */
export const NameCell = memo(function NameCell(props: NameCellProps) {
  const { ticket, color, columns, isMine, canTick, isTicked, isBusy, onPick } = props
  const t = useGalaText()
  const { name, lit } = ticket
  // `length` counts UTF-16 units, so a rare character outside the basic plane counts as two. Four
  // units keep the large size, five take the small one.
  const isLong = name.length > MOST_LARGE_CHARACTERS
  // Says whether the name is ticked or can be. It stays empty where ticking is closed and on the
  // guest's own name.
  const tickEnding = canTick && !isMine ? t(isTicked ? "gala.wall.a11yPicked" : "gala.wall.a11yPickable") : ""
  // The spacing is padding inside this share of the width, so the columns add up to the full row:
  // six take 16.7% each. In the cell's list of styles the later one wins, so a gold ring covers
  // the class colour of a tick, and the dashes of a busy cell come last.
  return (
    <View style={[styles.place, { width: `${100 / columns}%` }]}>
      <Pressable
        aria-label={name + t(lit ? "gala.wall.a11yLit" : "gala.wall.a11yUnlit") + tickEnding}
        aria-busy={isBusy}
        onPress={() => onPick(ticket)}
        style={[
          styles.cell,
          lit && { borderColor: withAlpha(color, 0.3), backgroundColor: withAlpha(color, 0.15) },
          isTicked && { borderColor: color },
          isMine && styles.mine,
          isBusy && styles.busy,
        ]}
      >
        <GalaCopy
          tone={lit ? "ink" : "dim"}
          bold={lit}
          centered
          allowFontScaling={!isLong}
          style={[styles.name, isLong && styles.longName]}
        >
          {name}
        </GalaCopy>
        {isTicked && <View style={[styles.petal, { backgroundColor: color }]} />}
      </Pressable>
    </View>
  )
})

/**
 * The petal is placed slightly outside the cell's top right corner, where it takes no room from
 * the name.
 */
const styles = StyleSheet.create({
  place: { padding: SPACING },
  cell: {
    flexGrow: 1,
    justifyContent: "center",
    minHeight: HEIGHT,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  mine: { borderColor: GOLD, boxShadow: `0 0 0 2px ${GOLD}` },
  busy: { borderStyle: "dashed", borderColor: GOLD },
  name: { fontFamily: FONT.serif, lineHeight: 18 },
  longName: { fontSize: 12, lineHeight: 15 },
  petal: {
    position: "absolute",
    top: -4,
    right: -3,
    width: 15,
    height: 15,
    borderTopLeftRadius: 12,
    borderBottomRightRadius: 12,
    borderTopRightRadius: 3,
  },
})

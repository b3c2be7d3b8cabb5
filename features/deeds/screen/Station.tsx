import type { ReactNode, Ref } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"

/** The room above a card is its station's own, so that a station scrolled to the top hides all of the one before. */
const ROOM_ABOVE = 20
const DOT = 11
const DOT_TOP = ROOM_ABOVE + 20

type StationProps = { ref: Ref<View>; color: string; isFirst: boolean; isLast: boolean; children: ReactNode }

/** A card beside its dot on the chain's rail. */
export function Station({ ref, color, isFirst, isLast, children }: StationProps) {
  return (
    <View ref={ref} style={styles.station}>
      <View style={styles.rail}>
        <View style={[styles.lineAbove, !isFirst && styles.drawn]} />
        <View style={[styles.dot, { backgroundColor: color }]} />
        {!isLast && <View style={[styles.lineBelow, styles.drawn]} />}
      </View>
      <View style={styles.card}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  station: { flexDirection: "row", gap: 8 },
  rail: { alignItems: "center" },
  lineAbove: { width: 1, height: DOT_TOP },
  lineBelow: { width: 1, flex: 1 },
  drawn: { backgroundColor: MARITIME.frame },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
  card: { flex: 1, flexDirection: "row", paddingTop: ROOM_ABOVE },
})

/*
 * Supplies the card that the ticket is printed on: a gradient wash, two frames, two holes, and the
 * content above them all. The decoration is positioned absolutely, so only the children and their
 * padding give the card its height.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"

const WASH: GradientStop[] = [
  [0, MARITIME.red, 0.06],
  [0.5, MARITIME.paperSoft, 0],
  [1, MARITIME.brass, 0.1],
]

/**
 * The radii shrink inwards, from the card to the solid frame to the dashed one, so the corners
 * look nested. `holes` is the distance of both holes from the left edge.
 */
const FORMS = {
  narrow: { radius: 15, solid: 11, dashed: 9, holes: "50%" },
  wide: { radius: 18, solid: 13, dashed: 11, holes: "30%" },
} as const

/** A card with two frames and a hole punched into its upper and lower edge. */
export function TicketPaper({ wide, children }: { wide: boolean; children: ReactNode }) {
  const { radius, solid, dashed, holes } = wide ? FORMS.wide : FORMS.narrow
  return (
    <View style={[styles.card, { borderRadius: radius }]}>
      <GradientFill stops={WASH} to={[1, 1]} />
      <View style={[styles.frame, styles.solid, { borderRadius: solid }]} />
      <View style={[styles.frame, styles.dashed, { borderRadius: dashed }]} />
      <View style={[styles.hole, { top: -10, left: holes }]} />
      <View style={[styles.hole, { bottom: -10, left: holes }]} />
      <View style={styles.content}>{children}</View>
    </View>
  )
}

/**
 * A hole is a circle of 20 in the colour `MARITIME.paper`, not a real opening. Its left margin of
 * -10 centres it on the given percentage, and the offset of -10 puts half of it outside, where the
 * card's hidden overflow cuts it off.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.notice,
    overflow: "hidden",
    ...maritimeShadow(0.12),
  },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 1 },
  solid: { margin: 5, borderColor: withAlpha(MARITIME.red, 0.2) },
  dashed: { margin: 9, borderStyle: "dashed", borderColor: MARITIME.hairline },
  hole: {
    position: "absolute",
    width: 20,
    height: 20,
    marginLeft: -10,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paper,
  },
  content: { paddingHorizontal: 22, paddingTop: 22, paddingBottom: 19 },
})

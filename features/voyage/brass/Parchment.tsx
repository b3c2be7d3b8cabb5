/*
 * Builds the ground of a panel in layers from back to front, each painted over the one before. The
 * panel takes its border and radius from `PARCHMENT_BOX`, and `Parchment` fills it absolutely
 * without taking touches or part in the layout.
 */
import { StyleSheet, View } from "react-native"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { withAlpha } from "@/ui/palette"
import { InnerFrame } from "@/ui/panels/InnerFrame"
import { BrassScrew } from "./BrassScrew"
import { CHART, DIAGONAL, PARCHMENT } from "./chartLook"
import { MapTexture } from "./MapTexture"

const RADIUS = 8

/** The box of a panel whose first child is `Parchment`. */
export const PARCHMENT_BOX = {
  borderRadius: RADIUS,
  borderWidth: 1,
  borderColor: withAlpha(CHART.brass, 0.42),
  backgroundColor: "#fff3d7",
} as const

/**
 * The order matters: `slice` takes from the front, so the upper two must stay first for `top`. The
 * property names, such as `top,left`, become the React key and must differ between corners.
 */
const CORNERS = [
  { top: 7, left: 7 },
  { top: 7, right: 7 },
  { bottom: 7, left: 7 },
  { bottom: 7, right: 7 },
]
const SCREW_COUNTS = { none: 0, top: 2, all: 4 }

type ParchmentProps = {
  stops?: readonly GradientStop[]
  strong?: boolean
  screws?: keyof typeof SCREW_COUNTS
  screwSize?: number
}

/** The ground of a panel of the map: gradient, chart lines, inner frame and screws. */
export function Parchment({ stops = PARCHMENT, strong, screws = "none", screwSize }: ParchmentProps) {
  return (
    <View aria-hidden style={styles.ground}>
      <GradientFill stops={stops} to={DIAGONAL} />
      <MapTexture strong={strong} />
      <InnerFrame radius={5} color={withAlpha(CHART.brass, 0.16)} />
      {CORNERS.slice(0, SCREW_COUNTS[screws]).map((corner) => (
        <BrassScrew key={Object.keys(corner).join()} size={screwSize} placement={[styles.screw, corner]} />
      ))}
    </View>
  )
}

/**
 * The ground lies inside a border of 1, so its radius is 7 where the box has 8.
 */
const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderRadius: RADIUS - 1, overflow: "hidden", pointerEvents: "none" },
  screw: { position: "absolute" },
})

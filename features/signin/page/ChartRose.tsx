import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { MARITIME } from "@/ui/palette"
import { CARDINAL_BEARINGS, DIAGONAL_BEARINGS, rosePoint, starPoints } from "./roseGeometry"

const SHOWN_SIZE = 440

const RHUMB_LINES = Array.from({ length: 32 }, (_, index) => {
  const degrees = index * 11.25
  return `M${rosePoint(184, degrees)}L${rosePoint(index % 4 ? 210 : 240, degrees)}`
}).join("")

const STAR = [
  starPoints(DIAGONAL_BEARINGS, { length: 118, waist: 20 }),
  starPoints(CARDINAL_BEARINGS, { length: 168, waist: 20 }),
]

/** A compass rose with its rhumb lines, printed faintly on the paper behind the form's head. */
export function ChartRose() {
  return (
    <View aria-hidden style={styles.sheet}>
      <Svg
        width={SHOWN_SIZE}
        height={SHOWN_SIZE}
        viewBox="-260 -260 520 520"
        stroke={MARITIME.brass}
        strokeWidth={0.75}
        fill="none"
        style={styles.rose}
      >
        <Path d={RHUMB_LINES} />
        <Circle r={184} />
        <Circle r={176} />
        <Circle r={84} />
        {STAR.map(({ dark, light }) => [
          <Path key={dark} d={dark} fill={MARITIME.brass} />,
          <Path key={light} d={light} fill={MARITIME.paperSoft} />,
        ])}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  // Cut off here: a browser could scroll the form itself sideways to what sticks out of the window.
  sheet: { ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" },
  rose: {
    position: "absolute",
    top: -130,
    left: "50%",
    marginLeft: 120 - SHOWN_SIZE / 2,
    opacity: 0.2,
  },
})

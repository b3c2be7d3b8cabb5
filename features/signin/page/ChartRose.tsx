import { StyleSheet, View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { MARITIME } from "@/ui/palette"

const SHOWN_SIZE = 440

type Bearing = readonly [degrees: number, length: number]

const LONG_POINTS: readonly Bearing[] = [0, 90, 180, 270].map((degrees) => [degrees, 168])
const SHORT_POINTS: readonly Bearing[] = [45, 135, 225, 315].map((degrees) => [degrees, 118])

const at = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180
  return `${(radius * Math.sin(angle)).toFixed(1)} ${(-radius * Math.cos(angle)).toFixed(1)}`
}

const RHUMB_LINES = Array.from({ length: 32 }, (_, index) => {
  const degrees = index * 11.25
  return `M${at(184, degrees)}L${at(index % 4 ? 210 : 240, degrees)}`
}).join("")

/** Each point of the star has a dark and a light half. */
const halves = (points: readonly Bearing[], side: 1 | -1) =>
  points.map(([degrees, length]) => `M0 0L${at(length, degrees)}L${at(20, degrees + 45 * side)}Z`).join("")

const STAR = [SHORT_POINTS, LONG_POINTS].map((points) => ({
  dark: halves(points, 1),
  light: halves(points, -1),
}))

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

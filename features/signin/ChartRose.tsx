/*
 * Draws 32 lines, three rings and eight two-toned points as a static SVG. Lines and points are
 * drawn upright and then turned about the centre by their bearing.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, G, Line, Path } from "react-native-svg"
import { MARITIME } from "@/ui/palette"

/** The drawing's own units, and the points it takes on the screen. */
const SIZE = 520
/**
 * Both the middle of the rings and the pivot of every rotation: 260.
 */
const CENTRE = SIZE / 2
const SHOWN_SIZE = 440
/**
 * Runs from 0 to 348.75. Every fourth bearing divides by 45, and its line reaches out to y 20
 * instead of 50.
 */
const BEARINGS = Array.from({ length: 32 }, (_, index) => index * 11.25)
/**
 * Also the order of painting: the four longer points come last and lie over the diagonal ones.
 */
const POINTS = [
  { bearings: [45, 135, 225, 315], length: 118 },
  { bearings: [0, 90, 180, 270], length: 168 },
]

/** A compass rose with its rhumb lines, printed faintly on the paper behind the form's head. */
export function ChartRose() {
  // Each point is two mirrored halves, dark on the right. For length 118 the right one runs from
  // (260, 142) to (274, 246) and ends at the centre, (260, 260).
  return (
    <View aria-hidden style={styles.rose}>
      <Svg width={SHOWN_SIZE} height={SHOWN_SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <G stroke={MARITIME.brass} fill="none">
          {BEARINGS.map((bearing) => (
            <Line
              key={bearing}
              x1={CENTRE}
              y1={CENTRE - 184}
              x2={CENTRE}
              y2={bearing % 45 === 0 ? 20 : 50}
              strokeWidth={0.75}
              transform={`rotate(${bearing} ${CENTRE} ${CENTRE})`}
            />
          ))}
          <Circle cx={CENTRE} cy={CENTRE} r={184} strokeWidth={1} />
          <Circle cx={CENTRE} cy={CENTRE} r={176} strokeWidth={0.5} />
          <Circle cx={CENTRE} cy={CENTRE} r={84} strokeWidth={0.5} />
        </G>
        {POINTS.map(({ bearings, length }) =>
          bearings.map((bearing) => (
            <G key={bearing} transform={`rotate(${bearing} ${CENTRE} ${CENTRE})`}>
              <Path
                d={`M${CENTRE} ${CENTRE - length} l14 ${length - 14} l-14 14 Z`}
                fill={MARITIME.brass}
                stroke={MARITIME.brass}
                strokeWidth={0.5}
              />
              <Path
                d={`M${CENTRE} ${CENTRE - length} l-14 ${length - 14} l14 14 Z`}
                fill={MARITIME.paperSoft}
                stroke={MARITIME.brass}
                strokeWidth={0.5}
              />
            </G>
          )),
        )}
      </Svg>
    </View>
  )
}

/**
 * The margin is 120 - 220 = -100, which puts the rose's middle 120 points right of its parent's.
 */
const styles = StyleSheet.create({
  rose: {
    position: "absolute",
    top: -130,
    left: "50%",
    marginLeft: 120 - SHOWN_SIZE / 2,
    opacity: 0.2,
    pointerEvents: "none",
  },
})

/*
 * Draws a compass as vector graphics, either whole or, when flat, reduced to its star, one ring
 * and the hub. Ticks and star points do not depend on props, so their path strings are computed
 * once when the module loads and shared by each compass on screen. Only the gradient id belongs to
 * a single instance. Later shapes cover earlier ones, so the order of the elements is part of the
 * drawing.
 */
import { useId } from "react"
import { type StyleProp, View, type ViewStyle } from "react-native"
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop } from "react-native-svg"
import { MARITIME } from "@/ui/palette"
import { CARDINAL_BEARINGS, DIAGONAL_BEARINGS, rosePoint, starPoints } from "../page/roseGeometry"

const { brass, brassDeep, brassLight, inkSoft, notice, red } = MARITIME

/**
 * A full turn has 60 steps of 6 degrees. With every = 5 there are 60 / 5 = 12 ticks, at 0, 30, 60
 * and so on up to 330 degrees, each a line from radius from out to 88. The parameter every should
 * divide 60, or the spacing breaks where the circle closes.
 */
const ticks = (every: number, from: number) =>
  Array.from({ length: 60 / every }, (_, index) => index * every * 6)
    .map((degrees) => `M${rosePoint(from, degrees)}L${rosePoint(88, degrees)}`)
    .join("")

/**
 * Both kinds of tick end at 88, inside the ring at 91, and start outside the inner disc of radius
 * 78, so that disc, drawn later, does not cover them.
 */
const FINE_TICKS = ticks(1, 84)
const HEAVY_TICKS = ticks(5, 80)
const LONG = { length: 58, waist: 14 }
/**
 * The diagonal points come first, so the longer cardinal points are painted over them.
 */
const STAR = [starPoints(DIAGONAL_BEARINGS, { length: 44, waist: 12 }), starPoints(CARDINAL_BEARINGS, LONG)]
/**
 * Built from the same LONG measures as the star, so the red shape falls exactly on the dark half
 * of the south point. Bearing 180 is south.
 */
const SOUTH = starPoints([180], LONG).dark
/** N, E, S and W as strokes, so that they wait for no font. */
const LETTERS =
  "M-3.5 -63v-9l7 9v-9M71 -4.5h-6v9h6M65 0h5M3 64q-6.5 -2.5 -6.5 1.5c0 3 7 1.5 7 4.5q0 4 -7 1.5M-73 -4.5l2.5 9 2.5 -7 2.5 7 2.5 -9"

type CompassRoseProps = {
  size: number
  /** Only the star, as a watermark. */
  flat?: boolean
  style?: StyleProp<ViewStyle>
}

/** A brass pocket compass, for ornament. */
export function CompassRose({ size, flat, style }: CompassRoseProps) {
  // SVG gradients are found by id, and on the web ids are shared by the whole page, so each
  // compass needs its own. The characters useId puts around its value, such as colons, are removed
  // because they can break a url(#...) reference: ":r1:" gives "brassr1".
  const metalId = `brass${useId().replace(/\W/g, "")}`
  const metal = `url(#${metalId})`
  // The view box puts the origin at the centre of the dial, with x from -110 to 110 and y from
  // -116 to 104. It reaches further up to hold the loop, whose stroke ends at -105 - 8 - 2.5 =
  // -115.5.
  return (
    <View aria-hidden style={[UNTOUCHABLE, style]}>
      <Svg width={size} height={size} viewBox="-110 -116 220 220" fill="none">
        <Defs>
          <LinearGradient id={metalId} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={brassLight} />
            <Stop offset="0.5" stopColor={brass} />
            <Stop offset="1" stopColor={brassDeep} />
          </LinearGradient>
        </Defs>
        {!flat && (
          <G stroke={brassDeep}>
            <Circle cx={3} cy={5} r={96} fill={brassDeep} fillOpacity={0.16} stroke="none" />
            <Circle cy={-105} r={8} strokeWidth={5} />
            <Circle cy={-105} r={8} stroke={brassLight} strokeWidth={2.5} />
            <Path d="M-7 -93v-7h14v7Z" fill={brass} />
            <Circle r={95} fill={metal} />
            <Circle r={91} stroke={brassLight} />
            <Path d={FINE_TICKS} strokeWidth={0.7} />
            <Path d={HEAVY_TICKS} stroke={inkSoft} strokeWidth={1.5} />
            <Circle r={78} fill={notice} strokeWidth={1.5} />
            <Path
              d={LETTERS}
              stroke={inkSoft}
              strokeWidth={1.4}
              strokeLinejoin="round"
              strokeLinecap="round"
            />
          </G>
        )}
        <Circle r={50} stroke={brass} />
        <G stroke={inkSoft} strokeWidth={0.6} strokeLinejoin="round">
          {STAR.map(({ dark, light }) => [
            <Path key={dark} d={dark} fill={brassDeep} />,
            <Path key={light} d={light} fill={brassLight} />,
          ])}
          <Path d={SOUTH} fill={red} />
          <Circle r={8} fill={metal} />
        </G>
        {!flat && (
          <>
            <Circle r={3.5} fill={MARITIME.purple} />
            <Path
              d="M-72 -18A74 74 0 0 1 30 -68Q-36 -58 -72 -18Z"
              fill={MARITIME.surface}
              fillOpacity={0.55}
            />
          </>
        )}
      </Svg>
    </View>
  )
}

/**
 * Touches pass through to whatever lies beneath the ornament.
 */
const UNTOUCHABLE: ViewStyle = { pointerEvents: "none" }

/*
 * Draws a small decorative picture of a ship at sea, with the sun or moon placed by the band of
 * the day. The band gives an angle and a night flag: the angle becomes a point on the dotted arc,
 * and the flag swaps the sun for moon and stars. Later shapes paint over earlier ones, so the hull
 * covers the foot of the sails and the waves cover the hull. The picture takes no presses and no
 * room in the layout, so its parent must keep its own text clear of it.
 */
import { StyleSheet } from "react-native"
import Svg, { Circle, G, Path } from "react-native-svg"
import { MARITIME } from "@/ui/palette"
import type { DayBand } from "./greeting"

/** Where sun or moon stands on its arc, in degrees from the left horizon. */
const SKIES: Record<DayBand, { degrees: number; isNight?: boolean }> = {
  early: { degrees: 22 },
  morning: { degrees: 52 },
  lunch: { degrees: 90 },
  afternoon: { degrees: 138 },
  evening: { degrees: 36, isNight: true },
  late: { degrees: 90, isNight: true },
  overnight: { degrees: 142, isNight: true },
}

/**
 * Rays and moon are drawn around the origin, because the group around them is moved to the place
 * on the arc. The stars stand outside that group and use fixed points of the view box.
 */
const RAYS = "M0 -8.5v-3M0 8.5v3M-8.5 0h-3M8.5 0h3M6 -6l2 -2M-6 -6l-2 -2M6 6l2 2M-6 6l-2 2"
const MOON = "M2 -7.5A7.5 7.5 0 1 0 7.5 3A6.5 6.5 0 0 1 2 -7.5Z"
const STARS = "M14 14h4M16 12v4M97 9h5M99.5 6.5v5M107 27h3M108.5 25.5v3"
/**
 * Each repeat is a relative curve 8 units wide, so crests(2, 50.5, 14) runs from 2 to 114 within
 * the 116 units of the view box.
 */
const crests = (x: number, y: number, count: number) => `M${x} ${y}${"q4 3.5 8 0".repeat(count)}`

/** A ship under the sky of this hour, drawn in the upper right corner of its parent. */
export function Horizon({ band, width }: { band: DayBand; width: number }) {
  const { degrees, isNight } = SKIES[band]
  const angle = (degrees * Math.PI) / 180
  // The arc has its centre at 58, 50 and the radii 46 and 37, and these numbers must change
  // together with its path. Cosine is subtracted so that 0 degrees lies on the left, sine because
  // y grows downwards in SVG. At 90 degrees the result is 58, 13, the top of the arc.
  const place = `translate(${58 - 46 * Math.cos(angle)} ${50 - 37 * Math.sin(angle)})`
  return (
    <Svg aria-hidden width={width} height={(width * 62) / 116} viewBox="0 0 116 62" style={styles.corner}>
      <G
        fill="none"
        stroke={MARITIME.brassDeep}
        strokeWidth={0.9}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d="M12 50A46 37 0 0 1 104 50" stroke={MARITIME.brass} strokeDasharray="0.5 3.5" />
        {isNight && <Path d={STARS} stroke={MARITIME.brass} />}
        <G transform={place}>
          {isNight ? <Path d={MOON} fill={MARITIME.brassLight} /> : <Path d={RAYS} stroke={MARITIME.brass} />}
          {!isNight && <Circle r={6} fill={MARITIME.brassLight} />}
        </G>
        <Path d="M59 45V27" />
        <Path d="M61 28Q70 35 71 43H61Z" fill={MARITIME.red} stroke={MARITIME.red} />
        <Path d="M57 31Q52 36 48 43H57Z" fill={MARITIME.purple} stroke={MARITIME.purple} />
        <Path d="M45 45.5H74L69 51H50Z" fill={MARITIME.ink} stroke={MARITIME.ink} />
        <Path d={crests(2, 50.5, 14)} />
        <Path d={crests(22, 55, 4) + crests(70, 55, 3) + crests(48, 59, 3)} stroke={MARITIME.brass} />
      </G>
    </Svg>
  )
}

const styles = StyleSheet.create({
  corner: { position: "absolute", top: -8, right: 0, pointerEvents: "none" },
})

/*
 * Draws the ticket's small marks as SVG around a centre at 0, 0, hidden from screen readers.
 */
import { View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { MARITIME } from "@/ui/palette"

/** A dot in its ring: the ticket's target, and each stop of its route. */
export function RingedDot({ color, dot }: { color: string; dot: number }) {
  // `dot` is a diameter: 7 gives a radius of 3.5. The ring's radius of 9 and half its stroke make
  // 9.5, just filling the box.
  return (
    <View aria-hidden>
      <Svg width={19} height={19} viewBox="-9.5 -9.5 19 19">
        <Circle r={9} fill={MARITIME.paperSoft} stroke={color} />
        <Circle r={dot / 2} fill={color} />
      </Svg>
    </View>
  )
}

/**
 * The filled diamond is painted over the crossing lines, so only their ends show.
 */
export function CrossMark() {
  return (
    <View aria-hidden>
      <Svg width={20} height={20} viewBox="-10 -10 20 20">
        <Path d="M-10 0H10M0-10V10" stroke={MARITIME.brass} />
        <Path d="M0-7L7 0L0 7L-7 0Z" fill={MARITIME.paperSoft} stroke={MARITIME.brassDeep} />
        <Circle r={1.5} fill={MARITIME.red} />
      </Svg>
    </View>
  )
}

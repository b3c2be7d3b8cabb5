/*
 * Draws a small anchor in one colour; `filled` fills only the ring at its top, so the outline
 * stays the same.
 */
import Svg, { Circle, G, Path } from "react-native-svg"

const SHANK_AND_STOCK = "M12 7.5V21M8.5 10.5h7"
/**
 * Starts with an absolute move, so it can be joined to the other path without a separator.
 */
const ARMS_AND_FLUKES = "M5.5 14.5A6.5 6.5 0 0 0 12 21a6.5 6.5 0 0 0 6.5-6.5M5 14.5H3.2M20.8 14.5H19"

export function AnchorGlyph({ color, filled }: { color: string; filled: boolean }) {
  return (
    <Svg aria-hidden width={12} height={12} viewBox="0 0 24 24">
      <G fill="none" stroke={color} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round">
        <Path d={SHANK_AND_STOCK + ARMS_AND_FLUKES} />
        <Circle cx={12} cy={5} r={2} fill={filled ? color : "none"} />
      </G>
    </Svg>
  )
}

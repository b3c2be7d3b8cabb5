import { View } from "react-native"
import Svg, { Circle, Path } from "react-native-svg"
import { MARITIME } from "./palette"

const LIGHT = "M0-28V0L-6-6ZM28 0H0L6-6ZM0 28V0L6 6ZM-28 0H0L-6 6Z"
const DARK = "M0-28V0L6-6ZM28 0H0L6 6ZM0 28V0L-6 6ZM-28 0H0L-6-6Z"

/** The small compass of the splash, for a page that has nothing else to show. */
export function CompassMark({ size = 64 }: { size?: number }) {
  return (
    <View aria-hidden>
      <Svg width={size} height={size} viewBox="-36 -36 72 72" fill="none" stroke={MARITIME.brass}>
        <Circle r={34} />
        <Circle r={30} strokeOpacity={0.5} />
        <Path d={LIGHT} fill={MARITIME.brassLight} stroke={MARITIME.inkSoft} />
        <Path d={DARK} fill={MARITIME.brassDeep} stroke={MARITIME.inkSoft} />
      </Svg>
    </View>
  )
}

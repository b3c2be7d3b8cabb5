import Svg, { Path } from "react-native-svg"
import { ICON_DRAWINGS } from "./iconDrawings"
import { MARITIME } from "./palette"

export type IconName = keyof typeof ICON_DRAWINGS

type IconProps = {
  name: IconName
  size?: number
  color?: string
  /** For a closed shape that is switched on, such as a bookmark. */
  filled?: boolean
}

/** Drawn, so that no font is fetched for it. Screen readers skip it: its control says in words what it does. */
export function Icon({ name, size = 16, color = MARITIME.brassDeep, filled }: IconProps) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" style={UNSHRINKING}>
      <Path
        d={ICON_DRAWINGS[name]}
        fill={filled ? color : "none"}
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}

const UNSHRINKING = { flexShrink: 0 }

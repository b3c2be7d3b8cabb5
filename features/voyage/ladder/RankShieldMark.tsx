/*
 * Draws a shield with three chevrons, in the tier's colours or in fixed greys when muted. The
 * paths are laid out on a grid of 24 by 24, so `size` scales shapes and strokes together.
 */
import Svg, { Path } from "react-native-svg"
import { withAlpha } from "@/ui/palette"
import type { VoyageTier } from "./voyageTiers"

const SHIELD = "M12 2.6L19.2 5.2V11.4C19.2 16.2 16 19.6 12 21.4C8 19.6 4.8 16.2 4.8 11.4V5.2Z"
/**
 * Each chevron points upwards: the first runs from (7.8, 9.1) to (12, 6.8) and down to (16.2,
 * 9.1).
 */
const CHEVRONS = [9.1, 12.2, 15.3].map((y) => `M7.8 ${y}l4.2 -2.3l4.2 2.3`).join("")
const MUTED = { fill: "rgba(0,0,0,0.08)", outline: "rgba(0,0,0,0.18)", chevrons: "rgba(0,0,0,0.3)" }

type RankShieldMarkProps = { tier: VoyageTier; muted: boolean; size: number }

export function RankShieldMark({ tier, muted, size }: RankShieldMarkProps) {
  const { fill, outline, chevrons } = muted
    ? MUTED
    : { fill: withAlpha(tier.dark, 0.86), outline: withAlpha(tier.bright, 0.8), chevrons: "#fff2df" }
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24">
      <Path d={SHIELD} fill={fill} stroke={outline} strokeWidth={1.2} />
      <Path
        d={CHEVRONS}
        fill="none"
        stroke={chevrons}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}

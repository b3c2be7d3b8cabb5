/*
 * Draws the two parts of the graph that do not depend on the relationships' lines: the backdrop
 * beneath them and the member's own mark above them. Both are centred on the same fixed point and
 * use view units, so they move with the group that contains them. The canvas must place the field
 * before the lines and the mark after them.
 */
import { useId } from "react"
import { Circle, Defs, Path, RadialGradient, Stop } from "react-native-svg"
import { CARD, GOLD, PAPER, ZUR_BLUE, ZUR_RED } from "../../../look/palette"
import { starDiamondPath } from "../../../look/starDiamondPath"
import { GALA_RELATIONSHIP_SELF, type GalaOrbitStar } from "../geometry/orbits"
import { StarName } from "../StarName"
import { useStarText } from "../starText"

const { x, y } = GALA_RELATIONSHIP_SELF
/**
 * Spread first, so that a later `fill` can replace "none", as the aura and the mark's outermost
 * disc do.
 */
const ROUND_SELF = { cx: x, cy: y, fill: "none" }

/**
 * The radius is also the React key, so no two rings may share one.
 */
const RINGS = [
  { r: 82, stroke: ZUR_BLUE, strokeWidth: 0.6, strokeDasharray: "1.5 6", opacity: 0.24 },
  { r: 148, stroke: GOLD, strokeWidth: 0.7, strokeDasharray: "1.8 7", opacity: 0.28 },
  { r: 214, stroke: ZUR_BLUE, strokeWidth: 0.55, strokeDasharray: "1.2 8", opacity: 0.18 },
]
const LIT = { r: 3.4, fillOpacity: 0.42 }
const UNLIT = { r: 2.2, fillOpacity: 0.17 }

type StarFieldProps = { roster: readonly GalaOrbitStar[]; myTicketId: string; chainIds: readonly string[] }

/** What lies behind the lines: the aura, its rings, and a faint star for everybody else on the roster. */
export function StarField({ roster, myTicketId, chainIds }: StarFieldProps) {
  // An id from `useId` can contain characters such as colons that are awkward inside `url(#…)`, so
  // all but word characters are removed. It keeps the gradients of two graphs on one page apart.
  const aura = useId().replace(/\W/g, "")
  // The member and the people on the chains are drawn elsewhere; leaving them in would show them
  // twice.
  const others = roster.filter(({ id }) => id !== myTicketId && !chainIds.includes(id))
  return (
    <>
      <Defs>
        <RadialGradient id={aura} cx="50%" cy="52%" r="58%">
          <Stop offset={0} stopColor={CARD} stopOpacity={0.95} />
          <Stop offset={0.5} stopColor={PAPER} stopOpacity={0.18} />
          <Stop offset={1} stopColor={PAPER} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle {...ROUND_SELF} r={190} fill={`url(#${aura})`} />
      {RINGS.map((ring) => (
        <Circle key={ring.r} {...ROUND_SELF} {...ring} />
      ))}
      {others.map((star) => (
        <Circle key={star.id} cx={star.x} cy={star.y} fill={star.color} {...(star.lit ? LIT : UNLIT)} />
      ))}
    </>
  )
}

export function SelfMark() {
  const t = useStarText()
  // The nearly opaque disc of radius 17 comes first and covers the lines near the centre, so that
  // the rings and diamond stay legible.
  return (
    <>
      <Circle {...ROUND_SELF} r={17} fill={PAPER} fillOpacity={0.96} stroke={ZUR_RED} strokeWidth={0.8} />
      <Circle {...ROUND_SELF} r={12} stroke={ZUR_RED} strokeWidth={1.2} opacity={0.58} />
      <Circle {...ROUND_SELF} r={7.2} stroke={ZUR_RED} strokeWidth={1.5} />
      <Path d={starDiamondPath(x, y, 4.2)} fill={ZUR_RED} />
      <StarName x={x} y={y + 28} textAnchor="middle" fontSize={9.5} fontWeight={900} fill={ZUR_RED}>
        {t("gala.star.youNode")}
      </StarName>
    </>
  )
}

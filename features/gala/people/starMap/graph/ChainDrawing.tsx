/*
 * Draws the member's chains as SVG, in view units that the parent group pans and zooms. The stars
 * are sorted into layers, then drawn in two passes, all links before all names, so that no line
 * crosses a name. Whether a star has a depth decides between a dashed route and a full
 * relationship line with its checkpoints. Links and names are memoized one by one on star, x and
 * y, so a drag redraws just the star that moves, provided the other star objects stay the same.
 */
import { memo } from "react"
import { Circle, G, Path } from "react-native-svg"
import { GOLD, INK, LINE, PAPER, ZUR_BLUE } from "../../../look/palette"
import { starDiamondPath } from "../../../look/starDiamondPath"
import type { GalaRelationshipDepth } from "../../../rules/relationships"
import { GALA_RELATIONSHIP_SELF, galaRelationshipChainGeometry, ticketColor } from "../geometry/orbits"
import { StarName } from "../StarName"
import { DEPTH_LOOKS, starName } from "../starLook"
import type { PlacedStar } from "./chainStar"

/**
 * A name of 8 characters is shown whole; one of 9 becomes its first 8 and an ellipsis.
 */
const LONGEST_NAME = 8

const STROKE = { fill: "none", strokeLinecap: "round" } as const
const ROUTE_LINE = { ...STROKE, stroke: GOLD, strokeWidth: 1.2, strokeDasharray: "3 6", opacity: 0.62 }
const ROUTE_DISC = {
  r: 8.2,
  fill: PAPER,
  fillOpacity: 0.88,
  stroke: GOLD,
  strokeWidth: 1.2,
  strokeDasharray: "2 2.6",
}
/**
 * Radius 15 leaves a gap round the selected disc, whose radius of 11 and stroke of 1.8 end at
 * 11.9.
 */
const FOCUS_RING = {
  r: 15,
  fill: "none",
  stroke: ZUR_BLUE,
  strokeWidth: 0.8,
  strokeDasharray: "2 3.4",
  opacity: 0.7,
}

/**
 * The selected look is spread after this and replaces the width but not the dashes: a selected
 * line of depth 1 is 3.2 wide and still dashed.
 */
const LINE_OF_DEPTH = {
  1: { strokeWidth: 1.7, strokeDasharray: "5 3.5" },
  2: { strokeWidth: 1.7 },
  3: { strokeWidth: 2.4 },
  4: { strokeWidth: 2.4 },
}

/** `line` and `disc` go over what the depth gives. */
const LOOKS = {
  plain: {
    underlay: 6,
    line: { strokeOpacity: 0.82 },
    disc: { r: 8.2, strokeWidth: 1.1 },
    star: 4,
    checkpoint: 2.1,
  },
  selected: {
    underlay: 8,
    line: { strokeWidth: 3.2 },
    disc: { r: 11, strokeWidth: 1.8, stroke: ZUR_BLUE },
    star: 5.1,
    checkpoint: 2.5,
  },
}

/** The lines and stars round the member: suggestions lowest, the selected relationship on top, names over all. */
export function ChainDrawing({ stars }: { stars: readonly PlacedStar[] }) {
  // Higher layers are drawn later and so lie on top. The list is copied because sort works in
  // place and the prop is readonly; stars of one layer keep their given order.
  const layerOf = ({ star }: PlacedStar) => (star.isSelected ? 2 : star.depth ? 1 : 0)
  const backToFront = [...stars].sort((a, b) => layerOf(a) - layerOf(b))
  return (
    <>
      {backToFront.map((placed) => (
        <Link key={placed.star.ticket.id} {...placed} />
      ))}
      {backToFront.map((placed) => placed.star.depth && <Name key={placed.star.ticket.id} {...placed} />)}
    </>
  )
}

// React Compiler remembers a list as a whole only, and a drag changes one of its entries on every frame.
const Link = memo(function Link(placed: PlacedStar) {
  // Handing depth on separately gives RelationshipLink a type in which it is certainly present.
  const { depth } = placed.star
  return depth ? <RelationshipLink {...placed} depth={depth} /> : <RouteLink {...placed} />
})

function RouteLink({ star: { ticket }, x, y }: PlacedStar) {
  const { path } = galaRelationshipChainGeometry(ticket.id, { x, y })
  return (
    <>
      <Path testID={`gala-route-line-${ticket.id}`} d={path} {...ROUTE_LINE} />
      <Circle cx={x} cy={y} {...ROUTE_DISC} />
      <Path d={starDiamondPath(x, y, 3.5)} fill={ticketColor(ticket)} fillOpacity={0.9} />
    </>
  )
}

function RelationshipLink({ star, depth, x, y }: PlacedStar & { depth: GalaRelationshipDepth }) {
  const { ticket, isSelected, isDimmed } = star
  // The path and checkpoints are computed from the star's present place, so they follow it while
  // it is dragged.
  const { path, checkpoints } = galaRelationshipChainGeometry(ticket.id, { x, y })
  const { color } = DEPTH_LOOKS[depth]
  // The wide paper-coloured underlay is drawn first and sets the line off from those it crosses.
  // Spread order matters below: depth overrides the shared stroke, and the look overrides depth.
  const look = isSelected ? LOOKS.selected : LOOKS.plain
  return (
    <G opacity={isDimmed ? 0.16 : 1}>
      <Path d={path} {...STROKE} stroke={PAPER} strokeWidth={look.underlay} strokeOpacity={0.84} />
      <Path
        testID={`gala-direct-line-${ticket.id}`}
        d={path}
        stroke={color}
        {...STROKE}
        {...LINE_OF_DEPTH[depth]}
        {...look.line}
      />
      {checkpoints.map((point, index) => {
        const id = `gala-chain-stage-${ticket.id}-${index + 1}`
        const disc = { cx: point.x, cy: point.y, fill: PAPER, strokeWidth: 0.8 }
        // The first checkpoints, as many as the depth, are marked as reached: at depth 2, indexes
        // 0 and 1 get a diamond and the rest a small hollow circle.
        return index < depth ? (
          <G key={id} testID={id}>
            <Circle {...disc} r={3.5} stroke={color} />
            <Path d={starDiamondPath(point.x, point.y, look.checkpoint)} fill={color} />
          </G>
        ) : (
          <Circle key={id} testID={id} {...disc} r={2} stroke={LINE} opacity={0.72} />
        )
      })}
      <Circle cx={x} cy={y} fill={PAPER} fillOpacity={0.96} stroke={color} {...look.disc} />
      {isSelected && <Circle cx={x} cy={y} {...FOCUS_RING} />}
      <Path d={starDiamondPath(x, y, look.star)} fill={ticketColor(ticket)} />
    </G>
  )
}

/** On the side of its star that faces away from the member. */
const Name = memo(function Name({ star: { ticket, isSelected, isDimmed }, x, y }: PlacedStar) {
  // Spreading splits the name by code points, so cutting it cannot halve a surrogate pair.
  const letters = [...starName(ticket)]
  // A star exactly above or below the member counts as right, so its name starts at the star and
  // runs rightwards.
  const isRight = x >= GALA_RELATIONSHIP_SELF.x
  return (
    <StarName
      x={x + (isRight ? 8 : -8)}
      y={y + (y < GALA_RELATIONSHIP_SELF.y ? -9 : 14)}
      textAnchor={isRight ? "start" : "end"}
      fill={isSelected ? ZUR_BLUE : INK}
      opacity={isDimmed ? 0.18 : 0.96}
    >
      {letters.slice(0, LONGEST_NAME).join("") + (letters.length > LONGEST_NAME ? "…" : "")}
    </StarName>
  )
})

/*
 * Draws the member's visible relationships as discs with a star in them, over the class flower.
 * Places come from the chain orbit, looks from the relationship and from whether it is selected.
 * It returns bare SVG elements, so it must be rendered inside an `Svg` with the same view units.
 */
import { Circle, G, Path } from "react-native-svg"
import { GOLD, INK, PAPER, ZUR_BLUE } from "../../../look/palette"
import { starDiamondPath } from "../../../look/starDiamondPath"
import { GALA_RELATIONSHIP_SELF, galaRelationshipChainOrbit, ticketColor } from "../geometry/orbits"
import { StarName } from "../StarName"
import { starName } from "../starLook"
import type { DirectRelationship, RelationshipChoice } from "../useRelationshipChoice"

const LOOKS = {
  plain: { radius: 7.2, outline: 1, star: 3.8 },
  selected: { radius: 9.2, outline: 1.6, star: 4.6 },
}
const DISC = { fill: PAPER, fillOpacity: 0.94, strokeOpacity: 0.98 }
const FOCUS = {
  r: 12.2,
  fill: "none",
  stroke: ZUR_BLUE,
  strokeWidth: 0.7,
  strokeDasharray: "1.5 3.2",
  opacity: 0.62,
}

type FlowerRelationshipsProps = {
  direct: readonly DirectRelationship[]
  highlightIds: readonly string[]
  choice: RelationshipChoice
}

/** A member can greet before they hold a ticket: those relationships are marked on the flower. */
export function FlowerRelationships({ direct, highlightIds, choice }: FlowerRelationshipsProps) {
  // Places are reckoned from direct and highlighted ids together, not from `choice.visible`. A
  // change in what is visible therefore moves nobody.
  const points = galaRelationshipChainOrbit([...direct.map(({ ticketId }) => ticketId), ...highlightIds])
  return points.map(({ id, x, y }) => {
    const relationship = choice.visible.find(({ ticketId }) => ticketId === id)
    // Such a point keeps its place on the orbit but stays undrawn.
    if (!relationship) return null
    const { ticket, depth } = relationship
    // Compared by identity, so `selected` must be the very object found in `visible`.
    const isSelected = relationship === choice.selected
    const { radius, outline, star } = isSelected ? LOOKS.selected : LOOKS.plain
    // Selection outranks depth: a relationship of depth 3 is gold until it is selected, then blue.
    const stroke = !isSelected && depth >= 3 ? GOLD : ZUR_BLUE
    // The name runs towards the middle, to stay in the frame: for a star at x = 273 it ends at
    // 263.
    const isRight = x >= GALA_RELATIONSHIP_SELF.x
    return (
      <G key={id}>
        <Circle cx={x} cy={y} r={radius} stroke={stroke} strokeWidth={outline} {...DISC} />
        {isSelected && <Circle cx={x} cy={y} {...FOCUS} />}
        <Path d={starDiamondPath(x, y, star)} fill={ticketColor(ticket)} />
        {isSelected && (
          <StarName x={x + (isRight ? -10 : 10)} y={y - 10} textAnchor={isRight ? "end" : "start"} fill={INK}>
            {starName(ticket)}
          </StarName>
        )}
      </G>
    )
  })
}

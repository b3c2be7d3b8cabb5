import { disc, drawn, INK } from "../pens"
import { curve, type Drawing, dice, group, onCircle, times } from "../svg"

/** A wax seal round the origin with a drawing pressed into it. */
export function waxSeal(radius: number, wax: string = INK.red, ...pressed: Drawing[]): Drawing {
  const roll = dice(7)
  const edge = times(18, (index) => onCircle(radius * (0.94 + roll() * 0.12), index * 20))
  return group(
    {},
    drawn(curve(edge, true), "ink", { style: `fill:${wax}` }),
    disc(0, 0, radius * 0.74, "none", "thin"),
    ...pressed,
  )
}

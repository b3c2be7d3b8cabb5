import { drawn, flat, INK } from "../pens"
import { curve, type Drawing, dice, group, onCircle, type Point, polyline, times } from "../svg"

type Land = { ground?: string; water?: string; reach?: number }

/** Land with the lines that charts draw along a coast, the fainter the farther out. */
export function land(coast: string, { ground = INK.paperDeep, water = INK.paper, reach = 56 }: Land = {}) {
  const shallows = [1, 0.72, 0.47, 0.25].map((share, index) => {
    const width = share * reach * 2
    const line = `stroke:${INK.brass};stroke-width:${width + 2};opacity:${0.4 + index * 0.2}`
    return (
      drawn(coast, "fine", { style: line }) +
      drawn(coast, "fine", { style: `stroke:${water};stroke-width:${width - 2}` })
    )
  })
  const shore = drawn(coast, "thin", { style: `stroke:${INK.brassDeep}` })
  return group({}, ...shallows, flat(coast, ground), shore)
}

/** The coast of an island that is never quite round. */
export function island(middle: Point, radius: number, seed: number): string {
  const roll = dice(seed)
  const capes = times(14, (index) => onCircle(radius * (0.7 + roll() * 0.5), (index * 360) / 14, middle))
  return curve(capes, true)
}

/** Lines in all winds from one point, by which ships set their course. */
export const rhumbLines = (from: Point, count = 32): Drawing =>
  drawn(
    times(count, (index) => polyline([from, onCircle(1600, (index * 360) / count, from)])).join(""),
    "fine",
    { style: `stroke:${INK.brass};opacity:.5` },
  )

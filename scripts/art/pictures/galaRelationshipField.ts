import { sparkle } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { disc, stroke } from "../pens"
import type { Picture } from "../render"
import { dice, el, group, onCircle, type Point, place, polyline, times } from "../svg"
import { curledCloud, GALA } from "./galaBanner"

/** Where the member stands in the graph, which is drawn half as large. */
const SELF: Point = [340, 312]
const RIM = 322

const ring = (r: number, width: number) =>
  el("circle", { cx: SELF[0], cy: SELF[1], r, fill: "none", stroke: GALA.gold, "stroke-width": width })

const spoke = (degrees: number, from: number, to: number) =>
  polyline([onCircle(from, degrees, SELF), onCircle(to, degrees, SELF)])

/** The graduated rim of a star chart, and its hour lines. */
const dial = [
  group({ opacity: 0.6 }, ring(RIM, 1.4), ring(RIM + 12, 0.7)),
  group(
    { opacity: 0.6 },
    stroke(times(120, (index) => spoke(index * 3, RIM, RIM + (index % 5 ? 5 : 12))).join(""), GALA.gold, 0.8),
  ),
  group(
    { opacity: 0.22 },
    stroke(times(12, (index) => spoke(index * 30 + 15, 70, RIM)).join(""), GALA.gold, 0.8),
  ),
]

const roll = dice(828)

/** Only near the rim and beyond it: nothing in the middle may be taken for a guest, or lie under a name. */
const dust = times(70, (index) => {
  const [x, y] = onCircle(296 + roll() * 140, roll() * 360, SELF)
  return index % 7 ? disc(x, y, 0.7 + roll(), GALA.gold) : place({ x, y }, sparkle(4 + roll() * 3, GALA.gold))
})

const swell = times(3, (row) => stroke(crests([-20 - row * 17, 566 + row * 13], 20, 40, 7), GALA.blue, 0.9))

export const GALA_RELATIONSHIP_FIELD: Picture = {
  file: "assets/gala/relationship-field.webp",
  width: 1_020,
  view: [0, 0, 680, 600],
  ground: GALA.wash,
  drawing: [
    disc(...SELF, RIM, GALA.paper),
    ...dial,
    group({ opacity: 0.55 }, ...dust),
    group({ opacity: 0.4 }, curledCloud([22, 128], 0.5), curledCloud([616, 474], 0.5)),
    group({ opacity: 0.13 }, ...swell),
  ].join(""),
}

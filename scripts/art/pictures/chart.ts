import { anchor } from "../motifs/anchor"
import { sailingBoat } from "../motifs/boat"
import { domedHall, lakePagoda } from "../motifs/campus"
import { island, land, rhumbLines } from "../motifs/coast"
import { compassRose } from "../motifs/compass"
import { waxSeal } from "../motifs/seal"
import { crests } from "../motifs/waves"
import { drawn, flat, INK } from "../pens"
import { curve, type Drawing, group, type Point, place, times } from "../svg"

const WEST = curve(
  [
    [-80, 60],
    [90, 40],
    [190, 90],
    [232, 170],
    [196, 236],
    [220, 300],
    [150, 356],
    [60, 340],
    [10, 400],
    [-80, 420],
  ],
  true,
)
const EAST = curve(
  [
    [700, 560],
    [560, 590],
    [500, 650],
    [420, 690],
    [396, 770],
    [440, 830],
    [420, 900],
    [500, 950],
    [700, 960],
  ],
  true,
)
const ISLANDS = [
  island([516, 108], 34, 8),
  island([116, 640], 46, 11),
  island([196, 880], 28, 5),
  island([330, 640], 18, 3),
]
const SWELL: Point[] = [
  [60, 760],
  [300, 820],
  [240, 730],
  [340, 60],
  [330, 960],
]

/** Three currents that run from shore to shore. */
const currents = times(3, (line) => {
  const y = 440 + line * 22
  const way = `M-20 ${y}C160 ${y - 70} 250 ${y + 90} 400 ${y + 30}S560 ${y - 50} 640 ${y}`
  return drawn(way, "thin", { style: `stroke:${INK.brass}${line ? ";stroke-dasharray:14 10" : ""}` })
})

/** Two shores, the currents between them and a boat on its way across. 600 by 1000. */
export function twoShores(): Drawing {
  const rose: Point = [452, 316]
  const course = "M236 262C320 330 220 420 270 510S250 700 396 748"
  return group(
    {},
    flat("M0 0H600V1000H0Z", INK.paper),
    rhumbLines(rose),
    rhumbLines([150, 790], 16),
    ...currents,
    ...[WEST, EAST].map((coast) => land(coast)),
    ...ISLANDS.map((coast) => land(coast, { reach: 36 })),
    ...SWELL.map((at) => drawn(crests(at, 3, 18, 7), "thin", { style: `stroke:${INK.brass}` })),
    drawn(course, "thin", { style: `stroke:${INK.red};stroke-dasharray:1 11;stroke-width:4.5` }),
    place({ x: 272, y: 540, scale: 0.62 }, sailingBoat()),
    place({ x: 104, y: 220, scale: 0.62 }, domedHall(INK.paperSoft)),
    place({ x: 510, y: 850, scale: 0.8 }, lakePagoda(INK.paperSoft)),
    place({ x: rose[0], y: rose[1] }, compassRose({ radius: 104 })),
    place({ x: 76, y: 930, turn: -12 }, waxSeal(36, INK.red, anchor(INK.brassLight))),
  )
}

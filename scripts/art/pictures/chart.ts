/*
 * Draws one sea chart in two formats from two sets of coordinates. Each set holds the shores,
 * islands, currents and landmarks for its width, and a single function lays them out over a fixed
 * height of 1000. Paper and lines of bearing come first, then currents, land and waves, and last
 * the faded landmarks, so whatever is added later in the list covers what stands before it.
 */
import { anchor } from "../motifs/anchor"
import { sailingBoat } from "../motifs/boat"
import { domedHall, lakePagoda } from "../motifs/campus"
import { island, land, rhumbLines } from "../motifs/coast"
import { compassRose } from "../motifs/compass"
import { waxSeal } from "../motifs/seal"
import { crests } from "../motifs/waves"
import { drawn, flat, INK } from "../pens"
import { curve, type Drawing, group, type Point, place, times } from "../svg"

type Place = { x: number; y: number; scale: number }

/** Two shores, the currents between them and a boat on its way across. */
type Waters = {
  /**
   * Height is no field, because the painter fixes it at 1000.
   */
  width: number
  /**
   * Each shore is closed into a shape, so its ends lie beyond the sheet, at -80 on the left and
   * 100 past the width on the right. Brought inside, the closing edge would show as a coast.
   */
  shores: Point[][]
  islands: Array<[middle: Point, radius: number, seed: number]>
  /** Where small waves are drawn. */
  swell: Point[]
  /** The first of three currents, which run from shore to shore. */
  current: (y: number) => string
  /**
   * Height of the first current. The other two follow 22 and 44 below it.
   */
  currentsFrom: number
  rose: { at: Point; radius: number }
  /** Where other lines of bearing meet. */
  bearings: Point
  /**
   * Path data for the dotted red way. It is not derived from the shores, so moving a coast means
   * moving its ends too.
   */
  course: string
  boat: Place
  hall: Place
  pagoda: Place
}

/** 600 by 1000, for a phone. */
const UPRIGHT: Waters = {
  width: 600,
  shores: [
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
  ],
  islands: [
    [[516, 108], 34, 8],
    [[116, 640], 46, 11],
    [[196, 880], 28, 5],
    [[330, 640], 18, 3],
  ],
  swell: [
    [60, 760],
    [300, 820],
    [240, 730],
    [340, 60],
    [330, 960],
  ],
  // Starts at -20 and ends at 640 so that neither end shows on a sheet of 600. For y = 440 the
  // line passes through 400, 470 and returns to 440.
  current: (y) => `M-20 ${y}C160 ${y - 70} 250 ${y + 90} 400 ${y + 30}S560 ${y - 50} 640 ${y}`,
  currentsFrom: 440,
  rose: { at: [452, 316], radius: 104 },
  bearings: [150, 790],
  course: "M236 262C320 330 220 420 270 510S250 700 396 748",
  boat: { x: 272, y: 540, scale: 0.62 },
  hall: { x: 104, y: 220, scale: 0.62 },
  pagoda: { x: 510, y: 850, scale: 0.8 },
}

/** 1600 by 1000, for a wide window. */
const WIDE: Waters = {
  width: 1600,
  shores: [
    [
      [-80, 40],
      [150, 30],
      [290, 96],
      [352, 190],
      [300, 286],
      [330, 370],
      [236, 440],
      [110, 424],
      [30, 520],
      [-80, 540],
    ],
    [
      [1700, 430],
      [1500, 470],
      [1400, 560],
      [1290, 610],
      [1250, 720],
      [1310, 800],
      [1270, 900],
      [1360, 1040],
      [1700, 1060],
    ],
  ],
  islands: [
    [[960, 120], 40, 8],
    [[196, 800], 52, 11],
    [[560, 880], 34, 5],
    [[900, 700], 24, 3],
    [[1480, 170], 30, 6],
  ],
  swell: [
    [420, 640],
    [700, 150],
    [1010, 880],
    [930, 330],
    [60, 640],
    [760, 940],
    [1380, 330],
  ],
  // Unlike the upright one, this line leaves 30 higher than it entered: from y = 560 it passes
  // 820, 590 and ends at 1640, 530.
  current: (y) => `M-20 ${y}C300 ${y - 90} 520 ${y + 110} 820 ${y + 30}S1300 ${y - 110} 1640 ${y - 30}`,
  currentsFrom: 560,
  rose: { at: [1196, 360], radius: 112 },
  bearings: [420, 840],
  course: "M356 220C520 260 480 420 640 500S860 560 960 620S1160 700 1248 730",
  boat: { x: 500, y: 338, scale: 0.62 },
  hall: { x: 150, y: 270, scale: 0.72 },
  pagoda: { x: 1440, y: 840, scale: 0.9 },
}

/** The chart lies under running text, where a landmark in full ink would read as strokes of the characters. */
const LANDMARK_INK = 0.36

/**
 * The width and the rose are taken out by name, and the other fields stay together as the waters.
 */
function seaChart({ width, rose, ...waters }: Waters): Drawing {
  const [x, y] = rose.at
  // Opacity on the inner group fades the landmarks as one picture, so overlapping parts don't show
  // through each other.
  return group(
    {},
    flat(`M0 0H${width}V1000H0Z`, INK.paper),
    rhumbLines(rose.at),
    rhumbLines(waters.bearings, 16),
    ...times(3, (line) => {
      const dashes = line ? ";stroke-dasharray:14 10" : ""
      const way = waters.current(waters.currentsFrom + line * 22)
      return drawn(way, "thin", { style: `stroke:${INK.brass}${dashes}` })
    }),
    ...waters.shores.map((coast) => land(curve(coast, true))),
    ...waters.islands.map((coast) => land(island(...coast), { reach: 36 })),
    ...waters.swell.map((at) => drawn(crests(at, 3, 18, 7), "thin", { style: `stroke:${INK.brass}` })),
    group(
      { opacity: LANDMARK_INK },
      drawn(waters.course, "thin", { style: `stroke:${INK.red};stroke-dasharray:1 11;stroke-width:4.5` }),
      place(waters.boat, sailingBoat()),
      place(waters.hall, domedHall(INK.paperSoft)),
      place(waters.pagoda, lakePagoda(INK.paperSoft)),
      place({ x, y }, compassRose({ radius: rose.radius })),
      place({ x: 76, y: 930, turn: -12 }, waxSeal(36, INK.red, anchor(INK.brassLight))),
    ),
  )
}

export const uprightChart = () => seaChart(UPRIGHT)
export const wideChart = () => seaChart(WIDE)

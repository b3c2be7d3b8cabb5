/*
 * Draws the ground of the undertow poster and the board with its taped specimen notes. Sizes,
 * colours and places come from the wall feature's own tables, and this code turns them into
 * drawing units, so a change there moves the artwork too. Both pictures share the torn paper
 * outline and the lines of current. The constants and drawings are made as the module loads, so
 * each has to stand below the values it reads.
 */
import { BOARD, BOARD_BLEED, SPECIMEN_PLACES } from "@/features/wall/peek/specimenPlaces"
import { UNDERTOW_POSTER } from "@/features/wall/poster/posterTables"
import { sailingBoat } from "../motifs/boat"
import { compassRose } from "../motifs/compass"
import { crests } from "../motifs/waves"
import { box, CHART, disc, flat, INK, POSTER, stroke } from "../pens"
import type { Picture } from "../render"
import { curve, type Drawing, dice, group, type Point, place, polygon, times } from "../svg"

/** A sheet round the origin, torn along its upper and lower edge. */
function tornSheet(width: number, height: number, seed: number, tear: number): string {
  // Fresh dice for each call, so the same arguments tear the same outline; the poster's note and
  // its shadow rely on that. The factor spreads small neighbouring seeds apart.
  const roll = dice(seed * 7919)
  // With side 1 this is the upper edge from left to right, with -1 the lower edge from right to
  // left, so the two join into one loop without crossing. The tear only adds to the height: at 640
  // by 156 with a tear of 9, the upper edge runs between y -78 and -87.
  const edge = (side: number) =>
    times(33, (step): Point => [side * width * (step / 32 - 0.5), -side * (height / 2 + roll() * tear)])
  return polygon([...edge(1), ...edge(-1)])
}

/** A line of the current, right across the picture. */
const current = (y: number, sway: number, shift: number) =>
  curve(times(10, (step): Point => [step * 140 - 40, y + sway * Math.sin(step * 1.1 + shift)]))

const { paper, ink, red, cobalt, note } = UNDERTOW_POSTER
/** Below the lowest place of the quote's box, and above the wordmark. */
const WATER = { top: 900, bottom: 1466 }

/**
 * Drawn round the origin, so that it can be placed, turned and scaled as one. The lines and the
 * eye are in the paper's colour and have to come after the body.
 */
const WHALE =
  flat(
    "M-250 0C-250 -70 -150 -88 -50 -70C50 -52 130 10 190 -40C180 -70 190 -100 214 -116C226 -96 232 -84 232 -70C250 -84 276 -86 300 -80C286 -50 256 -34 226 -26C180 60 40 84 -90 76C-190 70 -250 50 -250 0Z",
    ink,
  ) +
  flat("M-90 56C-70 100 -30 116 4 116C-4 90 -20 66 -36 52Z", ink) +
  stroke("M-246 18Q-190 40 -136 22M-214 46Q-170 62 -116 56", paper, 3) +
  disc(-132, 0, 6, paper)

/** The printer's dots, which grow with the depth. */
const halftone = times(16, (row) =>
  times(58, (column) =>
    disc(column * 18 + (row % 2) * 9, WATER.bottom - 6 - row * 15, 5 - row * 0.28, ink),
  ).join(""),
).join("")

/** Three inks on paper: a small boat, and all that goes on below it. */
const posterGround = (): Drawing =>
  [
    stroke("M28 66H996", ink, 2),
    stroke(`M84 392V${WATER.top}`, ink, 1.5),
    stroke(times(25, (tick) => `M84 ${392 + tick * 20}h${tick % 5 ? -10 : -26}`).join(""), ink, 1.5),
    disc(872, WATER.top - 8, 92, red),
    place({ x: 730, y: WATER.top - 2, scale: 0.95, turn: -4 }, sailingBoat(ink, paper)),
    flat(`${crests([-20, WATER.top], 17, 64, 30)}V${WATER.bottom}H-20Z`, cobalt),
    group({ opacity: 0.3 }, halftone),
    group(
      { opacity: 0.45 },
      ...times(9, (line) => stroke(current(960 + line * 54, 18, line * 0.5), paper, 1.6)),
    ),
    stroke(`M744 ${WATER.top + 14}Q900 1040 880 1190`, paper, 3, "2 12"),
    disc(880, 1200, 13, red),
    place({ x: 540, y: 1304, turn: -4, scale: 1.08 }, WHALE),
    ...times(4, (bubble) => disc(250 - bubble * 32, 1250 - bubble * bubble * 9, 5 + bubble * 2.5, paper)),
    place(
      { x: note.x, y: note.y - 14, turn: note.turn },
      place({ x: 9, y: 11 }, flat(tornSheet(640, 156, 3, 9), ink)),
      flat(tornSheet(640, 156, 3, 9), paper),
    ),
  ].join("")

/**
 * The ratio is width to height, hence the division.
 */
const BOARD_HEIGHT = BOARD.width / BOARD.ratio
const SEAL_COLOURS = [INK.rust, INK.pine, INK.sea]

/**
 * The index picks the seed, the seal's colour and the tilt of the tape, which is 3, 0 and -3
 * degrees for the first three, so the order of SPECIMEN_PLACES matters.
 */
const specimenSheets = SPECIMEN_PLACES.map(({ board }, index) => {
  const [width, height] = [(board.width * BOARD.width) / 100, (board.height * BOARD_HEIGHT) / 100]
  // The table gives the upper left corner in percent of the board, while tornSheet draws round its
  // middle. Adding half the size makes up for that, and the tilt turns the sheet about its centre.
  const [x, y] = [(board.left * BOARD.width) / 100 + width / 2, (board.top * BOARD_HEIGHT) / 100 + height / 2]
  // One outline serves the sheet and its shadow, so their torn edges match.
  const outline = tornSheet(width, height, index + 1, 3.5)
  // The inset is a percentage of the sheet's width, counted from its left edge. A sheet 200 wide
  // with an inset of 20 gets its line at 200 * (0.2 - 0.5) - 10 = -70, which is 10 to the left of
  // the inset.
  const margin = width * (board.insetLeft / 100 - 0.5) - 10
  // The shadow's offset is inside the turned group, so it tilts with the sheet. The tape comes
  // last and lies across the upper edge.
  return place(
    { x, y, turn: board.tilt },
    place({ x: 3, y: 4 }, flat(outline, INK.brassDeep, { opacity: 0.22 })),
    flat(outline, INK.white, { stroke: INK.brass, "stroke-width": 0.7 }),
    group({ opacity: 0.4 }, stroke(`M${margin} ${-height / 2 + 6}v${height - 12}`, INK.rust, 0.8)),
    disc(-width / 2 + 4, -18, 15, SEAL_COLOURS[index] ?? INK.rust, "thin"),
    stroke(crests([-width / 2 - 4, -21], 2, 8, 5) + crests([-width / 2 - 4, -15], 2, 8, 5), INK.white, 1.4),
    place(
      { y: -height / 2 - 2, turn: 3 - index * 3 },
      group({ opacity: 0.7 }, box(-26, -7, 52, 14, INK.brassLight)),
    ),
  )
})

/** Three notes taped to a chart of currents. The corners stay bare for the title and the links. */
const specimenBoard = (): Drawing =>
  [
    group(
      { opacity: 0.4 },
      ...times(6, (line) =>
        stroke(current(152 + line * 13, 34, 2 + line * 0.16), INK.sea, 0.8, line % 2 ? "5 5" : undefined),
      ),
    ),
    group({ opacity: 0.45 }, place({ x: 570, y: 232, turn: 12, scale: 0.42 }, compassRose())),
    place({ x: 768, y: 104, scale: 0.5 }, sailingBoat()),
    stroke(crests([732, 110], 5, 15, 5), INK.sea, 1),
    ...specimenSheets,
  ].join("")

/**
 * The board's view is wider than the board by the bleed on either side: with a bleed of 0.1 it
 * would run from -0.1 to 1.1 of the width. Places on the board still count from its own left edge,
 * at 0.
 */
export const UNDERTOW_PICTURES: Picture[] = [
  {
    file: "assets/undertow/undertow-limited-template-v3.png",
    width: UNDERTOW_POSTER.width,
    view: [0, 0, UNDERTOW_POSTER.width, UNDERTOW_POSTER.height],
    pens: POSTER,
    ground: paper,
    colours: 32,
    drawing: posterGround(),
  },
  {
    file: "assets/undertow/undertow-specimen-board-desktop-image2-v1.png",
    width: 2000,
    view: [-BOARD.width * BOARD_BLEED, 0, BOARD.width * (1 + 2 * BOARD_BLEED), BOARD_HEIGHT],
    pens: CHART,
    ground: INK.paper,
    drawing: specimenBoard(),
  },
]

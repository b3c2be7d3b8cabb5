// The paper of the gala's ticket. features/gala/ticket/ticketScene.ts prints the holder's name, seal and code on it.
import { sailingBoat } from "../motifs/boat"
import { domedHall } from "../motifs/campus"
import { crests } from "../motifs/waves"
import { box, CHART, disc, flat, stroke } from "../pens"
import type { Picture, PrintedLine } from "../render"
import { group, mirrored, place, times, within } from "../svg"
import { curledCloud, flower, GALA } from "./galaBanner"

/**
 * The drawing uses units of a 344 by 548 grid, two pixels to the unit. Printed lines are placed in
 * pixels, so they are multiplied by SCALE themselves.
 */
const [WIDTH, HEIGHT, SCALE] = [344, 548, 2]
const MIDDLE = WIDTH / 2
const PERFORATION = 474
const NIGHT = "#14307A"
const MOONLIGHT = "#f3e6c4"
const BROWN = "#6d5b3f"

/**
 * Both the clip and the night's ground, so whatever overruns it is cut, such as the blue box whose
 * foot at 263 lies one unit too low.
 */
const WINDOW = "M24 24H320V262H24Z"

/** A full moon, the sign of a reunion, over the hall; a boat comes from either side. */
const night = within(
  WINDOW,
  flat(WINDOW, NIGHT),
  ...[124, 102].map((radius) => group({ opacity: 0.55 }, disc(MIDDLE, 132, radius, GALA.blue))),
  disc(MIDDLE, 132, 80, MOONLIGHT),
  curledCloud([52, 66], 0.5),
  curledCloud([244, 104], 0.46),
  place({ x: MIDDLE, y: 212, scale: 0.72 }, domedHall(GALA.paper, GALA.blue)),
  box(24, 211, 296, 52, GALA.blue),
  place({ x: MIDDLE }, mirrored(place({ x: -112, y: 224, scale: 0.44 }, sailingBoat(GALA.gold, GALA.paper)))),
  ...times(3, (row) => stroke(crests([12 - row * 10, 231 + row * 11], 17, 20, 5), GALA.gold, 0.8)),
)

const frame = [
  stroke(`M12 12H332V${PERFORATION - 14}H12Z`, GALA.gold, 1.2),
  stroke(`M16 16H328V${PERFORATION - 18}H16Z`, GALA.gold, 0.5),
  disc(MIDDLE, 262, 19, GALA.paper),
  place({ x: MIDDLE - 16, y: 246, scale: 0.08 }, flower),
]

/**
 * The box comes first or it would cover the rest. The discs are centred on the picture's side
 * edges, so only their inner halves show, as notches.
 */
const stub = [
  box(0, PERFORATION, WIDTH, HEIGHT - PERFORATION, "#fcf9f2"),
  stroke(`M14 ${PERFORATION}H${WIDTH - 14}`, BROWN, 1.4, "0.1 5"),
  ...[0, WIDTH].map((x) => disc(x, PERFORATION, 8, "#d9cdb0")),
  ...[77, 140, 203, 265].map((x) => stroke(`M${x} 491v29`, GALA.gold, 0.5)),
]

/** Centred on `x`. `ems` is the line's width in characters, where not all of them are Chinese. */
const centred = (text: string, x: number, top: number, size: number, ems = text.length) => ({
  text,
  left: Math.round((x - (ems * size) / 2) * SCALE),
  top: top * SCALE,
  size: size * SCALE,
})

/**
 * Each x lies 31 or 32 units left of the rule that closes its column: 46 against 77 for the first.
 */
const STUB_LABELS = [
  ["班级", 46],
  ["票号", 109],
  ["报到顺位", 171],
  ["日期", 234],
] as const

/**
 * The first line counts as 7.3 characters wide, not its length of 9: (172 - 7.3 × 21 / 2) × 2 puts
 * it 191 pixels from the left, where 9 would give 155. A changed text needs a new width.
 */
const print: PrintedLine[] = [
  { ...centred("南北汇源，rezo", MIDDLE, 290, 21, 7.3), colour: NIGHT, heavy: true },
  { ...centred("8·28 南北团圆会 · 2026.08.28 · 北京", MIDDLE, 322, 11, 16.4), colour: BROWN },
  ...STUB_LABELS.map(([label, x]) => ({ ...centred(label, x, 492, 8), colour: BROWN })),
]

export const GALA_TICKET: Picture = {
  file: "assets/gala/ticket-template-v6.png",
  width: WIDTH * SCALE,
  view: [0, 0, WIDTH, HEIGHT],
  pens: CHART,
  ground: GALA.paper,
  colours: 128,
  drawing: [night, ...frame, ...stub].join(""),
  print,
}

// The picture of the course screens: a boat sails from an open book to two classmates on the far shore.
import { sailingBoat } from "../motifs/boat"
import { domedHall, lakePagoda } from "../motifs/campus"
import { land, rhumbLines } from "../motifs/coast"
import { compassRose } from "../motifs/compass"
import { bookPile, openBook } from "../motifs/props"
import { student } from "../motifs/student"
import { crests } from "../motifs/waves"
import { CHART, INK } from "../pens"
import type { Picture } from "../render"
import { curve, el, place } from "../svg"

/**
 * Shared by both shores, so that their edges match.
 */
const SHORE = { water: INK.paper, reach: 22 }

/**
 * An open line from beside the book, placed at 228, 186, to just short of the classmates at 594,
 * 188. The boat is placed by hand at 424, 172, so a new course needs a new place for it.
 */
const course = curve([
  [290, 178],
  [350, 196],
  [420, 150],
  [480, 176],
  [545, 196],
])

/**
 * Both figures share one frame, and hands and feet are given in it, not relative to the figure.
 * The second stands at 124, so its feet are at 106 and 142, which is 18 to either side. Moving a
 * figure means moving these points as well.
 */
const classmates = [
  student({
    at: [0, 0],
    coat: INK.purple,
    hair: "ponytail",
    flip: true,
    eyes: "laughing",
    hands: [
      [-84, -140],
      [44, -4],
    ],
    feet: [
      [-18, 104],
      [18, 104],
    ],
  }),
  student({
    at: [124, 0],
    coat: INK.red,
    hair: "tousled",
    flip: true,
    glasses: true,
    hands: [
      [76, -4],
      [172, -4],
    ],
    feet: [
      [106, 104],
      [142, 104],
    ],
  }),
]

/**
 * Later drawings cover earlier ones, so the boat hides the dashes beneath it. The view of 720 by
 * 280 becomes 1440 by 560 pixels.
 */
export const COURSE_ATLAS: Picture = {
  file: "assets/course-atlas/course-to-people-field-v2.png",
  width: 1440,
  view: [0, 0, 720, 280],
  pens: CHART,
  ground: INK.paper,
  colours: 48,
  drawing: [
    rhumbLines([400, 58], 16),
    land("M-20 60C70 40 130 96 200 110C290 128 310 200 250 232C210 254 200 280 190 300H-20Z", SHORE),
    land("M740 20C660 30 570 50 560 120C554 160 520 190 550 230C570 256 600 280 610 300H740Z", SHORE),
    el("path", {
      d: crests([350, 240], 3, 26, 8) + crests([240, 56], 2, 26, 8),
      fill: "none",
      stroke: INK.sea,
    }),
    el("path", { d: course, fill: "none", stroke: INK.purple, "stroke-width": 3, "stroke-dasharray": "4 8" }),
    place({ x: 400, y: 58, scale: 0.34 }, compassRose()),
    place({ x: 72, y: 160, scale: 0.42 }, domedHall()),
    place({ x: 150, y: 206, scale: 0.42 }, bookPile(3)),
    place({ x: 228, y: 186, scale: 0.6 }, openBook()),
    place({ x: 424, y: 172, scale: 0.62 }, sailingBoat()),
    place({ x: 684, y: 124, scale: 0.42 }, lakePagoda()),
    place({ x: 594, y: 188, scale: 0.4 }, ...classmates),
  ].join(""),
}

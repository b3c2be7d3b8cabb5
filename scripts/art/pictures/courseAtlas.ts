// The course directory's hero: a boat follows a dotted course from an open book to the far shore.
import { sailingBoat } from "../motifs/boat"
import { crests } from "../motifs/waves"
import { CHART, INK, inked } from "../pens"
import type { Picture } from "../render"
import { curve, el, mirrored, place } from "../svg"

const book = mirrored(
  inked("M0 0Q25 -16 56 -8V48Q25 40 0 56Z", INK.white),
  inked("M10 10Q26 2 46 5M10 24Q26 16 46 19", "none"),
)
const course = curve([
  [470, 212],
  [520, 150],
  [600, 170],
  [690, 70],
])

export const COURSE_ATLAS: Picture = {
  file: "assets/course-atlas/course-to-people-field-v2.png",
  width: 1440,
  view: [0, 0, 720, 280],
  pens: CHART,
  ground: INK.paperDeep,
  colours: 24,
  drawing: [
    el("path", { d: "M300 280Q470 210 440 110T520 0H720V280Z", fill: INK.seaLight }),
    el("path", { d: crests([560, 240], 3) + crests([500, 40], 2), fill: "none", stroke: INK.sea }),
    el("path", { d: course, fill: "none", stroke: INK.purple, "stroke-width": 3, "stroke-dasharray": "4 8" }),
    inked("M640 0Q650 90 720 100V0Z", INK.ochre),
    place({ x: 450, y: 222 }, book),
    place({ x: 540, y: 130, scale: 0.6 }, sailingBoat()),
  ].join(""),
}

/*
 * Draws the wide picture of the gate and a square badge for each class. The hero is painted from
 * the back: sky, water, mirrored shores, the two schools, then the petals. Badges are functions
 * that receive their colour when the list of pictures is built, and they share the small helpers
 * for regular shapes and thick pale lines.
 */
import { domedHall, lakePagoda } from "../motifs/campus"
import { gulls } from "../motifs/sky"
import { crests } from "../motifs/waves"
import { box, disc, flat, stroke } from "../pens"
import type { Picture } from "../render"
import { type Drawing, group, mirrored, onCircle, place, polygon, times } from "../svg"
import { CLASS_COLOURS, curledCloud, GALA, PETAL } from "./galaBanner"

const WATER = "#dfe4ee"

/**
 * The point given is the ground below the trunk, which goes on 6 further down before scaling, so
 * that land painted later can cover its end.
 */
const pine = (x: number, y: number, scale: number) =>
  place({ x, y, scale }, flat("M0 -90L22 -48H12L34 -8H4V6H-4V-8H-34L-12 -48H-22Z", "#7f93b8"))

/**
 * The left shore, with x = 0 in the middle of the picture and -600 at its edge. It is mirrored and
 * then moved by 600, so a change here alters both sides. The near land follows the pines to cover
 * their feet. Its gold line repeats the outline without closing it, which leaves the picture's
 * edge bare.
 */
const shore = [
  flat("M-600 330Q-480 270 -360 340T-170 440H-600Z", "#d3d9e6"),
  pine(-575, 420, 1.1),
  pine(-292, 446, 0.7),
  flat("M-600 410Q-420 396 -300 436T-190 520Q-260 560 -380 590T-600 700Z", GALA.wash),
  stroke("M-600 410Q-420 396 -300 436T-190 520Q-260 560 -380 590T-600 700", GALA.gold, 3),
  stroke("M-168 528Q-250 582 -370 612T-540 700", GALA.gold, 1.5),
]

/** A petal of the flower, not quite arrived at its heart. */
const meetingPetal = (colour: string, index: number) =>
  place(
    { turn: (index * 360) / CLASS_COLOURS.length },
    place({ y: -16 }, flat(PETAL, colour), stroke("M0 -60V-140", GALA.paper, 4)),
  )

/**
 * The fourth number is an index into the class colours, not a size. At 0.17 a petal 172 long
 * shrinks to about 29.
 */
const driftingPetal = ([x, y, turn, colour]: readonly [number, number, number, number]) =>
  place({ x, y, turn, scale: 0.17 }, flat(PETAL, CLASS_COLOURS[colour] ?? GALA.gold))

/** Two shores, a school on each, and the seven classes' petals meeting over the water between them. */
const gateHero = [
  box(0, 0, 1200, 700, GALA.paper),
  disc(600, 290, 232, "#f3e6c4"),
  stroke("M600 40a250 250 0 1 0 0.1 0", GALA.gold, 1.5),
  box(0, 440, 1200, 260, WATER),
  place({ x: 600 }, mirrored(...shore), group({ opacity: 0.7 }, mirrored(curledCloud([380, 110], 1.3)))),
  place({ x: 165, y: 452, scale: 0.95 }, domedHall(GALA.paper, GALA.blue)),
  place({ x: 1035, y: 452, scale: 0.95 }, lakePagoda(GALA.paper, GALA.red)),
  ...times(4, (row) => stroke(crests([540 - row * 60, 545 + row * 40], 3 + row * 3, 40, 9), "#9fb0d3", 2)),
  stroke("M215 300Q290 190 420 235M985 300Q910 190 780 235", GALA.gold, 2, "2 12"),
  ...(
    [
      [268, 250, 60, 3],
      [335, 218, 95, 0],
      [932, 250, -60, 2],
      [865, 218, -95, 4],
    ] as const
  ).map(driftingPetal),
  gulls(GALA.blue, [330, 70], [900, 58]),
  place({ x: 600, y: 290, scale: 0.86 }, ...CLASS_COLOURS.map(meetingPetal), disc(0, 0, 22, GALA.gold)),
]

/**
 * Corners lie on a circle of the given radius, with the turn in degrees. Two squares of the same
 * radius, one turned by 45, together make the star with eight points used below.
 */
const regular = (corners: number, radius: number, turn = 0) =>
  polygon(times(corners, (index) => onCircle(radius, turn + (index * 360) / corners)))

/**
 * Cuts a sign into a badge by painting in the colour of paper. It is a stroke and no hole, so it
 * must come after the coloured shape.
 */
const line = (d: string) => stroke(d, GALA.paper, 18)

/** Each class has a badge of its own outline with a sign of its own, so that none is told by its colour alone. */
const LOGOS: Array<[file: string, draw: (colour: string) => Drawing[]]> = [
  [
    "c3-008C95",
    (colour) => [
      disc(0, 0, 184, colour),
      line(crests([-105, -30], 3, 70, 26) + crests([-105, 45], 3, 70, 26)),
    ],
  ],
  [
    "c1-173B8F",
    (colour) => [
      flat("M0 -188L160 -140V10Q160 130 0 192Q-160 130 -160 10V-140Z", colour),
      flat("M10 -115V40H98ZM-12 -70V40H-84ZM-92 60H92L56 104H-56Z", GALA.paper),
    ],
  ],
  [
    "c4-24875B",
    (colour) => [flat(regular(6, 194), colour), flat("M-118 78L-36 -96L16 10L52 -40L118 78Z", GALA.paper)],
  ],
  [
    "cs-E95667",
    (colour) => [
      ...times(5, (index) => disc(...onCircle(108, index * 72), 86, colour)),
      disc(0, 0, 90, colour),
      disc(0, 0, 30, GALA.paper),
      ...times(5, (index) => place({ turn: index * 72 }, line("M0 -62V-112"))),
    ],
  ],
  [
    "cg-F0783C",
    (colour) => [
      flat(regular(4, 196), colour),
      flat(regular(4, 196, 45), colour),
      disc(0, 0, 82, GALA.paper),
      disc(0, 0, 52, colour),
    ],
  ],
  [
    "c2-3B78D8",
    (colour) => [
      flat(
        "M-110 -168H110Q168 -168 168 -110V110Q168 168 110 168H-110Q-168 168 -168 110V-110Q-168 -168 -110 -168Z",
        colour,
      ),
      line("M0 -108a108 108 0 1 0 0.1 0M0 -108C-70 -50 -70 50 0 108C70 50 70 -50 0 -108M-108 0H108"),
    ],
  ],
  [
    "c5-6C3B91",
    (colour) => [
      flat(regular(4, 198), colour),
      flat("M0 -116L26 -26L116 0L26 26L0 116L-26 26L-116 0L-26 -26Z", GALA.paper),
    ],
  ],
]

/**
 * Badges get their colour by position in the list, and the characters in a badge's name serve its
 * file name alone. Moving an entry therefore changes its colour but not its file. Each badge is
 * drawn round 0, 0 and moved to 200, 200. The largest radius, 198, then reaches from 2 to 398.
 */
export const GALA_PAGE_PICTURES: Picture[] = [
  { file: "assets/gala/gate-hero.webp", width: 1_080, view: [0, 0, 1200, 700], drawing: gateHero.join("") },
  ...LOGOS.map(([name, draw], index) => ({
    file: `assets/gala/logo-${name}.png`,
    width: 128,
    drawing: place({ x: 200, y: 200 }, ...draw(CLASS_COLOURS[index] ?? GALA.gold)),
  })),
]

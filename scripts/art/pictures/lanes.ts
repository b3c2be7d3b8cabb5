// The four lanes of the activities tab, 1200 by 410. A phone shows the right half, with texts over all but its last 220
// and a button over its lowest 100: the subject stays in that corner, and the left is calm.
import { domedHall, lakePagoda } from "../motifs/campus"
import { captain } from "../motifs/captain"
import { windStar } from "../motifs/compass"
import { lantern } from "../motifs/lantern"
import { cottage, lighthouse, paperLantern, questionMark, speech } from "../motifs/props"
import { cloud, crescent, glow, gulls, orb, SKIES, sky, sparkle, stars } from "../motifs/sky"
import { student } from "../motifs/student"
import { crests } from "../motifs/waves"
import { box, disc, drawn, flat, INK, inked, oval, POSTER, stroke, tube } from "../pens"
import type { Picture } from "../render"
import { type Drawing, dice, group, mirrored, type Point, place, polyline, times } from "../svg"
import { crown, thin, tree } from "./heroes/stage"

/**
 * Width and height are also the view of the finished pictures, so shapes that run to them end at
 * the frame.
 */
const WIDTH = 1200
const HEIGHT = 410
/** The skies are drawn for a narrower scene. */
const SKY_SCALE = 1.75

/**
 * `horizon` is in scene units. It is divided first because `place` multiplies it again: 280
 * becomes 160 and lands back on 280. Undivided, it would land on 490, below the picture.
 */
const wideSky = (bands: readonly string[], horizon: number) =>
  place({ scale: SKY_SCALE }, sky(bands, horizon / SKY_SCALE))

function ripples(top: number, colour: string, count: number): Drawing {
  // The seed follows from the waterline, so scenes with different waterlines get different
  // ripples.
  const roll = dice(top * 7919)
  // Lines start at x 400 or further right, which leaves the left third calm. Some may run over the
  // right or lower edge, where the frame cuts them.
  const lines = times(
    count,
    () => `M${400 + roll() * 800} ${top + 8 + roll() * (HEIGHT - top)}h${16 + roll() * 44}`,
  )
  return stroke(lines.join(""), colour, 2)
}

/**
 * Symmetric round x 0, with the rim's ends at -26 and the bottom at 16. `half` must exceed 50, or
 * the corners of the bottom cross: 108 gives a flat bottom from -58 to 58.
 */
const hull = (half: number) =>
  inked(
    `M${-half} -26Q0 -8 ${half} -26Q${half - 16} 14 ${half - 50} 16H${50 - half}Q${16 - half} 14 ${-half} -26Z`,
    INK.wood,
  ) + drawn(`M${14 - half} -8Q0 8 ${half - 14} -8`, "fine")

/**
 * Used twice, for the dotted line and for the sparkles on it. The order of the points is the order
 * in which the line joins them.
 */
const ECHOES: Point[] = [
  [720, 330],
  [810, 280],
  [900, 318],
  [985, 272],
  [1080, 296],
  [1170, 268],
]

/**
 * Captain, hull and water are painted in that order, so the hull hides the captain's lower part
 * and the waves cover the keel. The rings are lower halves of ellipses that share the centre 1050,
 * 242: ring 0 spans 1000 to 1100, ring 5 spans 720 to 1380. The glow is placed apart from the
 * lantern and has to follow when the paw moves.
 */
const undertow = () => [
  wideSky(SKIES.night, 220),
  place({ x: 512 }, stars(3, 190, 44)),
  crescent([820, 70], 24),
  glow([1018, 132], 120),
  captain("night-watch", {
    at: [1112, 232],
    scale: 0.38,
    facing: -0.8,
    left: { paw: [1030, 104], holds: place({ x: -8, y: 32, scale: 0.52 }, lantern()) },
  }),
  place({ x: 1085, y: 222 }, hull(108)),
  flat(`${crests([-20, 226], 31, 40, 8)}V${HEIGHT}H-20Z`, INK.seaDeep),
  group(
    { opacity: 0.5 },
    ...times(6, (ring) =>
      stroke(
        `M${1000 - ring * 56} 242a${50 + ring * 56} ${22 + ring * 24} 0 0 0 ${100 + ring * 112} 0`,
        INK.seaLight,
        1.6,
      ),
    ),
  ),
  stroke(polyline(ECHOES), INK.brassLight, 2, "2 8"),
  ...ECHOES.map(([x, y]) => glow([x, y], 20) + place({ x, y }, sparkle(9))),
]

/**
 * Drawn round the origin so that it can be placed relative to a paw. The folds at -14 and 16 meet
 * the corners of the outline.
 */
const campusChart = () =>
  inked("M-46 -22L-14 -30L16 -22L46 -30V30L16 38L-14 30L-46 38Z", INK.paper, thin) +
  drawn("M-14 -30V30M16 -22V38", "fine") +
  oval(-26, 0, 12, 8, INK.seaLight) +
  stroke("M-36 24Q0 26 2 6T30 -8", INK.red, 2.4, "2 5") +
  disc(32, -10, 5, INK.red)

/**
 * The hill goes over the lower edges of the tree crowns. The lighthouse's glow depends on its
 * scale: the lamp is lit about 270 units above the foot, and 276 - 0.74 * 270 is about 76, close
 * to the 74 used here.
 */
const field = () => [
  wideSky(SKIES.dusk, 280),
  cloud([700, 90], 0.8, "#b86f7c"),
  gulls(INK.line, [860, 76], [900, 60]),
  ...times(11, (index) => crown([index * 118, 262 - (index % 3) * 8], 56, INK.pineDeep, INK.pine)),
  place({ x: 800, y: 272, scale: 0.85 }, domedHall()),
  flat(`M0 284Q600 262 ${WIDTH} 276V${HEIGHT}H0Z`, INK.pine),
  glow([1160, 74], 96),
  place({ x: 1160, y: 276, scale: 0.74 }, lighthouse()),
  flat("M640 410Q980 340 1146 276H1178Q1130 350 1040 410Z", "#d9b98a"),
  tree([610, 310], 150, INK.rust),
  captain("voyage-strategist", {
    at: [1046, 322],
    scale: 0.46,
    facing: 0.8,
    left: { paw: [1000, 222], holds: place({ x: 14, y: 14, turn: -8 }, campusChart()) },
    right: {
      paw: [1122, 166],
      holds: place(
        { x: 6, y: -20, turn: 24 },
        disc(0, 0, 25, INK.paper, "thin"),
        windStar({ radius: 21, inner: 6, light: INK.brass, dark: INK.red }),
      ),
    },
  }),
]

/**
 * The reflections start at a fixed 232, whatever the height of the house, because they lie on the
 * water. Their widths shrink from 28 to 10 while the start moves in by 3 a row, so they stay
 * centred below the house.
 */
const bankLights = (...places: Point[]) =>
  places
    .map(
      ([x, y]) =>
        glow([x, y - 14], 40) +
        place({ x, y, scale: 0.36 }, cottage()) +
        stroke(
          times(4, (row) => `M${x - 14 + row * 3} ${232 + row * 11}h${28 - row * 6}`).join(""),
          INK.brassLight,
          2.4,
        ),
    )
    .join("")

/**
 * The dark banks are painted after the pagoda and cover its foot. The hull comes after the student
 * and the lantern pole: the feet end near 222 + 0.6 * 104 = 284, below the rim at 262, and so
 * vanish inside the boat. The student is drawn at the origin because `place` does the scaling.
 */
const crossing = () => [
  wideSky(SKIES.violet, 215),
  place({ x: 512 }, stars(8, 150, 30)),
  orb([930, 76], 22),
  box(0, 214, WIDTH, HEIGHT, INK.seaDeep),
  place({ x: 700, y: 184, scale: 0.56 }, lakePagoda()),
  flat("M0 170Q420 140 700 182T960 220H0Z", "#1d2438"),
  flat(`M1070 220Q1130 176 ${WIDTH} 168V220Z`, "#1d2438"),
  bankLights([590, 200], [780, 208], [850, 214], [1172, 200]),
  ripples(220, INK.sea, 46),
  glow([1004, 196], 60),
  place(
    { x: 1080, y: 222, scale: 0.6 },
    student({
      at: [0, 0],
      coat: INK.ochre,
      hair: "short",
      hands: [
        [-52, -4],
        [62, -24],
      ],
      feet: [
        [-20, 104],
        [24, 104],
      ],
    }),
  ),
  place({ x: 1122, y: 116, scale: 0.8 }, speech(questionMark())),
  tube("M980 276V178Q982 162 1004 168", INK.wood, 3),
  place({ x: 1004, y: 170, scale: 0.46 }, paperLantern()),
  place({ x: 1078, y: 288 }, hull(112)),
  stroke(crests([946, 308], 7, 38, 7), INK.seaLight, 2.4),
]

/**
 * Pale serves the hills and stone trim, middle the tree crowns, dark the trunks, leaves and stems.
 */
const WASH = { pale: "#d8d2c2", middle: "#a9ab9b", dark: "#6f7a6c" }

/** One high arch between paired columns, and a low one on either side; 220 wide. */
const oldGate = () =>
  mirrored(
    inked("M56 0V-84H108V0H96V-44C96 -64 70 -64 70 -44V0Z", INK.white, thin),
    inked("M56 -84H114V-94H56Z", WASH.pale, thin),
    inked("M56 -94V-130Q64 -100 92 -94Z", INK.white, thin),
  ) +
  inked("M-58 0V-136H58V0H26V-70C26 -106 -26 -106 -26 -70V0Z", INK.white, thin) +
  mirrored(
    box(33, -124, 8, 100, INK.white, "fine"),
    box(46, -124, 8, 100, INK.white, "fine"),
    box(29, -24, 30, 24, WASH.pale, "fine"),
  ) +
  box(-66, -146, 132, 11, WASH.pale, "thin") +
  inked("M-52 -146V-164H-24Q0 -184 24 -164H52V-146Z", INK.white, thin) +
  box(-22, -128, 44, 16, WASH.pale, "fine") +
  drawn("M0 -174V-212", "fine")

/**
 * The outline returns to the origin through a narrow notch, and the veins fan out from that same
 * point.
 */
const lotusLeaf = ([x, y]: Point, scale: number) =>
  place(
    { x, y, scale },
    flat("M0 0L34 12C70 0 50 -18 0 -18C-60 -18 -66 18 0 18L20 16Z", WASH.dark),
    stroke("M0 0L-40 -6M0 0L-26 12M0 0L-6 -14M0 0L32 -10", WASH.pale, 1.2),
  )

/**
 * Petals go from the outermost to the upright one, which therefore lies on top. The stem comes
 * first, so they cover its upper end.
 */
const lotusFlower = ([x, y]: Point) =>
  stroke(`M${x} ${y}q-4 24 0 44`, WASH.dark, 2.4) +
  [-56, 56, -28, 28, 0]
    .map((turn) =>
      place(
        { x, y, turn },
        inked("M0 0C-12 -10 -8 -24 0 -32C8 -24 12 -10 0 0Z", "#ebb3ad", { class: "fine" }),
      ),
    )
    .join("")

/**
 * No water is filled in: the line at 249 and the ripples below it make the shore on plain paper.
 * The gate's foot at 248 must stay on that line.
 */
const gala = () => [
  box(0, 0, WIDTH, HEIGHT, INK.paperDeep),
  orb([1150, 66], 26, INK.brass),
  flat(`M0 230Q260 150 480 200T840 150T${WIDTH} 190V260H0Z`, WASH.pale),
  group(
    { opacity: 0.7 },
    tree([760, 250], 120, WASH.middle, WASH.dark),
    tree([930, 250], 150, WASH.middle, WASH.dark),
    crown([1190, 180], 60, WASH.middle),
  ),
  place({ x: 1076, y: 248, scale: 0.92 }, oldGate()),
  stroke(`M560 249H${WIDTH}`, WASH.dark, 2),
  ripples(252, "#b6892f", 60),
  lotusLeaf([720, 320], 1.1),
  lotusLeaf([880, 290], 0.8),
  lotusLeaf([1010, 296], 0.9),
  lotusLeaf([1170, 290], 0.8),
  lotusFlower([1140, 268]),
  lotusFlower([820, 280]),
]

/**
 * A key is the output path below `assets`, without its extension, so it can't be renamed freely.
 */
const LANES = {
  "lanes/undertow": undertow,
  "lanes/field": field,
  "du/estuary-crossing-image2-v2": crossing,
  "lanes/gala": gala,
}

/**
 * The scenes are drawn when the module loads, at 2100 / 1200 = 1.75 pixels a unit.
 */
export const LANE_PICTURES = Object.entries(LANES).map(
  ([name, draw]): Picture => ({
    file: `assets/${name}.webp`,
    width: 2_100,
    view: [0, 0, WIDTH, HEIGHT],
    pens: POSTER,
    drawing: draw().join(""),
  }),
)

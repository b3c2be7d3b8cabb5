/*
 * Composes a wide daylight scene of two campuses beside a water, with people on and near a path.
 * The groups are drawn round origins of their own, and deedsHero sets them into the landscape by
 * position and scale. Inside a group, hands and feet use the same coordinates as the bench or
 * bicycle, so moving a student's seat alone would leave the limbs behind. The finished scene is a
 * list from back to front that the caller has to join.
 */
import { domedHall, lakePagoda } from "../../motifs/campus"
import { openBook } from "../../motifs/props"
import { cloud, gulls, orb, shadow } from "../../motifs/sky"
import { student } from "../../motifs/student"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { place, times } from "../../svg"
import { farTrees, LAWN } from "./outdoors"
import { HEIGHT, PALE_SKY, thin, tree, WIDTH } from "./stage"

// Unlike the guides' heroes, this one is cut round its middle: a phone sees from 210 to 1390. A wide window has its
// texts over the left half, so only the two campuses stand there.

const wheel = (x: number) =>
  stroke(
    times(6, (index) => {
      // Six diameters 30 degrees apart give twelve spokes, since each line passes through the hub.
      // They reach 46 from it, just inside the rim's 48. Index 0 is level, and index 3 runs
      // upright from y 36 to 128.
      const [across, down] = [Math.cos((index * Math.PI) / 6) * 46, Math.sin((index * Math.PI) / 6) * 46]
      return `M${x - across} ${82 - down}L${x + across} ${82 + down}`
    }).join(""),
    INK.furDark,
    1.2,
  ) +
  stroke(`M${x - 48} 82a48 48 0 1 0 96 0a48 48 0 1 0 -96 0`, INK.line, 7) +
  disc(x, 82, 5, INK.brassLight, "fine")

/** Faces right, with its saddle on the origin and the ground 132 below. */
const bicycle = () =>
  wheel(-52) +
  wheel(118) +
  tube("M-52 82L0 14L22 84ZM22 84L96 16H0M118 82L88 -20L70 -26", INK.sea, 5) +
  disc(22, 84, 12, INK.furGrey, "fine") +
  box(-22, 0, 44, 11, INK.leather, "thin", 5) +
  [112, 126, 140].map((x, index) => disc(x, -20 - (index % 2) * 9, 10, INK.purple, "fine")).join("") +
  inked("M100 -16H152L146 20H108Z", "#e2b97f", thin) +
  drawn("M103 -4H150M105 8H148M118 -16V20M134 -16V20", "fine")

/**
 * The rider is painted after the bicycle and fitted to its numbers: seated 2 above the saddle,
 * feet on opposite sides of the chainwheel at (22, 84), hands around the end of the handlebar at
 * (70, -26). If the frame changes, these points must follow.
 */
const cyclist = () =>
  shadow([34, 132], 130) +
  bicycle() +
  student({
    at: [0, -2],
    coat: INK.ochre,
    hair: "ponytail",
    eyes: "laughing",
    lean: 5,
    feet: [
      [6, 102],
      [46, 74],
    ],
    hands: [
      [52, -26],
      [84, -24],
    ],
  })

/**
 * The origin lies between the two, level with their hips, and the shadow is at the height of the
 * lower feet, 106. The other foot of each is 4 higher, which reads as a step.
 */
const walkers = () =>
  shadow([0, 106], 120) +
  student({
    at: [-58, 0],
    coat: INK.pine,
    hair: "short",
    trousers: INK.leather,
    feet: [
      [-96, 102],
      [-28, 106],
    ],
    hands: [
      [-106, -6],
      [-4, -54],
    ],
  }) +
  student({
    at: [62, 2],
    coat: INK.white,
    hair: "bun",
    eyes: "laughing",
    lean: -8,
    feet: [
      [30, 106],
      [98, 102],
    ],
    hands: [
      [22, -4],
      [112, -8],
    ],
  })

/**
 * The seat is at y 0, the height at which readers seats its students, and it is painted last to
 * cover the posts. These run from -70 to 76, serving as both back supports and legs, and end just
 * above the shadow at 78.
 */
const bench = () =>
  [-122, 108].map((x) => box(x, -70, 14, 146, INK.leather, "thin")).join("") +
  [-74, -44].map((y) => box(-138, y, 276, 20, "#e2b97f", "thin", 4)).join("") +
  box(-144, 0, 288, 16, INK.wood, "thin", 4)

/** Two on a bench, each with a hand on the same book. */
const readers = () =>
  shadow([0, 78], 150) +
  bench() +
  student({
    at: [-50, 0],
    coat: INK.purple,
    hair: "tousled",
    glasses: true,
    eyes: "lowered",
    lean: 9,
    feet: [
      [-70, 78],
      [-30, 80],
    ],
    hands: [
      [-58, -16],
      [-20, -22],
    ],
  }) +
  student({
    at: [50, 0],
    coat: INK.red,
    hair: "long",
    eyes: "lowered",
    flip: true,
    lean: -9,
    trousers: INK.pineDeep,
    feet: [
      [30, 80],
      [70, 78],
    ],
    hands: [
      [20, -22],
      [58, -16],
    ],
  }) +
  place({ y: -30, scale: 0.8 }, openBook(INK.sea))

/**
 * The lawn is laid over the water and dips to about y 316 between x 470 and 1100, which leaves a
 * bay open there. The people go from far to near by where their ground falls: the readers' shadow
 * at 286 + 78 × 0.78, about 347, on the grass above the path, the walkers' feet near 382 and the
 * wheels near 404, both on the path. A new scale moves the feet too, so y has to be corrected with
 * it.
 */
export const deedsHero = () => [
  box(0, 0, WIDTH, HEIGHT, PALE_SKY),
  orb([800, 104], 28, "#f8e2a6"),
  cloud([330, 100], 1),
  cloud([1120, 84], 0.7),
  gulls(INK.sea, [520, 110], [560, 92]),
  farTrees(246),
  place({ x: 680, y: 266, scale: 0.95 }, lakePagoda()),
  box(0, 262, WIDTH, 70, INK.seaLight),
  stroke("M646 278h70M660 292h42M800 296h60", INK.white, 3),
  flat("M0 262H470C560 270 540 312 700 316C900 320 960 268 1100 262H1600V480H0Z", LAWN),
  place({ x: 370, y: 290, scale: 1.05 }, domedHall()),
  inked("M-10 372C500 350 1000 356 1610 384V456C1100 426 600 420 -10 446Z", "#eedcb8", { class: "fine" }),
  tree([150, 340], 200, "#c9a9cf"),
  tree([1480, 330], 250, "#9db183"),
  place({ x: 1276, y: 286, scale: 0.78 }, readers()),
  place({ x: 1066, y: 304, scale: 0.74 }, walkers()),
  place({ x: 836, y: 296, scale: 0.82 }, cyclist()),
]

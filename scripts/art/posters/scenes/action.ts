/*
 * Shows a block of ice split open in front of a star-shaped burst, with a checklist above and the
 * captain swinging a pick. Layers paint in list order: the burst precedes the two ice halves, and
 * the chips follow them. The star's points are computed around zero and shifted by 318 and 672 to
 * sit behind the split. The sledge load, its penguin and the captain come after.
 */
import { captain } from "../../motifs/captain"
import { starPoints } from "../../motifs/compass"
import { penguin } from "../../motifs/crew"
import { ICE, peaks, slope } from "../../motifs/settings"
import { cloud, shadow, sky } from "../../motifs/sky"
import { box, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { type Point, place, polygon, times } from "../../svg"

/**
 * The origin is the grip, with 40 units of handle below it and 130 above, so turning the pick
 * swings it about the paw.
 */
const pickaxe = () =>
  tube("M0 40V-130", INK.wood, 9) +
  inked("M-76 -100C-40 -150 40 -150 76 -100C36 -122 -36 -122 -76 -100Z", INK.furGrey)

/**
 * Measures 48 by 44 with its base at y 0. Cubes at x 124 and 172 therefore touch, and the one at y
 * 694 rests on both, since 738 less 44 is 694.
 */
const iceCube = () => box(-24, -44, 48, 44, "#bfe0ea", "thin", 5) + stroke("M-14 -18V-34H2", INK.white, 4)

/**
 * Rows sit at y -52, -14, 24 and 62, and the first three get a tick. A fifth would land at 100,
 * below the paper's edge at 88.
 */
const checklist = () =>
  box(-76, -96, 152, 196, INK.wood, "ink", 8) +
  box(-64, -80, 128, 168, INK.white, "thin") +
  box(-28, -106, 56, 26, INK.brassLight, "thin", 6) +
  times(4, (row) =>
    place(
      { y: row * 38 - 52 },
      box(-52, -11, 22, 22, INK.paper, "thin"),
      stroke("M-16 0H50", INK.furGrey, 5),
      row < 3 ? stroke("M-50 -3l9 10l18 -24", INK.red, 5) : "",
    ),
  ).join("")

/** Three jobs ticked off, and the pick already swung for the fourth. */
export const actionScene = () => [
  sky(["#d9a030", "#e6b542", "#f0cb66", "#f6dd94", "#faedc4"], 640),
  cloud([240, 62], 0.8),
  peaks(
    [
      [20, 440],
      [670, 480],
    ],
    660,
  ),
  slope([650, 640, 656, 644], INK.white),
  place({ x: 486, y: 150, turn: -8, scale: 0.9 }, checklist()),
  flat(polygon(starPoints(9, 104, 56).map(([x, y]): Point => [x + 318, y + 672])), "#f5b942"),
  inked("M216 752L226 650L298 626L310 668L290 694L312 720L300 756Z", "#bfe0ea"),
  inked("M326 756L336 718L316 694L338 668L332 628L396 654L404 752Z", ICE.deep),
  stroke("M240 700V664L272 652", INK.white, 6),
  ...(
    [
      [206, 618, 20],
      [296, 600, -30],
      [400, 606, 50],
    ] as const
  ).map(([x, y, turn]) => place({ x, y, turn }, inked("M-12 8L0 -14L14 10Z", ICE.light, { class: "thin" }))),
  place({ x: 124, y: 738 }, iceCube()),
  place({ x: 172, y: 738 }, iceCube()),
  place({ x: 148, y: 694 }, iceCube()),
  tube("M190 748H100Q84 748 86 732", INK.red, 6),
  penguin([42, 752], { flip: true, scarf: INK.ochre, turn: -12, wing: 70, scale: 0.8 }),
  drawn("M66 716L88 734"),
  shadow([520, 754]),
  captain("deck-commander", {
    at: [520, 750],
    stance: "striding",
    turn: -5,
    lean: -4,
    left: { paw: [420, 600] },
    right: { paw: [640, 440], holds: place({ turn: 2, scale: 0.9 }, pickaxe()) },
  }),
]

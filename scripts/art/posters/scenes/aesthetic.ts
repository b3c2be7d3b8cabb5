/*
 * Sets a grey moonlit bay against an easel that shows it in bright colours. The background runs
 * from sky and moon to peaks, sea and shore, and the easel, paint pots and captain stand in front.
 * The moon's spots are separate discs in scene coordinates, so they have to move with it. The same
 * pink appears on the canvas, the brush and one of the pots.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { PINK } from "../../motifs/emblems"
import { peaks, sea } from "../../motifs/settings"
import { cloud, gulls, orb, shadow, sky, stars } from "../../motifs/sky"
import { box, disc, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { onCircle, place, within } from "../../svg"

/**
 * The feet are at y 0. The painted area is inset by 8 units within the white canvas and clipped,
 * so no stroke runs onto the border. The ledge goes on last, over the legs.
 */
const easel = () =>
  tube("M-50 0L-14 -176M50 0L14 -176", INK.wood, 7) +
  box(-84, -168, 168, 120, INK.white, "ink") +
  within(
    "M-76 -160H76V-56H-76Z",
    box(-76, -160, 152, 104, INK.purple),
    box(-76, -96, 152, 40, PINK),
    disc(34, -128, 18, INK.ochre),
    stroke(
      "M-70 -130c20 -30 50 -10 36 6c-10 10 -22 -4 -10 -10M-60 -80q10 -10 20 0t20 0t20 0t20 0t20 0t20 0",
      INK.brassLight,
      4,
    ),
    flat("M-30 -96L-4 -126L20 -96Z", "#7fd6b0"),
  ) +
  tube("M-92 -46H92", INK.wood, 6)

/**
 * The four dabs lie on an arc of radius 28 at -76, -32, 12 and 56 degrees. The spread passes each
 * computed x and y as the disc's first two arguments.
 */
const palette = () =>
  inked("M-50 0C-50 -44 50 -48 54 -6C56 16 30 8 24 22C10 42 -50 36 -50 0Z", INK.paperDeep) +
  [INK.red, INK.ochre, INK.purple, INK.sea]
    .map((paint, index) => disc(...onCircle(28, index * 44 - 76, [0, 4]), 8, paint))
    .join("")

/**
 * The handle passes within a unit of the origin, so the paw appears to grip it; the bristles cover
 * its lower end.
 */
const brush = () =>
  tube("M18 -10L-52 26", INK.red, 4) +
  inked("M-48 18C-64 16 -70 30 -80 40C-62 42 -46 38 -48 18Z", PINK, { class: "thin" })

/** Painting a silver bay under the moon, in colours that only he sees there. */
export const aestheticScene = () => [
  sky(["#56627c", "#717e96", "#929eb1", "#b6bfcb", "#dadee2"], 560),
  stars(38, 300, 30),
  orb([540, 180], 84, "#f6f5ee"),
  disc(512, 156, 15, "#e2e4e4"),
  disc(570, 206, 21, "#e2e4e4"),
  disc(562, 136, 8, "#e2e4e4"),
  cloud([630, 270], 0.9, "#cdd3dc"),
  gulls(INK.seaDeep, [450, 220], [486, 250]),
  peaks(
    [
      [10, 400],
      [400, 470],
      [680, 420],
    ],
    562,
    "#e8ebef",
    "#9aa6b8",
  ),
  sea(560, "#8797ad", INK.white),
  place({ x: 50, y: 640, scale: 0.55 }, sailingBoat(INK.furGrey)),
  inked("M-10 740C160 730 300 690 460 680S640 660 700 640V820H-10Z", "#eef0f2", { class: "thin" }),
  place({ x: 282, y: 764 }, easel()),
  ...[PINK, INK.purple].map((paint, index) =>
    place(
      { x: 90 + index * 56, y: 758 },
      oval(10, 0, 30, 6, paint),
      box(-16, -34, 32, 34, INK.white, "thin", 3),
      box(-16, -34, 32, 12, paint, "thin", 3),
    ),
  ),
  shadow([540, 756]),
  captain("aesthetic-curator", {
    at: [536, 754],
    eyes: "calm",
    lean: 9,
    facing: -0.8,
    left: { paw: [424, 606], holds: brush() },
    right: { paw: [626, 590], holds: place({ y: -22 }, palette()) },
  }),
]

/*
 * Draws one poster scene as a list of markup strings, from the night sky down to the captain.
 * Small props are drawn round their own origin and then moved into the picture with place. Later
 * strings paint over earlier ones, so the order of the list is the order of depth.
 */
import { captain } from "../../motifs/captain"
import { windStar } from "../../motifs/compass"
import { coin, heart } from "../../motifs/emblems"
import { bookPile } from "../../motifs/props"
import { ICE, slope } from "../../motifs/settings"
import { glow, shadow, sky, sparkle, stars } from "../../motifs/sky"
import { box, disc, drawn, INK, stroke, tube } from "../../pens"
import { type Drawing, group, place, times } from "../../svg"

/**
 * The origin is the foot, so placing it at y 750 puts its top at 160, just under the star centred
 * at 96. The 29 marks climb in steps of 20, from -20 to -580; each fifth one, such as -100, is 28
 * long instead of 13.
 */
const yardstick = () =>
  box(-22, -590, 44, 590, INK.brassLight, "ink") +
  drawn(times(29, (mark) => `M-22 ${-20 * (mark + 1)}h${mark % 5 === 4 ? 28 : 13}`).join(""))

const sextant = () =>
  tube("M0 -50L-40 24M0 -50L40 24M0 -50L10 40", INK.brass, 4) +
  tube("M-48 20Q0 54 48 20", INK.brassLight, 9) +
  tube("M-34 -26L38 -44", INK.leather, 12) +
  disc(0, -50, 7, INK.brassLight, "thin")

/**
 * The foot stays at 756 whatever the height. With a height of 50 the column starts at 706 and its
 * cap spans 698 to 710, overlapping it by 4 so that no gap shows. The prize's origin lands on the
 * cap's top, at 698.
 */
const plinth = (x: number, height: number, prize: Drawing) =>
  box(x - 46, 756 - height, 92, height, ICE.shade, "thin") +
  box(x - 52, 748 - height, 104, 12, ICE.light, "thin") +
  place({ x, y: 748 - height }, prize)

/** Taking the height of the pole star, to rank what matters by it. */
export const valuesScene = () => [
  sky(["#171f4a", "#202c63", "#2c3f7c", "#3f5894", "#6480ad"], 660),
  stars(30),
  group(
    { opacity: 0.5 },
    ...[150, 230, 310].map((r) =>
      stroke(`M${640 - r} 110a${r} ${r} 0 0 0 ${r} ${r}`, INK.brassLight, 1.6, "2 9"),
    ),
  ),
  stroke("M410 250L446 206L486 196L520 164L516 120L566 108L570 152L520 164", ICE.shade, 1.6),
  ...(
    [
      [410, 250],
      [446, 206],
      [486, 196],
      [520, 164],
      [516, 120],
      [566, 108],
      [570, 152],
    ] as const
  ).map(([x, y]) => place({ x, y }, sparkle(9, INK.white))),
  slope([670, 660, 676, 664], "#9fb4d2"),
  glow([640, 96], 110),
  place({ x: 640, y: 750 }, yardstick()),
  place({ x: 640, y: 96 }, windStar({ radius: 58, inner: 16, light: INK.white, dark: INK.brassLight })),
  plinth(74, 50, place({ scale: 0.66 }, bookPile(3))),
  plinth(182, 88, place({ y: -32, scale: 1.2 }, heart())),
  plinth(290, 34, place({ y: -30, scale: 1.2 }, coin())),
  shadow([510, 754]),
  captain("voyage-strategist", {
    at: [542, 752],
    facing: -0.4,
    eyes: "winking",
    lean: 8,
    left: { paw: [420, 480], holds: place({ x: 4, y: -44, turn: -14, scale: 0.85, flip: true }, sextant()) },
    right: { paw: [628, 540] },
  }),
]

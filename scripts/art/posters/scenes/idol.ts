/*
 * Shows a snow captain on a plinth, with the real one, drawn later and smaller, working at it. The
 * snow look comes from a colour matrix whose three rows weigh red, green and blue in the same 4 :
 * 8 : 2 ratio, so hue is lost and lightness stays. Black becomes (.36, .56, .74), and white sums
 * to just over 1 in each channel and is clamped to white. The group finds the filter by its id, so
 * both names must change together.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { goldStar, PINK } from "../../motifs/emblems"
import { ICE, slope } from "../../motifs/settings"
import { glow, SKIES, sky, sparkle, stars } from "../../motifs/sky"
import { box, flat, INK, inked, stroke, tube } from "../../pens"
import { type Drawing, el, group, place } from "../../svg"

/** Turns every colour into the blue or white of snow that is as light as it. */
const inSnow = (drawing: Drawing) =>
  el(
    "filter",
    { id: "snow", "color-interpolation-filters": "sRGB" },
    el("feColorMatrix", { values: ".2 .4 .1 0 .36  .14 .28 .07 0 .56  .08 .16 .04 0 .74  0 0 0 1 0" }),
  ) + group({ filter: "url(#snow)" }, drawing)

/**
 * Held at its lower end; the glow is centred on y -20, halfway up the stick, and lies beneath it.
 */
const glowStick = (colour: string) => glow([0, -20], 36, colour) + tube("M0 0V-40", colour, 6)

/**
 * One colour serves both stick and scarf. The stick is placed from the penguin's own position, so
 * they move together: a fan at (44, 756) holds it at (82, 684). It is drawn first, which leaves
 * the penguin on top where they meet.
 */
const fan = (x: number, y: number, colour: string) =>
  place({ x: x + 38, y: y - 72, turn: 18 }, glowStick(colour)) +
  penguin([x, y], { flip: true, isFromBehind: true, wing: 150, scarf: colour, scale: 0.8 })

/** Putting the last touch to a hero in snow, who looks a little like himself. */
export const idolScene = () => [
  sky(SKIES.violet, 660),
  stars(34),
  flat("M330 720L470 -10H720ZM700 720L330 -10H560Z", INK.brassLight, { opacity: 0.17 }),
  slope([670, 660, 676, 664], "#b9aed6"),
  glow([640, 110], 100),
  box(470, 520, 196, 230, ICE.shade, "ink"),
  box(456, 504, 224, 24, ICE.light, "ink"),
  stroke("M472 584H664M472 640H664M472 696H664M540 530v54M620 584v56M560 640v56M610 696v52", ICE.deep, 2.4),
  place({ x: 600, y: 610 }, goldStar(34)),
  inSnow(captain("voyage-strategist", { at: [548, 498], facing: 0.3, lean: -6, right: { paw: [646, 176] } })),
  place({ x: 646, y: 122, turn: 10 }, goldStar(38)),
  fan(44, 756, PINK),
  fan(140, 742, "#7fd6b0"),
  fan(232, 760, INK.brassLight),
  captain("academic-diver", {
    at: [436, 762],
    scale: 0.54,
    facing: 0.7,
    lean: -14,
    eyes: "smiling",
    right: {
      paw: [524, 566],
      holds:
        tube("M0 8L14 -30", INK.wood, 5) + inked("M4 -28L26 -56L28 -20Z", INK.furGrey, { class: "thin" }),
    },
  }),
  ...(
    [
      [570, 548],
      [556, 580],
      [426, 150],
      [410, 300],
    ] as const
  ).map(([x, y]) => place({ x, y }, sparkle(11, INK.white))),
]

/*
 * Paints a night sky turning round one star, with sea, icy rocks, a large anchor and a smaller
 * captain in front. The rope ends at 404 470, beside the anchor's ring, and is drawn first so that
 * the anchor overlaps it. Changing the anchor's place, turn or scale means refitting the rope and
 * the raised paw.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { windStar } from "../../motifs/compass"
import { rope } from "../../motifs/rope"
import { ICE, sea, swell } from "../../motifs/settings"
import { glow, SKIES, sky, stars } from "../../motifs/sky"
import { INK, inked, tube } from "../../pens"
import { el, mirrored, type Point, place, times } from "../../svg"

/**
 * Shared centre of the trails, the glow and both star shapes, which keeps them concentric.
 */
const POLE_STAR: Point = [540, 140]

/**
 * Radii grow from 84 to 540, and dashes lengthen with them. At index 4 the radius is 236, with a
 * dash of 102 and a gap of 64, then a dash of 2 that its round caps turn into a dot.
 */
const starTrails = () =>
  times(13, (index) =>
    el("circle", {
      cx: POLE_STAR[0],
      cy: POLE_STAR[1],
      r: 84 + index * 38,
      fill: "none",
      stroke: INK.seaLight,
      "stroke-width": 1.8,
      "stroke-linecap": "round",
      "stroke-dasharray": `${50 + index * 13} ${34 + (index % 3) * 30} 2 26`,
      opacity: 0.5,
    }),
  ).join("")

/**
 * The ring's arc ends .1 to the side of its start, because SVG draws nothing for an arc whose ends
 * coincide. One fluke is drawn and mirrored.
 */
const bowerAnchor = () =>
  tube("M0 -300a22 22 0 1 1 .1 0", INK.brass, 8) +
  tube("M-84 -84C-70 16 70 16 84 -84M0 -296V-10M-46 -256H46", INK.brass, 19) +
  mirrored(inked("M92 -124L108 -62L60 -78Z", INK.brassLight))

/** Setting the anchor under the one star that does not move. */
export const anchorScene = () => [
  sky(SKIES.night),
  starTrails(),
  stars(6, 560, 40),
  glow(POLE_STAR, 120),
  place(
    { x: POLE_STAR[0], y: POLE_STAR[1] },
    windStar({ radius: 40, inner: 12, turn: 45, light: INK.white, dark: INK.brass }),
    windStar({ radius: 76, inner: 16, light: INK.white, dark: INK.brassLight }),
  ),
  sea(610, INK.seaDeep),
  place({ x: 110, y: 706, scale: 1.2, turn: -3 }, sailingBoat(INK.rust)),
  swell(712, INK.sea),
  inked("M250 800L286 724L370 696L520 706L610 688L700 700V800Z", "#56657a"),
  inked("M286 724L370 696L520 706L610 688L700 700V744L590 756L470 744L360 756Z", ICE.light, {
    class: "thin",
  }),
  rope("M160 686C230 740 340 700 404 470", 5),
  place({ x: 412, y: 742, turn: 2, scale: 0.9 }, bowerAnchor()),
  captain("voyage-strategist", {
    at: [556, 736],
    scale: 0.74,
    eyes: "calm",
    lean: 5,
    left: { paw: [424, 562] },
  }),
]

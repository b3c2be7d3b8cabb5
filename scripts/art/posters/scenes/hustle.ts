/*
 * Sets sky, peaks and sea behind the ship, then draws the captain before the hull, so that the
 * hull, whose deck edge is at y 600, covers his feet at 622. Ice and shards come last because the
 * bow is breaking through them.
 */
import { anchor } from "../../motifs/anchor"
import { captain } from "../../motifs/captain"
import { ICE, peaks, sea } from "../../motifs/settings"
import { cloud, gulls, SKIES, sky, sparkle } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, tube } from "../../pens"
import { place, within } from "../../svg"

/**
 * Both the red fill and the clip for the painted bands. The bands start at x 100, left of the bow,
 * and the clip trims them to its curve, so a new hull shape needs no change to them.
 */
const HULL = "M150 600H700V820H270C230 760 180 690 150 600Z"

/**
 * The darker face reuses three corners of the light block, so it stays inside the outline however
 * the shard is turned or scaled.
 */
const shard = (x: number, y: number, turn: number, scale = 1) =>
  place(
    { x, y, turn, scale },
    inked("M-30 14L-12 -30L26 -16L32 18Z", ICE.light, { class: "thin" }),
    flat("M-12 -30L2 16L32 18L26 -16Z", ICE.deep, { class: "thin" }),
  )

/**
 * The ochre band follows the taper by hand: the left side leans 14 over 360, which puts it near x
 * 618 at y 290 and x 616 at y 340. Moving the band up or down means working these out again.
 */
const funnel = () =>
  inked("M606 610L620 250H700V610Z", INK.seaDeep) +
  inked("M618 290H700V340H616Z", INK.ochre) +
  disc(660, 420, 15, INK.brassLight, "ink")

/**
 * The pole passes within 2 of the origin, where the paw holds it, with 80 of its length below the
 * grip and 250 above.
 */
const flag = () =>
  tube("M4 80L-6 -250", INK.wood, 5) +
  inked("M-6 -248C40 -270 70 -226 124 -250L104 -208L130 -172C80 -150 40 -196 -3 -172Z", INK.purple) +
  place({ x: 52, y: -210 }, sparkle(22))

/** Full steam ahead on the bow of an icebreaker. */
export const hustleScene = () => [
  sky(SKIES.gold),
  peaks(
    [
      [30, 520],
      [130, 580],
    ],
    652,
  ),
  gulls(INK.white, [420, 130], [456, 156], [30, 300]),
  cloud([650, 236], 0.8),
  cloud([590, 140], 1.2),
  cloud([450, 70], 1.5),
  cloud([200, 50], 1),
  sea(650, INK.seaDeep),
  funnel(),
  captain("deck-commander", {
    at: [530, 622],
    scale: 0.68,
    stance: "striding",
    facing: -1,
    turn: -4,
    left: { paw: [424, 396], holds: place({ turn: 4, scale: 0.9 }, flag()) },
    right: { paw: [616, 470] },
  }),
  inked(HULL, INK.red),
  within(HULL, box(100, 600, 600, 62, INK.seaDeep, "thin"), box(100, 662, 600, 10, INK.white, "thin")),
  tube("M146 600H700", INK.white, 8),
  ...[350, 430, 510, 590, 670].map((x) => disc(x, 634, 12, INK.brassLight, "ink")),
  place({ x: 256, y: 634, scale: 1.2 }, anchor(INK.brassLight)),
  inked("M-10 700L90 690L130 716L190 700L262 742L330 730L420 760L520 742L698 760V820H-10Z", ICE.light),
  drawn("M190 702L150 744L90 738L40 770M150 744L170 780"),
  shard(196, 706, -24, 1.3),
  shard(118, 664, 30, 0.8),
  shard(280, 738, 40),
  shard(66, 690, -50, 0.6),
  shard(112, 606, 70, 0.45),
]

/*
 * Puts the captain between two halves of a swim ring: the oval behind him is the far side, and the
 * thick curve drawn after him is the near side. A flat patch of water from y 716 hides what lies
 * below the surface, and it must come before the near side or it would cover part of the ring. The
 * swell then laps over everything so far.
 */
import { captain } from "../../motifs/captain"
import { OUTFITS } from "../../motifs/captainRoles"
import { fish, sealPup } from "../../motifs/crew"
import { openBook } from "../../motifs/props"
import { floe, ICE, peaks, sea, swell } from "../../motifs/settings"
import { cloud, gulls, orb, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { mirrored, place } from "../../svg"

/**
 * The foot of the pole is the origin, so the turn of -13 tilts the whole parasol about it. From
 * (660, 690) the top swings left to about x 538, over the captain at 534. The red panels meet at y
 * -542, where the white canopy curve peaks.
 */
const parasol = () =>
  tube("M0 0V-520", INK.white, 6) +
  inked("M-150 -460C-120 -570 120 -570 150 -460Z", INK.white) +
  flat("M-90 -460Q-70 -526 0 -542Q-26 -510 -30 -460ZM90 -460Q70 -526 0 -542Q26 -510 30 -460Z", "#e9705c", {
    class: "thin",
  })

/**
 * Straw and lemon come before the glass, which hides their lower parts; the ice comes after it, so
 * that it shows through the tea.
 */
const icedTea = () =>
  tube("M4 -30L14 -84L34 -92", INK.red, 3) +
  disc(-24, -58, 17, "#f5cf4a", "thin") +
  inked("M-26 -60H26L20 14H-20Z", "#d98a3d") +
  box(-16, -50, 17, 17, ICE.light, "fine", 3) +
  box(0, -34, 16, 16, ICE.light, "fine", 3)

/**
 * One lens and its glint are mirrored about x 0, and the bridge joins them. The shift of -4 is
 * applied last, to the finished pair; inside the mirror it would change the gap between the
 * lenses.
 */
const sunglasses = () =>
  place(
    { x: -4 },
    mirrored(inked("M10 -22H76C76 26 14 26 10 -22Z", INK.seaDeep), stroke("M30 -12l-6 12", INK.white, 4)),
    drawn("M-12 -16H12", "ink"),
  )

/**
 * The curve's ends at x 430 and 650, with half the width of 46 added, reach 407 and 673, so they
 * cover the ends of the far side at 412 and 668.
 */
const swimRing = () =>
  tube("M430 664C420 730 660 730 650 664", "#f5cf4a", 46) +
  stroke("M476 684l-10 36M540 694v38M604 684l10 36", INK.white, 16)

/** Adrift in a swim ring with an iced tea, and no plan to be anywhere. */
export const leisureScene = () => [
  sky(["#3fa9c9", "#62bdd2", "#8fd1d8", "#bfe4dc", "#f2f0d4"], 580),
  orb([440, 70], 32, "#fff3c8"),
  cloud([170, 66], 0.9),
  gulls(INK.white, [620, 60], [660, 90]),
  peaks(
    [
      [20, 470],
      [420, 510],
    ],
    582,
  ),
  sea(580, "#2fa3ad", INK.white),
  floe([150, 700], 140),
  inked("M60 690L230 684L246 716L50 722Z", "#e9705c", { class: "thin" }),
  sealPup([156, 708], { isAsleep: true }),
  place({ x: 120, y: 660, turn: -14, scale: 0.45 }, openBook(INK.sea)),
  place({ x: 660, y: 690, turn: -13 }, parasol()),
  oval(540, 664, 128, 40, "#e0b038", "ink"),
  captain("aesthetic-curator", {
    at: [534, 790],
    stance: "hidden",
    turn: 3,
    lean: 8,
    facing: -0.3,
    hat: OUTFITS["aesthetic-curator"].hat + sunglasses(),
    left: { paw: [420, 570], holds: icedTea() },
    right: { paw: [636, 470] },
  }),
  flat("M400 716H688V820H400Z", "#2fa3ad"),
  swimRing(),
  swell(752, "#52bcc0"),
  fish([340, 690], INK.ochre, { turn: -40, scale: 0.7 }),
]

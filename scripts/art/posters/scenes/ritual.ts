/*
 * Builds a lantern festival on a quay as a list of SVG fragments, with the distant lanterns, sea
 * and lighthouse before the planks and the party. The largest lantern comes just before the
 * captain, above his raised left paw. The penguin's hat is drawn in scene coordinates, so it must
 * be moved by hand with the penguin.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { flame, PINK } from "../../motifs/emblems"
import { lighthouse } from "../../motifs/props"
import { planks, sea } from "../../motifs/settings"
import { glow, sky, stars } from "../../motifs/sky"
import { box, disc, flat, INK, inked, oval } from "../../pens"
import { mirrored, place } from "../../svg"

/**
 * The tilt comes from the sine of x, read as radians, and stays within 8 degrees, so each lantern
 * leans differently but repeatably; x 610 gives about 4. Moving one sideways therefore also
 * changes its lean. Everything inside shares its scale, so the flame at scale 0.8 ends up at
 * 0.192.
 */
const skyLantern = (x: number, y: number, scale: number) =>
  place(
    { x, y, scale, turn: Math.sin(x) * 8 },
    glow([0, 0], 92, "#f5b942"),
    inked("M-26 44L-42 -22C-42 -62 42 -62 42 -22L26 44Z", "#f2a04e", { class: "thin" }),
    flat("M-16 42L-22 -4C-20 -28 20 -28 22 -4L16 42Z", "#fbd98a"),
    oval(0, 44, 26, 7, INK.rust, "thin"),
    place({ y: 44, scale: 0.24 }, flame()),
  )

/**
 * Here y is the foot of the candle, and the flame sits 1 unit above its top. The glow goes first
 * to stay behind both.
 */
const candle = (x: number, y: number) =>
  glow([x, y - 34], 30) +
  box(x - 5, y - 26, 10, 26, INK.red, "fine") +
  place({ x, y: y - 27, scale: 0.2 }, flame())

/**
 * Standing on y 0, the box is followed by its ribbon so the band stays visible. The argument is
 * the fill colour of the wrapping.
 */
const present = (paper: string) =>
  mirrored(inked("M0 -54C10 -82 36 -66 0 -54Z", INK.brassLight, { class: "thin" })) +
  box(-32, -54, 64, 54, paper, "thin", 3) +
  box(-6, -54, 12, 54, INK.brassLight, "fine")

/**
 * The icing's lower edge is four scallops of 25, which must add up to the cake's width of 100. The
 * candles stand at y -50, the top of the icing.
 */
const cake = () =>
  box(-50, -48, 100, 44, PINK, "thin", 6) +
  inked("M-50 -50H50V-34q-12 14 -25 0q-12 14 -25 0q-12 14 -25 0q-12 14 -25 0Z", INK.white, {
    class: "thin",
  }) +
  oval(0, -2, 64, 7, INK.brassLight, "thin") +
  [-26, 0, 26].map((x) => candle(x, -50)).join("")

/** Sending up a lantern from the quay, with cake and presents for no reason but the day. */
export const ritualScene = () => [
  sky(["#141c3c", "#1f2650", "#33305f", "#523c69", "#7d4f6c"], 610),
  stars(44, 560, 90),
  skyLantern(610, 200, 0.8),
  skyLantern(480, 130, 0.6),
  skyLantern(580, 60, 0.4),
  skyLantern(410, 50, 0.34),
  skyLantern(250, 48, 0.44),
  skyLantern(140, 40, 0.28),
  skyLantern(28, 260, 0.36),
  skyLantern(30, 440, 0.26),
  sea(610, "#232a52", "#f2a04e"),
  place({ x: 30, y: 620, scale: 0.3 }, lighthouse()),
  place({ x: 340, y: 640, scale: 0.5 }, sailingBoat(INK.leather, "#b9aed6")),
  planks(690, INK.leather),
  penguin([76, 752], { scarf: INK.red, wing: -70, scale: 0.9 }),
  inked("M56 660L74 618L94 660Z", INK.ochre, { class: "thin" }),
  disc(74, 616, 6, INK.red, "fine"),
  place({ x: 200, y: 750 }, cake()),
  place({ x: 322, y: 752 }, present(INK.sea)),
  place({ x: 392, y: 758, scale: 0.7 }, present(INK.red)),
  skyLantern(446, 340, 1.2),
  captain("aesthetic-curator", {
    at: [560, 754],
    eyes: "smiling",
    lean: 10,
    left: { paw: [444, 424] },
    right: { paw: [556, 574] },
  }),
]

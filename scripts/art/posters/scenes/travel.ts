/*
 * Builds a balloon flight as a list of SVG fragments, the horizon first and the captain last. The
 * curved sea is a huge disc whose top is at 1500 - 890 = 610. Balloon, ropes and basket are
 * separate pieces around x 534 and must be moved together: the ropes run from the collar at y 290
 * to the basket rim at 580. The basket goes in through the captain's before option.
 */
import { sailingBoat } from "../../motifs/boat"
import { captain } from "../../motifs/captain"
import { whale } from "../../motifs/crew"
import { lifeRing } from "../../motifs/props"
import { rope } from "../../motifs/rope"
import { floe, peaks } from "../../motifs/settings"
import { cloud, gulls, sky } from "../../motifs/sky"
import { box, disc, drawn, INK, inked, oval, stroke, tube } from "../../pens"
import { place, within } from "../../svg"

/**
 * The clip and the outline of the balloon share this shape, so the stripes end exactly at the
 * line.
 */
const ENVELOPE = "M-44 150C-90 100 -146 60 -146 -16C-146 -170 146 -170 146 -16C146 60 90 100 44 150Z"

/**
 * Each narrower oval covers the middle of the one before, leaving vertical stripes. The background
 * box is larger than the envelope on all sides, so no gap shows at the edge. The collar is drawn
 * last and hides the envelope's flat bottom.
 */
const balloon = () =>
  within(
    ENVELOPE,
    box(-150, -150, 300, 310, INK.red),
    oval(0, 0, 104, 170, INK.paper, "thin"),
    oval(0, 0, 62, 170, INK.ochre, "thin"),
    oval(0, 0, 22, 170, INK.paper, "thin"),
  ) +
  drawn(ENVELOPE, "ink") +
  box(-48, 144, 96, 16, INK.seaDeep, "thin", 4)

/**
 * The origin is the middle of the rim, at the height where the ropes end. The rim follows the
 * weave to cover its upper ends.
 */
const basket = () =>
  inked("M-104 0H104L90 104H-90Z", "#c99a5b") +
  drawn("M-100 34H100M-96 68H96M-60 0l6 104M-20 0l2 104M20 0l-2 104M60 0l-6 104", "fine") +
  tube("M-106 0H106", INK.leather, 12) +
  place({ x: 44, y: 54, scale: 0.8 }, lifeRing()) +
  drawn("M-70 0V40") +
  inked("M-76 40H-64C-40 84 -100 84 -76 40Z", INK.paperDeep, { class: "thin" })

/**
 * It points to negative x, the side where the peaks lie, and widens in steps of 11, 18 and 28.
 */
const spyglass = () =>
  tube("M34 0H-10", INK.brassLight, 11) +
  tube("M-10 0H-46", INK.leather, 18) +
  box(-60, -14, 12, 28, INK.brassLight, "thin", 3)

/**
 * The tip is the origin, so the position given to place is the spot being marked.
 */
const mapPin = () =>
  inked("M0 0C-30 -36 -18 -54 0 -54C18 -54 30 -36 0 0Z", INK.red, { class: "thin" }) +
  disc(0, -36, 6, INK.white)

/** Over the curve of the earth by balloon, with the pole in the glass. */
export const travelScene = () => [
  sky(["#3d6fa8", "#5f93c0", "#93b9d2", "#d6d5cf", "#f6d2a4"], 660),
  cloud([130, 70], 1),
  cloud([20, 400], 0.9),
  cloud([660, 420], 0.8),
  gulls(INK.white, [280, 40], [320, 66]),
  disc(260, 1500, 890, INK.sea, "ink"),
  peaks(
    [
      [90, 598],
      [150, 612],
    ],
    668,
  ),
  floe([110, 672], 100),
  place({ x: 160, y: 676, scale: 0.8 }, mapPin()),
  floe([600, 740], 70),
  floe([30, 750], 44),
  stroke("M170 684C200 750 330 660 400 720S520 750 590 736", INK.brassLight, 4, "1 11"),
  place({ x: 300, y: 668, scale: 0.5 }, sailingBoat()),
  whale([250, 750], { scale: 0.45 }),
  rope("M490 290L434 580", 2),
  rope("M578 290L634 580", 2),
  place({ x: 534, y: 146 }, balloon()),
  captain("voyage-strategist", {
    at: [540, 680],
    scale: 0.62,
    stance: "hidden",
    eyes: "winking",
    facing: -0.8,
    before: place({ x: 534, y: 580 }, basket()),
    left: { paw: [462, 446], holds: place({ y: -14, turn: -12 }, spyglass()) },
    right: { paw: [618, 500] },
  }),
]

/*
 * Fills the office with copies of one tag shape, which takes any small drawing as its sign and
 * stays blank without one. The blank tag in front of the captain is doubled in size and turned by
 * -84 degrees, so it lies almost flat and runs right from x 376 to about 575, giving room for the
 * paw print and the scribble.
 */
import { captain } from "../../motifs/captain"
import { fish, penguin } from "../../motifs/crew"
import { goldStar, heart, quaver, suitcase } from "../../motifs/emblems"
import { garland, pawPrint, questionMark, snowflake } from "../../motifs/props"
import { cabin } from "../../motifs/settings"
import { disc, drawn, INK, inked, stroke } from "../../pens"
import { type Drawing, place } from "../../svg"

/** Hangs from the origin by its string. */
const tag = (colour: string, sign: Drawing = "") =>
  drawn("M0 0V30") +
  inked("M-14 20H14L28 38V100H-28V38Z", colour, { class: "thin" }) +
  disc(0, 32, 4, INK.white, "fine") +
  place({ y: 68 }, sign)

/**
 * Built once and reused by three garlands that read it in different orders: from the start, from
 * the fourth sign with a wrap (3, 4, 0), and backwards. The wrap and the backward count assume
 * five signs, so a sixth means changing both. An index outside the list gives an empty tag.
 */
const SIGNS = [
  tag(INK.white, place({ scale: 0.6 }, heart())),
  tag(INK.sea, snowflake(18)),
  tag(INK.ochre, questionMark()),
  tag(INK.pine, goldStar(18)),
  tag(INK.purple, quaver(INK.white)),
]

/**
 * The writing point is the end of the shaft at (-12, 22), not the origin. From the paw at (590,
 * 616), moved left by 10, it comes to (568, 638), just past the end of the scribble at (558, 640).
 */
const quill = () =>
  inked("M0 0C-4 -40 16 -76 48 -90C48 -50 30 -18 0 0Z", INK.white, { class: "thin" }) +
  drawn("M-12 22L34 -66")

/** In the left-luggage office, where everything has been given a label and he writes his own. */
export const labelScene = () => [
  cabin("#4f7f86", "#b98552", 680),
  garland([380, 4], [700, 40], 4, (index) => place({ turn: index % 2 ? 7 : -6 }, SIGNS[index] ?? ""), 24),
  garland(
    [370, 170],
    [700, 160],
    3,
    (index) => place({ turn: index % 2 ? -8 : 5 }, SIGNS[(index + 3) % 5] ?? ""),
    24,
  ),
  garland([-10, 4], [380, 4], 5, (index) => place({ scale: 0.6 }, SIGNS[4 - index] ?? ""), 10),
  place({ x: 90, y: 756, scale: 1.25 }, suitcase(INK.red)),
  place({ x: 82, y: 660, turn: -4, scale: 0.85 }, suitcase(INK.ochre)),
  place({ x: 150, y: 664, turn: -28, scale: 0.6 }, tag(INK.white, snowflake(18, INK.sea))),
  penguin([268, 756], { scale: 1.1 }),
  place({ x: 276, y: 680, turn: -10, scale: 0.62 }, tag(INK.ochre, fish([2, 0], INK.sea, { scale: 0.7 }))),
  place({ x: 300, y: 616, scale: 1.5 }, questionMark(INK.white)),
  captain("aesthetic-curator", {
    at: [540, 756],
    eyes: "winking",
    lean: 6,
    before:
      place({ x: 376, y: 620, turn: -84, scale: 2 }, tag(INK.paper)) +
      place({ x: 486, y: 640, scale: 2 }, pawPrint(INK.red)) +
      stroke("M516 650q8 -26 14 -6t14 -4t14 0", INK.seaDeep, 3.4),
    left: { paw: [446, 584] },
    right: { paw: [590, 616], holds: place({ x: -10, y: 0 }, quill()) },
  }),
]

/*
 * Combines a violet glacier landscape with one mask design in several moods. A mask is a coloured
 * shell plus a face looked up by name, then reused at different scales: afloat on floes, hung from
 * a branch and held on a staff. The branch and its snow follow the hung masks, covering the tops
 * of their cords. The staff is drawn before its mask, which hides the upper end.
 */
import { captain } from "../../motifs/captain"
import { PINK } from "../../motifs/emblems"
import { floe, ICE, peaks, slope } from "../../motifs/settings"
import { shadow, sky, stars } from "../../motifs/sky"
import { disc, drawn, INK, inked, oval, stroke, tube } from "../../pens"
import { type Drawing, mirrored, place } from "../../svg"

/**
 * Eyes and mouth form one path, centred on x 0 to suit the mask shell. The keys also define which
 * moods mask accepts, so a new entry becomes usable without further changes.
 */
const MOODS = {
  glad: "M-26 -8q10 -16 20 0M6 -8q10 -16 20 0M-20 14q20 28 40 0Z",
  sad: "M-26 -8q12 2 18 -10M26 -8q-12 2 -18 -10M-16 30q16 -18 32 0",
  cross: "M-26 -20L-7 -8M26 -20L7 -8M-16 26l8 -6l8 6l8 -6l8 6",
  blank: "M-26 -10h18M8 -10h18M-12 24h24",
}

/**
 * Shell first, then cheeks, face and nose, since the shell's fill would hide them. Its origin is
 * between the eyes and mouth, so tilting turns it about the face.
 */
const mask = (mood: keyof typeof MOODS, colour: string) =>
  inked("M-42 -20L-44 -66L-16 -42H16L44 -66L42 -20C52 20 24 50 0 50C-24 50 -52 20 -42 -20Z", colour) +
  mirrored(disc(29, 8, 6, PINK)) +
  drawn(MOODS[mood], "ink") +
  oval(0, 4, 5, 3.4, INK.line)

/**
 * The cord ends at y - 30 because the dip between the ears is at -42 * 0.76, about -32. For y 160
 * it stops at 130, just behind the edge at 128, and the mask painted afterwards hides the end. A
 * different scale needs a different offset.
 */
const hungMask = (x: number, y: number, face: Drawing) =>
  stroke(`M${x} 60V${y - 30}`, INK.red, 2.4) + place({ x, y, scale: 0.76 }, face)

/** Choosing the day's face by a glacier, while yesterday's drift down the river. */
export const emoexprScene = () => [
  sky(["#3c3566", "#574a82", "#7d659b", "#ab85ad", "#dcb0bb"], 620),
  stars(25, 300, 30),
  peaks(
    [
      [20, 400],
      [430, 440],
      [660, 380],
    ],
    640,
    "#dcd6ec",
    "#9b94c4",
  ),
  slope([620, 612, 628, 616], "#eeeaf5"),
  inked(
    "M300 618H400C470 650 330 670 400 720C430 750 420 790 400 820H-10V660C120 640 340 660 300 618Z",
    "#5f8fbd",
    { class: "thin" },
  ),
  stroke("M30 690h50M250 672h70M130 756h70M300 750h60", ICE.light, 3),
  floe([96, 726], 70),
  floe([270, 716], 62),
  place({ x: 96, y: 688, turn: -16, scale: 0.8 }, mask("sad", INK.seaLight)),
  place({ x: 270, y: 680, turn: 14, scale: 0.72 }, mask("blank", INK.white)),
  hungMask(456, 160, mask("cross", "#d9695a")),
  hungMask(544, 226, mask("blank", "#a8d0c4")),
  hungMask(634, 170, mask("sad", "#b9c4ee")),
  tube("M700 70C600 40 520 80 410 50M560 58L520 20M640 58L612 14", INK.leather, 10),
  stroke("M700 62C600 32 520 72 410 42", INK.white, 6),
  shadow([560, 754]),
  captain("emotional-medic", {
    at: [566, 752],
    eyes: "calm",
    facing: -0.3,
    lean: 6,
    left: {
      paw: [462, 580],
      holds:
        tube("M0 24L-4 -90", INK.brass, 5) +
        place({ x: -2, y: -128, turn: -10, scale: 1.3 }, mask("glad", INK.brassLight)),
    },
  }),
]

/*
 * Builds an ice rink as a list of SVG fragments: sky, hills and firs first, then the ice sheet
 * over the tree feet, then the props and the leaping captain. The dotted trail is one path whose
 * landings at 170, 722 and 316, 724 match the two dents, so they must be moved together. Its three
 * arcs peak near y 688, 656 and 606, and as y grows downward, each is higher than the one before.
 */
import { captain } from "../../motifs/captain"
import { starPoints } from "../../motifs/compass"
import { goldStar, plasters } from "../../motifs/emblems"
import { fir, ICE, slope } from "../../motifs/settings"
import { cloud, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { group, place, polygon, times } from "../../svg"

/**
 * The star is regular until the transform squeezes its height to 36 percent, laying it flat on the
 * ice. Squeezing inside this helper leaves callers free to place and scale the result as usual.
 */
const dent = () =>
  group({ transform: "scale(1 0.36)" }, flat(polygon(starPoints(7, 58, 26)), ICE.deep, { class: "thin" }))

/**
 * The origin is the centre of the mat. The legs come first so the red rim covers their tops, and
 * the middle leg reaches 12 lower than the side ones, which makes it look nearer.
 */
const trampoline = () =>
  tube("M-84 0V44M84 0V44M0 20V56", INK.furGrey, 6) +
  oval(0, 0, 116, 30, INK.red, "ink") +
  oval(0, 0, 90, 19, INK.seaDeep, "thin") +
  stroke("M-50 0Q0 16 50 0", INK.seaLight, 3)

/** A snowman with a round foot, who rights himself however he is pushed. */
const tumbler = () =>
  disc(0, -36, 36, INK.white, "thin") +
  inked("M-36 -36A36 36 0 0 0 36 -36Z", INK.red, { class: "thin" }) +
  disc(0, -90, 25, INK.white, "thin") +
  drawn("M-14 -94q4 -6 8 0M6 -94q4 -6 8 0M-8 -80q8 7 16 0") +
  inked("M0 -90L20 -86L0 -83Z", INK.rust, { class: "fine" }) +
  inked("M-16 -110L0 -140L16 -110Z", INK.sea, { class: "thin" })

/** Two falls on the ice, each bounce higher than the last. */
export const resilienceScene = () => [
  sky(["#5fb0ae", "#84c4b8", "#b0d8c2", "#dde8c8", "#f8e9c0"], 620),
  cloud([130, 64], 0.8),
  cloud([640, 110], 0.9),
  slope([470, 560, 540, 500, 440], "#6fae9f"),
  ...times(9, (tree) => fir([tree * 86, 626], 0.6 + (tree % 3) * 0.18)),
  box(0, 620, 688, 200, "#cfe6ea"),
  stroke("M20 650h90M330 646h110M560 660h100M150 756h120", INK.white, 4),
  place({ x: 170, y: 726, scale: 0.7 }, dent()),
  place({ x: 316, y: 728 }, dent()),
  stroke("M110 690Q150 670 170 722Q244 590 316 724Q410 500 520 700", INK.rust, 4.5, "1 11"),
  place({ x: 62, y: 748, turn: -16 }, tumbler()),
  drawn("M88 624q16 10 20 30M100 612q20 14 24 38"),
  place({ x: 540, y: 708 }, trampoline()),
  stroke("M490 660V606M540 670V590M590 660V606", INK.white, 6),
  captain("night-watch", {
    at: [536, 590],
    scale: 0.72,
    turn: 5,
    stance: "leaping",
    eyes: "smiling",
    facing: 0.3,
    left: { paw: [412, 290] },
    right: { paw: [628, 270] },
  }),
  place({ x: 520, y: 320, scale: 0.66 }, plasters()),
  place({ x: 460, y: 140, turn: -12 }, goldStar(20)),
  place({ x: 530, y: 100, turn: 10 }, goldStar(14)),
]

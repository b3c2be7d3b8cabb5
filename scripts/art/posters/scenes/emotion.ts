/*
 * Splits the weather across one scene, rain on the left and snow on the right, with the captain
 * and a tuner between. Drops and flakes are scattered by multiplying the index and taking a
 * remainder, so positions look irregular but never change between runs: drop 5 gives x 485 % 420 =
 * 65 and y 50 + 655 % 620 = 85. Rain stays below x 420 and flakes start at 450, in sizes 9, 12 and
 * 15. The clouds come later and cover whatever falls behind them.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { PINK, waterDrop } from "../../motifs/emblems"
import { dial, snowflake } from "../../motifs/props"
import { slope } from "../../motifs/settings"
import { cloud, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { place, times } from "../../svg"

/**
 * The red panel shares the canopy's scallop points at -75, 0 and 75 and its peak at -210, where
 * the pole also ends. The canopy's control points at -240 give that peak, so a change to one shape
 * has to be carried into the other. The scene adds a second length of shaft below, within the same
 * tilted group.
 */
const umbrella = () =>
  tube("M0 30V-210", INK.leather, 5) +
  inked(
    "M-150 -120C-140 -240 140 -240 150 -120Q112 -144 75 -120Q38 -144 0 -120Q-38 -144 -75 -120Q-112 -144 -150 -120Z",
    INK.ochre,
  ) +
  inked(
    "M-75 -120C-70 -170 -40 -204 0 -210C40 -204 70 -170 75 -120Q38 -144 0 -120Q-38 -144 -75 -120Z",
    INK.red,
    { class: "thin" },
  )

/** Its scale runs from rain through snow to sun. */
const weatherTuner = () =>
  tube("M-80 -120L-130 -160", INK.furGrey, 2) +
  box(-110, -124, 220, 124, INK.rust, "ink", 18) +
  box(-94, -108, 188, 52, INK.paper, "thin", 8) +
  place({ x: -64, y: -80, scale: 1.4 }, waterDrop(INK.sea)) +
  place({ y: -82 }, snowflake(16, INK.sea)) +
  disc(64, -82, 14, INK.ochre, "fine") +
  stroke("M34 -106V-58", INK.red, 4) +
  drawn("M-90 -40H20M-90 -28H20M-90 -16H20") +
  place({ x: 72, y: -28 }, dial(20, 50))

/**
 * Bands are half circles around 560, 330. Stepping the start by 16 and the radius by -16 keeps
 * that centre: band 0 runs from 330 to 790, band 3 from 378 to 742. A stroke of 17 on a step of 16
 * overlaps by 1, so no sky shows between colours.
 */
const rainbow = () =>
  [PINK, "#f3c98b", "#a8d0b0", "#8fb4d6"]
    .map((colour, band) =>
      stroke(
        `M${330 + band * 16} 330a${230 - band * 16} ${230 - band * 16} 0 0 1 ${460 - band * 32} 0`,
        colour,
        17,
      ),
    )
    .join("")

/** Tuning the day's weather by hand, somewhere between rain and snow. */
export const emotionScene = () => [
  sky(["#4b5f86", "#61779b", "#7f94b1", "#a5b4c6", "#cdd3d8"], 640),
  rainbow(),
  ...times(60, (drop) =>
    place({ x: (drop * 97) % 420, y: 50 + ((drop * 131) % 620), turn: 12, scale: 0.7 }, waterDrop("#cfe4f2")),
  ),
  ...times(12, (flake) =>
    place({ x: 450 + ((flake * 83) % 230), y: 130 + ((flake * 113) % 500) }, snowflake(9 + (flake % 3) * 3)),
  ),
  cloud([90, 72], 1.3, "#39496b"),
  cloud([300, 66], 1.2, "#39496b"),
  cloud([630, 110], 1.1),
  slope([660, 668, 656, 664], "#5d7899"),
  flat("M700 650C560 640 440 660 420 700C400 740 460 760 420 820H700Z", INK.white),
  oval(80, 742, 70, 14, INK.seaLight),
  stroke("M30 742q50 16 100 0", INK.white, 2),
  penguin([76, 738], { scarf: INK.ochre, wing: 120, turn: -8, scale: 0.85 }),
  place({ x: 300, y: 752 }, weatherTuner()),
  place(
    { x: 622, y: 500, turn: -14, scale: 1.15 },
    tube("M0 40V-40", INK.leather, 5),
    place({ y: -40 }, umbrella()),
  ),
  captain("emotional-medic", {
    at: [510, 756],
    eyes: "calm",
    lean: -7,
    left: { paw: [400, 636] },
    right: { paw: [624, 510] },
  }),
]

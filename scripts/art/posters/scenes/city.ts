/*
 * Stacks an evening skyline from far to near: mast, tall towers, lower towers in front, then
 * water, viaduct, tram, ice and captain. Tower positions are scene coordinates, while the tram is
 * drawn around its own origin. The viaduct outline is closed by six repeated arches running
 * leftwards; each covers 120, so they go from 700 to -20 and pass the left edge. The sea starts at
 * 656 and is listed after the towers, hiding their feet at 660.
 */
import { captain } from "../../motifs/captain"
import { penguin } from "../../motifs/crew"
import { PINK, suitcase } from "../../motifs/emblems"
import { ICE, sea, swell } from "../../motifs/settings"
import { glow, SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, drawn, INK, inked, oval, stroke } from "../../pens"
import { type Drawing, dice, mirrored, place, times } from "../../svg"

/**
 * Draws one building from its roof line down to a fixed base at y 660, so a smaller top means a
 * taller tower.
 */
function tower(x: number, top: number, width: number, wall: string): Drawing {
  // Seeded from position alone: tower(110, 50) uses 110 * 131 + 50 = 14460. Moving a tower
  // therefore changes its seed, while width and colour do not.
  const roll = dice(x * 131 + top)
  // A column needs 19 units plus a margin. Width 80 gives 4 columns, the last ending at 7 + 57 + 9
  // = 73.
  const across = Math.floor(width / 20)
  // Panes count row by row. With top 200 there are 15 rows of 4, and pane 5 falls in column 1, row
  // 1, at x + 26 and top + 42. The roll happens for unlit panes too, and those add an empty
  // string.
  const windows = times(across * Math.floor((640 - top) / 28), (pane) =>
    roll() < 0.55
      ? box(x + 7 + (pane % across) * 19, top + 14 + Math.floor(pane / across) * 28, 9, 13, INK.brassLight)
      : "",
  )
  // Windows come last, since the wall's fill would cover them.
  return (
    box(x, top, width, 660 - top, wall, "thin") +
    box(x - 2, top - 5, width + 4, 8, INK.white, "fine", 4) +
    windows.join("")
  )
}

/**
 * Placed with x only, so its heights are scene heights.
 */
const mast = () =>
  inked("M-16 560L-5 90H5L16 560Z", "#8f7fae", { class: "thin" }) +
  drawn("M0 90V20", "ink") +
  disc(0, 20, 5, INK.red) +
  oval(0, 130, 38, 22, PINK, "thin") +
  stroke("M-28 130H28", INK.brassLight, 6, "1 10")

/**
 * Windows are 36 wide at a pitch of 44, from -106 to 106. A passenger stands at window x + 18, the
 * middle, with its base on the sill at -32.
 */
const tram = () =>
  drawn("M-10 -76L16 -92L-6 -106") +
  box(-120, -76, 240, 70, INK.red, "ink", 14) +
  box(-118, -24, 236, 8, INK.paper) +
  times(
    5,
    (seat) =>
      box(seat * 44 - 106, -64, 36, 32, INK.brassLight, "thin", 4) +
      penguin([seat * 44 - 88, -32], { scale: 0.26 }),
  ).join("") +
  mirrored(disc(70, -4, 10, INK.inkSoft, "thin"))

/** Just arrived with one suitcase, as the evening tide of lights comes in over the city. */
export const cityScene = () => [
  sky(SKIES.dusk, 560),
  stars(39, 140, 20),
  place({ x: 500 }, mast()),
  tower(-10, 200, 80, "#4a4470"),
  tower(110, 50, 80, "#5b5080"),
  tower(236, 70, 60, "#4a4470"),
  tower(384, 230, 80, "#5b5080"),
  tower(560, 150, 62, "#5b5080"),
  tower(612, 260, 82, "#3a3860"),
  tower(60, 480, 100, "#3a3860"),
  tower(160, 500, 160, "#4a4470"),
  tower(320, 420, 100, "#3a3860"),
  tower(470, 330, 100, "#3a3860"),
  glow([530, 540], 220, "#f3c98b"),
  sea(656, "#35406a", INK.brassLight),
  inked(`M-10 690H700V770${times(6, () => "h-20c0 -70 -100 -70 -100 0").join("")}Z`, "#a08f9a", {
    class: "thin",
  }),
  place({ x: 170, y: 686 }, tram()),
  swell(758, "#35406a"),
  inked("M396 724H700V820H380Z", ICE.shade),
  captain("voyage-strategist", {
    at: [530, 756],
    stance: "striding",
    lean: 7,
    left: {
      paw: [420, 500],
      holds: place(
        { y: -28, turn: -14 },
        box(-20, -30, 40, 56, INK.white, "thin", 4),
        box(-20, -30, 40, 16, INK.red, "thin", 4),
      ),
    },
    right: { paw: [612, 640], holds: place({ y: 86, scale: 0.9 }, suitcase(INK.ochre)) },
  }),
]

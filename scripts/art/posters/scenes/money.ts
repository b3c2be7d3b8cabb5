/*
 * Builds a counting house as a list of SVG fragments, from the wall and vault door forward to the
 * coins on the desk. The desk and abacus travel inside the captain's before option, so the piggy
 * bank and coin stacks, listed after him, land on top of the desk.
 */
import { captain } from "../../motifs/captain"
import { coin, PINK } from "../../motifs/emblems"
import { dial } from "../../motifs/props"
import { cabin } from "../../motifs/settings"
import { glow, snowfall } from "../../motifs/sky"
import { box, disc, drawn, INK, inked, oval, stroke, tube } from "../../pens"
import { onCircle, place, times } from "../../svg"

/**
 * The origin is the middle of the bottom edge. The frame is drawn last so that it covers the rod
 * ends.
 */
const abacus = () =>
  box(-90, -100, 180, 100, INK.paperDeep) +
  times(6, (rod) => {
    // Six rods run from x -70 to 70, evenly about the centre.
    const x = rod * 28 - 70
    // Beads numbered above rod % 4 move up by 14, which opens a gap. On rod 0 they sit at -12,
    // -37, -48 and -59; on rod 3 none moves. The top bead still clears the crossbar at -70.
    const beads = times(4, (bead) =>
      oval(x, -12 - bead * 11 - (bead > rod % 4 ? 14 : 0), 11, 5.5, INK.red, "fine"),
    )
    // The rod goes first so the beads cover it. The single bead above the crossbar sits at -89 on
    // odd rods and -80 on even ones.
    return drawn(`M${x} -100V0`) + oval(x, rod % 2 ? -89 : -80, 11, 5.5, INK.seaDeep, "fine") + beads.join("")
  }).join("") +
  tube("M-90 0V-100H90V0ZM-90 -70H90", INK.leather, 5)

/**
 * Coins are 12 high and rise 12 per level, so they touch. The sine shifts each by at most 3 units,
 * and as x feeds it, stacks differ yet stay the same on every run.
 */
const coinStack = (x: number, count: number) =>
  times(count, (level) =>
    box(x - 24 + Math.sin(level * 2 + x) * 3, 700 - level * 12, 48, 12, INK.brassLight, "thin", 5),
  ).join("")

/**
 * The feet stand at y 0. The body follows the legs and tail to cover where they join it.
 */
const piggyBank = () =>
  box(-38, -18, 18, 18, "#f2b5b0", "thin") +
  box(16, -18, 18, 18, "#f2b5b0", "thin") +
  drawn("M-56 -52c-22 -4 -12 -24 -4 -14") +
  oval(0, -52, 58, 42, "#f2b5b0", "ink") +
  inked("M18 -86L38 -104L42 -76Z", PINK, { class: "thin" }) +
  oval(58, -48, 11, 15, PINK, "thin") +
  disc(34, -60, 4, INK.line) +
  stroke("M-22 -84H4", INK.line, 5)

/**
 * The bolts lie on radius 110, midway between the two discs. Spokes start at 15 degrees, so each
 * points between two bolts, and the dial comes last to cover their hub.
 */
const vaultDoor = () =>
  disc(0, 0, 124, "#7f93a3", "ink") +
  disc(0, 0, 96, "#aab8c2", "thin") +
  times(12, (bolt) => disc(...onCircle(110, bolt * 30), 5, INK.brassLight, "fine")).join("") +
  times(6, (spoke) =>
    place({ turn: spoke * 60 + 15 }, tube("M0 0V-62", INK.brass, 6), disc(0, -66, 9, INK.brassLight, "thin")),
  ).join("") +
  dial(34, 70)

/** Doing the accounts on an abacus, in a counting house where it snows coins. */
export const moneyScene = () => [
  cabin("#24503f"),
  place({ x: 546, y: 190 }, vaultDoor()),
  ...(
    [
      [30, 140],
      [160, 46],
      [270, 56],
      [26, 330],
      [34, 500],
      [420, 50],
      [414, 350],
      [664, 370],
      [410, 470],
    ] as const
  ).map(([x, y], index) => place({ x, y, turn: index * 25, scale: 0.6 + (index % 3) * 0.14 }, coin())),
  snowfall(37, 26),
  captain("aesthetic-curator", {
    at: [546, 776],
    stance: "hidden",
    eyes: "winking",
    lean: -6,
    before:
      box(-6, 704, 700, 110, INK.wood, "ink") +
      box(-6, 704, 700, 22, "#b98552", "thin") +
      place({ x: 500, y: 716 }, abacus()),
    left: { paw: [440, 636] },
    right: { paw: [640, 520], holds: glow([0, -36], 60) + place({ y: -36, scale: 1.15 }, coin()) },
  }),
  place({ x: 96, y: 716 }, piggyBank()),
  place({ x: 88, y: 606, scale: 0.7 }, coin()),
  coinStack(222, 4),
  coinStack(276, 7),
  coinStack(330, 10),
  coinStack(640, 5),
  inked("M170 712H232V750l-10 12l-10 -8l-10 10l-11 -8l-11 10l-10 -8Z", INK.white, { class: "thin" }),
  stroke("M180 726h40M180 738h28", INK.furGrey, 2.4),
]

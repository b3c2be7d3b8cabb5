/*
 * Draws the cabin and its porthole view, then the captain with the desk passed to him as one
 * foreground drawing. The mast belongs to the porthole view and uses sheet coordinates around the
 * window's centre at (540, 176), so moving the window means moving the mast as well.
 */
import { captain } from "../../motifs/captain"
import { dial, garland, mug } from "../../motifs/props"
import { cabin, porthole, slope } from "../../motifs/settings"
import { aurora, glow, SKIES, sky, stars } from "../../motifs/sky"
import { box, disc, drawn, INK, stroke, tube } from "../../pens"
import { mirrored, place } from "../../svg"

/**
 * The band ends at x 94, inside the cup that spans 80 to 116, and the cup is drawn over the join.
 * One cup is written out and mirrored for the other ear.
 */
const headphones = () =>
  tube("M-94 -30C-86 -118 86 -118 94 -30", INK.brass, 14) + mirrored(box(80, -52, 36, 76, INK.red, "ink", 17))

/**
 * The origin is the middle of the bottom edge, so the desk can place it by where it stands.
 */
const receiver = () =>
  box(-130, -128, 260, 128, INK.wood, "ink", 14) +
  box(-114, -112, 140, 58, "#173a36", "thin", 6) +
  stroke("M-106 -82h18l8 -20l12 40l12 -34l10 22l8 -8h14l8 -14l10 24l8 -10h14", "#8fe3b0", 3) +
  place({ x: 76, y: -78 }, dial(36, 40)) +
  [-96, -56, -16].map((x) => disc(x, -28, 13, INK.paper, "thin") + drawn(`M${x} -28l6 -10`)).join("") +
  drawn("M30 -30h84M30 -20h84")

/**
 * The radio waves are drawn around their own origin, mirrored there, and only then moved to the
 * lamp at (540, 134); mirroring after the move would reflect them about the wrong line.
 */
const mast = () =>
  stroke("M506 330L540 140L574 330M514 286H566L522 240H558L530 196H550", INK.paper, 3.4) +
  disc(540, 134, 8, INK.red) +
  place(
    { x: 540, y: 134 },
    mirrored(stroke("M18 -16q14 16 0 32M36 -30q26 30 0 60M54 -44q38 44 0 88", INK.brassLight, 4)),
  )

/**
 * Shared by the paper strip and the marks printed on it, so they cannot drift apart. It starts at
 * x 300, the receiver's right side: 170 + 130.
 */
const TAPE = "M300 660C350 640 370 690 340 720S380 770 420 730S470 690 450 640"

/**
 * The tape follows the receiver, and its marks follow the paper. The dash list repeats every 35
 * units as dot, dash, dot with gaps of 8.
 */
const desk = () =>
  box(-6, 700, 700, 120, INK.leather, "ink") +
  box(-6, 700, 700, 44, "#b98652", "ink") +
  place({ x: 170, y: 722 }, receiver()) +
  tube(TAPE, INK.paper, 13) +
  stroke(TAPE, INK.line, 3, "1 8 9 8 1 8") +
  place({ x: 646, y: 730 }, mug())

/** On watch in the radio cabin, sorting signal from noise. */
export const intakeScene = () => [
  cabin("#2f4658", INK.wood, 760),
  porthole(
    [540, 176],
    118,
    sky(SKIES.night, 330),
    stars(13, 300, 160),
    aurora([
      [400, 230],
      [480, 200],
      [580, 240],
      [680, 190],
    ]),
    slope([300, 300, 300, 270, 280]),
    mast(),
  ),
  garland(
    [-10, 14],
    [420, 14],
    6,
    (index) =>
      place(
        { turn: (index % 3) * 6 - 6 },
        box(-20, 0, 40, 48, index % 2 ? INK.paper : INK.brassLight, "thin"),
        drawn("M-12 14h24M-12 24h24M-12 34h14", "fine"),
      ),
    16,
  ),
  glow([150, 640], 170, "#8fe3b0"),
  captain("dinner-intel", {
    at: [536, 816],
    scale: 0.84,
    stance: "hidden",
    eyes: "calm",
    lean: 6,
    hat: headphones(),
    before: desk(),
    left: { paw: [450, 650] },
    right: { paw: [640, 490] },
  }),
]

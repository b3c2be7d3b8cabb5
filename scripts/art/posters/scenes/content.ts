/*
 * Depicts a bedroom at night lit by phones, with posts floating up a pale beam. Cards, phones and
 * the clock are local drawings that the scene places, tilts and scales; the quilt is in scene
 * coordinates. The bed and pillows come before the sleepers, and the quilt is passed to the
 * captain as his before drawing. Both penguins come from one map, which puts a phone 40 to the
 * right of each.
 */
import { captain } from "../../motifs/captain"
import { fish, penguin, sealPup } from "../../motifs/crew"
import { goldStar, heart, PINK } from "../../motifs/emblems"
import { dial, mug, snowflake } from "../../motifs/props"
import { cabin } from "../../motifs/settings"
import { glow } from "../../motifs/sky"
import { box, disc, flat, INK, inked, stroke, tube } from "../../pens"
import { type Drawing, mirrored, place, times, within } from "../../svg"

/**
 * The picture is shifted by -8 because the coloured pane runs from -38 to 22. It should be drawn
 * around 0, 0 and fit 88 by 60, as nothing here clips it.
 */
const post = (colour: string, picture: Drawing) =>
  box(-52, -46, 104, 96, INK.white, "thin", 9) +
  box(-44, -38, 88, 60, colour, undefined, 5) +
  place({ y: -8 }, picture) +
  place({ x: -34, y: 35, scale: 0.3 }, heart()) +
  stroke("M-16 35H38", INK.furGrey, 4)

/**
 * Glow, body and snowflake share the centre y -30, while the origin is near the lower end, where a
 * paw can hold it.
 */
const phone = () =>
  glow([0, -30], 110, "#a9e0f5") +
  box(-26, -76, 52, 92, INK.inkSoft, "ink", 9) +
  disc(-12, -62, 5, INK.seaLight) +
  place({ y: -30 }, snowflake(11))

/**
 * Returns fill, pattern and trim as one drawing.
 */
const quilt = () => {
  // Runs from -10 to 700 and down to 820, past the scene's sides.
  const outline = "M-10 700C120 670 260 700 380 670S600 640 700 670V820H-10Z"
  // Three rows of 12, with the odd row shifted by 30 to stagger the pattern. Patch 13 is column 1,
  // row 1: x 62 + 30 = 92, y 682 + 36 = 718.
  const patches = times(36, (patch) =>
    place(
      { x: (patch % 12) * 62 + (Math.floor(patch / 12) % 2) * 30, y: 682 + Math.floor(patch / 12) * 36 },
      snowflake(11, "#f2b5c0"),
    ),
  )
  // Some snowflakes lie above the sloping top edge, so they go through within with the outline.
  // The white trim repeats that edge and covers the seam; the two curves must stay identical.
  return (
    inked(outline, "#a8476b") +
    within(outline, ...patches) +
    tube("M-10 700C120 670 260 700 380 670S600 640 700 670", INK.white, 14)
  )
}

/**
 * Bells precede the dial, which overlaps them, and the second hand is added on top.
 */
const alarmClock = () =>
  mirrored(disc(20, -28, 11, INK.brassLight, "thin")) + dial(32, 90) + stroke("M0 0V-22", INK.line, 3)

/** Three in the morning and one more post: the feed falls like snow, and nobody in the bed is asleep. */
export const contentScene = () => [
  cabin("#232848"),
  flat("M470 600L390 -10H720L520 600Z", "#a9e0f5", { opacity: 0.16 }),
  place({ x: 456, y: 256, turn: -12 }, post(INK.ochre, fish([2, 0], INK.red))),
  place(
    { x: 604, y: 250, turn: 10, scale: 1.05 },
    post(INK.purple, flat("M-12 -18L20 0L-12 18Z", INK.white)),
  ),
  place({ x: 520, y: 132, turn: 5, scale: 0.95 }, post(INK.seaLight, sealPup([6, 24], { scale: 0.5 }))),
  place({ x: 636, y: 100, turn: -9, scale: 0.75 }, post(PINK, place({ y: 26 }, mug()))),
  place({ x: 430, y: 50, turn: 14, scale: 0.66 }, post(INK.sea, snowflake(22))),
  place({ x: 250, y: 46, turn: -10, scale: 0.56 }, post(INK.pine, goldStar(22))),
  ...(
    [
      [540, 30],
      [424, 150],
      [664, 176],
      [160, 50],
      [660, 350],
    ] as const
  ).map(([x, y]) => place({ x, y, scale: 0.45 }, heart(PINK))),
  box(-10, 600, 710, 140, INK.leather, "ink", 20),
  box(420, 560, 250, 120, "#d5dcee", "ink", 40),
  box(120, 630, 230, 80, "#d5dcee", "ink", 30),
  place({ x: 36, y: 568, scale: 0.9 }, alarmClock()),
  ...[170, 280].map(
    (x) =>
      penguin([x, 730], { scale: 1.05, wing: -80 }) +
      place({ x: x + 40, y: 676, turn: 12, scale: 0.45 }, phone()),
  ),
  captain("aesthetic-curator", {
    at: [556, 792],
    stance: "hidden",
    lean: -10,
    before: quilt(),
    left: { paw: [452, 612], holds: place({ turn: -10 }, phone()) },
    right: { paw: [500, 630] },
  }),
]

/*
 * Builds a daybreak garden as a list of SVG fragments from the sky forward. The fence pales come
 * before the icy slope so that it can bury their feet, and the plants and captain follow. The
 * falling drops are computed in two runs of three: drop 2 lands at 297, 672 and drop 3 jumps back
 * right to 329, 681.
 */
import { captain } from "../../motifs/captain"
import { heart, waterDrop } from "../../motifs/emblems"
import { ICE, slope } from "../../motifs/settings"
import { cloud, gulls, orb, shadow, sky, sparkle } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, oval, tube } from "../../pens"
import { mirrored, place, times } from "../../svg"

/**
 * The stem is written in scene coordinates outside place, so its foot stays at y 756 whatever the
 * head's height or scale. For y 180 and scale 1.1 it is 9.5 wide and bends towards 607.6, 468. The
 * central disc follows the petals to cover their inner ends.
 */
const sunflower = (x: number, y: number, scale: number) =>
  tube(`M${x} 756Q${x + 16 * scale} ${(y + 756) / 2} ${x} ${y}`, INK.pine, 4 + 5 * scale) +
  place(
    { x, y, scale },
    ...times(14, (petal) => place({ turn: (petal * 360) / 14 }, oval(0, -58, 14, 28, "#f5b942", "thin"))),
    disc(0, 0, 42, INK.wood, "ink"),
    drawn("M-22 -6q7 -11 14 0M8 -6q7 -11 14 0M-14 12q14 16 28 0", "ink"),
  )

/**
 * Only x varies, since the soil line is fixed at y 750. One leaf path serves both sides through
 * mirrored.
 */
const sprout = (x: number) =>
  place(
    { x, y: 750 },
    oval(0, 0, 24, 7, INK.leather),
    tube("M0 0V-26", INK.pine, 3),
    mirrored(inked("M0 -24C4 -48 22 -48 30 -44C28 -28 14 -20 0 -24Z", "#8fbf7f", { class: "thin" })),
  )

/**
 * The body follows the spout and handle so it hides their lower ends. The spout points to negative
 * x, towards the sprouts when the captain holds the can.
 */
const wateringCan = () =>
  tube("M-26 44L-76 20", INK.sea, 8) +
  tube("M-20 12C-20 -14 26 -14 26 12", INK.sea, 4) +
  box(-32, 10, 66, 56, INK.sea, "ink", 8) +
  oval(-80, 18, 7, 15, INK.brassLight, "thin") +
  place({ y: 38, scale: 0.5 }, heart(INK.white))

/**
 * The sides narrow from 28 to 22, so the water at half height, y -38, must be 25 wide on each side
 * to meet them. The outline is repeated last to stay visible over the water.
 */
const halfFullGlass = () =>
  flat("M-28 -76H28L22 0H-22Z", INK.white, { opacity: 0.6 }) +
  flat("M-25 -38H25L22 0H-22Z", "#8fc4e0") +
  drawn("M-28 -76H28L22 0H-22Z")

/** Watering a frozen bed at daybreak, and being proved right. */
export const optimismScene = () => [
  sky(["#8cc0d8", "#b7d6d8", "#e4e4cc", "#fae3ac", "#fbcf92"], 640),
  orb([290, 620], 50, "#fff3c8"),
  cloud([150, 66], 0.9),
  gulls(INK.sea, [300, 40], [440, 90], [474, 60]),
  slope([620, 644, 636, 610], "#dbe8e2"),
  ...times(15, (pale) =>
    place({ x: pale * 48 + 8, y: 690 }, inked("M-11 0V-56L0 -70L11 -56V0Z", INK.white, { class: "fine" })),
  ),
  slope([686, 678, 690, 680], ICE.light, "thin"),
  sunflower(590, 180, 1.1),
  sunflower(34, 620, 0.46),
  sunflower(216, 650, 0.42),
  place({ x: 124, y: 756 }, halfFullGlass()),
  sprout(276),
  sprout(338),
  ...times(6, (drop) =>
    place(
      { x: 326 - (drop % 3) * 16 + (drop >> 1) * 3, y: 654 + drop * 9, scale: 0.6 },
      waterDrop("#4f9fd0"),
    ),
  ),
  ...(
    [
      [440, 250],
      [660, 330],
      [420, 160],
    ] as const
  ).map(([x, y]) => place({ x, y }, sparkle(12, INK.white))),
  shadow([530, 756]),
  captain("emotional-medic", {
    at: [530, 754],
    eyes: "smiling",
    lean: -8,
    left: { paw: [404, 590], holds: place({ turn: -22 }, wateringCan()) },
    right: { paw: [644, 450] },
  }),
]

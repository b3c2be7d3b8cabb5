/*
 * Draws a poster scene of a captain with a mended heart, a seal pup beside them and armour lying
 * on cracked ice. The helpers build props round their own origin, and the scene places, turns and
 * scales them. What comes later in the list covers what came before, so the sky comes first and
 * the figures come last.
 */
import { anchor } from "../../motifs/anchor"
import { captain } from "../../motifs/captain"
import { sealPup } from "../../motifs/crew"
import { PINK, plasters } from "../../motifs/emblems"
import { HEART, speech } from "../../motifs/props"
import { peaks } from "../../motifs/settings"
import { glow, orb, shadow, sky } from "../../motifs/sky"
import { box, disc, drawn, flat, INK, inked, stroke, tube } from "../../pens"
import { onCircle, place, times } from "../../svg"

/**
 * The plume is drawn first, so that the shell covers its lower end. The rim lies at y 0, which
 * makes the helmet tilt about its base when the scene turns it.
 */
const helmet = () =>
  inked("M0 -74C6 -110 50 -106 54 -76C36 -88 20 -84 12 -70Z", INK.red, { class: "thin" }) +
  inked("M-38 0V-38C-38 -88 38 -88 38 -38V0Z", "#aab4bd") +
  box(-30, -46, 60, 12, INK.line) +
  drawn("M-16 -24V-8M0 -24V-8M16 -24V-8")

const shield = () =>
  inked("M-44 -100H44V-50C44 -20 20 -6 0 2C-20 -6 -44 -20 -44 -50Z", INK.sea) +
  place({ y: -54, scale: 1.8 }, anchor(INK.brassLight, 3))

/**
 * Only the heart's outline is scaled, by 3.6, so the crack and the plasters are measured in the
 * scene's own units. The scene sets its centre at x 520, between the paws at 468 and 568.
 */
const mendedHeart = () =>
  glow([0, 0], 110, "#ffe2b8") +
  place({ scale: 3.6 }, flat(HEART, INK.red, { stroke: INK.line, "stroke-width": 1 })) +
  stroke("M0 -34L-10 -12L8 4L-4 24L2 50", INK.brassLight, 4) +
  place({ x: 26, y: -10, scale: 0.8 }, plasters())

/**
 * Five petals sit 72 degrees apart on a circle of radius 9, the first straight above the centre.
 * Neighbouring centres are about 10.6 apart and each petal has radius 7, so they overlap into one
 * flower. The join matters: adding the bare array to a string would put commas into the markup.
 */
const blossom = (x: number, y: number) =>
  times(5, (petal) => disc(...onCircle(9, petal * 72, [x, y]), 7, PINK)).join("") +
  disc(x, y, 4, INK.brassLight)

/** Armour laid down on the thawing ice, and a mended heart held out for one friend to see. */
export const vulnScene = () => [
  sky(["#b98aa6", "#d3a0b0", "#e8b9b8", "#f4d2c2", "#fae8d2"], 610),
  orb([600, 250], 40, INK.white),
  tube(
    "M700 40C620 60 560 130 430 140M590 96C540 60 480 50 400 30M640 64C640 120 620 150 650 190",
    INK.leather,
    6,
  ),
  ...(
    [
      [436, 138],
      [496, 124],
      [556, 112],
      [470, 46],
      [530, 66],
      [410, 30],
      [636, 130],
      [652, 190],
      [650, 54],
      [450, 230],
      [200, 50],
    ] as const
  ).map(([x, y]) => blossom(x, y)),
  peaks(
    [
      [20, 500],
      [420, 530],
      [680, 490],
    ],
    612,
    "#fbeee8",
    "#d9b5c4",
  ),
  box(0, 610, 688, 210, "#d5e3ee"),
  stroke(
    "M540 750L440 716L400 730L330 690M440 716L420 660L370 640M540 750L650 700L690 712M650 700L660 650M400 730L380 770",
    INK.white,
    3.4,
  ),
  shadow([110, 744], 100),
  place({ x: 62, y: 730, turn: -14 }, shield()),
  place({ x: 140, y: 750, turn: 10, scale: 0.9 }, helmet()),
  sealPup([310, 742], { scale: 1.05 }),
  place({ x: 300, y: 650, scale: 0.85 }, speech(place({ scale: 0.8 }, plasters()))),
  captain("emotional-medic", {
    at: [546, 752],
    eyes: "calm",
    lean: -10,
    hat: "",
    before: place({ x: 520, y: 584 }, mendedHeart()),
    left: { paw: [468, 612] },
    right: { paw: [568, 620] },
  }),
]

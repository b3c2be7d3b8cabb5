/*
 * Builds two wide outdoor scenes as lists of SVG fragments in paint order, where a later entry
 * covers an earlier one. Backdrop comes first, then ground, then shadows and students. Props with
 * an origin of their own are set down with `place`, while the students and the basket take scene
 * coordinates directly. Size, trees and the thin pen come from the stage module.
 */
import { domedHall, lakePagoda } from "../../motifs/campus"
import { cloud, gulls, orb, shadow } from "../../motifs/sky"
import { student } from "../../motifs/student"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { dice, type Point, place, times } from "../../svg"
import { crown, HEIGHT, PALE_LEAVES, thin, tree, WIDTH } from "./stage"

/**
 * Shared by both scenes, so a change here recolours the far bank and the grass behind the court
 * together.
 */
export const LAWN = "#b5c296"

/**
 * Centres run from 0 to 14 * 115 = 1610, so the row spans the full width. A crown of radius 62
 * reaches about 72 to either side, which closes the gaps of 115. The crowns have no trunks: paint
 * water or grass over their lower edge afterwards, as both scenes do.
 */
export const farTrees = (y: number) =>
  times(15, (index) => crown([index * 115, y - (index % 3) * 9], 62, PALE_LEAVES)).join("")

/**
 * The origin is the foot of the post, so upward is negative: at y 340 the roof tip stands at 102.
 */
const streetLamp = ([x, y]: Point) =>
  place(
    { x, y },
    orb([0, -206], 13, INK.brassLight),
    tube("M0 0V-188", INK.pineDeep, 3),
    inked("M-11 -188L-17 -222H17L11 -188Z", INK.brassLight, thin),
    inked("M-22 -222L0 -238L22 -222Z", INK.pineDeep, thin),
  )

function fallenLeaves() {
  // A leaf takes three rolls, in the order x, y, turn. An extra roll would shift the leaves that
  // follow.
  const roll = dice(90_210)
  return times(46, () =>
    place(
      { x: 600 + roll() * 1000, y: 352 + roll() * 120, turn: roll() * 360 },
      flat("M0 6L-8 -3Q0 -10 8 -3Z", INK.ochre),
    ),
  ).join("")
}

/**
 * The water hides the bases of the far trees, and the lawn then covers the water's lower edge.
 * Hands, feet and the shoulder bag are in scene coordinates, so moving a student means moving
 * those too.
 */
export const walkHero = () => [
  box(0, 0, WIDTH, HEIGHT, "#f7e5c6"),
  orb([1070, 170], 30, "#f3c583"),
  cloud([520, 130], 0.9),
  gulls(INK.brassDeep, [1150, 116], [1190, 100]),
  farTrees(244),
  place({ x: 1075, y: 262, scale: 0.85 }, lakePagoda()),
  box(0, 258, WIDTH, 80, INK.seaLight),
  stroke("M1040 274h70M1054 288h44M1064 302h24M560 284h90M760 304h70M300 296h80", INK.white, 3),
  flat("M0 330C400 310 900 336 1600 300V480H0Z", LAWN),
  inked("M-10 400C500 372 1000 366 1610 334V420C1100 440 600 460 -10 490Z", "#eedcb8", { class: "fine" }),
  tree([240, 350], 200, "#aebd97", "#b9a17e"),
  tree([690, 350], 230, "#9db183"),
  tree([905, 352], 260, INK.ochre),
  tree([1560, 330], 270, INK.pine),
  streetLamp([1465, 340]),
  fallenLeaves(),
  shadow([1280, 394], 130),
  student({
    at: [1215, 286],
    coat: INK.purple,
    hair: "tousled",
    glasses: true,
    feet: [
      [1172, 388],
      [1250, 392],
    ],
    hands: [
      [1166, 282],
      [1276, 236],
    ],
  }),
  student({
    at: [1355, 288],
    coat: INK.red,
    hair: "long",
    eyes: "laughing",
    lean: -7,
    trousers: INK.leather,
    feet: [
      [1318, 388],
      [1392, 386],
    ],
    hands: [
      [1316, 284],
      [1410, 272],
    ],
    before: stroke("M1378 200L1336 268", INK.paperSoft, 5) + box(1312, 262, 44, 42, INK.paperSoft, "thin", 5),
  }),
]

/**
 * The origin lies in the grip, so it can be placed on a student's hand point; the two must move
 * together.
 */
const racket = () =>
  tube("M0 8V-36", INK.leather, 1) +
  oval(0, -62, 21, 27, INK.white, "thin") +
  drawn("M-10 -84v44M0 -88v52M10 -84v44M-19 -72h38M-21 -62h42M-19 -52h38", "fine")

const shuttle = () =>
  inked("M0 0L-26 -13L-22 0L-26 13Z", INK.white, { class: "fine" }) + disc(2, 0, 5.5, INK.red, "fine")

const basketball = ([x, y]: Point) =>
  place(
    { x, y },
    disc(0, 0, 22, "#d9803a", "thin"),
    drawn("M-22 0H22M0 -22V22M-15 -16Q-4 0 -15 16M15 -16Q4 0 15 16", "fine"),
  )

/**
 * The rim comes last to cover the top of the net.
 */
const basket = () =>
  tube("M800 330V130", INK.sea, 6) +
  box(752, 92, 96, 66, INK.white, "thin", 3) +
  box(784, 120, 32, 26, "none", "fine") +
  drawn("M782 150l8 32h20l8 -32M794 150l2 32M806 150l-2 32M786 166h28", "fine") +
  stroke("M779 149h42", INK.rust, 5)

/**
 * Court lines lie 26, 32 and 40 apart, widening towards the viewer for depth.
 */
export const sportHero = () => [
  box(0, 0, WIDTH, HEIGHT, "#f6e8cd"),
  orb([1192, 112], 20, "#f0b878"),
  cloud([560, 140], 1),
  cloud([1000, 120], 0.6),
  farTrees(262),
  place({ x: 965, y: 290, scale: 0.8 }, domedHall()),
  box(0, 286, WIDTH, 60, LAWN),
  basket(),
  box(-5, 334, WIDTH + 10, 150, "#cf8263", "fine"),
  stroke("M0 352H1600M0 378H1600M0 410H1600M0 450H1600", INK.paperSoft, 3),
  shadow([1110, 392], 60),
  shadow([1290, 394], 60),
  shadow([1480, 392], 60),
  student({
    at: [1100, 282],
    coat: INK.purple,
    hair: "ponytail",
    lean: 4,
    feet: [
      [1022, 346],
      [1150, 386],
    ],
    hands: [
      [1036, 250],
      [1168, 214],
    ],
  }),
  student({
    at: [1285, 288],
    coat: INK.ochre,
    hair: "short",
    eyes: "laughing",
    trousers: INK.pineDeep,
    feet: [
      [1246, 390],
      [1322, 390],
    ],
    hands: [
      [1228, 270],
      [1352, 268],
    ],
  }),
  basketball([1366, 300]),
  student({
    at: [1480, 284],
    coat: INK.red,
    hair: "bun",
    flip: true,
    lean: 6,
    feet: [
      [1440, 388],
      [1534, 372],
    ],
    hands: [
      [1418, 224],
      [1544, 176],
    ],
    before: place({ x: 1544, y: 176, turn: 12 }, racket()),
  }),
  place({ x: 1404, y: 112, turn: 14 }, shuttle()),
]

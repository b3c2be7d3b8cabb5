// A class's boat: the ground of its invitation poster, and the mascot of the local service's sample applications.
import { sailingBoat } from "../motifs/boat"
import { domedHall, lakePagoda } from "../motifs/campus"
import { penguin, sealPup, whale } from "../motifs/crew"
import { lantern } from "../motifs/lantern"
import { disc, drawn, flat, INK, inked, stroke } from "../pens"
import type { Picture } from "../render"
import { type Drawing, group, type Point, place, times } from "../svg"
import {
  beacon,
  chartPaper,
  dinghy,
  dotted,
  farGulls,
  GROUND_PENS,
  halo,
  prop,
  puff,
  rectangle,
  ripples,
  sailor,
  TINT,
  watchCap,
  water,
} from "./grounds/kit"

/**
 * The x of the mast, on which the sails, their yards and the near ends of the bunting are centred.
 * The hull, the crew and the stays have coordinates of their own and would not follow a change.
 */
const MAST = 292

/** A square sail full of wind, below its yard. */
function sail(top: number, half: number, height: number, stripe: string): Drawing {
  // For the top sail, 66, 24 and 40 give a left edge of 268, a right edge of 316 and a foot at
  // 106. The next sail begins at 112, which leaves a gap of 6.
  const [left, right, foot] = [MAST - half, MAST + half, top + height]
  // Half the height serves as the control point of both bulging sides and as the line of the
  // stripe. At that height the curves pass 6.75 left of the left edge and 1.75 inside the right
  // one, so the stripe, ending at 6 and 2.4, stays just within the sail.
  const band = top + height * 0.5
  return (
    inked(
      `M${left} ${top}H${right}Q${right - 5} ${band} ${right + 3} ${foot}Q${MAST} ${foot - 12} ${left - 3} ${foot}Q${left - 12} ${band} ${left} ${top}Z`,
      INK.white,
    ) +
    flat(
      `M${left - 6} ${band}Q${MAST} ${band - 9} ${right - 2.4} ${band}v8Q${MAST} ${band - 1} ${left - 6} ${band + 8}Z`,
      stripe,
    ) +
    inked(rectangle(left - 5, top - 2, 2 * half + 10, 4, 2), INK.wood, { class: "thin" })
  )
}

/**
 * Taken in turn and begun again when they run out: the ninth pennant has the colour of the first.
 */
const FLAG_COLOURS = [INK.purple, INK.ochre, INK.red, INK.seaLight]

/** Pennants along a straight line. */
const bunting = ([x, y]: Point, [toX, toY]: Point, count: number): Drawing =>
  drawn(`M${x} ${y}L${toX} ${toY}`, "fine") +
  times(count, (index) => {
    // The half step keeps pennants off both ends of the line. Five of them hang at 0.1, 0.3, 0.5,
    // 0.7 and 0.9 of the way.
    const share = (index + 0.5) / count
    // The pennants are moved along the line but not turned with it, so they hang straight down
    // even where it slopes.
    const at = { x: x + (toX - x) * share, y: y + (toY - y) * share }
    return place(
      at,
      flat("M-3 -1L3 1L-1 9Z", FLAG_COLOURS[index % FLAG_COLOURS.length] ?? INK.red, { class: "fine" }),
    )
  }).join("")

/**
 * Uses a helper declared below it, which works because nothing calls it until the pictures at the
 * end of the module are built. That helper splits the scale: 0.11 becomes 0.22 inside a half, so
 * the size stays the same.
 */
const classmate = (x: number, y: number, coat: string, wool: string, scale = 0.11): Drawing =>
  small({ x, y, scale }, sailor({ coat, hat: watchCap(wool), face: { facing: -0.6 } }))

/** Figures this small need a finer line than the ship round them. */
const small = (placing: { x: number; y: number; scale: number }, drawing: Drawing): Drawing =>
  place({ x: placing.x, y: placing.y, scale: 0.5 }, prop({ scale: placing.scale * 2 }, drawing))

/**
 * Painted from back to front: bunting and mast, sails, crew, then the hull. The hull must follow
 * the crew, since it hides whatever of them reaches below its upper edge at about 290.
 */
const ship = (): Drawing =>
  [
    bunting([MAST, 50], [196, 32], 9),
    bunting([MAST, 50], [350, 66], 5),
    inked(rectangle(MAST - 2.5, 44, 5, 260, 2), INK.wood, { class: "thin" }),
    flat(`M${MAST} 44L${MAST + 26} 39L${MAST} 33Z`, INK.red, { class: "thin" }),
    drawn(`M${MAST} 33V46M254 232L232 290M330 232L346 290`, "fine"),
    sail(66, 24, 40, INK.ochre),
    sail(112, 31, 52, INK.red),
    sail(170, 37, 66, INK.purple),
    classmate(272, 256, INK.pine, INK.ochre, 0.1),
    classmate(306, 255, INK.rust, INK.seaDeep, 0.1),
    classmate(324, 274, INK.seaDeep, INK.red),
    classmate(288, 276, INK.red, INK.purple),
    small(
      { x: 251, y: 270, scale: 0.13 },
      sailor({ coat: INK.purple, isCaptain: true, face: { facing: -0.8 } }),
    ),
    inked("M218 290C250 298 300 298 350 294V336H256C238 330 224 312 218 290Z", INK.wood),
    inked("M214 285C250 294 300 294 350 290V296C300 300 250 300 217 292Z", INK.brassLight, { class: "thin" }),
    drawn("M230 315C260 320 300 320 350 318", "fine"),
    ...times(4, (index) => disc(256 + index * 22, 309, 3.4, INK.seaLight, "thin")),
  ].join("")

/** 344 by 459. The ship keeps to the right, and the sea stays pale: every word on it is dark. */
const assemblyGround = (): Drawing =>
  [
    chartPaper([250, 96]),
    halo(250, 96, 30, "#f7e0a0"),
    puff(214, 70, 0.55),
    farGulls([196, 31], [178, 56], [226, 140]),
    flat(rectangle(0, 304, 344, 160), TINT.mist),
    ship(),
    water(324, 470, TINT.mist),
    ripples(INK.seaLight, [150, 340], [214, 346], [16, 398], [206, 420], [110, 444]),
    group(
      { opacity: 0.7 },
      dotted("M96 414C130 420 150 410 168 404M212 392C230 384 238 360 240 338", INK.brass, 1.6),
    ),
    small({ x: 52, y: 414, scale: 0.11 }, domedHall()),
    small({ x: 78, y: 414, scale: 0.13 }, lakePagoda()),
    flat("M30 418C40 410 84 410 98 418Z", INK.pine, { class: "fine" }),
    small({ x: 140, y: 420, scale: 0.26 }, sailingBoat(INK.red)),
    small({ x: 192, y: 402, scale: 0.42 }, sailingBoat(INK.purple)),
  ].join("")

/** 344 by 160, of which a phone shows the middle two thirds. */
const mascot = (): Drawing =>
  [
    flat(rectangle(0, 0, 344, 160), TINT.dawn),
    halo(176, 70, 40, "#f7e0a0"),
    puff(84, 44, 0.8),
    puff(276, 34, 0.6),
    farGulls([110, 22], [236, 50]),
    prop({ x: 34, y: 104, scale: 0.42 }, beacon()),
    prop({ x: 288, y: 106, scale: 0.3, flip: true }, whale([0, 0])),
    water(104, 170, INK.seaLight),
    prop({ x: 124, y: 116, scale: 0.3 }, sealPup([0, 0])),
    stroke("M222 116V44Q222 36 210 38", INK.leather, 2.4),
    prop({ x: 210, y: 56, scale: 0.26 }, lantern()),
    prop({ x: 168, y: 120, scale: 0.8 }, penguin([0, 0], { scarf: INK.purple, wing: 130 })),
    place({ x: 168, y: 114 }, dinghy()),
    water(138, 170, TINT.shallows, 14),
    ripples(INK.white, [40, 122], [270, 124], [96, 152], [220, 152]),
  ].join("")

/**
 * Both drawings are made once, when the module loads. The poster's height is left as a fraction,
 * 458.67, to keep the sheet at exactly three to four: 1620 by 2160 pixels. In the mascot the
 * middle two thirds run from about 57 to 287, so the penguin at 168 and the lantern at 210 are
 * within them and the beacon at 34 is not.
 */
export const FLEET_PICTURES: Picture[] = [
  {
    file: "assets/fleet/class-assembly.png",
    width: 1620,
    view: [0, 0, 344, (344 * 4) / 3],
    pens: GROUND_PENS,
    colours: 96,
    drawing: assemblyGround(),
  },
  {
    file: "service/features/fleet/mascot.webp",
    width: 1204,
    view: [0, 0, 344, 160],
    pens: GROUND_PENS,
    drawing: mascot(),
  },
]

/*
 * Draws the canteen, library, board game and rehearsal scenes, each as a list of pieces from back
 * to front. A scene starts with its room, then come furniture, students and the things nearest the
 * viewer. Where there is a table, it travels in the before option of one student, so the students
 * listed earlier are already behind it and the tableware must come later. Most small props are
 * drawn round an origin of their own and set in place by put, while a few are written directly in
 * scene coordinates and fit one spot.
 */
import { domedHall, lakePagoda } from "../../motifs/campus"
import {
  bookPile,
  bookRow,
  clothColour,
  garland,
  mug,
  paperLantern,
  pennant,
  steam,
} from "../../motifs/props"
import { orb } from "../../motifs/sky"
import { student } from "../../motifs/student"
import { box, disc, drawn, flat, INK, inked, oval, stroke, tube } from "../../pens"
import { type Drawing, group, type Point, place, times } from "../../svg"
import { archedWindow, pendant, pottedPlant, room, table, thin } from "./stage"

/**
 * The scale is required, so natural size is written as 1. Anything that has to turn or flip goes
 * through place instead.
 */
const put = ([x, y]: Point, scale: number, ...drawing: Drawing[]) => place({ x, y, scale }, ...drawing)
/**
 * Fades the furniture on the left of a scene. The opacity belongs to the whole group, so
 * overlapping parts do not show through one another.
 */
const pale = (...drawing: Drawing[]) => group({ opacity: 0.55 }, ...drawing)

/**
 * Stands on its origin: the curve's control points are at y 8, but the curve itself only comes
 * down to 0. The food is painted over the straight rim at -24.
 */
const bowl = (colour: string, food: string) =>
  inked("M-32 -24C-30 8 30 8 32 -24Z", colour, thin) +
  oval(0, -24, 32, 8, food, "thin") +
  stroke("M-18 -25q6 -5 12 0t12 0t12 0", INK.white, 2) +
  put([0, -36], 0.8, steam())

/**
 * The buns come first, so the basket's edge at -28 hides their flat bases at -26. The middle one
 * is last of the three and overlaps both neighbours.
 */
const steamer = () =>
  [-22, 22, 0]
    .map((x) =>
      put(
        [x, -26],
        1,
        inked("M-16 0C-18 -26 18 -26 16 0Z", INK.white, thin),
        drawn("M0 -19l-5 7M0 -19l5 7", "fine"),
      ),
    )
    .join("") +
  box(-44, -28, 88, 30, INK.ochre, "thin", 4) +
  drawn("M-44 -18H44M-44 -8H44", "fine")

/** A serving hatch with its awning and its trays. */
const hatch = (x: number, colour: string) =>
  box(x, 130, 200, 150, "#e6d3b0", "thin") +
  times(5, (index) =>
    inked(`M${x + index * 40} 110h40v34a20 14 0 0 1 -40 0Z`, index % 2 ? INK.white : colour, thin),
  ).join("") +
  put([x + 56, 278], 0.9, steamer()) +
  put([x + 148, 278], 0.9, bowl(INK.white, INK.rust)) +
  box(x - 10, 278, 220, 14, INK.wood, "thin")

/**
 * The table belongs to the second student, so the laughing one, listed before, sits behind it,
 * while the third is painted over it. The chopsticks start near the raised hand at (1168, 240) and
 * end around the morsel at (1216, 219), so hand, sticks and food must move together. The dishes
 * come last and stand on the table.
 */
export const canteenHero = () => [
  room("#f5e6c8", "#e3c9a0"),
  pale(hatch(130, INK.pine), hatch(400, INK.ochre)),
  hatch(690, INK.red),
  archedWindow([1150, 270], 170, put([-10, 0], 0.7, domedHall())),
  archedWindow([1400, 270], 170, put([-20, 0], 0.85, lakePagoda())),
  put([985, 50], 0.8, drawn("M0 -70V0"), paperLantern()),
  put([1548, 50], 0.8, drawn("M0 -70V0"), paperLantern()),
  student({
    at: [1275, 306],
    coat: INK.ochre,
    hair: "bun",
    eyes: "laughing",
    lean: 5,
    hands: [
      [1236, 300],
      [1318, 300],
    ],
  }),
  student({
    at: [1095, 310],
    coat: INK.purple,
    hair: "tousled",
    glasses: true,
    hands: [
      [1066, 312],
      [1168, 240],
    ],
    before:
      table(1000, 1550, 304) +
      tube("M1158 244L1216 214M1160 250L1219 222", INK.leather, 0.5) +
      oval(1216, 219, 11, 9, INK.rust, "fine"),
  }),
  student({
    at: [1455, 300],
    coat: INK.red,
    hair: "long",
    flip: true,
    lean: -5,
    hands: [
      [1388, 256],
      [1484, 312],
    ],
    before: put([1368, 270], 0.8, place({ flip: true }, mug(INK.sea))),
  }),
  put([1130, 342], 1, bowl(INK.seaLight, INK.ochre)),
  put([1276, 342], 1, steamer()),
  put([1420, 344], 1, bowl(INK.white, INK.pine)),
]

/**
 * Four recesses of 70, 80 apart, each with its books standing on the lower edge: row 0 spans 70 to
 * 140, and row 3 ends at 380, 10 above the foot of the case. The seed grows by one per row, so
 * cases whose seeds are less than 4 apart share some row seeds.
 */
const bookcase = (x: number, seed: number) =>
  box(x, 60, 210, 330, INK.wood, "thin") +
  times(
    4,
    (row) =>
      box(x + 10, 70 + row * 80, 190, 70, INK.leather) +
      put([x + 12, 140 + row * 80], 1, bookRow(row % 2 ? 8 : 9, seed + row)),
  ).join("")

/**
 * The light is painted first, behind the stem and shade, and starts at -66 so that the shade's
 * edge at -64 hides where it begins. Set down after the table, it tints whatever lies beneath.
 */
const readingLamp = () =>
  flat("M-34 -66L-62 0H62L34 -66Z", INK.brassLight, { opacity: 0.45 }) +
  tube("M0 0V-66", INK.brass, 3) +
  oval(0, 0, 22, 6, INK.brass, "thin") +
  inked("M-38 -64C-36 -96 36 -96 38 -64Z", INK.pine, thin)

/**
 * The open book at x 1366 to 1470 is painted after its reader, and so covers both hands at y 290
 * and shows its back to the viewer. The other reader's pencil passes through the writing hand near
 * (1172, 312). It shares a before option with the table and the notebook, and has to follow them
 * to lie on top.
 */
export const libraryHero = () => [
  room("#efe4cd", "#d8c3a0"),
  pale(bookcase(90, 1), archedWindow([450, 280], 170)),
  bookcase(610, 3),
  bookcase(830, 6),
  archedWindow([1275, 270], 210, put([0, 0], 0.85, domedHall())),
  bookcase(1510, 2),
  student({
    at: [1425, 304],
    coat: INK.sea,
    hair: "short",
    glasses: true,
    flip: true,
    eyes: "lowered",
    lean: -7,
    hands: [
      [1392, 290],
      [1456, 290],
    ],
  }),
  student({
    at: [1130, 310],
    coat: INK.purple,
    hair: "bob",
    eyes: "lowered",
    lean: 9,
    hands: [
      [1098, 314],
      [1172, 312],
    ],
    before:
      table(1010, 1545, 304) +
      inked("M1100 314H1200L1210 344H1094Z", INK.white, thin) +
      drawn("M1150 314V344M1108 324h32M1106 333h34M1160 333h34", "fine") +
      tube("M1182 292L1166 326", INK.ochre, 1),
  }),
  put([1275, 336], 1, readingLamp()),
  inked("M1366 262H1470L1462 332H1374Z", INK.furShade, thin),
  disc(1418, 296, 9, INK.white, "fine"),
  put([1040, 344], 0.62, bookPile(3)),
  put([1510, 340], 0.7, mug(INK.rust)),
]

const pawn = (colour: string) =>
  inked("M-9 0L-4 -18H4L9 0Z", colour, { class: "fine" }) + disc(0, -21, 6.5, colour, "fine")

/**
 * Centred on the origin, so the turns given in boardGameHero spin it in place.
 */
const die = () =>
  box(-12, -12, 24, 24, INK.white, "thin", 5) +
  disc(-5, -5, 2.4, INK.line) +
  disc(0, 0, 2.4, INK.red) +
  disc(5, 5, 2.4, INK.line)

/**
 * The cards start 6 above the origin and are turned about it, which fans them out from the hand
 * that holds them. The right one lies on top.
 */
const handOfCards = (colour: string) =>
  [-24, 0, 24]
    .map((turn) => place({ turn }, box(-13, -46, 26, 40, colour, "thin", 3), disc(0, -28, 5, INK.brassLight)))
    .join("")

/**
 * Written in scene coordinates, for the one table. The fourteen spaces form two rows of seven:
 * index 9 is column 2 of the second row, at x 1186 + 58 + 2 = 1246 and y 299. The pawns alternate
 * between y 286 and 300 to stand near both rows.
 */
const gameBoard = () =>
  inked("M1170 272H1380L1400 308H1150Z", INK.paperSoft, thin) +
  times(14, (index) =>
    oval(
      1186 + (index % 7) * 29 + (index > 6 ? 2 : 0),
      index > 6 ? 299 : 283,
      12,
      5,
      clothColour(index * 2),
      "fine",
    ),
  ).join("") +
  [INK.red, INK.sea, INK.purple, INK.pine]
    .map((colour, index) => put([1200 + index * 50, 286 + (index % 2) * 14], 1, pawn(colour)))
    .join("")

/**
 * y is the top of the plank, and the boxes are piled upwards from it in rows of three, with the
 * seventh alone on top.
 */
const shelfOfGames = (x: number, y: number, seed: number) =>
  times(7, (index) => {
    // The column is the remainder and the row the quotient. At (380, 170), index 4 is column 1 of
    // row 1, so left is 380 + 12 + 92 + 6 = 490 and top is 170 - 26 - 26 = 118. Rows above the
    // first shift by 6, so the pile looks stacked by hand.
    const [left, top] = [x + 12 + (index % 3) * 92 + (index > 2 ? 6 : 0), y - 26 - Math.floor(index / 3) * 26]
    return (
      box(left, top, 84, 26, clothColour(index + seed), "thin") + box(left + 24, top + 9, 36, 8, INK.paper)
    )
  }).join("") + box(x, y, 300, 10, INK.wood, "thin")

/**
 * The table and board come with the last student, so the other three sit behind them. One die is
 * at y 244, above the table's 264 and close to an outstretched hand, as if just thrown. The other,
 * at 294, has landed.
 */
export const boardGameHero = () => [
  room("#f1dfc0", "#d9bd92"),
  archedWindow([190, 270], 170, orb([36, -160], 16) + put([-24, 0], 0.8, lakePagoda()), INK.sea),
  shelfOfGames(380, 170, 0),
  shelfOfGames(380, 272, 4),
  pottedPlant([830, 404], 1.9),
  garland([700, 30], [1600, 30], 17, (index) => put([0, 0], 0.8, pennant(index)), 26),
  pendant([1275, 84], INK.pine),
  student({
    at: [1060, 280],
    coat: INK.pine,
    hair: "ponytail",
    hands: [
      [1040, 272],
      [1118, 236],
    ],
    before: put([1122, 238], 1, handOfCards(INK.red)),
  }),
  student({
    at: [1490, 280],
    coat: INK.purple,
    hair: "short",
    glasses: true,
    flip: true,
    hands: [
      [1436, 240],
      [1510, 272],
    ],
    before: put([1432, 242], 1, handOfCards(INK.sea)),
  }),
  student({
    at: [1345, 268],
    coat: INK.red,
    hair: "bob",
    eyes: "laughing",
    flip: true,
    lean: 6,
    hands: [
      [1322, 256],
      [1412, 140],
    ],
  }),
  student({
    at: [1205, 270],
    coat: INK.ochre,
    hair: "tousled",
    lean: 4,
    hands: [
      [1168, 268],
      [1262, 222],
    ],
    before: table(985, 1565, 264, "#7f9a7c") + gameBoard(),
  }),
  place({ x: 1284, y: 244, turn: 24 }, die()),
  place({ x: 1100, y: 294, turn: -10 }, die()),
  put([1470, 304], 0.6, mug()),
]

/**
 * The stem starts at x 8, inside the head's radius of 9, so the two join without a gap.
 */
const note = ([x, y]: Point, colour: string) =>
  put([x, y], 1, oval(0, 0, 9, 7, colour), stroke("M8 0V-32q4 12 16 14", colour, 3.4))

/**
 * Lies along the x axis with the neck to the right. The body covers the start of the neck, and the
 * bridge, painted last, covers the ends of the strings. In rehearsalHero it is turned by -22 about
 * (1254, 256), which brings the hand at (1342, 220) onto the middle of the neck, about 95 along.
 * Another turn needs another hand position.
 */
const guitar = () =>
  box(20, -6, 104, 12, INK.leather, "thin") +
  box(120, -10, 26, 20, INK.wood, "thin", 4) +
  inked(
    "M-52 0C-52 -42 -16 -40 -2 -24C14 -36 40 -28 40 0C40 28 14 36 -2 24C-16 40 -52 42 -52 0Z",
    INK.ochre,
    thin,
  ) +
  disc(8, 0, 11, INK.leather, "fine") +
  stroke("M-30 -2H126M-30 2H126", INK.white, 1) +
  box(-34, -10, 6, 20, INK.leather)

/**
 * Slots 2 and 9 return an empty string, which leaves gaps between the dark keys without moving the
 * others: ten keys in groups of two, six and two.
 */
const keyboard = () =>
  tube("M-60 20L60 130M60 20L-60 130", INK.furDark, 3) +
  box(-88, -8, 176, 34, INK.red, "thin", 4) +
  box(-78, -2, 156, 20, INK.white, "fine") +
  times(12, (index) => (index % 7 === 2 ? "" : box(-69 + index * 12, -2, 6, 12, INK.line))).join("")

/**
 * y is the height of the skin, which is painted last over the top of the shell. Four strokes of 15
 * take the lacing from x - 30 to x + 30.
 */
const drum = (x: number, y: number) =>
  box(x - 32, y, 64, 34, INK.sea, "thin") +
  stroke(`M${x - 30} ${y + 6}l15 24l15 -24l15 24l15 -24`, INK.brassLight, 2) +
  oval(x, y, 32, 8, INK.white, "thin")

/**
 * Set in scene coordinates round the drummer at (1474, 272). The big drum's top is at 292 and the
 * small ones end at 296, so it comes last to overlap them.
 */
const drumKit = () =>
  tube("M1572 206V400", INK.furGrey, 1) +
  oval(1572, 204, 36, 6, INK.brass, "thin") +
  drum(1432, 262) +
  drum(1514, 262) +
  disc(1472, 346, 54, INK.sea, "thin") +
  disc(1472, 346, 42, INK.paperSoft, "fine")

/**
 * Stands on the floor at y 396 and grows upwards, with its fittings measured from the top: knobs
 * 16 down, speaker 70 down. A height of 170 puts them at 242 and 296. The speaker ends 106 below
 * the top, so the case has to be taller than that.
 */
const amplifier = (x: number, height: number) =>
  box(x, 396 - height, 110, height, INK.furDark, "thin", 6) +
  disc(x + 55, 440 - height + 26, 36, INK.line) +
  disc(x + 55, 440 - height + 26, 13, INK.furGrey) +
  times(4, (index) => disc(x + 22 + index * 22, 412 - height, 4, INK.brassLight)).join("")

/**
 * The light arc's ends are about 31 from the disc's centre, close to its radius of 32, so it
 * follows the grooves.
 */
const record = (x: number, colour: string) =>
  box(x, 110, 110, 110, INK.paperSoft, "thin") +
  disc(x + 55, 165, 44, INK.inkSoft) +
  stroke(`M${x + 24} 160a32 32 0 0 1 26 -26`, INK.furGrey, 2) +
  disc(x + 55, 165, 15, colour) +
  disc(x + 55, 165, 3, INK.paper)

/**
 * There is no table to hide the legs, so the keyboard player and the guitarist are given feet, at
 * y 390 and 392, on the rug painted before them. Instruments go in through before. The guitarist
 * comes last of the three, in front of the drum kit.
 */
export const rehearsalHero = () => [
  room("#ecdcd2", "#cfb4b0"),
  archedWindow([190, 270], 170, put([-6, 0], 0.7, domedHall())),
  [INK.red, INK.ochre, INK.seaLight].map((colour, index) => record(370 + index * 140, colour)).join(""),
  amplifier(830, 170),
  garland(
    [760, 40],
    [1600, 40],
    15,
    (index) => disc(0, 8, 8, index % 2 ? INK.brassLight : INK.white, "fine"),
    30,
  ),
  oval(1280, 398, 330, 26, INK.rust, "thin"),
  student({
    at: [1070, 284],
    coat: INK.sea,
    hair: "long",
    eyes: "lowered",
    lean: 6,
    feet: [
      [1050, 390],
      [1090, 390],
    ],
    hands: [
      [1040, 262],
      [1116, 262],
    ],
    before: put([1076, 268], 1, keyboard()),
  }),
  student({
    at: [1474, 272],
    coat: INK.red,
    hair: "tousled",
    glasses: true,
    flip: true,
    hands: [
      [1418, 222],
      [1534, 176],
    ],
    before: drumKit() + tube("M1414 216L1440 258M1538 182L1508 126", INK.wood, 0.5),
  }),
  student({
    at: [1262, 280],
    coat: INK.purple,
    hair: "ponytail",
    eyes: "laughing",
    lean: -6,
    trousers: INK.pineDeep,
    feet: [
      [1236, 392],
      [1290, 392],
    ],
    hands: [
      [1244, 258],
      [1342, 220],
    ],
    before: place({ x: 1254, y: 256, turn: -22 }, guitar()),
  }),
  note([1150, 150], INK.purple),
  note([1350, 140], INK.red),
  note([1390, 112], INK.brassDeep),
  note([975, 170], INK.sea),
]

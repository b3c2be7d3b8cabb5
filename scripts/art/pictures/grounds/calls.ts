// The grounds of the two posters that call out to others: a shout, and the question of the day.
import { anchor } from "../../motifs/anchor"
import { sailingBoat } from "../../motifs/boat"
import { domedHall, lakePagoda } from "../../motifs/campus"
import { compassRose } from "../../motifs/compass"
import { rope } from "../../motifs/rope"
import { waxSeal } from "../../motifs/seal"
import { wolfArm } from "../../motifs/wolf"
import { disc, drawn, flat, INK, inked, stroke } from "../../pens"
import { type Drawing, el, group, place, within } from "../../svg"
import {
  beacon,
  chartPaper,
  dinghy,
  dotted,
  farGulls,
  halo,
  prop,
  puff,
  rectangle,
  ripples,
  ruledBorder,
  sailor,
  starfield,
  TINT,
  water,
} from "./kit"

/**
 * Lies along the x axis with the mouthpiece on the origin, so the turn of -22 in the shout swings
 * it about the speaker's end and lifts the bell to about 173, 186. The red band's edges follow the
 * slope of the horn, and the ellipse is drawn after both to close the open end at x = 70. The
 * three white arcs grow from 48 to 68 to 88 high and reach x = 124, which is the length to allow
 * for when it is moved. The arm is drawn after it, so that the paw lies over the horn.
 */
const SPEAKING_TRUMPET =
  inked("M0 -5C30 -8 52 -14 70 -30V30C52 14 30 8 0 5Z", INK.brass) +
  inked("M26 -8.6L38 -12V12L26 8.6Z", INK.red, { class: "thin" }) +
  el("ellipse", { cx: 70, rx: 8, ry: 30, fill: INK.brassDeep, class: "ink" }) +
  stroke("M88 -24Q98 0 88 24M101 -34Q116 0 101 34M114 -44Q134 0 114 44", INK.white, 2.2)

/** 344 by 516: night behind the light texts at head and foot, and a sheet of paper for the shout itself. */
export const shoutGround = (): Drawing =>
  [
    flat(rectangle(0, 0, 344, 516), TINT.navy),
    ...[INK.seaDeep, INK.sea, "#8a8490", "#d79a72", "#f0c688"].map((colour, band) =>
      flat(`M0 ${100 + band * 29}Q172 ${72 + band * 29} 344 ${100 + band * 29}V260H0Z`, colour),
    ),
    starfield([10, 80], [324, 50], 26, 5),
    halo(262, 238, 20, "#fbe9b6"),
    prop({ x: 314, y: 234, scale: 0.46 }, beacon()),
    water(236, 516, TINT.shallows),
    prop({ x: 218, y: 252, scale: 0.34, flip: true }, sailingBoat(INK.purple)),
    water(256, 516, INK.sea, 14),
    prop({ x: 272, y: 278, scale: 0.5, flip: true }, sailingBoat(INK.red)),
    prop({ x: 92, y: 176, scale: 0.46 }, sailor({ coat: INK.purple, isCaptain: true, face: { facing: 1 } })),
    place({ x: 108, y: 212, turn: -22 }, SPEAKING_TRUMPET),
    prop(
      { x: 142, y: 214, turn: 4, scale: 0.4 },
      within(rectangle(-50, -40, 100, 200), wolfArm(INK.purple, INK.brassLight)),
    ),
    inked("M-10 272C70 276 140 270 196 254C190 290 170 320 140 340H-10Z", INK.wood),
    inked("M-10 266C70 270 140 264 200 248L197 258C140 274 70 280 -10 276Z", INK.brassLight),
    water(304, 516, INK.seaDeep),
    ripples(INK.sea, [10, 344], [308, 336], [14, 392], [306, 388]),
    water(420, 516, TINT.navy, 14),
    flat(rectangle(50, 297, 250, 132, 5), "#000000", { opacity: 0.25 }),
    inked(rectangle(47, 293, 250, 133, 5), INK.paperSoft),
    stroke(rectangle(52, 298, 240, 123, 3), INK.brass, 0.7),
    ...[52, 292].flatMap((x) => [298, 421].map((y) => disc(x, y, 2.6, INK.brass, "fine"))),
    prop({ x: 46, y: 470, scale: 0.5 }, compassRose({ radius: 54 })),
    stroke(rectangle(4, 4, 336, 508, 5), INK.brass, 1),
  ].join("")

/**
 * Lies on its side round the origin, with the neck to the right. The cork starts where the neck
 * ends, at x = 40, and comes later so that its ink closes the glass. The red strip has 18 units of
 * label on either side. Turned by -26 at 258, 246, the cork rises to about y = 227 while the base
 * sinks to about 262. The last band of water starts at 256 and is drawn over the bottle, which is
 * what makes it float; drawn earlier, it would leave the bottle lying on the surface.
 */
const BOTTLE =
  inked("M-34 -14H12C20 -14 22 -6 28 -6H40V6H28C22 6 20 14 12 14H-34C-42 14 -42 -14 -34 -14Z", "#cfe3d6") +
  inked(rectangle(40, -5, 8, 10, 2), INK.wood) +
  flat(rectangle(-31, -6, 42, 12, 3), INK.white, { class: "thin" }) +
  flat(rectangle(-13, -6, 6, 12), INK.red, { class: "thin" })

/**
 * The line of the hook alone, not an outline, so it has to be stroked. It is stroked twice, 12
 * wide in the line colour and then 9 wide in red, which leaves a dark rim of 1.5 on either side;
 * the other way round the red would vanish. The dot is a disc of its own: the hook ends at y = 12
 * and the dot, round y = 28 with a radius of 5.6, begins at 22.4. Whoever lengthens the hook has
 * to move the dot as well.
 */
const QUESTION_MARK = "M-17 -16C-17 -42 19 -42 19 -18C19 -4 0 -4 0 12"

/** 344 by 548: two shores and a question adrift between them, paper for the answer, a dark foot with the code's plate. */
export const probeGround = (): Drawing =>
  [
    chartPaper([172, 160]),
    within(
      rectangle(14, 44, 316, 232, 8),
      flat(rectangle(0, 0, 344, 280), TINT.dawn),
      halo(196, 132, 46, "#f7e0a0"),
      puff(72, 86, 0.85),
      puff(290, 74, 0.6),
      farGulls([124, 70], [142, 82]),
      place(
        { x: 196, y: 134 },
        stroke(QUESTION_MARK, INK.line, 12),
        stroke(QUESTION_MARK, INK.red, 9),
        disc(0, 28, 5.6, INK.red, "ink"),
      ),
      prop({ x: 56, y: 168, scale: 0.32 }, domedHall()),
      prop({ x: 296, y: 166, scale: 0.38 }, lakePagoda()),
      inked("M0 168H90C104 170 116 178 124 190H0ZM344 166H270C256 170 246 178 240 190H344Z", INK.pine),
      water(182, 280, INK.seaLight),
      dotted("M160 236C196 232 190 204 250 198"),
      water(226, 280, TINT.shallows, 14),
      prop(
        { x: 116, y: 184, scale: 0.28 },
        sailor({ coat: INK.seaDeep, isCaptain: true, face: { facing: 0.9 } }),
      ),
      place({ x: 112, y: 240 }, dinghy()),
      place({ x: 258, y: 246, turn: -26, scale: 0.9 }, BOTTLE),
      water(256, 280, INK.sea),
    ),
    drawn(rectangle(14, 44, 316, 232, 8), "ink"),
    place({ y: 26, scale: 0.3 }, rope("M480 0H1090", 8)),
    flat(rectangle(14, 284, 316, 190, 8), INK.paperSoft, { style: `stroke:${INK.brass};stroke-width:0.7` }),
    group({ opacity: 0.3 }, prop({ x: 280, y: 334, scale: 0.5 }, compassRose({ radius: 72 }))),
    water(456, 560, TINT.navy),
    prop({ x: 44, y: 500, turn: -10, scale: 0.72 }, waxSeal(30, INK.red, anchor(INK.brassLight))),
    flat(rectangle(243, 444, 64, 64, 4), "#fff6e5", { style: `stroke:${INK.brass};stroke-width:1.2` }),
    ripples(INK.brass, [261, 522]),
    ruledBorder(548),
  ].join("")

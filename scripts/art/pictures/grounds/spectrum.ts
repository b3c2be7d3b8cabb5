// The four grounds of the stance poster, 344 by 516. Every text on them is dark, so each has paper beneath it.
import { anchor } from "../../motifs/anchor"
import { sailingBoat } from "../../motifs/boat"
import { domedHall, lakePagoda } from "../../motifs/campus"
import { captain } from "../../motifs/captain"
import { island, land } from "../../motifs/coast"
import { compassRose, windStar } from "../../motifs/compass"
import { lantern } from "../../motifs/lantern"
import { rope } from "../../motifs/rope"
import { waxSeal } from "../../motifs/seal"
import { floe } from "../../motifs/settings"
import { disc, drawn, flat, INK, inked, stroke } from "../../pens"
import { type Drawing, group, mirrored, onCircle, place, polyline, times, within } from "../../svg"
import {
  beacon,
  chartPaper,
  dotted,
  farGulls,
  halo,
  prop,
  puff,
  rectangle,
  ring,
  ripples,
  ruledBorder,
  sailor,
  starfield,
  TINT,
  twinkle,
  watchCap,
  water,
} from "./kit"

/**
 * The same rectangle as the inner rule that ruledBorder draws for a height of 516 (516 - 15 =
 * 501), so a scene cut to it ends exactly under that rule.
 */
const INSIDE = rectangle(7.5, 7.5, 329, 501, 3)

/** Coasts that reach into the upper corners, clear of the brand. */
const CORNERS = land(island([0, 6], 44, 8), { reach: 22 }) + land(island([350, 0], 36, 11), { reach: 22 })

/**
 * The scene is clipped and lies over the corner coasts; the head rules, their star and the border
 * come last, so no scene can cover them. The rules leave a gap from 165 to 179 for the star at
 * 172. The paper is 548 high and simply runs out of the view at the foot.
 */
const template = (...drawing: Drawing[]): Drawing =>
  chartPaper([172, 300]) +
  within(INSIDE, CORNERS, ...drawing) +
  stroke("M112 68H165M179 68H232", INK.brass, 0.7) +
  twinkle(172, 68, 4, INK.brass) +
  ruledBorder(516)

/** The ribbon behind the call to action, whose baseline is `y`. */
const ribbon = (y: number): Drawing =>
  place(
    { x: 172, y: y - 3.5 },
    mirrored(flat("M44 -6H70L63 4L70 14H44Z", INK.brass, { class: "thin" })),
    flat(rectangle(-52, -11, 104, 22, 2), "#f7e6b4", { class: "thin" }),
  )

/**
 * Has to be drawn before the sheet of the same outline, which then leaves only a strip showing to
 * the right and below.
 */
const shadow = (outline: string): Drawing => place({ x: 2, y: 3 }, flat(outline, INK.line, { opacity: 0.16 }))

/**
 * The light stroke on the wider dark one leaves an edge of 0.8 on either side.
 */
const cord = (along: string): Drawing => stroke(along, INK.line, 3.4) + stroke(along, INK.brassLight, 1.8)

/**
 * Built from the back to the front round the origin. Of the 72 ticks, one every 5 degrees, each
 * third runs out to 64 instead of 61, which marks every 15 degrees. The turned star lies under the
 * upright one, whose points pass the brass rim, 80 against 72. The last two discs cover the middle
 * of both stars and leave a blank white face of radius 51 for text.
 */
const DIAL = group(
  {},
  drawn(ring(0, -80, 7), "ink", { style: `stroke:${INK.brassDeep};stroke-width:2.6` }),
  disc(0, 0, 72, INK.brass, "ink"),
  disc(0, 0, 66, INK.seaDeep, "thin"),
  stroke(
    times(72, (n) => polyline([onCircle(58, n * 5), onCircle(n % 3 ? 61 : 64, n * 5)])).join(""),
    INK.brassLight,
    0.6,
  ),
  windStar({ radius: 70, inner: 44, turn: 45, light: INK.brassLight, dark: INK.brassDeep }),
  windStar({ radius: 80, inner: 44, light: INK.white, dark: INK.red }),
  disc(0, 0, 54, INK.brassLight, "thin"),
  disc(0, 0, 51, INK.white, "fine"),
)

/**
 * Its ends at x = 36 and 308 are hidden under the two rolls, which cover 23 to 41 and 303 to 321.
 */
const SCROLL = "M36 338C110 332 234 342 308 336V410C234 416 110 406 36 412Z"
/**
 * The rod is drawn first and is 100 high against the roll's 84, so 8 units of it stick out at the
 * top and the foot. Only x can be chosen: the heights are those of the scroll.
 */
const roller = (x: number): Drawing =>
  inked(rectangle(x - 3, 324, 6, 100, 3), INK.wood) +
  inked(rectangle(x - 9, 332, 18, 84, 4), INK.paperDeep) +
  drawn(`M${x + 4} 336V412`, "fine")

/**
 * Each band of water starts lower than the one before and covers its foot, so the boat and the
 * floe stand in the sea between bands. The sheet of paper from 392 down cuts off the last band,
 * and the scroll has to follow it because it hangs across that edge.
 */
export const compassScroll = (): Drawing =>
  template(
    puff(296, 212, 0.7),
    farGulls([286, 236], [318, 226]),
    water(290, 380, INK.seaLight),
    prop({ x: 302, y: 304, scale: 0.5 }, sailingBoat()),
    water(310, 380, TINT.shallows, 14),
    place({ x: 195, y: 256, scale: 0.94 }, DIAL),
    floe([70, 312], 44),
    captain("voyage-strategist", { at: [72, 310], scale: 0.235, facing: 0.8, right: { paw: [120, 232] } }),
    water(326, 396, INK.sea),
    flat(rectangle(0, 392, 344, 130), INK.paper),
    drawn("M0 392H344"),
    shadow(SCROLL),
    inked(SCROLL, INK.paperSoft),
    roller(32),
    roller(312),
    prop({ x: 58, y: 452, turn: -10, scale: 0.6 }, waxSeal(30, INK.red, anchor(INK.brassLight))),
    ribbon(454),
    ripples(INK.brass, [158, 486]),
  )

/**
 * The arcs bite inwards: notches of radius 7 at the top and the foot, centred on x = 259, and of
 * radius 8 in the sides, centred on y = 246. The dotted tear line and the coloured stub both start
 * at 259, so they have to move along with the notches.
 */
const TICKET =
  "M30 180H252a7 7 0 0 0 14 0H318V238a8 8 0 0 0 0 16V312H266a7 7 0 0 0 -14 0H30V254a8 8 0 0 0 0 -16Z"

/**
 * The string starts 24 above the tag's origin, at y = 325, where the sagging cord passes at about
 * 324 to 326. A tag is 78 wide and the three stand 89 apart, which leaves gaps of 11.
 */
const luggageTag = (x: number, colour: string): Drawing =>
  place(
    { x, y: 349 },
    drawn("M0 -24V-12"),
    flat("M-31 -15H31L39 -7V14H-39V-7Z", INK.white, { class: "thin" }),
    flat(rectangle(-39, 11, 78, 3), colour),
    disc(0, -12, 1.6, INK.brass, "fine"),
  )

/**
 * The brass ring of radius 53 round a window of 47 leaves a rim of 6, and the twelve studs sit in
 * its middle at 50. The red panel covers the purple one from 246 down. Both are clipped to the
 * ticket but hide the inner half of its line, so the outline is drawn once more after them.
 */
export const lanternTicket = (): Drawing =>
  template(
    inked(ring(277, 118, 53), INK.brass),
    within(
      ring(277, 118, 47),
      flat(rectangle(220, 60, 120, 120), TINT.navy),
      starfield([232, 76], [90, 84], 26, 3),
      halo(277, 124, 22),
    ),
    drawn(ring(277, 118, 47)),
    ...times(12, (n) => disc(...onCircle(50, n * 30 + 15, [277, 118]), 1.1, INK.brassDeep)),
    cord("M277 0V88"),
    prop({ x: 277, y: 124, scale: 0.52 }, lantern()),
    shadow(TICKET),
    inked(TICKET, INK.white),
    within(
      TICKET,
      flat(rectangle(259, 170, 70, 150), INK.purple),
      flat(rectangle(259, 246, 70, 80), INK.red),
    ),
    drawn(TICKET, "ink"),
    stroke(rectangle(43, 187, 204, 118, 3), INK.brass, 0.7),
    stroke("M60 281H230", INK.brass, 0.6, "3 3"),
    dotted("M259 190V304", INK.white, 2.4),
    place({ x: 286, y: 246 }, disc(0, 0, 21, INK.paperSoft, "thin")),
    prop({ x: 286, y: 246, scale: 0.5 }, compassRose({ radius: 40 })),
    twinkle(288, 204, 6),
    twinkle(288, 288, 6),
    cord("M0 320C110 328 234 328 344 320"),
    luggageTag(83, INK.purple),
    luggageTag(172, INK.brass),
    luggageTag(261, INK.red),
    prop({ x: 300, y: 406, scale: 0.26 }, beacon()),
    farGulls([232, 384], [250, 378]),
    water(404, 432, INK.seaLight),
    prop({ x: 166, y: 410, scale: 0.38 }, sailingBoat()),
    water(414, 432, INK.sea, 14),
    flat(rectangle(0, 432, 344, 90), INK.paper),
    drawn("M0 432H344"),
    captain("night-watch", {
      at: [62, 498],
      scale: 0.225,
      facing: 0.7,
      eyes: "smiling",
      right: { paw: [104, 402] },
    }),
    ribbon(459),
    ripples(INK.brass, [158, 490]),
  )

/**
 * The white field runs to both sides but stops 6 units short at the top, so the colour shows as
 * bands above and below. The top edge is 17 above the origin: a flag at y = 251 hangs from 234,
 * the height of the cord there.
 */
const signalFlag = (x: number, y: number, colour: string): Drawing =>
  place(
    { x, y },
    inked("M-38 -17H38V24L0 15L-38 24Z", colour),
    flat("M-38 -11H38V15L0 9L-38 15Z", INK.white, { class: "thin" }),
  )

/**
 * The origin is the middle of the upper edge, so y is the height of the cord itself.
 */
const pennant = (x: number, y: number, turn: number, colour: string): Drawing =>
  place({ x, y, turn }, flat("M-6 0H6L0 14Z", colour, { class: "thin" }))

/**
 * The deck rises from 352 at the sides to 318 in the middle. The arch is left out of the shape, so
 * whatever was drawn earlier shows through it.
 */
const BRIDGE = "M0 352C80 346 110 318 172 318S264 346 344 352V404H238C238 322 106 322 106 404H0Z"

/**
 * The captain comes before the bridge, which hides the coat from the parapet down; the white
 * rectangle covers what would still show through the arch. The arch's curve is stroked 18 wide but
 * clipped to the bridge, so only the outer 9 remain as a ring of stones, and the dashes of 0.6
 * across the same stroke make the joints. The water at 399 hides the feet at 404.
 */
export const bridgeFlags = (): Drawing =>
  template(
    puff(52, 204, 0.7),
    puff(298, 200, 0.55),
    farGulls([262, 192], [92, 190]),
    cord("M0 238L128 233L134 200H210L220 235L344 240"),
    ...[18, 36].map((x, n) => pennant(x, 238, 0, n ? INK.ochre : INK.sea)),
    ...[310, 327].map((x, n) => pennant(x, 240, 0, n ? INK.sea : INK.ochre)),
    ...[131, 214].map(
      (x) => inked(rectangle(x - 1.8, 190, 3.6, 140), INK.wood) + disc(x, 188, 3.4, INK.brass, "thin"),
    ),
    signalFlag(89, 251, INK.purple),
    signalFlag(172, 218, INK.brass),
    signalFlag(260, 253, INK.red),
    prop({ x: 52, y: 342, scale: 0.34 }, domedHall()),
    prop({ x: 308, y: 342, scale: 0.34 }, lakePagoda()),
    prop(
      { x: 172, y: 278, scale: 0.24 },
      sailor({ coat: INK.seaDeep, isCaptain: true, face: { eyes: "winking" } }),
    ),
    flat(rectangle(100, 338, 144, 70), INK.white),
    inked(BRIDGE, INK.furShade),
    within(
      BRIDGE,
      drawn(
        "M0 368H344M0 386H344M20 368V386M92 368V386M252 368V386M324 368V386M86 346V368M258 346V368",
        "fine",
      ),
      stroke("M106 404C106 322 238 322 238 404", INK.paperDeep, 18),
      flat("M106 404C106 322 238 322 238 404", "none", {
        stroke: INK.line,
        "stroke-width": 18,
        "stroke-dasharray": "0.6 13",
      }),
    ),
    drawn(BRIDGE, "ink"),
    place({ x: 172 }, mirrored(inked("M96 404C96 364 140 364 140 404Z", INK.seaDeep))),
    inked(
      "M0 344C80 338 110 310 172 310S264 338 344 344V352C264 346 234 318 172 318S80 346 0 352Z",
      INK.white,
    ),
    water(399, 434, INK.seaLight),
    flat(rectangle(0, 434, 344, 90), INK.paper),
    drawn("M0 434H344"),
    prop({ x: 54, y: 470, scale: 0.6 }, compassRose({ radius: 46 })),
    ribbon(458),
    ripples(INK.brass, [158, 490]),
  )

/**
 * The edge is no stroke but the coloured sheet showing round the white one, so the caller has to
 * pass an inner outline 5 units smaller on each side.
 */
const stanceCard = (outline: string, inner: string, edge: string): Drawing =>
  shadow(outline) + inked(outline, edge) + flat(inner, INK.white, { class: "fine" })

/**
 * The cards lean apart by equal turns and leave a gap of about 22 between them, which the rope
 * spans from about 162 to 195. The shallows come after the paper because they run down over it on
 * the left. The hull is inked after both sailors, whose coats end at about 462, so that they sit
 * in the boat and not in front of it.
 */
export const frequencyInvite = (): Drawing =>
  template(
    place(
      { x: 94, y: 267, turn: -3.15 },
      stanceCard(rectangle(-73, -76, 146, 168, 8), rectangle(-68, -71, 136, 158, 5), INK.purple),
      stroke("M-50 28H-8M8 28H50", INK.brass, 0.6),
      twinkle(0, 28, 4, INK.brass),
    ),
    place(
      { x: 257, y: 257, turn: 3.15 },
      stanceCard(rectangle(-68, -68, 136, 160, 8), rectangle(-63, -63, 126, 150, 5), INK.red),
      stroke("M-63 36L0 60L63 36", INK.brass, 0.8),
    ),
    prop({ x: 254, y: 316, turn: 8, scale: 0.56 }, waxSeal(30, INK.red, anchor(INK.brassLight))),
    place({ x: 178, y: 232, scale: 0.3 }, rope("M-52 6C-30 44 30 44 56 0", 9)),
    water(404, 424, INK.seaLight),
    prop({ x: 300, y: 408, scale: 0.4 }, sailingBoat()),
    farGulls([244, 378], [264, 370]),
    flat(rectangle(0, 424, 344, 100), INK.paper),
    inked("M-10 416H344V424H236C226 424 228 466 214 466H-10Z", TINT.shallows, { class: "thin" }),
    prop(
      { x: 66, y: 402, scale: 0.24 },
      sailor({ coat: INK.purple, isCaptain: true, face: { facing: 0.9 } }),
    ),
    prop(
      { x: 166, y: 402, scale: 0.24 },
      sailor({ coat: INK.red, hat: watchCap(INK.sea), face: { facing: -0.9, eyes: "smiling" } }),
    ),
    stroke("M98 394q3 -12 6 0t6 0q3 -22 6 0t6 0q3 -12 6 0t6 0", INK.red, 1.4),
    inked("M14 444C70 452 162 452 218 444C214 460 204 470 190 470H42C28 470 18 460 14 444Z", INK.wood),
    drawn("M22 457C70 463 162 463 210 457", "fine"),
  )

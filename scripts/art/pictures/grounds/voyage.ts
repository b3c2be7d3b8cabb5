// The ground of the quarter's poster, 344 by 548: a ship under way between y 165 and 345, calm above and below.
import { domedHall, lakePagoda } from "../../motifs/campus"
import { disc, drawn, flat, INK, inked, stroke } from "../../pens"
import { type Drawing, group, place, times } from "../../svg"
import {
  beacon,
  chartPaper,
  farGulls,
  halo,
  prop,
  puff,
  rectangle,
  ripples,
  sailor,
  TINT,
  watchCap,
  water,
} from "./kit"

/** A square sail that hangs from its yard, with the wind behind it. */
const sail = (x: number, y: number, width: number, height: number): Drawing => {
  // x and y give the middle of the yard, so the cloth spans half a width either way. For 50 by 50
  // the upper corners are at -25 and 25, and both sides bend to the right, through control points
  // at 35 and -18, because the wind blows towards the bow. The foot's control point is 9 higher
  // than its corners, which lifts its middle by about 4.5.
  const half = width / 2
  // The seams stop 4 above the corners to suit that raised foot, and the yard is painted last to
  // cover the upper edge of the cloth.
  return place(
    { x, y },
    inked(
      `M${-half} 0H${half}Q${half + 10} ${height / 2} ${half + 3} ${height}Q3 ${height - 9} ${-half - 2} ${height}Q${-half + 7} ${height / 2} ${-half} 0Z`,
      INK.white,
    ),
    drawn([-0.4, 0.4].map((at) => `M${at * half} 0q7 ${height / 2} 2 ${height - 4}`).join(""), "fine"),
    inked(rectangle(-half - 3, -1.5, width + 6, 3, 1.5), INK.wood),
  )
}

/**
 * top is negative, counted upwards from the waterline at 0, and -top is the height: -138 gives a
 * pole 138 tall. A positive top would give a negative height. The foot reaches the waterline,
 * where the hull, painted later in SHIP, hides it.
 */
const mast = (x: number, top: number, pennant: string): Drawing =>
  inked(rectangle(x - 1.8, top, 3.6, -top), INK.wood) +
  flat(`M${x + 2} ${top}q9 -2 22 4q-13 1 -22 5Z`, pennant, { class: "thin" })

/** Round the middle of her waterline, with the bow to the right. */
const SHIP = group(
  {},
  drawn("M-84 -34L-16 -128L38 -112L112 -42", "fine"),
  mast(-16, -138, INK.purple),
  mast(38, -120, INK.red),
  sail(-16, -122, 34, 26),
  sail(-16, -92, 50, 50),
  sail(38, -105, 28, 22),
  sail(38, -79, 40, 40),
  inked("M62 -88Q92 -70 106 -46L68 -38Q72 -62 62 -88Z", INK.paperSoft),
  inked("M74 -26L114 -43L115 -40L76 -21Z", INK.wood),
  prop(
    { x: -64, y: -50, scale: 0.125 },
    sailor({ coat: INK.seaDeep, isCaptain: true, face: { facing: 0.8 } }),
  ),
  prop(
    { x: 12, y: -30, scale: 0.08 },
    sailor({ coat: INK.red, hat: watchCap(INK.ochre), face: { facing: 0.8, eyes: "smiling" } }),
  ),
  inked("M-90 -31H-44L-39 -20C0 -16 50 -18 86 -29C80 -6 66 10 50 14H-68C-80 2 -88 -14 -90 -31Z", INK.leather),
  stroke("M-85 -17C-30 -8 40 -9 80 -19", INK.brassLight, 2.6),
  ...times(6, (n) => disc(-54 + n * 21, -3.5, 2.6, INK.brassLight, "fine")),
)

/**
 * The order makes the depth. The campuses and the beacon come before the first water, which covers
 * their feet. The ship stands at y 310 with her keel 14 lower, and the water from 318 is laid over
 * her so that she sits in the sea. The paper-coloured wave starts at 357, above the deep water's
 * end at 366, so no gap opens between them, and it carries the calm ground on to 560, past the
 * lower edge.
 */
export const voyageGround = (): Drawing =>
  chartPaper([172, 250]) +
  halo(278, 238, 26) +
  puff(52, 194, 0.8) +
  puff(300, 188, 0.55) +
  farGulls([84, 214], [100, 204], [254, 182]) +
  prop({ x: 26, y: 276, scale: 0.24 }, domedHall()) +
  prop({ x: 58, y: 276, scale: 0.24 }, lakePagoda()) +
  flat("M-10 290V275C20 270 60 271 92 284Z", INK.pine, { class: "thin" }) +
  prop({ x: 316, y: 287, scale: 0.32 }, beacon()) +
  water(284, 350, INK.seaLight) +
  water(300, 350, TINT.shallows, 14) +
  place({ x: 170, y: 310, turn: -2.5 }, SHIP) +
  water(318, 350, INK.sea, 6) +
  ripples(INK.white, [40, 323], [248, 322], [18, 306], [296, 305]) +
  water(331, 366, INK.seaDeep, 20) +
  water(357, 560, INK.paper, 8)

// The stance cards' pictures, 344 by 548: a scene above, pale where the serial stands, and calm paper under the plate.
import { anchor } from "../../motifs/anchor"
import { sailingBoat } from "../../motifs/boat"
import { compassRose } from "../../motifs/compass"
import { lantern } from "../../motifs/lantern"
import { rope } from "../../motifs/rope"
import { disc, drawn, flat, INK, inked, stroke } from "../../pens"
import { type Drawing, group, place, within } from "../../svg"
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
  TINT,
  twinkle,
  watchCap,
  water,
} from "./kit"

/**
 * Only what lies between 7.5 and 250.5 of a scene shows, in the picture's own coordinates; sky and
 * water run on to 260 so that no gap opens at the cut. The rope lies along y = 251 and hides that
 * straight edge, and at a scale of 0.4 its 22 to 838 become 9 to 335, just inside the border. Both
 * therefore have to follow the scene. The faint compass belongs to the lower half, and a scene
 * cannot reach it.
 */
const card = (sky: string, ...scene: Drawing[]): Drawing =>
  chartPaper([172, 400], "#f2e7d0") +
  group({ opacity: 0.14 }, place({ x: 172, y: 400 }, compassRose({ radius: 110 }))) +
  within(rectangle(7.5, 7.5, 329, 243), flat(rectangle(0, 0, 344, 260), sky), ...scene) +
  place({ y: 251, scale: 0.4 }, rope("M22 0H838", 10)) +
  ripples(INK.brass, [110, 524], [158, 526], [206, 524]) +
  ruledBorder(548)

/**
 * Points to the right and hangs on the post by its origin, with 14 units behind it and 72 ahead.
 * The second board is the same one flipped, which works because it bears an arrow and no
 * lettering.
 */
const arrowBoard = (colour: string): Drawing =>
  inked("M-14 -12H58L72 0L58 12H-14Z", colour) + stroke("M10 0H48M42 -5L49 0L42 5", INK.white, 1.8)

/** A signpost on a rock, where the course forks. */
const decision = (): Drawing =>
  card(
    TINT.dawn,
    halo(62, 138, 24, INK.ochre),
    puff(110, 50, 0.9),
    farGulls([250, 70], [272, 84]),
    inked("M236 150L272 104L292 126L312 96L350 150Z", INK.pine),
    water(146, 260, INK.seaLight),
    dotted("M176 224C250 216 240 176 292 160M168 204C150 196 130 196 124 186"),
    inked(rectangle(168, 50, 9, 130), INK.wood),
    place({ x: 172, y: 72, turn: -7 }, arrowBoard(INK.red)),
    place({ x: 172, y: 104, turn: 6, flip: true }, arrowBoard(INK.purple)),
    inked("M136 186C144 164 160 168 168 162C190 160 204 170 212 186Z", INK.furGrey),
    water(216, 260, TINT.shallows, 12),
    prop(
      { x: 96, y: 168, scale: 0.25 },
      sailor({ coat: INK.seaDeep, isCaptain: true, face: { facing: 0.9 } }),
    ),
    place({ x: 96, y: 218, scale: 0.84 }, dinghy()),
    water(238, 260, INK.sea),
  )

/**
 * An oval round the origin, 108 wide and 148 high: the control points stand at 72, but the curve
 * reaches only three quarters of that, 54. Since it is centred, the same outline scaled by 1.13
 * makes the brass frame, about 7 wide at the sides and nearly 10 at the top. It then clips the
 * reflection, and is drawn a last time because the mirror's filling covers the inner half of its
 * line.
 */
const GLASS = "M0 -74C72 -74 72 74 0 74S-72 -74 0 -74Z"

/** A graduate whose mirror shows the wolf without the cap. */
const identity = (): Drawing =>
  card(
    TINT.lilac,
    stroke([40, 84, 128, 172, 216, 260].map((x) => `M${x} 0V230`).join(""), "#d6cbe0", 1.2),
    inked(rectangle(0, 226, 344, 40), INK.wood),
    inked("M212 232L228 200H252L268 232Z", INK.brassDeep),
    place(
      { x: 240, y: 134 },
      place({ scale: 1.13 }, inked(GLASS, INK.brass)),
      within(
        GLASS,
        flat(rectangle(-60, -80, 120, 160), TINT.mist),
        stroke("M-50 -20L-10 -70M-46 -6L4 -68", INK.white, 4),
        prop({ y: 4, scale: 0.3 }, sailor({ coat: INK.sea, face: { facing: -0.7, eyes: "smiling" } })),
      ),
      drawn(GLASS),
    ),
    twinkle(176, 62, 8, INK.ochre),
    twinkle(310, 196, 6, INK.ochre),
    prop(
      { x: 92, y: 146, scale: 0.44 },
      sailor({
        coat: INK.purple,
        face: { facing: 0.9, eyes: "calm" },
        hat:
          inked("M-70 -92H70V-50C30 -64 -30 -64 -70 -50Z", INK.inkSoft) +
          inked("M-130 -100L0 -138L130 -100L0 -70Z", INK.seaDeep) +
          stroke("M0 -104L-104 -92V-46", INK.ochre, 5) +
          inked("M-112 -48H-96L-92 -16H-116Z", INK.ochre),
      }),
    ),
  )

/** Two in one boat, under a knot in the shape of a heart. */
const relationship = (): Drawing =>
  card(
    TINT.rose,
    halo(172, 150, 62, "#f7e6b4"),
    puff(46, 96, 0.8),
    puff(304, 116, 0.7),
    place(
      { x: 172, y: 84, scale: 0.4 },
      rope(
        "M-440 -110C-260 40 -90 50 0 0C90 -50 80 -140 30 -134C10 -132 0 -112 0 -100C0 -112 -10 -132 -30 -134C-80 -140 -90 -50 0 0C90 50 260 50 440 -30",
        9,
      ),
    ),
    water(186, 260, INK.seaLight),
    prop(
      { x: 126, y: 152, turn: 7, scale: 0.3 },
      sailor({ coat: INK.purple, face: { facing: 0.8, eyes: "smiling" } }),
    ),
    prop(
      { x: 218, y: 152, turn: -7, scale: 0.3 },
      sailor({ coat: INK.red, hat: watchCap(INK.ochre), face: { facing: -0.8, eyes: "calm" } }),
    ),
    prop({ x: 172, y: 210, scale: 1.5 }, dinghy()),
    water(236, 260, INK.sea, 12),
  )

/**
 * Takes the upper left corner. At 46 and 126 the two windows keep 12 units from the walls at 34
 * and 160.
 */
const litWindow = (x: number, y: number): Drawing =>
  inked(rectangle(x, y, 22, 24, 2), INK.brassLight) + drawn(`M${x + 11} ${y}v24M${x} ${y + 12}h22`)

/** A lit house on the quay, a wolf and a cub before it. */
const family = (): Drawing =>
  card(
    TINT.dawn,
    halo(268, 150, 26, INK.ochre),
    farGulls([236, 78], [260, 92]),
    water(166, 260, INK.seaLight),
    prop({ x: 300, y: 186, scale: 0.5 }, sailingBoat()),
    stroke("M128 48C118 36 142 32 134 18", INK.furGrey, 3),
    inked(rectangle(120, 52, 16, 34), INK.furGrey),
    inked(rectangle(34, 108, 126, 96), INK.white),
    inked("M18 112C36 104 46 84 52 68H142C148 84 158 104 176 112Z", INK.rust),
    drawn("M66 70L56 110M86 70L82 110M108 70L112 110M128 70L138 110", "fine"),
    litWindow(46, 132),
    litWindow(126, 132),
    inked("M80 204V150C80 128 114 128 114 150V204Z", INK.red),
    disc(107, 172, 2, INK.brassLight, "fine"),
    prop({ x: 24, y: 136, scale: 0.22 }, lantern()),
    inked("M0 202H262V260H0Z", INK.furShade),
    drawn("M0 220H262M0 238H262M40 202V220M110 202V220M74 220V238M150 220V238", "fine"),
    prop({ x: 196, y: 176, scale: 0.31 }, sailor({ coat: INK.pine, face: { facing: 0.6, eyes: "smiling" } })),
    prop(
      { x: 252, y: 212, turn: -6, scale: 0.19 },
      sailor({ coat: INK.ochre, hat: watchCap(INK.red), face: { facing: -0.6 } }),
    ),
  )

/**
 * The origin is the hook on the beam. The load is drawn before the bowl, in the pan's own measure,
 * so the bowl's front covers whatever reaches below its rim at 78. The hooks are set by hand to
 * suit the beam's turn of 7 degrees: 94 units out from the pivot at 172, 78 its ends lie near y =
 * 67 and 90, and the pans hang from 68 and 92. A different tilt needs new heights for both, and
 * the lantern's side is the lower one.
 */
const pan = (...load: Drawing[]): Drawing =>
  drawn("M0 0L-38 78M0 0L38 78") + load.join("") + inked("M-44 78H44C34 100 -34 100 -44 78Z", INK.brass)

/**
 * Takes the middle and the upper edge. A coin is 6 high, so a pile goes up in steps of 6 from 72,
 * where the lowest one rests on the pan's rim at 78. Piles at -12 and 15 are 27 apart, which just
 * clears the width of 26.
 */
const coin = (x: number, y: number): Drawing =>
  flat(rectangle(x - 13, y, 26, 6, 2), INK.ochre, { class: "thin" })

/** Coins weighed against a lantern. */
const values = (): Drawing =>
  card(
    TINT.sage,
    puff(52, 48, 0.8),
    water(196, 260, INK.seaLight),
    inked(rectangle(0, 226, 344, 40), INK.wood),
    drawn("M0 238H344", "fine"),
    inked("M168 60H176L179 208H165Z", INK.brass),
    inked("M132 228C136 210 156 212 160 202H184C188 212 208 210 212 228Z", INK.brassDeep),
    place({ x: 172, y: 78, turn: 7 }, inked("M-98 -2Q0 -12 98 -2V3H-98Z", INK.brass)),
    disc(172, 74, 17, INK.seaDeep, "ink"),
    prop({ x: 172, y: 73, scale: 0.66 }, anchor(INK.brassLight)),
    place({ x: 78, y: 68 }, pan(...[72, 66, 60, 54].map((y) => coin(-12, y)), coin(15, 72), coin(14, 66))),
    halo(266, 148, 20),
    place({ x: 266, y: 92 }, pan(prop({ y: 56, scale: 0.42 }, lantern()))),
  )

/**
 * Stands on the origin, 46 high with its lamp. The white band narrows with the cone and stays just
 * within it, and the float comes last to cover the cone's foot. Around the island the scale grows
 * with y, from 0.6 at 178 to 0.9 at 234, so the nearer ones look larger while prop keeps their
 * lines alike. Each sits 2 units below a point of the rope, whose path is written at 0.4: 340, 580
 * there is 136, 232 here, under the buoy at 136, 234. Move one and the other has to follow.
 */
const buoy = (x: number, y: number, scale: number): Drawing =>
  prop(
    { x, y, scale },
    inked("M-14 0L-6 -36H6L14 0Z", INK.red),
    inked("M-11 -12L-8.6 -24H8.6L11 -12Z", INK.white),
    disc(0, -41, 5, INK.brassLight, "thin"),
    inked(rectangle(-18, -2, 36, 8, 4), INK.inkSoft),
  )

/** An island of one's own, inside a chain of buoys. */
const boundary = (): Drawing =>
  card(
    TINT.mist,
    flat("M104 62L344 70V130Z", INK.brassLight, { opacity: 0.55 }),
    puff(200, 46, 0.8),
    farGulls([44, 52], [30, 70]),
    water(140, 260, INK.seaLight),
    prop({ x: 296, y: 164, scale: 0.58, flip: true }, sailingBoat(INK.red)),
    prop({ x: 104, y: 160, scale: 0.82 }, beacon()),
    prop(
      { x: 164, y: 132, scale: 0.22 },
      sailor({ coat: INK.seaDeep, hat: watchCap(INK.sea), face: { facing: 0.8, eyes: "calm" } }),
    ),
    inked("M36 196C50 166 90 160 124 168S200 168 222 196C170 206 90 206 36 196Z", INK.pine),
    water(212, 260, TINT.shallows, 12),
    place({ scale: 0.4 }, rope("M0 520Q50 580 110 560Q220 620 340 580Q460 610 560 545Q640 520 630 440", 7)),
    buoy(252, 178, 0.6),
    buoy(226, 220, 0.8),
    buoy(136, 234, 0.9),
    buoy(44, 226, 0.85),
    ripples(INK.white, [280, 196], [286, 234]),
  )

/**
 * Holds the functions, not their drawings; the list of grounds calls each of them. The keys become
 * part of the file names, decision giving stance-art-decision.jpg, so renaming a scene here also
 * renames its picture.
 */
export const STANCE_PICTURES = { decision, identity, relationship, family, values, boundary }

/*
 * Draws a set of wolf portraits, each in the dress and with the tools of its role. They share
 * head, coat and arm from the wolf motif; the table here adds what sets one apart, and drawWolf
 * stacks the parts and moves each from its own measure into the picture. Small helpers supply the
 * pieces of clothing that are drawn round the neck or the head. The parts in the table are ready
 * strings made as the module loads, while the stacking happens anew whenever drawWolves is called.
 */
import { starPoints } from "../motifs/compass"
import { lantern } from "../motifs/lantern"
import { rope } from "../motifs/rope"
import { BAND, hatShade, peakedCap, type WolfFace, wolfArm, wolfBust, wolfHead } from "../motifs/wolf"
import { disc, distant, drawn, flat, INK, inked } from "../pens"
import { type Drawing, group, mirrored, place, polygon, symmetrical } from "../svg"

/**
 * Only face and bust are required; drawWolf takes an upright head and empty drawings for the rest.
 * The parts use three measures, which have to be kept apart when a shape moves from one field to
 * another. In the picture's measure, 200 is the middle. In the bust's, 0,0 lands at 200,300, so y
 * 100 is already the lower edge, and shapes such as the apron run on to 130 to be cut off there.
 * In the head's, 0,0 lands at 200,186 and lengths shrink to 0.94.
 */
type Wolf = {
  face: WolfFace
  /** How far the head leans, in degrees. */
  lean?: number
  /** Behind the wolf, in the picture's own measure of 400 by 400. */
  behind?: Drawing
  /** Coat and collar, round the hollow of the neck. */
  bust: Drawing
  /** Behind the head, in its measure. */
  behindHead?: Drawing
  /** Over the head, in its measure. */
  hat?: Drawing
  /** Tools and paws, in the picture's own measure. */
  before?: Drawing
}

/**
 * Four points, with the notches at 0.36 of the radius, so a star of radius 14 has its notches
 * about 5 from the centre. The coordinates count in the measure of whatever group the star is put
 * in: the same helper serves the sky behind the observer, the chest and the hat.
 */
const star = (x: number, y: number, radius: number) =>
  place({ x, y }, flat(polygon(starPoints(4, radius, radius * 0.36)), INK.ochre, { class: "thin" }))

/**
 * The half on the side of positive x, in the measure of the bust. It starts beside the neck at
 * 46,-22, goes out to 88,4, and comes back to the centre line, where its edge runs from y 96 up to
 * 62. That edge has to stay on x 0, or the two mirrored halves would overlap or leave a gap down
 * the chest.
 */
const LAPEL = "M46 -22C62 -14 76 -6 88 4L68 54L0 96L0 62C22 42 40 14 46 -22Z"
/**
 * Each half is inked before it is mirrored, so the outline also shows as a seam down the middle.
 * With each of the four wolves that wear lapels, the fill is also the second colour given to
 * wolfArm, so both have to change together.
 */
const lapels = (fill: string) => mirrored(inked(LAPEL, fill))
/**
 * A column of buttons at a single x, one for each y, counted from the hollow of the neck. The
 * watchkeeper's pair side by side therefore needs two calls, with x -44 and 44, while the
 * cartographer's 16, 84, 112 puts two below each other, beside the front seam at x 0. Without a y
 * the result is an empty string.
 */
const buttons = (x: number, ...ys: number[]) => ys.map((y) => disc(x, y, 6, INK.brass, "thin")).join("")
/**
 * Only the right half is written down, and symmetrical adds its reflection. The first pair is the
 * starting point; after it, a list of six numbers is a curve with two control points and its end,
 * and a list of two is a straight line to that point. Each such outline in this code starts and
 * ends on x 0, where the halves meet. Here the upper edge rises from 0,2 to the side of the neck
 * at 66,-24, and the lower edge returns to 0,42.
 */
const scarf = (fill: string) =>
  inked(
    symmetrical([0, 2], [30, 0, 56, -10, 66, -24], [84, -16, 86, 6, 76, 18], [50, 38, 20, 42, 0, 42]),
    fill,
  )

/**
 * The brim only, as a bare outline without fill, in the head's measure. It goes from the front at
 * 0,-116 out to the tip at 128,-56 and back along the lower edge to 0,-42. The crown is inked
 * before it: its lower end at -64 disappears behind the brim, and its top at -128 stands 12 above
 * the brim's middle.
 */
const TRICORN = symmetrical([0, -116], [34, -92, 78, -112, 128, -56], [80, -44, 40, -42, 0, -42])

/**
 * Paints the shade first and the hat's pieces over it in the given order, so the shade falls on
 * the head and not on the hat. The rim is the outline that the shade is made from. BAND suits most
 * hats; the salvager's cap passes an outline of its own, and the glasses are painted before the
 * shade, so it falls on them too. The radio officer, who wears headphones, goes without.
 */
const withShade = (rim: string, ...hat: Drawing[]) => group({}, hatShade(rim), ...hat)

/**
 * The keys are the ids that drawWolves hands out. In each entry wolfBust and wolfArm get the same
 * first colour, so that sleeve and coat match. A tool comes before the arm in the same group,
 * which lets the paw close over it; the deck officer's sleeve stripes come after the arm for the
 * opposite reason. The headphones' band is one path stroked twice, 24 wide and then 13 in brass,
 * which leaves a rim of 5.5 on both sides. The watchkeeper's halo is placed separately from the
 * lantern, so the two have to move together.
 */
const WOLVES: Record<string, Wolf> = {
  "icebreaker-navigator": {
    face: { facing: 0.8, eyes: "open" },
    lean: -3,
    behind:
      flat("M0 322L52 270L92 306L140 250L206 322L262 270L318 318L360 290L400 320V400H0Z", INK.white) +
      flat("M52 270L60 300L92 306ZM140 250L150 290L206 322ZM262 270L270 300L318 318Z", INK.seaLight, {
        opacity: 0.6,
      }),
    bust: wolfBust(
      INK.sea,
      inked(
        symmetrical(
          [0, 40],
          [24, 30, 44, 4, 50, -26],
          [80, -38, 116, -22, 122, 6],
          [112, 14, 118, 26, 104, 34],
          [98, 50, 80, 46, 74, 62],
          [54, 62, 40, 76, 24, 74],
          [16, 84, 8, 80, 0, 84],
        ),
        INK.furShade,
      ),
      drawn("M0 84V130"),
      mirrored(drawn("M78 8L88 14M66 34L74 42M40 54L46 64", "fine")),
    ),
    hat: withShade(
      BAND,
      inked(
        symmetrical([0, -84], [40, -84, 72, -76, 88, -58], [90, -36], [62, -56, 30, -60, 0, -60]),
        INK.leather,
      ),
      mirrored(
        inked("M4 -62C4 -94 72 -94 76 -66C78 -40 52 -36 40 -36C20 -36 4 -42 4 -62Z", INK.brass),
        inked("M15 -63C15 -82 62 -82 64 -64C64 -48 50 -46 40 -46C26 -46 15 -50 15 -63Z", INK.seaLight, {
          class: "thin",
        }),
        drawn("M30 -56L42 -72M44 -54L54 -68", "fine", { style: `stroke:${INK.white};stroke-width:4` }),
      ),
    ),
    before: place(
      { x: 322, y: 318, turn: 8 },
      inked("M-6 -150H6V90H-6Z", INK.wood),
      inked("M-54 -132C-30 -160 14 -166 46 -152L42 -136C16 -142 -20 -142 -54 -132Z", INK.seaLight),
      wolfArm(INK.sea, INK.furShade),
    ),
  },
  "constellation-observer": {
    face: { facing: -0.7, eyes: "calm" },
    lean: 4,
    behind:
      drawn("M36 150L62 78L150 30L236 26L330 66L366 140", "thin", { style: `stroke:${INK.brass}` }) +
      star(36, 150, 14) +
      star(62, 78, 11) +
      disc(150, 30, 6, INK.brass) +
      disc(236, 26, 6, INK.brass) +
      star(330, 66, 16) +
      star(366, 140, 11),
    bust: wolfBust(INK.seaDeep, lapels(INK.purple), star(0, 88, 15)),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -128], [40, -128, 60, -110, 62, -70], [0, -64]), INK.seaDeep),
      inked(TRICORN, INK.purple),
      drawn("M-112 -56C-70 -100 -30 -84 0 -106C30 -84 70 -100 112 -56", "thin", {
        style: `stroke:${INK.ochre}`,
      }),
      star(0, -68, 16),
    ),
    before: place(
      { x: 88, y: 324, turn: -20 },
      inked("M-15 -120H15L18 -34H-18Z", INK.brass),
      inked("M-20 -34H20L24 60H-24Z", INK.leather),
      inked("M-20 -128H20V-110H-20Z", INK.brassLight),
      inked("M-23 -42H23V-26H-23Z", INK.brassLight),
      wolfArm(INK.seaDeep, INK.purple),
    ),
  },
  "deck-action-officer": {
    face: { facing: 0.5, eyes: "open" },
    lean: 3,
    bust: wolfBust(
      INK.white,
      drawn(
        "M-132 46C-60 62 60 62 132 46M-146 74C-60 92 60 92 146 74M-150 104C-60 120 60 120 150 104",
        "ink",
        { style: `stroke:${INK.seaDeep};stroke-width:11` },
      ),
      rope("M-96 10C-50 50 30 100 110 130"),
      rope("M-112 22C-66 66 0 110 70 140"),
      scarf(INK.red),
    ),
    hat: withShade(
      BAND,
      inked(
        "M80 -40C104 -56 126 -52 130 -42C114 -36 102 -32 90 -34C108 -26 118 -10 114 2C100 -4 88 -18 80 -34Z",
        INK.red,
      ),
      inked(symmetrical([0, -98], [50, -98, 80, -74, 90, -30], [60, -48, 30, -52, 0, -52]), INK.red),
      [-50, -17, 17, 50].map((x) => disc(x, -76 + Math.abs(x) * 0.22, 5, INK.white)).join(""),
    ),
    before: place(
      { x: 324, y: 296, turn: 12 },
      wolfArm(INK.white, INK.seaDeep),
      drawn("M-24 58H24M-27 84H27M-30 110H30", "ink", {
        style: `stroke:${INK.seaDeep};stroke-width:11;stroke-linecap:butt`,
      }),
    ),
  },
  "coffee-liaison": {
    face: { facing: -0.6, eyes: "smiling" },
    lean: -4,
    bust: wolfBust(
      INK.rust,
      mirrored(inked("M46 -20L74 -6L44 40L18 34C36 20 46 0 46 -20Z", INK.white)),
      inked(symmetrical([0, 66], [50, 66], [62, 130], [0, 130]), INK.pine),
      drawn("M-50 66L-76 2M50 66L76 2", "ink"),
    ),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -116], [60, -118, 106, -96, 102, -62], [84, -46, 40, -48, 0, -48]), INK.leather),
      drawn("M0 -114V-50M-8 -114C-44 -104 -60 -80 -62 -50M8 -114C44 -104 60 -80 62 -50"),
      inked("M-78 -52C-40 -68 40 -68 78 -52C62 -30 -62 -30 -78 -52Z", INK.wood),
      disc(0, -116, 7, INK.wood, "thin"),
    ),
    before: group(
      {},
      drawn("M54 234C42 218 66 210 54 192M78 234C66 218 90 210 78 192", "ink", {
        style: `stroke:${INK.brass}`,
      }),
      place(
        { x: 80, y: 334 },
        inked("M-34 -70C-64 -76 -64 -28 -28 -28L-30 -40C-48 -40 -48 -60 -34 -58Z", INK.white),
        inked("M-38 -86H38L28 -10H-28Z", INK.white),
        flat("M-34 -62H34L31 -42H-31Z", INK.red),
        wolfArm(INK.rust, INK.white),
      ),
    ),
  },
  "academic-salvager": {
    face: { facing: 0.4, eyes: "open" },
    bust: wolfBust(INK.purple, lapels(INK.brassLight), buttons(0, 112)),
    hat: group(
      {},
      mirrored(drawn("M72 -8L98 -14", "ink", { style: `stroke:${INK.brassDeep}` })),
      place({ x: 3 }, mirrored(disc(43, -4, 28, "none", "ink")), drawn("M-16 -6C-8 -14 8 -14 16 -6", "ink")),
      withShade(
        symmetrical([0, -60], [90, -60], [84, -44], [40, -60, 20, -60, 0, -60]),
        inked(symmetrical([0, -92], [60, -92], [76, -44], [40, -58, 20, -60, 0, -60]), INK.inkSoft),
        inked("M0 -150L122 -108L0 -70L-122 -108Z", INK.seaDeep),
        drawn("M0 -110C40 -108 74 -104 96 -98V-56", "thin", { style: `stroke:${INK.ochre}` }),
        inked("M89 -58H103L108 -20H84Z", INK.ochre, { class: "thin" }),
      ),
    ),
    before: place(
      { x: 88, y: 322, turn: -8 },
      inked("M-52 -76H34V46H-52Z", INK.red),
      inked("M34 -76L44 -68V54L34 46Z", INK.white, { class: "thin" }),
      drawn("M-38 -58H18M-38 -46H4", "thin", { style: `stroke:${INK.brassLight}` }),
      wolfArm(INK.purple, INK.brassLight),
    ),
  },
  "night-watchkeeper": {
    face: { facing: 0.7, eyes: "calm" },
    lean: -3,
    behind: disc(326, 214, 84, INK.brassLight) + disc(326, 214, 60, INK.white),
    bust: wolfBust(INK.seaDeep, lapels(INK.sea), buttons(-44, 92), buttons(44, 92)),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -122], [40, -122, 62, -104, 66, -66], [0, -66]), INK.seaDeep),
      drawn("M-22 -118C-30 -104 -32 -90 -32 -72M0 -120V-72M22 -118C30 -104 32 -90 32 -72", "thin"),
      inked(BAND, INK.sea),
      drawn("M-62 -64V-44M-32 -72V-52M0 -74V-54M32 -72V-52M62 -64V-44"),
    ),
    before: place(
      { x: 324, y: 328 },
      place({ y: -98 }, lantern(), drawn("M0 52V80", "ink")),
      wolfArm(INK.seaDeep, INK.sea),
    ),
  },
  "radio-communications-officer": {
    face: { facing: -0.5, eyes: "open" },
    lean: 3,
    behind: drawn("M46 104C56 94 70 94 80 104M30 84C48 66 78 66 96 84M14 64C40 38 86 38 112 64", "ink", {
      style: `stroke:${INK.sea}`,
    }),
    bust: wolfBust(
      INK.sea,
      inked(symmetrical([0, 40], [26, 30, 44, 0, 50, -26], [72, -16], [68, 30, 40, 62, 0, 68]), INK.seaLight),
    ),
    hat: group(
      {},
      drawn("M-94 -30C-86 -118 86 -118 94 -30", "ink", { style: "stroke-width:24" }),
      drawn("M-94 -30C-86 -118 86 -118 94 -30", "ink", { style: `stroke-width:13;stroke:${INK.brass}` }),
      mirrored(
        inked("M84 -52C112 -62 126 -40 124 -14C122 12 106 20 90 12C82 -6 80 -34 84 -52Z", INK.red),
        drawn("M104 -36C110 -26 110 -8 104 0"),
      ),
      drawn("M-108 8C-104 44 -84 66 -54 74", "ink", { style: "stroke-width:13" }),
      drawn("M-108 8C-104 44 -84 66 -54 74", "ink", { style: `stroke-width:4;stroke:${INK.brass}` }),
      inked("M-62 64C-50 58 -36 64 -36 74C-36 84 -52 88 -62 84Z", INK.red),
    ),
    before: place({ x: 322, y: 200, turn: -16 }, wolfArm(INK.sea, INK.seaLight)),
  },
  "route-cartographer": {
    face: { facing: -0.6, eyes: "calm" },
    lean: -4,
    behind:
      drawn("M16 50C66 24 96 90 46 130C22 152 26 184 44 206", "ink", {
        style: `stroke:${INK.brass};stroke-dasharray:1 16`,
      }) + drawn("M38 210L58 230M58 210L38 230", "ink", { style: `stroke:${INK.red}` }),
    bust: wolfBust(
      INK.wood,
      mirrored(inked("M46 -20L78 -4L46 46L18 34C36 20 46 0 46 -20Z", INK.white)),
      drawn("M0 56V130"),
      buttons(16, 84, 112),
    ),
    hat: withShade(
      BAND,
      inked(
        "M-84 -44C-110 -60 -104 -96 -60 -112C0 -132 92 -128 116 -88C124 -66 100 -50 84 -44C50 -58 -40 -60 -84 -44Z",
        INK.red,
      ),
      inked("M-86 -38C-60 -58 60 -58 86 -38L88 -52C60 -72 -60 -72 -88 -52Z", INK.inkSoft),
      drawn("M12 -124C12 -132 16 -138 22 -142", "ink"),
      place(
        { x: -96, y: -44, turn: -118 },
        inked("M-34 -5H30L44 0L30 5H-34Z", INK.ochre, { class: "thin" }),
        inked("M-34 -5H-24V5H-34Z", INK.rust, { class: "thin" }),
      ),
    ),
    before: group(
      {},
      place(
        { x: 322, y: 318, turn: 10 },
        inked("M-2 -112L-34 -12H-24L0 -84L24 -12H34L2 -112Z", INK.brassLight),
        disc(1, -112, 11, INK.brass, "ink"),
        wolfArm(INK.wood, INK.white),
      ),
      place(
        { x: 74, y: 374, turn: -16 },
        inked("M-90 -20H92V22H-90Z", INK.paper),
        inked("M92 -20C104 -20 104 22 92 22C82 22 82 -20 92 -20Z", INK.paperDeep),
        flat("M-10 -20H10V22H-10Z", INK.red, { class: "thin" }),
      ),
    ),
  },
  "dawn-photographer": {
    face: { facing: 0.4, eyes: "winking" },
    lean: 4,
    behind:
      disc(86, 112, 54, INK.ochre) +
      drawn("M0 150H40M16 176H70M110 176H150", "ink", { style: `stroke:${INK.rust};opacity:.5` }),
    bust: wolfBust(
      INK.pine,
      mirrored(inked("M46 -20L78 -4L46 46L18 34C36 20 46 0 46 -20Z", INK.brassLight)),
      drawn("M-64 -6C-70 30 -66 40 -56 60M64 -6C70 30 66 40 56 60", "ink", {
        style: `stroke:${INK.leather};stroke-width:9`,
      }),
    ),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -120], [44, -120, 64, -112, 70, -64], [0, -64]), INK.rust),
      inked(symmetrical([0, -84], [69, -84], [72, -62], [0, -62]), INK.white),
      inked(symmetrical([0, -66], [54, -66, 84, -58, 108, -26], [80, -34, 40, -42, 0, -42]), INK.rust),
      drawn("M-88 -42C-50 -56 50 -56 88 -42", "fine"),
    ),
    before: place(
      { x: 200, y: 358 },
      inked("M-26 -46L-18 -58H18L26 -46Z", INK.inkSoft),
      inked("M-72 -46H72V50H-72Z", INK.inkSoft),
      flat("M-69 -30H69V-16H-69Z", INK.brass),
      disc(0, 4, 36, INK.furShade, "ink"),
      disc(0, 4, 24, INK.seaDeep, "ink"),
      disc(-8, -5, 7, INK.seaLight),
      disc(54, -38, 5, INK.red),
      place({ x: -80, y: 14, turn: 38, scale: 0.9 }, wolfArm(INK.pine, INK.brassLight)),
      place({ x: 80, y: 14, turn: -38, scale: 0.9 }, wolfArm(INK.pine, INK.brassLight)),
    ),
  },
  "storm-forecaster": {
    face: { facing: -0.6, eyes: "open" },
    lean: -2,
    behind:
      inked("M20 96C8 96 4 74 24 70C24 44 66 38 74 62C96 54 110 84 88 96Z", INK.white, { class: "thin" }) +
      drawn("M36 112L28 132M58 112L50 132M80 112L72 132", "ink", { style: `stroke:${INK.sea}` }),
    bust: wolfBust(
      INK.ochre,
      mirrored(inked("M46 -22L84 -6L62 50L0 74V56C24 36 42 8 46 -22Z", INK.brassLight)),
      drawn("M0 74V130"),
    ),
    behindHead: inked(
      symmetrical([0, -80], [90, -80, 118, -40, 150, 40], [120, 66, 60, 70, 0, 70]),
      INK.brass,
    ),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -130], [54, -130, 86, -104, 92, -50], [0, -50]), INK.ochre),
      drawn("M0 -128V-76M-34 -122C-50 -104 -56 -88 -58 -66M34 -122C50 -104 56 -88 58 -66"),
      inked(symmetrical([0, -84], [52, -84, 92, -74, 108, -44], [74, -36, 40, -40, 0, -40]), INK.ochre),
      drawn("M-84 -52C-50 -64 50 -64 84 -52", "fine"),
    ),
    before: place(
      { x: 318, y: 316, turn: 8 },
      disc(0, -58, 50, INK.brass, "ink"),
      disc(0, -58, 37, INK.white, "ink"),
      drawn("M-26 -58H-20M26 -58H20M0 -84V-78M-18 -76L-14 -72M18 -76L14 -72"),
      drawn("M0 -58L16 -74", "ink", { style: `stroke:${INK.red}` }),
      disc(0, -58, 4.5, INK.line),
      wolfArm(INK.ochre, INK.brassLight),
    ),
  },
  "harbor-quartermaster": {
    face: { facing: 0.5, eyes: "open" },
    lean: 2,
    bust: wolfBust(INK.pineDeep, lapels(INK.pine)),
    hat: withShade(BAND, peakedCap(INK.pineDeep)),
    before: group(
      {},
      disc(144, 330, 24, INK.rust, "ink"),
      disc(186, 322, 25, INK.ochre, "ink"),
      inked("M214 340C206 300 240 286 258 300C278 292 284 320 272 344Z", INK.wood),
      drawn("M232 306L226 318M250 306L244 320"),
      inked("M92 336H308V410H92Z", INK.brassLight),
      drawn("M92 366H308M116 350V352M116 382V384M284 350V352M284 382V384", "ink"),
      place({ x: 86, y: 344, turn: 20 }, wolfArm(INK.pineDeep, INK.pine)),
      place({ x: 314, y: 344, turn: -20 }, wolfArm(INK.pineDeep, INK.pine)),
    ),
  },
  "deck-musician": {
    face: { facing: -0.4, eyes: "smiling" },
    lean: 5,
    behind:
      drawn("M52 128V78L88 68V116", "ink") +
      flat(
        "M52 128C52 140 30 142 30 130C30 120 44 116 52 122ZM88 116C88 128 66 130 66 118C66 108 80 104 88 110Z",
        INK.line,
      ),
    bust: wolfBust(
      INK.white,
      mirrored(inked("M84 4L112 14L100 130H20L44 50Z", INK.purple)),
      mirrored(inked("M4 40L34 24V62L4 50Z", INK.red)),
      disc(0, 45, 8, INK.red, "ink"),
    ),
    hat: withShade(
      BAND,
      inked(symmetrical([0, -124], [64, -122], [70, -66], [0, -60]), INK.brassLight),
      inked(symmetrical([0, -92], [67, -92], [70, -64], [0, -58]), INK.purple),
      inked(
        symmetrical([0, -68], [60, -68, 110, -62, 112, -52], [100, -40, 50, -42, 0, -42]),
        INK.brassLight,
      ),
    ),
    before: place(
      { x: 200, y: 356, turn: -4 },
      inked(
        "M-62 -30L-50 -38L-38 -30L-26 -38L-13 -30L0 -38L13 -30L26 -38L38 -30L50 -38L62 -30V60H-62Z",
        INK.red,
      ),
      drawn("M-50 -34V50M-26 -34V50M0 -34V50M26 -34V50M50 -34V50"),
      mirrored(inked("M62 -44H90V56H62Z", INK.wood), disc(76, -26, 4, INK.brassLight, "thin")),
      place({ x: -98, y: 6, turn: 36, scale: 0.9 }, wolfArm(INK.white, INK.purple)),
      place({ x: 98, y: 6, turn: -36, scale: 0.9 }, wolfArm(INK.white, INK.purple)),
    ),
  },
}

/**
 * The defaults let an entry leave out what it does not need: an empty string adds nothing to the
 * drawing, and a lean of 0 keeps the head upright. Nothing is stored between calls, so a wolf
 * depends on its own entry alone.
 */
function drawWolf({
  face,
  lean = 0,
  behind = "",
  bust,
  behindHead = "",
  hat = "",
  before = "",
}: Wolf): Drawing {
  // The order is the depth. The head covers the top of the collar, and tools and paws come last,
  // in front of the coat. Hat, head and whatever is behind the head share one group, so they lean
  // and shrink together round 200,186, while the bust stays upright. A hat's point at 0,-100 lands
  // at 200,92 when the head is upright; with a lean of 4 degrees it shifts about 6.6 sideways.
  // Only the scenery passes through distant, so a shape that belongs to the wolf itself should not
  // go into behind.
  return group(
    {},
    distant(behind),
    place({ x: 200, y: 300 }, bust),
    place({ x: 200, y: 186, turn: lean, scale: 0.94 }, behindHead, wolfHead(face), hat),
    before,
  )
}

/**
 * Gives pairs of id and finished drawing in the order of the table, since keys that are not whole
 * numbers keep the order they were written in. Each call makes a new list. File name, size and
 * pens are left to the caller.
 */
export const drawWolves = (): [id: string, drawing: Drawing][] =>
  Object.entries(WOLVES).map(([id, wolf]) => [id, drawWolf(wolf)])

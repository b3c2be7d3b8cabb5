/*
 * Holds the captain's wardrobe as data: for a role, three colours and two finished drawings, put
 * together once when the module loads. `captain` looks up the entry, fills sleeves and legs with
 * the colours, lays the trim on the coat and sets the hat on the head unless the pose brings its
 * own. The small helpers give the parts that several trims share. Inside a trim or hat, the order
 * of the pieces is the order of painting, so what lies underneath has to come first.
 */
import { disc, drawn, flat, INK, inked } from "../pens"
import { type Drawing, mirrored, place, symmetrical } from "../svg"
import { anchor } from "./anchor"
import { sparkle } from "./sky"
import { BAND, hatShade, peakedCap } from "./wolf"

/**
 * The trim is placed with the coat at the neck, 330 above the soles, so its y = 220 is 110 above
 * them. It is not clipped to the coat, so a wide piece such as the messenger's bag may stick out
 * past the edge. The arms are painted later and can cover it. The hat shares the head's placing
 * and leans with it.
 */
type Outfit = {
  /**
   * Fills the sleeves as well as the body of the coat.
   */
  coat: string
  /**
   * The band at the wrist, painted over the sleeve and under the paw.
   */
  cuffs: string
  /**
   * Fills both legs; the boots are leather whatever the role.
   */
  trousers: string
  /** Over the coat, round the hollow of the neck; the hem is at y = 220. */
  trim: Drawing
  /** In the head's measure. */
  hat: Drawing
}

/**
 * Passed as the attributes of small parts, which would look heavy in the pen used for the large
 * outlines.
 */
const thin = { class: "thin" }
/**
 * Just the right half is written out and mirrored. The halves meet on the middle line from y = 64
 * down to 104, which leaves a V open above, so a shirt that should show in it has to be drawn
 * before the lapels.
 */
const lapels = (fill: string) => mirrored(inked("M44 -16L78 6L60 56L0 104V64C22 44 38 14 44 -16Z", fill))
/**
 * One column at x, with a button at each height in `ys`. Inside `mirrored` it becomes two columns:
 * x = 36 with heights 112 and 190 gives four buttons.
 */
const buttons = (x: number, ...ys: number[]) => ys.map((y) => disc(x, y, 7, INK.brassLight, "thin")).join("")
/**
 * The strap runs from y = 140 to 164 and the buckle stands 4 over it on both sides, from 136 to
 * 168. Buttons in the same trim should stay clear of that span, as the deck commander's do: with a
 * radius of 7 they end at 119 and begin again at 183.
 */
const belt = (fill: string) =>
  inked("M-88 140H88L90 164H-90Z", fill) + inked("M-16 136H16V168H-16Z", INK.brassLight)
/**
 * The hanging end comes first, so that the wrap round the neck, which reaches down to y = 56,
 * hides its top. It hangs on the right, between x = 22 and 74, which is why the night watch has
 * its buttons at x = -34. Put it last in a trim, so that it also covers straps and seams at the
 * neck.
 */
const muffler = (fill: string) =>
  inked("M22 40L62 34L74 130L34 136Z", fill) +
  inked(
    symmetrical([0, 10], [30, 8, 56, -6, 66, -20], [86, -12, 88, 14, 76, 28], [50, 52, 20, 56, 0, 56]),
    fill,
  )

/** What the captain wears in each of the eight roles. */
export const OUTFITS = {
  "dinner-intel": {
    coat: INK.red,
    cuffs: INK.white,
    trousers: INK.inkSoft,
    trim:
      inked("M-44 -10H44L0 130Z", INK.white) +
      lapels(INK.inkSoft) +
      mirrored(inked("M0 46L32 30V64Z", INK.ochre, thin)) +
      disc(0, 47, 7, INK.ochre, "thin") +
      buttons(0, 140, 176),
    hat:
      hatShade(BAND) +
      inked("M-62 -66L-52 -132C-30 -146 -14 -128 0 -128C14 -128 30 -146 52 -132L62 -66Z", INK.leather) +
      inked("M-59 -90H59L62 -64H-62Z", INK.red) +
      inked("M-116 -62C-60 -78 60 -78 116 -62C80 -34 -80 -34 -116 -62Z", INK.leather),
  },
  "voyage-strategist": {
    coat: INK.seaDeep,
    cuffs: INK.brassLight,
    trousers: INK.paperDeep,
    trim:
      lapels(INK.red) + belt(INK.leather) + mirrored(inked("M58 -6L106 12L102 34L56 14Z", INK.brassLight)),
    hat:
      hatShade(BAND) +
      inked("M30 -104C50 -160 100 -176 132 -166C122 -130 84 -104 44 -92Z", INK.red) +
      inked(symmetrical([0, -132], [50, -132, 70, -92, 132, -56], [80, -42, 40, -44, 0, -44]), INK.seaDeep) +
      drawn("M-108 -58C-60 -88 -44 -120 0 -120C44 -120 60 -88 108 -58", "ink", {
        style: `stroke:${INK.brassLight}`,
      }) +
      place({ y: -80 }, sparkle(20, INK.brassLight)),
  },
  "academic-diver": {
    coat: INK.purple,
    cuffs: INK.brass,
    trousers: INK.seaDeep,
    trim:
      inked(symmetrical([0, 16], [40, 10, 60, -6, 66, -14], [92, 6], [80, 56, 40, 78, 0, 78]), INK.brass) +
      mirrored(disc(62, 26, 6, INK.brassLight, "thin"), disc(26, 58, 6, INK.brassLight, "thin")) +
      belt(INK.leather),
    hat:
      hatShade(BAND) +
      inked(symmetrical([0, -92], [60, -92], [76, -44], [40, -58, 20, -60, 0, -60]), INK.inkSoft) +
      inked("M0 -146L118 -106L0 -70L-118 -106Z", INK.seaDeep) +
      drawn("M0 -108C40 -106 74 -102 94 -98V-56", "ink", { style: `stroke:${INK.ochre}` }) +
      inked("M87 -58H101L106 -22H82Z", INK.ochre, thin) +
      place({ x: 3 }, mirrored(disc(43, -4, 28, "none", "ink")), drawn("M-16 -6C-8 -14 8 -14 16 -6", "ink")),
  },
  "emotional-medic": {
    coat: INK.white,
    cuffs: INK.pine,
    trousers: INK.pine,
    trim:
      inked("M-44 -10H44L0 110Z", INK.pine) +
      lapels(INK.seaLight) +
      drawn("M0 104V218M-72 160H-32V194H-72ZM32 160H72V194H32Z") +
      drawn("M-52 0C-70 70 -50 104 -38 112", "ink") +
      disc(-36, 120, 13, INK.brassLight, "thin"),
    hat:
      hatShade(BAND) +
      inked(
        symmetrical([0, -124], [30, -124, 58, -118, 72, -108], [80, -48], [50, -58, 30, -60, 0, -60]),
        INK.white,
      ) +
      flat("M0 -70C-36 -92 -16 -116 0 -100C16 -116 36 -92 0 -70Z", INK.red, thin),
  },
  "bottle-messenger": {
    coat: INK.pine,
    cuffs: INK.ochre,
    trousers: INK.pineDeep,
    trim:
      inked("M50 -4L76 8L-58 170L-80 154Z", INK.wood) +
      inked("M-112 140H-22V212H-112Z", INK.wood) +
      inked("M-112 140H-22L-67 182Z", INK.leather) +
      disc(-67, 178, 8, INK.red, "thin") +
      muffler(INK.ochre),
    // Not green like the coat: in Chinese, a green hat is what a deceived husband wears.
    hat:
      hatShade(BAND) +
      inked(symmetrical([0, -122], [40, -122, 70, -116, 80, -106], [84, -54], [0, -58]), INK.red) +
      inked("M-82 -76C-40 -86 40 -86 82 -76L84 -54H-84Z", INK.ochre) +
      inked("M-86 -52C-40 -66 40 -66 86 -52C66 -28 -66 -28 -86 -52Z", INK.inkSoft) +
      inked("M-18 -114H18V-90H-18ZM-18 -114L0 -100L18 -114", INK.white, thin),
  },
  "night-watch": {
    coat: INK.sea,
    cuffs: INK.furShade,
    trousers: INK.seaDeep,
    trim: drawn("M0 56V218") + buttons(-34, 104, 144, 184) + muffler(INK.rust),
    hat:
      hatShade(BAND) +
      disc(0, -134, 19, INK.white, "ink") +
      inked(symmetrical([0, -122], [40, -122, 62, -104, 66, -66], [0, -66]), INK.rust) +
      drawn("M-22 -118C-30 -104 -32 -90 -32 -72M0 -120V-72M22 -118C30 -104 32 -90 32 -72") +
      inked(BAND, INK.ochre) +
      drawn("M-62 -64V-44M-32 -72V-52M0 -74V-54M32 -72V-52M62 -64V-44"),
  },
  "aesthetic-curator": {
    coat: INK.ochre,
    cuffs: INK.white,
    trousers: INK.leather,
    trim:
      inked("M-44 -10H44L30 218H-30Z", INK.white) +
      drawn("M-34 90H34M-32 120H32M-30 150H30M-29 180H29", "ink", {
        style: `stroke:${INK.seaDeep};stroke-width:10;stroke-linecap:butt`,
      }) +
      inked("M-54 -4C-20 28 20 28 54 -4L60 20L0 72L-60 20Z", INK.purple) +
      place({ x: 60, y: 84 }, sparkle(15, INK.white)),
    hat:
      hatShade(BAND) +
      drawn("M-6 -122L2 -144", "ink", { style: "stroke-width:10" }) +
      inked(
        "M-82 -48C-136 -66 -100 -126 -10 -126C70 -126 112 -84 80 -52C30 -64 -30 -62 -82 -48Z",
        INK.purple,
      ),
  },
  "deck-commander": {
    coat: INK.rust,
    cuffs: INK.white,
    trousers: INK.seaDeep,
    trim:
      lapels(INK.white) +
      mirrored(buttons(36, 112, 190), inked("M58 -6L106 12L102 34L56 14Z", INK.brassLight)) +
      belt(INK.inkSoft) +
      place({ y: 78 }, anchor(INK.brassDeep)),
    hat: hatShade(BAND) + peakedCap(INK.seaDeep),
  },
} satisfies Record<string, Outfit>

/**
 * Taken from the table's keys, so a new entry in `OUTFITS` is at once a valid role. This relies on
 * `satisfies`: annotating the table as a Record with string keys would widen this type to any
 * string, and a misspelt role would no longer fail to compile.
 */
export type CaptainRole = keyof typeof OUTFITS

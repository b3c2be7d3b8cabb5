/*
 * Turns a table of sitters into square portrait photos, one for each id. The shared figure from
 * student stands with its hips at a fixed spot and is cropped to a window over head and shoulders,
 * so an entry holds just what differs: ground, clothes, hair, expression and scenery. The whole
 * list is built once, as the module loads.
 */
import { student } from "../motifs/student"
import { disc, drawn, flat, INK, inked, type Pens } from "../pens"
import type { Picture } from "../render"
import type { Drawing } from "../svg"

/** The hips of whoever sits for it; the window shows head and shoulders. */
const AT = [100, 200] as const
/**
 * Left, top, width and height. It spans x 41 to 159, centred on the hips' x of 100, and ends at y
 * 120, well above the hips at 200.
 */
const WINDOW = [41, 2, 118, 118] as const
const PENS: Pens = { ink: 2.6, thin: 2.2, fine: 1.3 }
/** Below the window. */
const HANDS = [
  [60, 220],
  [140, 220],
] as const

/**
 * Leaves out the two settings that are the same for everybody, so that no entry can move its
 * figure out of the window.
 */
type Sitter = Omit<Parameters<typeof student>[0], "at" | "hands"> & {
  ground: string
  behind?: Drawing
}

/** Photos of the local service's members, by their ids. */
const SITTERS: Record<string, Sitter> = {
  "u-wen-ru-ye": {
    ground: "#dcebe7",
    coat: INK.white,
    hair: "bun",
    behind: flat("M134 16H142V24H150V32H142V40H134V32H126V24H134Z", INK.pine),
  },
  "u-tang-di": { ground: "#dfe3ea", coat: INK.seaDeep, hair: "short", hairColour: "#6d6761", glasses: true },
  "u-qin-lang": {
    ground: "#f0e1cb",
    coat: INK.rust,
    hair: "short",
    flip: true,
    eyes: "laughing",
    behind: flat("M30 130V52L52 64V52L74 64V130ZM126 130V24H138V130Z", "#d9bf97"),
  },
  "u-yao-jia-yi": {
    ground: "#2f4a5c",
    coat: INK.ochre,
    hair: "ponytail",
    lean: -4,
    behind: [
      [48, 30],
      [62, 18],
      [146, 22],
      [154, 52],
      [136, 10],
      [46, 62],
    ]
      .map(([x = 0, y = 0], place) => disc(x, y, place % 2 ? 1.6 : 2.4, INK.brassLight))
      .join(""),
  },
  "u-bai-ning": {
    ground: "#dfe9d6",
    coat: INK.pine,
    hair: "bob",
    flip: true,
    behind:
      drawn("M30 20C60 24 110 28 170 20", "ink", { style: `stroke:${INK.wood}` }) +
      inked("M124 24L108 28L122 16C126 4 142 4 144 12L152 15L144 17C142 28 130 30 124 24Z", INK.sea, {
        class: "fine",
      }),
  },
  "u-jiang-yu-bai": {
    ground: "#cfe3ea",
    coat: INK.purple,
    hair: "long",
    glasses: true,
    lean: 3,
  },
  "u-liang-xu": {
    ground: "#e8ddd0",
    coat: INK.inkSoft,
    hair: "tousled",
    hairColour: "#57504a",
    flip: true,
    eyes: "lowered",
    behind: flat("M44 20H74V60H44ZM126 12H160V52H126Z", INK.white, { class: "fine" }),
  },
  "u-qiao-an-ran": {
    ground: "#eadfe9",
    coat: INK.red,
    hair: "bob",
    hairColour: "#5a3b2c",
    lean: 3,
    eyes: "laughing",
  },
}

/**
 * Ground and scenery are taken out first, and the rest goes to student as the figure's own
 * options. SVG paints in the order of the string, so the sitter covers whatever is behind.
 */
export const PORTRAITS = Object.entries(SITTERS).map(
  ([id, { ground, behind = "", ...sitter }]): Picture => ({
    file: `service/features/card/photos/${id}.jpg`,
    width: 224,
    view: WINDOW,
    pens: PENS,
    ground,
    drawing: behind + student({ ...sitter, at: AT, hands: HANDS }),
  }),
)

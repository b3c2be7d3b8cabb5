/*
 * Lays the poster out as a list of drawing steps on a grid of 810 by 1080, without painting
 * anything itself. Small builders make the text and plate steps, and the scene function sets them
 * after the ground picture, each plate ahead of the texts that lie on it. The texts arrive already
 * shortened in the model; only the class line still has its size worked out here. The target's
 * painter decides nothing but the colour of the small print.
 */
import { type CharacterWeights, posterTextUnits, wordmarkRuns } from "@/features/posters/posterText"
import type {
  Box,
  PictureSource,
  PosterTarget,
  Scene,
  ShapeStep,
  Steps,
  TextStep,
} from "@/features/posters/scene"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { MARITIME, withAlpha } from "@/ui/palette"
import type { FleetInvitePosterModel } from "./fleetInvitation"

const FLEET_INVITE_POSTER_WIDTH = 810
const FLEET_INVITE_POSTER_HEIGHT = 1080
/**
 * At this scale the grid comes to 1620 by 2160.
 */
const FLEET_INVITE_POSTER_EXPORT_SCALE = 2

const GROUND: PictureSource = require("@/assets/fleet/class-assembly.png")

const INK = MARITIME.ink
const QR_PAPER = "#fffdf7"
/**
 * The keys are the painter names by which the scene looks its colour up.
 */
const SMALL_PRINT = { vector: MARITIME.dim, canvas: "#6d6459" }

/**
 * The line starts at 98, which is 24 inside its plate, and 98 + 452 = 550 leaves 24 before the
 * plate's right edge at 574.
 */
const CLASS_LINE = { size: 27, width: 452 }
/** Of the heavy serif, whose capitals are much wider than its small letters; class names are full of them. */
const HEAVY_SERIF: CharacterWeights = [
  [/[MWmw@]/, 1.05],
  [/[A-Z&]/, 0.8],
  [/[ -~]/, 0.6],
]

type Look = Partial<TextStep>

/**
 * `look` is spread last, so a caller can replace the weight and the colour set here, as `mono`
 * does.
 */
const serif = (text: TextStep["text"], x: number, y: number, size: number, look?: Look): TextStep => ({
  kind: "text",
  text,
  x,
  y,
  size,
  weight: 900,
  color: INK,
  ...look,
})

const mono = (text: string, x: number, y: number, size: number, look: Look) =>
  serif(text, x, y, size, { face: "mono", weight: 700, ...look })

/**
 * `border` is the opacity of the ink outline, not its thickness; that is `strokeWidth`.
 */
const plate = (
  box: Box,
  fill: string,
  border: number,
  look?: { radius?: number; strokeWidth?: number },
): ShapeStep => ({
  kind: "rect",
  ...box,
  radius: 3,
  fill,
  stroke: withAlpha(INK, border),
  strokeWidth: 1,
  ...look,
})

function identityPlate({ school, classLine }: FleetInvitePosterModel): Steps {
  // The full size holds up to 452 / 27, about 16.7 units. A line of 20 units is set at 22.6. The
  // model puts fallback wording in place of an empty line, so there is text to divide by.
  const size = Math.min(CLASS_LINE.size, CLASS_LINE.width / posterTextUnits(classLine, HEAVY_SERIF))
  const box = { x: 74, y: 382, width: 500, height: 112 }
  return [
    plate(box, withAlpha(MARITIME.paperSoft, 0.88), 0.36, { radius: 4, strokeWidth: 1.2 }),
    mono(school, 98, 422, 14, { weight: 800, spacing: 1.6, color: BRAND_PURPLE }),
    serif(classLine, 98, 466, size, { maxWidth: CLASS_LINE.width }),
  ]
}

function figurePlates({ stats }: FleetInvitePosterModel, color: string): Steps {
  // Three plates take 3 × 132 + 2 × 12 = 420 and start at 74, 218 and 362. Two wider ones take 348
  // and start at 74 and 254.
  const width = stats.length === 3 ? 132 : 168
  return stats.flatMap(({ label, value }, index) => {
    const x = 74 + index * (width + 12)
    return [
      plate({ x, y: 642, width, height: 100 }, withAlpha(MARITIME.paperSoft, 0.9), 0.32),
      mono(label, x + 15, 674, 12, { spacing: 1, color }),
      serif(value, x + 15, 720, 34),
    ]
  })
}

/**
 * Everything is centred on 677: the plate is 594 + 166 / 2, the code 610 + 134 / 2, and both
 * captions are anchored there by their middle.
 */
const qrPlate = (link: string, color: string): Steps => [
  plate({ x: 594, y: 790, width: 166, height: 218 }, withAlpha(QR_PAPER, 0.98), 0.48, { strokeWidth: 1.2 }),
  { kind: "qr", link, x: 610, y: 806, size: 134, dark: INK, light: QR_PAPER, quietZone: 1 },
  serif("扫码上船", 677, 966, 17, { anchor: "middle" }),
  mono("JOIN THE COHORT", 677, 990, 9.5, { spacing: 1, color, anchor: "middle" }),
]

/** The call to a whole class: school, class and figures carry it, and who began it stands in the small print. */
export function fleetInvitePosterScene(
  model: FleetInvitePosterModel,
  link: string,
  { painter }: PosterTarget,
): Scene {
  const color = SMALL_PRINT[painter]
  const size = { width: FLEET_INVITE_POSTER_WIDTH, height: FLEET_INVITE_POSTER_HEIGHT }
  // Only a run that is exactly "T" or "P" gets the heavy weight; the other runs are set lighter
  // than the serif's usual 900.
  const wordmark = wordmarkRuns({ ink: INK, bar: color }).map((run) => ({
    ...run,
    weight: run.text === "T" || run.text === "P" ? 900 : 700,
  }))
  // The outline keeps 22 from all four edges: 22 + 766 = 788 of 810, and 22 + 1036 = 1058 of 1080.
  // The headline is written out in two pieces, so a new wording of `FLEET_CALL` has to be repeated
  // here.
  return {
    ...size,
    exportScale: FLEET_INVITE_POSTER_EXPORT_SCALE,
    steps: [
      { kind: "picture", source: GROUND, x: 0, y: 0, ...size },
      {
        kind: "rect",
        x: 22,
        y: 22,
        width: 766,
        height: 1036,
        radius: 3,
        stroke: withAlpha(INK, 0.3),
        strokeWidth: 1,
      },
      mono("CLASS FLEET / ASSEMBLY CALL", 50, 58, 13, { weight: 800, spacing: 2.1 }),
      mono("OPEN · 同届集合中", 760, 58, 12, { spacing: 1.4, color, anchor: "end" }),
      serif("同班的，", 74, 190, 72),
      serif("上船了。", 74, 310, 112),
      { kind: "path", d: "M 78 338 L 322 338", stroke: BRAND_PURPLE, strokeWidth: 8 },
      { kind: "path", d: "M 328 338 L 424 338", stroke: BRAND_RED, strokeWidth: 8 },
      ...identityPlate(model),
      mono("REAL COHORT SIGNAL / 真实聚合", 74, 576, 12, { weight: 800, spacing: 1.8, color }),
      serif(model.cohortLabel, 74, 610, 19, { weight: 700 }),
      ...figurePlates(model, color),
      serif("不是来认识某一个人，", 74, 824, 25),
      serif("是来把这一届聚起来。", 74, 862, 25),
      mono(model.inviterLine, 74, 904, 11.5, { spacing: 0.8, color }),
      ...qrPlate(link, color),
      serif(wordmark, 50, 1035, 23),
      mono("同届相认 → 班级船启航", 760, 1035, 11, { spacing: 1.2, color, anchor: "end" }),
    ],
  }
}

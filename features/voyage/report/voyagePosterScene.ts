/*
 * Lays out the quarter's poster as a list of steps with fixed coordinates, which a canvas or a
 * vector painter then draws. The report supplies the title, hue, landings, highlights and counts,
 * and the invitation link becomes the QR code. One layout serves both painters, with small
 * differences chosen by `target.painter`, such as the ground, the export scale and the caption
 * beside the code.
 */
import { wordmarkRuns } from "@/features/posters/posterText"
import type { PosterFont, PosterTarget, Scene, Steps, TextStep } from "@/features/posters/scene"
import { MARITIME, withAlpha } from "@/ui/palette"
import { CANVAS_GROUND, POSTER_INK, POSTER_SIZE, VECTOR_GROUND } from "./posterGround"
import { highlightSteps } from "./posterHighlights"
import { presentMetrics, quarterTitleOf, type VoyageReport } from "./voyageReport"

const METRIC_COLUMNS = 4

/**
 * The zero counts are dropped before the cut, so a later metric moves up into a free column. The
 * album rows use this function too, and a change here alters both.
 */
export const posterMetrics = (report: VoyageReport) => presentMetrics(report).slice(0, METRIC_COLUMNS)

const mono = (size: number, weight: number): PosterFont => ({ face: "mono", size, weight })

/** In the middle of the poster, unless the look says otherwise. */
const line = (text: TextStep["text"], y: number, look: PosterFont & Partial<TextStep>): TextStep => ({
  kind: "text",
  text,
  x: POSTER_SIZE.width / 2,
  y,
  anchor: "middle",
  color: POSTER_INK.label,
  ...look,
})

/**
 * The columns share a band 588 wide that starts at 50, and each text is centred in its share. Four
 * metrics give shares of 147 and centres at 123.5, 270.5, 417.5 and 564.5; a single one stands at
 * 344. With no metrics the callback never runs, so there is no division by zero and no step.
 */
function metricSteps(report: VoyageReport): Steps {
  const metrics = posterMetrics(report)
  return metrics.flatMap(({ label, value }, column) => {
    const x = 50 + (588 / metrics.length) * (column + 0.5)
    return [
      line(String(value), 928, { ...mono(30, 800), x, color: POSTER_INK.text }),
      line(label, 950, { size: 12.5, weight: 600, x }),
    ]
  })
}

export function voyagePosterScene(report: VoyageReport, link: string, target: PosterTarget): Scene {
  const { hue, headline } = report
  // With `||` an empty colour falls back to the poster's own accent as well as a missing hue.
  const accent = hue?.color || POSTER_INK.accent
  const onCanvas = target.painter === "canvas"
  // A missing headline stays null or undefined and later suppresses its line. A headline whose
  // value is 0 is still an object, so "0" is printed.
  const landings = headline && [
    { text: "这一季 · 靠岸 " },
    { text: String(headline.value), ...mono(20, 800), color: accent },
    { text: " 次" },
  ]
  const brand = [
    ...wordmarkRuns({ ink: POSTER_INK.text, bar: onCanvas ? POSTER_INK.bar : undefined }),
    { text: " · 清北校友专属", color: POSTER_INK.gold },
  ]
  // Absent parts stay in `steps` as null, undefined or false, so whoever walks the list has to
  // skip them. The square behind the QR code is listed before it and leaves a margin of 5 on every
  // side: 306 + 5 = 311, and 66 + 2 × 5 = 76. Move or resize the two together.
  return {
    ...POSTER_SIZE,
    exportScale: onCanvas ? 2 : 1,
    steps: [
      ...(onCanvas ? CANVAS_GROUND : VECTOR_GROUND),
      line("⚓  季度航海报告", 64, { ...mono(13, 700), color: POSTER_INK.kicker }),
      line(quarterTitleOf(report.quarterKey), 116, { size: 38, weight: 900, color: POSTER_INK.text }),
      { kind: "rect", x: 204, y: 140, width: 280, height: 9, radius: 4.5, fill: accent },
      hue && line(`航向主导色 · ${hue.leanLabel}`, 172, mono(11.5, 600)),
      landings && line(landings, onCanvas ? 204 : 206, { size: 15, weight: 700 }),
      line("· 本季航迹 ·", 690, { ...mono(12, 700), color: POSTER_INK.mark, opacity: onCanvas ? 0.85 : 1 }),
      line("本季高光", 750, { ...mono(12, 700), x: 66, anchor: "start", color: POSTER_INK.kicker }),
      ...highlightSteps(report.posterNarrative, accent, target),
      ...metricSteps(report),
      !onCanvas && {
        kind: "path",
        d: "M 76 974 L 612 974",
        stroke: withAlpha(POSTER_INK.line, 0.34),
        strokeWidth: 1,
      },
      line(brand, 1_000, { size: 15, weight: 900 }),
      { kind: "rect", x: 306, y: 1_013, width: 76, height: 76, radius: 7, fill: MARITIME.surface },
      { kind: "qr", link, x: 311, y: 1_018, size: 66, dark: POSTER_INK.text, light: MARITIME.surface },
      onCanvas && line("扫码 · 上船一起航", 1_052, { size: 11, weight: 600, x: 394, anchor: "start" }),
    ],
  }
}

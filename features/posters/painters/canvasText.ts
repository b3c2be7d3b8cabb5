/*
 * Measures and paints text, and turns paints into canvas styles. `paintText` measures a line's
 * runs, squeezes them if they exceed `maxWidth`, finds the left edge from the anchor and draws run
 * after run. Measuring and painting share `setFont`, so that widths agree with what is drawn.
 */
import type { Paint, PosterFont, TextStep } from "../scene"
import { fontStackOf, runsOf } from "./geometry"

export const cssFontOf = ({ face, size, weight = 400, italic }: PosterFont): string =>
  `${italic ? "italic " : ""}${weight} ${size}px ${fontStackOf(face)}`

/**
 * A radial gradient without an inner circle starts from a point, radius 0, at its own centre.
 */
export function canvasPaintOf(context: CanvasRenderingContext2D, paint: Paint): string | CanvasGradient {
  if (typeof paint === "string") return paint
  const gradient =
    paint.kind === "linear"
      ? context.createLinearGradient(...paint.from, ...paint.to)
      : context.createRadialGradient(
          ...(paint.inner ?? paint).center,
          paint.inner?.radius ?? 0,
          ...paint.center,
          paint.radius,
        )
  for (const [at, color] of paint.stops) gradient.addColorStop(at, color)
  return gradient
}

function setFont(context: CanvasRenderingContext2D, font: PosterFont): void {
  context.font = cssFontOf(font)
  context.letterSpacing = `${font.spacing ?? 0}px`
  // Else some systems round each character's width to whole pixels of the unscaled grid.
  context.textRendering = "geometricPrecision"
}

export function measureOnCanvas(context: CanvasRenderingContext2D, text: string, font: PosterFont): number {
  setFont(context, font)
  return context.measureText(text).width
}

const SHARE_BEFORE_ANCHOR = { start: 0, middle: 0.5, end: 1 }

export function paintText(context: CanvasRenderingContext2D, line: TextStep): void {
  const runs = runsOf(line).map((run) => ({ ...run, width: measureOnCanvas(context, run.text, run) }))
  const naturalWidth = runs.reduce((sum, { gap, width }) => sum + gap + width, 0)
  const width = Math.min(naturalWidth, line.maxWidth ?? naturalWidth)
  // A line without width stops here, before the division below could become 0 / 0.
  if (width <= 0) return
  // A natural width of 200 with a `maxWidth` of 150 gives 0.75: a gap of 8 shrinks to 6, and a run
  // of 100 to 75.
  const squeeze = width / naturalWidth

  context.globalAlpha = line.opacity ?? 1
  if (line.shadow) {
    // A shadow counts in pixels, whatever the canvas is scaled by.
    const { a, b } = context.getTransform()
    // The length of one unit along x after the transform, which is the scale even when the group
    // is turned.
    const scale = Math.hypot(a, b)
    const { color, blur = 0, dx = 0, dy = 0 } = line.shadow
    context.shadowColor = color
    context.shadowBlur = blur * scale
    context.shadowOffsetX = dx * scale
    context.shadowOffsetY = dy * scale
  }
  // For "middle" at x 100 and a width of 40, the first run starts at 80.
  let x = line.x - width * SHARE_BEFORE_ANCHOR[line.anchor ?? "start"]
  for (const run of runs) {
    x += run.gap * squeeze
    setFont(context, run)
    context.fillStyle = canvasPaintOf(context, run.color)
    // `fillText` condenses a run to the width given. Unsqueezed text gets none, so that rounding
    // can't narrow it.
    context.fillText(run.text, x, line.y + run.drop, squeeze < 1 ? run.width * squeeze : undefined)
    x += run.width * squeeze
  }
}

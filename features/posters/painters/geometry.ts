import { FONT } from "@/ui/fonts"
import type { Paint, PosterFont, Run, Shape, TextStep } from "../scene"

/** A shape as SVG path data, which both painters read. */
export function outlineOf(shape: Shape): string {
  if (shape.kind === "path") return shape.d
  if (shape.kind === "ellipse") {
    const { cx, cy, rx, ry = rx } = shape
    return `M${cx - rx} ${cy}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0z`
  }
  const { x, y, width, height } = shape
  const r = Math.min(shape.radius ?? 0, width / 2, height / 2)
  if (r <= 0) return `M${x} ${y}h${width}v${height}h${-width}z`
  const [across, down] = [width - 2 * r, height - 2 * r]
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`
}

/** How far the middle of a Chinese character or a capital lies above the baseline, for a size of 1. */
const MIDDLE_HEIGHT = 0.37

export type SetRun = Required<PosterFont> & {
  text: string
  color: Paint
  gap: number
  /** How far its baseline lies below the line's `y`. */
  drop: number
}

/** A line's runs with all that they take from it. Platforms differ on the middle baseline, so it is worked out here. */
export function runsOf(line: TextStep): SetRun[] {
  const runs: readonly Run[] = typeof line.text === "string" ? [{ text: line.text }] : line.text
  return runs.map((run) => {
    const size = run.size ?? line.size
    return {
      text: run.text,
      face: run.face ?? line.face ?? "serif",
      size,
      weight: run.weight ?? line.weight ?? 400,
      italic: run.italic ?? line.italic ?? false,
      spacing: run.spacing ?? line.spacing ?? 0,
      color: run.color ?? line.color,
      gap: run.gap ?? 0,
      drop: line.baseline === "middle" ? size * MIDDLE_HEIGHT : 0,
    }
  })
}

/** For a browser. The mono face has no Chinese, and the calligraphy not all of it. */
export const fontStackOf = (face: PosterFont["face"] = "serif"): string =>
  [...new Set([FONT[face], FONT.serif]), "serif"].join(", ")

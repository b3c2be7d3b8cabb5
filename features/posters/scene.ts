// A poster as data: what stands where on its grid. Two painters draw it, `VectorPoster` and the browser's canvas.

export type Point = readonly [x: number, y: number]

export type Box = { x: number; y: number; width: number; height: number }

/** Its points lie on the grid, as those of the step that it paints. A stop is a place from 0 to 1 with its colour. */
export type Gradient = { stops: readonly (readonly [at: number, color: string])[] } & (
  | { kind: "linear"; from: Point; to: Point }
  /** Its stops run from the `inner` circle, or from the centre without one. */
  | { kind: "radial"; center: Point; radius: number; inner?: { center: Point; radius: number } }
)

export type Paint = string | Gradient

export type Shape =
  | ({ kind: "rect"; radius?: number } & Box)
  | { kind: "ellipse"; cx: number; cy: number; rx: number; ry?: number }
  /** `d` is SVG path data; a line is "M 0 0 L 9 0". */
  | { kind: "path"; d: string }

export type ShapeStep = Shape & {
  fill?: Paint
  stroke?: Paint
  strokeWidth?: number
  /** Round caps and joins. */
  rounded?: boolean
  opacity?: number
}

/** An imported picture, or an address. */
export type PictureSource = number | string | { uri: string }

export type PictureStep = Box & {
  kind: "picture"
  source: PictureSource
  /** What the session reports when it does not load; "background" without. */
  name?: string
  /** "cover" without. */
  fit?: "cover" | "contain" | "stretch"
  /** Makes the picture optional: when it does not load, these steps, or none, stand in its place. */
  otherwise?: Steps
}

export type QrStep = {
  kind: "qr"
  link: string
  x: number
  y: number
  size: number
  dark?: string
  light?: string
  /** Light modules on every side, within `size`. */
  quietZone?: number
  /** One exported pixel, on the grid. Modules then take whole pixels: on a busy poster readers miss uneven ones. */
  pixel?: number
}

export type PosterFont = {
  /** "serif" without. */
  face?: "serif" | "mono" | "calligraphy"
  size: number
  weight?: number
  italic?: boolean
  spacing?: number
}

/** A stretch of a line, which takes from the line what it does not name. `gap` stands before it. */
export type Run = Partial<PosterFont> & { text: string; color?: Paint; gap?: number }

export type TextStep = PosterFont & {
  kind: "text"
  text: string | readonly Run[]
  x: number
  y: number
  color: Paint
  anchor?: "start" | "middle" | "end"
  baseline?: "alphabetic" | "middle"
  /** The canvas squeezes a wider line into it. The vector painter can't measure, and lets it run on. */
  maxWidth?: number
  /** The vector painter draws it without blur. */
  shadow?: { color: string; blur?: number; dx?: number; dy?: number }
  opacity?: number
}

export type GroupStep = {
  kind: "group"
  steps: Steps
  /** Where the group's own 0, 0 lies. All else in the group counts from there. */
  origin?: Point
  /** Degrees, clockwise about the origin. */
  turn?: number
  scale?: number
  opacity?: number
  clip?: Shape
  /** Holes in the group, through which shows what lies below it; with an opacity, only so much of it. */
  erase?: readonly (Shape & { opacity?: number })[]
}

export type Step = ShapeStep | PictureStep | QrStep | TextStep | GroupStep

/** In drawing order. What is false or missing is left out, so that a step can stand behind a condition. */
export type Steps = readonly (Step | false | null | undefined)[]

export type Scene = {
  width: number
  height: number
  /** Pixels of the exported picture for each unit of the grid; 2 without. */
  exportScale?: number
  steps: Steps
}

export type MeasureText = (text: string, font: PosterFont) => number

/** Who will paint the scene. Only the canvas knows how wide a text really is. */
export type PosterTarget = { painter: "vector" } | { painter: "canvas"; measure: MeasureText }

/** Pure: it is called several times for one picture. */
export type DrawScene = (target: PosterTarget) => Scene

export const VECTOR_TARGET: PosterTarget = { painter: "vector" }

export const stepsIn = (steps: Steps): Step[] => steps.filter((step) => !!step)

/** Every step of one kind, also within groups and in the place of optional pictures. */
export function stepsOfKind<Kind extends Step["kind"]>(steps: Steps, kind: Kind): (Step & { kind: Kind })[] {
  return stepsIn(steps).flatMap((step) => {
    const within = step.kind === "group" ? step.steps : step.kind === "picture" ? step.otherwise : undefined
    return [
      ...(step.kind === kind ? [step as Step & { kind: Kind }] : []),
      ...stepsOfKind(within ?? [], kind),
    ]
  })
}

export const exportSizeOf = ({ width, height, exportScale = 2 }: Scene) => ({
  width: Math.round(width * exportScale),
  height: Math.round(height * exportScale),
})

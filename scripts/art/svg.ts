/** Markup of a drawing, or of a part of one. */
export type Drawing = string
export type Point = readonly [x: number, y: number]
export type Attributes = Record<string, string | number | undefined>

const short = (value: string | number) => (typeof value === "number" ? Number(value.toFixed(2)) : value)

export function el(name: string, attributes: Attributes, ...children: Drawing[]): Drawing {
  const written = Object.entries(attributes).flatMap(([key, value]) =>
    value === undefined ? [] : ` ${key}="${short(value)}"`,
  )
  return `<${name}${written.join("")}>${children.join("")}</${name}>`
}

export const group = (attributes: Attributes, ...children: Drawing[]) => el("g", attributes, ...children)

type Placing = { x?: number; y?: number; turn?: number; scale?: number; flip?: boolean }

/** Moves a drawing that was made round its own origin to its place in the picture. */
export function place({ x = 0, y = 0, turn = 0, scale = 1, flip = false }: Placing, ...drawing: Drawing[]) {
  const transform = `translate(${x} ${y}) rotate(${turn}) scale(${flip ? -scale : scale} ${scale})`
  return group({ transform }, ...drawing)
}

/** The drawing and its mirror image, left and right of the line x = 0. */
export const mirrored = (...drawing: Drawing[]) => [...drawing, place({ flip: true }, ...drawing)].join("")

type Stretch = readonly [number, number] | readonly [number, number, number, number, number, number]

/** The outline of something symmetrical from its right half, top to bottom: straight lines and curves. */
export function symmetrical(top: Point, ...half: Stretch[]): string {
  const ends: Point[] = [top, ...half.map((stretch) => stretch.slice(-2) as unknown as Point)]
  const right = half.map((stretch) => `${stretch.length === 2 ? "L" : "C"}${stretch.join(" ")}`)
  const left = half.map((stretch, index) => {
    const [x, y] = ends[index] ?? top
    if (stretch.length === 2) return `L${-x} ${y}`
    return `C${-stretch[2]} ${stretch[3]} ${-stretch[0]} ${stretch[1]} ${-x} ${y}`
  })
  return `M${top.join(" ")}${right.join("")}${left.reverse().join("")}Z`
}

/** A point on a circle, with 0 degrees at the top, like a bearing. */
export const onCircle = (radius: number, degrees: number, [x, y]: Point = [0, 0]): Point => {
  const angle = (degrees * Math.PI) / 180
  return [x + radius * Math.sin(angle), y - radius * Math.cos(angle)]
}

const written = (points: readonly Point[]) => points.map(([x, y]) => `${short(x)} ${short(y)}`)

export const polygon = (points: readonly Point[]) => `M${written(points).join("L")}Z`
export const polyline = (points: readonly Point[]) => `M${written(points).join("L")}`

/** A soft line through all the points, as a hand would draw it. */
export function curve(points: readonly Point[], isClosed = false): string {
  const last = points.length - 1
  const at = (index: number): Point => {
    const wanted = isClosed ? (index + points.length) % points.length : Math.min(last, Math.max(0, index))
    return points[wanted] ?? [0, 0]
  }
  const stretches = Array.from({ length: isClosed ? points.length : last }, (_, index) => {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)]
    const towards: Point = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6]
    const arriving: Point = [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6]
    return `C${written([towards, arriving, to]).join(" ")}`
  })
  return `M${written([at(0)])}${stretches.join("")}${isClosed ? "Z" : ""}`
}

/** The same "random" numbers between 0 and 1 every time, so that a picture only changes when its drawing does. */
export function dice(seed: number): () => number {
  let state = seed
  return () => {
    state = (state * 48271 + 11) % 2147483647
    return state / 2147483647
  }
}

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index))

let clips = 0

/** Shows only what lies within the outline. */
export function within(outline: string, ...drawing: Drawing[]): Drawing {
  const id = `clip${clips++}`
  return (
    el("clipPath", { id }, el("path", { d: outline })) + group({ "clip-path": `url(#${id})` }, ...drawing)
  )
}

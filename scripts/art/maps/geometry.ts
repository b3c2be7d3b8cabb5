/*
 * Plane geometry for the map sheets, in two layers. Points, lines and rectangles are plain values,
 * and the functions on them return new values and leave their input as it was. On top of these,
 * freeGround keeps a grid of taken cells: a caller first takes what must stay clear, then asks
 * isFree before adding a thing, and takes that thing's place too. Both isNear and takeLine rest on
 * the sampling in along.
 */
import { type Point, times } from "../svg"

/** A rectangle round a point. */
export type Plot = { at: Point; width: number; height: number }

export const distance = (a: Point, b: Point) => Math.hypot(a[0] - b[0], a[1] - b[1])

export const between = (a: Point, b: Point, share: number): Point => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
]

/** Points from a text such as "10,20 30,40", in which a long line stays one line. */
export const points = (written: string): Point[] =>
  written.split(" ").map((pair) => {
    // A missing or empty number reads as 0, so a doubled space in the text adds a stray point at
    // the origin.
    const [x = 0, y = 0] = pair.split(",").map(Number)
    return [x, y]
  })

export const legsOf = (line: readonly Point[]): [Point, Point][] =>
  line.slice(1).map((to, index) => [line[index] ?? to, to])

/** Points along the line, at most `step` apart. */
export const along = (line: readonly Point[], step: number): Point[] =>
  legsOf(line).flatMap(([from, to]) => {
    // A leg of 10 with step 4 gives three points, at 0, 3.3 and 6.7. The end belongs to the next
    // leg, so the last point of an open line is left out, and a leg of no length gives nothing.
    const count = Math.ceil(distance(from, to) / step)
    return times(count, (index) => between(from, to, index / count))
  })

export const closed = (outline: readonly Point[]): Point[] => [...outline, ...outline.slice(0, 1)]

/** The line with its corners cut round. With a radius longer than its legs, it is one flowing curve. */
export function rounded(line: readonly Point[], radius: number, isClosed = false): Point[] {
  return line.flatMap((corner, index) => {
    if (!isClosed && (index === 0 || index === line.length - 1)) return [corner]
    // The cut stops at half a leg, so the curves of two neighbouring corners meet in its middle
    // and cannot cross.
    const towards = (other: Point = corner) =>
      between(corner, other, Math.min(0.5, radius / distance(corner, other)))
    const [from, to] = [towards(line.at(index - 1)), towards(line[(index + 1) % line.length])]
    // Nine points of a quadratic curve that starts and ends on the two legs, with the corner as
    // its control point.
    return times(9, (step) =>
      between(between(from, corner, step / 8), between(corner, to, step / 8), step / 8),
    )
  })
}

export function isInside([x, y]: Point, outline: readonly Point[]): boolean {
  // Counts the edges crossed on the way from the point towards larger x; an odd count means
  // inside. The test on y also drops level edges, which would divide by zero.
  const crossings = legsOf(closed(outline)).filter(
    ([[ax, ay], [bx, by]]) => ay > y !== by > y && x < ax + ((y - ay) / (by - ay)) * (bx - ax),
  )
  return crossings.length % 2 === 1
}

export const isNear = (point: Point, line: readonly Point[], reach: number) =>
  along(line, 3).some((other) => distance(point, other) < reach)

export const covers = ({ at, width, height }: Plot, [x, y]: Point) =>
  Math.abs(x - at[0]) <= width / 2 && Math.abs(y - at[1]) <= height / 2

export const grown = (plot: Plot, margin: number): Plot => ({
  at: plot.at,
  width: plot.width + margin * 2,
  height: plot.height + margin * 2,
})

/**
 * One rectangle is widened by the other's size and tested against its centre. Widths of 10 and 6
 * overlap up to 8 apart, and touching edges count.
 */
export const overlap = (a: Plot, b: Plot) =>
  covers({ at: a.at, width: a.width + b.width, height: a.height + b.height }, b.at)

export const square = (at: Point, side: number): Plot => ({ at, width: side, height: side })

const CELL = 2

/** Remembers which parts of a sheet are taken, so that houses and trees keep off roads, water and each other. */
export function freeGround(width: number, height: number) {
  const columns = Math.ceil(width / CELL)
  const rows = Math.ceil(height / CELL)
  const taken = new Uint8Array(columns * rows)

  function everyCell({ at: [x, y], ...size }: Plot, visit: (cell: number) => unknown) {
    // Cells beyond the sheet are skipped, so a plot that lies wholly outside counts as free.
    const first = (middle: number, length: number) => Math.max(0, Math.floor((middle - length / 2) / CELL))
    for (let row = first(y, size.height); row < Math.min(rows, (y + size.height / 2) / CELL); row++)
      for (
        let column = first(x, size.width);
        column < Math.min(columns, (x + size.width / 2) / CELL);
        column++
      )
        if (!visit(row * columns + column)) return false
    return true
  }

  // fill returns the array, which is truthy, so the walk over the cells does not stop early.
  const take = (plot: Plot) => everyCell(plot, (cell) => taken.fill(1, cell, cell + 1))
  const takeLine = (line: readonly Point[], breadth: number) => {
    for (const point of along(line, CELL)) take(square(point, breadth))
  }
  return {
    take,
    takeLine,
    takeShape(outline: readonly Point[], margin: number) {
      takeLine(closed(outline), margin * 2)
      for (let y = 0; y < height; y += 8)
        for (let x = 0; x < width; x += 8) if (isInside([x, y], outline)) take(square([x, y], 8))
    },
    isFree: (plot: Plot) => everyCell(plot, (cell) => !taken[cell]),
  }
}

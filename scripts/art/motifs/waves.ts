import { type Point, times } from "../svg"

/** One line of waves from left to right, as on old charts: round crests that meet in points. */
export const crests = ([x, y]: Point, count: number, length = 40, height = 12): string =>
  `M${x} ${y}${times(count, () => `q${length / 2} ${-height} ${length} 0`).join("")}`

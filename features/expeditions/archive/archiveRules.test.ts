/*
 * Pins the widths at which the columns change and the limits of the rank bar.
 */
import { expeditionPokedexLayoutForWidth, nextPct } from "./archiveRules"

test.each([
  [Number.NaN, 1, 2],
  [399, 1, 2],
  [400, 1, 3],
  [640, 1, 4],
  [979, 1, 4],
  [980, 2, 3],
  [1_320, 2, 4],
])("a window of %d holds %i campuses of %i columns", (width, campusColumns, landmarkColumns) =>
  expect(expeditionPokedexLayoutForWidth(width)).toMatchObject({ campusColumns, landmarkColumns }),
)

// 120 with -5 to go comes to 104 percent and is cut to 100.
test.each([
  [30, 70, 30],
  [0, 50, 4],
  [0, 0, 0],
  [120, -5, 100],
])("%i points with %i to go fill %i percent of the bar", (resume, need, percent) =>
  expect(nextPct(resume, need)).toBe(percent),
)

/*
 * Checks that a placement keeps covering the frame, and that the square cut from it lies within
 * the picture's pixels.
 */
import { CENTERED, cropSquare, movedPlacement } from "./cropGeometry"

/**
 * Beyond the edge of the pictures below, so the clamp decides: the panorama, drawn 1760 points
 * wide, stops at 770.
 */
const FAR = 9_999

// Half a frame at zoom 2: the side is 3000 / 2 = 1500, and the origin 1250 − 110 × 1500 / 220 =
// 500. For the odd size, 1500.5 rounds up to 1501, which leaves 1500 as the last origin.
test.each([
  ["centred", 4000, 3000, 2, [0, 0], [1250, 750, 1500]],
  ["dragged right and down", 4000, 3000, 2, [FAR, FAR], [0, 0, 1500]],
  ["dragged left and up", 4000, 3000, 2, [-FAR, -FAR], [2500, 1500, 1500]],
  ["dragged by half the frame", 4000, 3000, 2, [110, 0], [500, 750, 1500]],
  ["of odd size, in its corner", 3001, 3001, 2, [-FAR, -FAR], [1500, 1500, 1501]],
  ["a panorama, at its end", 8000, 1000, 1, [-FAR, FAR], [7000, 0, 1000]],
  ["zoomed past the limit", 900, 900, 3.25, [0, 0], [300, 300, 300]],
] as const)("the square of a picture %s", (_name, width, height, zoom, [x, y], [originX, originY, side]) => {
  const picture = movedPlacement(
    { uri: "", width, height, zoom: 1, offset: CENTERED },
    { zoom, offset: { x, y } },
  )
  expect(cropSquare(picture)).toEqual({ originX, originY, width: side, height: side })
})

test("zooming out pulls the picture back over the frame", () => {
  const inCorner = { uri: "", width: 1600, height: 800, zoom: 2, offset: { x: 330, y: 110 } }
  // At zoom 1 the picture is drawn 440 × 220, which leaves 110 points sideways and none upwards.
  expect(movedPlacement(inCorner, { zoom: 1 }).offset).toEqual({ x: 110, y: 0 })
})

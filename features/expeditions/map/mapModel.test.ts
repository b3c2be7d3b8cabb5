import { CAMPUS_VIEWBOX_HEIGHT } from "@/features/campusMap/mapSpace"
import { tagLines } from "./mapModel"

// A canvas on which a unit of the map is ten pixels.
const CANVAS = { width: 1_000, height: CAMPUS_VIEWBOX_HEIGHT * 10 }
const at = (x: number, y: number) => ({ x, y })

test.each([
  ["together", [at(50, 30), at(50, 30), at(50, 30)], [0, 1, 2]],
  ["a little to the north", [at(50, 30), at(50, 29)], [0, 2]],
  ["each at a place of their own", [at(50, 30), at(60, 30), at(50, 20)], [0, 0, 0]],
])("the tags of teammates who stand %s don't cover each other", (_where, markers, lines) => {
  expect(tagLines(markers, CANVAS)).toEqual(lines)
})

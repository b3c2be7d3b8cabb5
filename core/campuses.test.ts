/*
 * Checks how a route parameter becomes a campus id, and a geographic position a point on a campus.
 */
import { campusFromParam } from "./campuses"
import { geoToCampusPoint } from "./geoToCampusPoint"

test("a route names a campus by its exact id", () => {
  // `map` also passes index and array, which `campusFromParam` ignores.
  expect([["DOD_DAXING", "ZUR"], "zur", " ZUR", undefined].map(campusFromParam)).toEqual([
    "DOD_DAXING",
    null,
    null,
    null,
  ])
})

test("a position lands in or beside an extension campus's box; a main campus has none", () => {
  // One decimal: less than 0.05 off.
  const near = (x: number, y: number) => ({ x: expect.closeTo(x, 1), y: expect.closeTo(y, 1) })
  expect(geoToCampusPoint("DOD_MEDICAL", 39.983, 116.3517)).toEqual(near(34.03, 24.93))
  expect(geoToCampusPoint("DOD_SHENZHEN", 22.595, 113.9645)).toEqual(near(-19.8, 30.95))
  expect(geoToCampusPoint("ZUR", 40, 116.32)).toBeNull()
})

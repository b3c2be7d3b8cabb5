/*
 * Checks the map's functions and tables with small worked cases: positions in degrees turned into
 * map units, the shift to the illustrated art, stops with a fallback, zone outlines and the
 * grouping of canteens. Many expected numbers come straight from the tables, so moving a stop or a
 * zone's box means changing them here too.
 */
import { groupItemsByZone } from "./foodZones"
import { campusMapPointForVariant } from "./mapSpace"
import { ZONE_POLYS } from "./outlines"
import { OSM_WALK_STOP_COORDS, walkStopPoint } from "./walkStops"
import { campusMapPointFromWgs84 } from "./wgs84"

/**
 * With 3 digits, closeTo accepts a difference below 0.0005, which leaves room for floating point
 * rounding.
 */
const near = (x: number, y: number) => ({ x: expect.closeTo(x, 3), y: expect.closeTo(y, 3) })

// DOD's corners span 0.0305 degrees across and 0.018 down. So 116.31 lies 0.018 / 0.0305 of the
// way across, at 59.0164, and 40.003 lies 0.0005 above the top edge, at -0.0005 / 0.018 * 62 =
// -1.7222. That point is kept although it is off the map; those farther off give null.
test.each([
  ["ZUR's north-west corner", "ZUR", 40.0125, 116.3085, near(14, 3.2)],
  ["within ZUR", "ZUR", 40, 116.32, near(47.4545, 36.1787)],
  ["ZUR's south-east corner, just off the official art", "ZUR", 39.989, 116.336, null],
  ["far west of ZUR", "ZUR", 40, 116.3, null],
  ["DOD's north-west corner", "DOD", 40.0025, 116.292, near(0, 0)],
  ["DOD's south-east corner", "DOD", 39.9845, 116.3225, near(100, 62)],
  ["a little north of DOD", "DOD", 40.003, 116.31, near(59.0164, -1.7222)],
  ["far east of DOD", "DOD", 39.99, 116.324, null],
  ["no number", "DOD", Number.NaN, 116.31, null],
  ["no finite number", "ZUR", 40, Number.POSITIVE_INFINITY, null],
] as const)("a position on the map: %s", (_, campus, lat, lng, point) => {
  expect(campusMapPointFromWgs84(campus, lat, lng)).toEqual(point)
})

// The illustrated art's far corner is at 94, 65.2 in the official frame: (94 - 14) / 0.8 = 100 and
// 65.2 - 3.2 = 62.
test.each([
  ["ZUR", "illustrated", { x: 14, y: 3.2 }, near(0, 0)],
  ["ZUR", "illustrated", { x: 94, y: 65.2 }, near(100, 62)],
  ["ZUR", "official", { x: 50, y: 31 }, near(50, 31)],
  ["ZUR_SIGS", "illustrated", { x: 50, y: 31 }, near(50, 31)],
] as const)("on %s's %s art, the place of %j", (campus, variant, point, shown) => {
  expect(campusMapPointForVariant(campus, point, variant)).toEqual(shown)
})

// The name "constructor" stands for whatever an object inherits, and toBe asks for the fallback
// object itself.
test("only a main campus's own stops have points", () => {
  const fallback = { x: 1, y: 2 }
  expect(walkStopPoint("DOD", "西门", fallback)).toEqual({ x: 21.3, y: 34.4 })
  expect(walkStopPoint("DOD", "constructor", fallback)).toBe(fallback)
  expect(walkStopPoint("ZUR_SIGS", "西门", fallback)).toBe(fallback)
})

// North is up and y grows downwards, so the southern bank has the larger y.
test("south banks lie below north banks", () => {
  const { ZUR, DOD } = OSM_WALK_STOP_COORDS
  expect(ZUR.荷塘南岸.y).toBeGreaterThan(ZUR.荷塘北岸.y)
  expect(DOD.未名湖南岸.y).toBeGreaterThan(DOD.未名湖北岸.y)
  expect(DOD.北岸).toEqual(DOD.未名湖北岸)
})

// One case for either shape: an octagon on a main campus, a rectangle elsewhere.
test("a zone's outline follows from its box", () => {
  expect(ZONE_POLYS.ZUR["zur-west"]).toBe("24,29.5 41,29.5 58,30.5 58,35.75 57,42 41,42 25,42 24,35.75")
  expect(ZONE_POLYS.ZUR_SIGS["sigs-heyuan"]).toBe("10,7 46,7 46,25 10,25")
})

test.each([
  ["no canteens", "", ["west:", "east:"]],
  ["in the list's order, each in the first zone that names it", "cbab", ["west:bab", "east:c"]],
  ["those of no zone last", "yax", ["west:a", "east:", "none:yx"]],
])("grouping by zone: %s", (_, names, groups) => {
  // Each letter is a canteen. West has a and b, east has b and c, so b shows that the first zone
  // wins.
  const zone = (id: string, spots: string) => ({ id, label: id, hint: "", spots: [...spots] })
  const grouped = groupItemsByZone(
    [...names].map((name) => ({ name })),
    [zone("west", "ab"), zone("east", "bc")],
  )
  expect(
    grouped.map(({ zone, items }) => `${zone?.id ?? "none"}:${items.map(({ name }) => name).join("")}`),
  ).toEqual(groups)
})

/*
 * Turns a written geography into the things that stand on one campus's sheet. Order matters here:
 * lines are smoothed, pins are checked for water and given houses, walks get their paths, and what
 * must stay clear is then taken on one grid of free ground. Filler houses, the town outside the
 * grounds and the trees follow, each using what the earlier steps left. They share one roll, so a
 * change to one step shifts the random choices of those after it.
 */
import { CAMPUS_ASPECT } from "@/features/campusMap/mapSpace"
import { dice, type Point, times } from "../svg"
import { type Geography, type Placed, plot, SHEET_WIDTH } from "./geography"
import {
  along,
  between,
  closed,
  covers,
  distance,
  freeGround,
  grown,
  isInside,
  isNear,
  legsOf,
  overlap,
  type Plot,
  points,
  rounded,
  square,
} from "./geometry"
import type { HouseKind } from "./houses"
import type { TreeKind } from "./nature"
import { pinsOf } from "./pins"

/** At scale 1. */
export const BREADTH = { street: 15, road: 9, path: 4, river: 11, bridge: 7 } as const
/**
 * Far longer than a usual leg, so rounded cuts each corner at the middle of its legs and no
 * straight piece remains.
 */
const FLOWING = 400
/** The illustrated ZUR art reaches farther south than the official one. */
const SOUTHERN_MARGIN = 60

/** Everything on a campus's sheet: its geography, what the guides' pins ask for, and houses and trees between. */
export function survey(geography: Geography) {
  const { campus, scale, sights, fields } = geography
  const height = SHEET_WIDTH / CAMPUS_ASPECT[campus] + SOUTHERN_MARGIN
  const lines = (written: string[] = [], radius = FLOWING) =>
    written.map((line) => rounded(points(line), radius))
  const shapes = (written: string[] = [], radius = FLOWING) =>
    written.map((line) => rounded(points(line), radius, true))
  const land = {
    grounds: shapes(geography.grounds, 22),
    streets: lines(geography.streets, 36),
    roads: lines(geography.roads, 26 * scale),
    rivers: lines(geography.rivers),
    lakes: shapes(geography.lakes),
    islands: shapes(geography.islands),
    bridges: lines(geography.bridges),
    parks: shapes(geography.parks, 50),
    hills: geography.hills ? points(geography.hills) : [],
    boats: geography.boats ? points(geography.boats) : [],
  }
  const isIn = (outlines: Point[][], point: Point) => outlines.some((outline) => isInside(point, outline))
  const isOn = (ways: Point[][], point: Point, breadth: number) =>
    ways.some((way) => isNear(point, way, (breadth * scale) / 2))
  // Bridges and roads count as dry, or a pin where a road crosses a river would be refused.
  const isWet = (point: Point) =>
    (isIn(land.lakes, point) || isOn(land.rivers, point, BREADTH.river)) &&
    !isIn(land.islands, point) &&
    !isOn([...land.bridges, ...land.roads], point, BREADTH.bridge)

  const { places, walks } = pinsOf(campus)
  // A pin in the water stops the whole survey, naming the place, as it means that the drawn water
  // and the app's tables disagree.
  const drowned = [...places, ...walks.flat()].find(({ at }) => isWet(at))
  if (drowned) throw new Error(`${drowned.name} would lie in the water of ${campus}`)

  const paths = lines(geography.paths)
  paths.push(
    ...footpaths(
      walks.map((walk) => walk.map(({ at }) => at)),
      [...land.roads, ...paths],
    ),
  )

  const houses = [...(geography.houses ?? [])]
  for (const { at, kind } of places) {
    // Read anew for each pin, so that a second pin inside a house just added shares that house.
    const built: Plot[] = [...houses, ...sights]
    // A gym's pin on a sports field is already served by the field; other kinds still get a house
    // there.
    if ([...built, ...(kind === "gym" ? fields : [])].some((other) => covers(other, at))) continue
    // At scale 1 the tries are 50 by 34, 42.5 by 28.9 and 35 by 23.8. If none fits, a house of 30
    // by 22 is built even though it overlaps something, so that no pin is left bare.
    const sizes = [1, 0.85, 0.7].map((share) => plot(kind, at, 50 * scale * share, 34 * scale * share))
    const fitting = sizes.find((size) => ![...built, ...fields].some((other) => overlap(size, other)))
    houses.push(fitting ?? plot(kind, at, 30 * scale, 22 * scale))
  }

  // A stop that is no house, field or roadside gets a paved round of its own, so that no path ends in the grass.
  const plazas = walks
    .flat()
    .map(({ at }) => square(at, 16 * scale))
    .filter(
      ({ at }) =>
        ![...houses, ...sights, ...fields].some((thing) => covers(thing, at)) &&
        !isOn(land.roads, at, BREADTH.road),
    )

  const ground = freeGround(SHEET_WIDTH, height)
  for (const thing of [...houses, ...sights, ...fields, ...plazas]) ground.take(grown(thing, 2))
  for (const lake of land.lakes) ground.takeShape(lake, 2)
  for (const line of land.streets) ground.takeLine(line, BREADTH.street * scale)
  for (const line of land.roads) ground.takeLine(line, BREADTH.road * scale)
  for (const line of land.rivers) ground.takeLine(line, BREADTH.river * scale)
  for (const line of [...paths, ...land.grounds.map(closed)]) ground.takeLine(line, BREADTH.path * scale)
  // A hill's point is its foot, so the plot is moved up by 22 and covers from 47 above the foot to
  // 3 below it.
  for (const [x, y] of land.hills) ground.take({ at: [x, y - 22], width: 110, height: 50 })
  ground.take(square(geography.compass, 104))
  if (geography.visitors) ground.take(square(geography.visitors, 110))

  // The seed depends on nothing but the length of the campus id, so ids of equal length share it.
  const roll = dice(campus.length * 7919)
  const anyOf = <T>(choices: readonly T[]) => choices[Math.floor(roll() * choices.length)]
  const grid = (step: number): Point[] =>
    times(Math.ceil(height / step), (row) =>
      times(Math.ceil(SHEET_WIDTH / step), (column): Point => [column * step, row * step]),
    ).flat()

  const quarters = geography.quarters.map(([outline, ...kinds]) => ({ outline: points(outline), kinds }))
  // Large houses go first, and the smaller sizes then fill the gaps that are left.
  for (const [width, depth] of [
    [56, 29],
    [42, 27],
    [32, 24],
  ] as const)
    for (const at of grid(5)) {
      const room = grown(plot(null, at, width * scale, depth * scale), 5 * scale)
      // The roll comes last and is made just for plots that pass the other tests. Taking one in
      // five keeps the houses from lining up on the grid.
      if (!ground.isFree(room) || !isIn(land.grounds, at) || isIn(land.parks, at) || roll() > 0.2) continue
      // The first quarter that holds the point decides. Outside every quarter there is no kind,
      // and the ground stays free.
      const kind = anyOf<HouseKind>(quarters.find(({ outline }) => isInside(at, outline))?.kinds ?? [])
      if (!kind) continue
      // Now and then a plot is left to the trees.
      if (roll() < 0.86)
        houses.push(
          plot(
            kind,
            at,
            width * scale * (kind === "tower" ? 0.7 : 1),
            depth * scale * (kind === "tower" ? 1.3 : 1),
          ),
        )
      ground.take(grown(room, -2 * scale))
    }

  const town: Plot[] = []
  for (const at of grid(9)) {
    const block = plot(null, at, (24 + roll() * 26) * scale, (16 + roll() * 12) * scale)
    if (roll() > 0.3 || !ground.isFree(grown(block, 6)) || isIn(land.grounds, at)) continue
    // isOn multiplies by the scale, so dividing here keeps the reach at 65 from a street on every
    // campus.
    if (!isOn(land.streets, at, 130 / scale)) continue
    town.push(block)
    ground.take(grown(block, 2))
  }

  const trees: Placed<TreeKind>[] = []
  for (const at of times(20_000, (): Point => [roll() * SHEET_WIDTH, roll() * height])) {
    const size = (15 + roll() * 6) * scale
    // The ground tested is larger than the ground taken below, but both are smaller than the tree.
    // Two trees of 20 keep 14 between their centres in x or y, so crowns may overlap a little but
    // don't pile up.
    if (!ground.isFree(square(at, size * 0.8))) continue
    // Two slow waves mark out patches on the sheet, so trees beyond the grounds and parks stand in
    // groups.
    const isInGrove = Math.sin(at[0] / 47) + Math.cos(at[1] / 39) > 0.9
    const chance = isIn(land.parks, at) ? 0.9 : isIn(land.grounds, at) ? 0.26 : isInGrove ? 0.1 : 0
    if (roll() > chance / scale) continue
    // The bank reaches 22 times the scale from the water's edge, and about seven in ten trees
    // there are willows.
    const isOnBank = isOn([...land.lakes.map(closed), ...land.rivers], at, 44)
    trees.push(
      plot(isOnBank && roll() < 0.7 ? "willow" : (anyOf(geography.trees) ?? "leafy"), at, size, size),
    )
    ground.take(square(at, size * 0.6))
  }

  // Keeps 6 times the scale from the shore and 8 from islands and bridges. Dividing by the square
  // of the scale thins them out as they are drawn larger: at scale 2 the chance is 0.05.
  const afloat = grid(7).filter(
    (at) =>
      land.lakes.some((lake) => isInside(at, lake) && !isNear(at, closed(lake), 6 * scale)) &&
      !isIn(land.islands, at) &&
      !isOn([...land.islands.map(closed), ...land.bridges], at, 16) &&
      roll() < 0.2 / scale ** 2,
  )
  const riders = land.roads
    .flatMap((road) => along(road, 12))
    .filter((at) => roll() < 0.022 && ![...houses, ...sights].some((house) => covers(grown(house, 12), at)))
  // The smoothed lines must follow the geography, since they replace its written ones under the
  // same names.
  return { ...geography, ...land, paths, plazas, houses, town, trees, afloat, riders }
}

export type Survey = ReturnType<typeof survey>

/** A gently bent path for each leg of a walk that no road or earlier path serves. */
function footpaths(walks: Point[][], ways: Point[][]): Point[][] {
  const paths: Point[][] = []
  // Short legs come first, so that a longer one can be served by the paths already made for them.
  for (const [from, to] of walks.flatMap(legsOf).sort((a, b) => distance(...a) - distance(...b))) {
    // A leg is served if points at most 10 apart along it all lie within 24 of some way, not
    // necessarily the same one. A leg of no length has no points and so counts as served.
    const isServed = along([from, to], 10).every((at) =>
      [...ways, ...paths].some((way) => isNear(at, way, 24)),
    )
    if (isServed) continue
    // Moves a point of the leg sideways by a share of its length. From 0,0 to 100,0 the two bends
    // lie at 30,-7 and 70,7, which gives a flat S.
    const bend = (share: number, side: number): Point => {
      const [x, y] = between(from, to, share)
      return [x + (to[1] - from[1]) * side, y - (to[0] - from[0]) * side]
    }
    paths.push(rounded([from, bend(0.3, 0.07), bend(0.7, -0.07), to], FLOWING))
  }
  return paths
}

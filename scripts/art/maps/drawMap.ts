/*
 * Paints a surveyed campus as one string of SVG, from the back layer to the front. The survey is
 * first moved into the frame of the chosen variant, and the layers then read that moved copy
 * together with a look that supplies colours, houses and trees. Nothing is erased or clipped here:
 * a later layer simply covers an earlier one, so the order of the calls decides what hides what.
 * Widths of lines grow with the survey's scale, while positions are already in sheet units.
 */
import { campusSchool } from "@/core/campuses"
import {
  type CampusMapVariant,
  campusMapAspect,
  campusMapPointForVariant,
} from "@/features/campusMap/mapSpace"
import { schoolColor } from "@/ui/schoolColor"
import { sailingBoat } from "../motifs/boat"
import { compassRose } from "../motifs/compass"
import { penguin } from "../motifs/crew"
import { crests } from "../motifs/waves"
import { box, disc, drawn, flat, INK, oval, stroke } from "../pens"
import { type Drawing, group, type Point, place, polygon, polyline, times } from "../svg"
import { TINT } from "./colours"
import { FIELDS } from "./fields"
import { offSheet, onSheet, SHEET_WIDTH } from "./geography"
import { closed, type Plot } from "./geometry"
import { LOOKS, type Look } from "./looks"
import { CYCLIST, DUCK, HILL, LOTUS } from "./nature"
import { SIGHTS, small } from "./sights"
import { BREADTH, type Survey } from "./survey"

/**
 * Many lines become one path, so a single stroke paints them together and crossings merge without
 * a seam. The lines stay open, which is why outlines go through closed first.
 */
const tracing = (lines: Point[][]) => lines.map(polyline).join("")
const filling = (outlines: Point[][]) => outlines.map(polygon).join("")

/** The survey as it lies on a variant's art: the illustrated ZUR art shows less of the town, and all things wider. */
function reframed(survey: Survey, variant: CampusMapVariant): Survey {
  const { campus } = survey
  // The point leaves the sheet, is mapped to the variant, and returns by the variant's own aspect,
  // because the two sheets may differ in height.
  const moved = (point: Point) =>
    onSheet(
      campusMapPointForVariant(campus, offSheet(point, campus), variant),
      campusMapAspect(campus, variant),
    )
  // Subtracting the image of the origin removes any shift and leaves the pure stretch along x. If
  // 0 lands on -40 and 1 on -38.8, the widening is 1.2. One number serves the whole sheet, so the
  // mapping must be linear in x.
  const widening = moved([1, 0])[0] - moved([0, 0])[0]
  const lines = (all: Point[][]) => all.map((line) => line.map(moved))
  // Only the width is stretched; the height stays as surveyed, and other code here relies on it as
  // the unwidened measure.
  const plots = <T extends Plot>(all: T[]) =>
    all.map((one) => ({ ...one, at: moved(one.at), width: one.width * widening }))
  // A new kind of position in the survey must be listed here too, or the spread would carry it
  // over in the old frame. The scale is passed on unchanged, so roads keep their breadth on a
  // widened map.
  return {
    ...survey,
    grounds: lines(survey.grounds),
    streets: lines(survey.streets),
    roads: lines(survey.roads),
    paths: lines(survey.paths),
    rivers: lines(survey.rivers),
    lakes: lines(survey.lakes),
    islands: lines(survey.islands),
    bridges: lines(survey.bridges),
    parks: lines(survey.parks),
    plazas: plots(survey.plazas),
    houses: plots(survey.houses),
    sights: plots(survey.sights),
    fields: plots(survey.fields),
    town: plots(survey.town),
    trees: plots(survey.trees),
    hills: survey.hills.map(moved),
    boats: survey.boats.map(moved),
    afloat: survey.afloat.map(moved),
    riders: survey.riders.map(moved),
    compass: moved(survey.compass),
    visitors: survey.visitors && moved(survey.visitors),
  }
}

function ground({ campus, grounds, parks, town, hills, scale }: Survey, look: Look): Drawing {
  const walls = tracing(grounds.map(closed))
  // The faint 16-wide band comes before the ground's fill, which goes over its inner half and
  // leaves 8 units as a glow outside the walls. Hills are sorted on a copy, so the survey keeps
  // its order, and nearer ones overlap those behind; their sizes run 1, 1.12, 1.24 and repeat.
  return [
    ...town.map(({ at: [x, y], width, height }) =>
      box(x - width / 2, y - height / 2, width, height, TINT.town, undefined, 3),
    ),
    ...hills
      .toSorted((a, b) => a[1] - b[1])
      .map(([x, y], index) => place({ x, y, scale: 1 + (index % 3) * 0.12 }, HILL)),
    group({ opacity: 0.14 }, stroke(walls, schoolColor(campus), 16)),
    flat(filling(grounds), look.ground),
    flat(filling(parks), look.park),
    stroke(walls, schoolColor(campus), 1.4 * scale),
    group({ opacity: 0.7 }, stroke(walls, schoolColor(campus), 4 * scale, `0.1 ${18 * scale}`)),
  ].join("")
}

function water({ rivers, lakes, islands, afloat, scale }: Survey, look: Look): Drawing {
  const [flow, shores] = [tracing(rivers), tracing(lakes.map(closed))]
  // Places on the water alternate between these two by even and odd index, except that indexes 5,
  // 16, 27 and so on get a duck.
  const floating = [drawn(crests([-5, 0], 2, 5, 3), "thin", { style: `stroke:${TINT.ripple}` }), LOTUS]
  // The river is painted twice in water colour. The second pass, 2 narrower, cuts through the pale
  // shoreline so that a river opens into its lake. On a shore, the 6-wide dark line reaches 3
  // outwards and the 4-wide pale one 2, leaving a dark rim 1 wide.
  return [
    stroke(flow, TINT.ripple, BREADTH.river * scale + 2),
    stroke(shores, TINT.ripple, 6),
    stroke(flow, TINT.water, BREADTH.river * scale),
    flat(filling(lakes), TINT.water),
    stroke(shores, TINT.shallows, 4),
    stroke(flow, TINT.water, BREADTH.river * scale - 2),
    stroke(flow, TINT.shallows, 1.2 * scale, "9 17"),
    flat(filling(islands), look.park, { stroke: TINT.ripple }),
    ...afloat.map(([x, y], index) =>
      place({ x, y, scale }, index % 11 === 5 ? DUCK : (floating[index % 2] ?? "")),
    ),
  ].join("")
}

/**
 * All kerbs go down before any surface, so crossing ways open into each other instead of being
 * barred by a kerb. Each side shows 0.9 of kerb.
 */
const paved = (ways: Point[][], breadth: number, colour: string) =>
  stroke(tracing(ways), TINT.kerb, breadth + 1.8) + stroke(tracing(ways), colour, breadth)

function footpaths({ paths, plazas, scale }: Survey): Drawing {
  // The radius comes from the height because the width may have been widened. A plaza must be
  // higher than 8 * scale, or the inner stone disc would get no positive radius.
  const rounds = (margin: number, colour: string) =>
    plazas.map(({ at, height }) => disc(...at, height / 2 + margin, colour)).join("")
  // The plaza's sand goes over the paths, hiding their kerbs inside the circle, and the paths have
  // already broken through its own kerb.
  return (
    rounds(0.9, TINT.kerb) +
    paved(paths, BREADTH.path * scale, TINT.sand) +
    rounds(0, TINT.sand) +
    rounds(-4 * scale, TINT.stone)
  )
}

function ways({ streets, roads, bridges, scale }: Survey): Drawing {
  // Streets cover the ends of roads that join them, and bridges come last. The planks are dashes
  // 0.8 long laid across the line. They need butt caps: rounded ones at scale 1 would add 2.5 at
  // each end and close the 2.6 gaps.
  return [
    paved(roads, BREADTH.road * scale, TINT.road),
    paved(streets, BREADTH.street * scale, TINT.road),
    stroke(tracing(streets), INK.brassLight, 1.4 * scale, "8 9"),
    stroke(tracing(bridges), INK.line, BREADTH.bridge * scale + 1.6),
    stroke(tracing(bridges), INK.white, BREADTH.bridge * scale),
    drawn(tracing(bridges), "fine", {
      style: `stroke-width:${5 * scale};stroke:${TINT.kerb};stroke-linecap:butt;stroke-dasharray:0.8 2.6`,
    }),
  ].join("")
}

/**
 * Field drawings expect their long side along x, so a plot higher than wide is turned by 90
 * degrees. DOD's tennis court, 24 by 38 at scale 0.92, is drawn about 41 by 26 and turned, if not
 * widened. Dividing by the scale cancels the scaling that place applies.
 */
const fields = ({ fields, scale }: Survey): Drawing[] =>
  fields.map(({ kind, at: [x, y], width, height }) =>
    place(
      { x, y, scale, turn: height > width ? 90 : 0 },
      FIELDS[kind](Math.max(width, height) / scale, Math.min(width, height) / scale),
    ),
  )

/** All that stands, from the north to the south, so that what is nearer hides what lies behind it. */
function standing({ campus, houses, sights, trees, riders, boats, scale }: Survey, look: Look): Drawing[] {
  // The sorting key is the y of the base, which for a house or tree is half its height below the
  // point where it is placed.
  const stand = ([x, y]: Point, foot: number, size: number, drawing: Drawing) => ({
    foot: y + foot,
    drawing: place({ x, y, scale: size }, drawing),
  })
  const all = [
    ...houses.map(({ kind, at, width, height }) =>
      stand(at, height / 2, scale, look.house(kind, width / scale, height / scale)),
    ),
    ...trees.map(({ kind, at, height }) => stand(at, height / 2, height / 18, look.tree(kind))),
    ...sights.map(({ kind, at: [x, y], width, height }) => {
      const sight = SIGHTS[kind]
      const shade = oval(3, 0, sight.width / 2 + 2, 4, TINT.shadow)
      // A sight is placed by its foot, not its centre, hence the zero offset. Its size is the mean
      // of both ratios, so it keeps its proportions on widened art: 1.2 across and 1 down give
      // 1.1.
      return stand(
        [x, y + height / 2],
        0,
        (width / sight.width + height / sight.height) / 2,
        shade + sight.drawing,
      )
    }),
    ...(look.isPeopled ? riders : []).map((at, index) =>
      stand(at, 0, scale, place({ flip: index % 2 === 0 }, CYCLIST)),
    ),
    ...boats.map((at) => stand(at, 0, scale, small(0.22, sailingBoat(schoolColor(campus))))),
  ]
  // Sorting in place is harmless on this fresh array. Equal feet keep the order of the list above,
  // so a tree covers a house that ends on the same line.
  return all.sort((a, b) => a.foot - b.foot).map(({ drawing }) => drawing)
}

function margins({ campus, compass, visitors }: Survey, look: Look, height: number): Drawing {
  const scarves = campusSchool(campus) === "ZUR" ? [INK.purple, INK.ochre] : [INK.red, INK.sea]
  const onlookers =
    visitors && look.isPeopled
      ? place(
          { x: visitors[0], y: visitors[1] + 30 },
          oval(0, 0, 52, 7, TINT.shadow),
          small(
            0.5,
            penguin([36, 0], { scarf: scarves[0], wing: -110, flip: true }),
            penguin([-48, 0], { scarf: scarves[1], scale: 0.75 }),
          ),
        )
      : ""
  // Half of the 6-wide border falls on each side of its line, so an inset of 3 makes it reach
  // exactly to the sheet's edge.
  const border = polygon([
    [3, 3],
    [SHEET_WIDTH - 3, 3],
    [SHEET_WIDTH - 3, height - 3],
    [3, height - 3],
  ])
  return [
    disc(...compass, 48, TINT.paper),
    place({ x: compass[0], y: compass[1] }, compassRose({ radius: 46, dark: schoolColor(campus) })),
    onlookers,
    stroke(border, INK.brassLight, 6),
    drawn(border, "fine", {
      style: `stroke:${INK.brassDeep};stroke-width:6;stroke-linecap:butt;stroke-dasharray:25 25`,
      opacity: 0.5,
    }),
  ].join("")
}

/** ZUR's official art is a plan; all others are picture maps. */
export function drawMap(surveyed: Survey, variant: CampusMapVariant): Drawing {
  const survey = reframed(surveyed, variant)
  const look = survey.campus === "ZUR" && variant === "official" ? LOOKS.plan : LOOKS.picture
  // The aspect is width over height and must be the variant's, the same one that reframed used for
  // the points.
  const height = SHEET_WIDTH / campusMapAspect(survey.campus, variant)
  // Each step adds one upright and one level line, at 0, 100 and so on up to 1100.
  const meridians = times(12, (index) => `M${index * 100} 0V${height}M0 ${index * 100}H${SHEET_WIDTH}`)
  return [
    stroke(meridians.join(""), INK.paperDeep, 1),
    ground(survey, look),
    footpaths(survey),
    water(survey, look),
    ways(survey),
    ...fields(survey),
    ...standing(survey, look),
    margins(survey, look, height),
  ].join("")
}

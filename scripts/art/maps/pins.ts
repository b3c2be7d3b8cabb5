/*
 * Gathers the places that the app's guides mark on a campus and converts them to points on its
 * sheet. Canteens, study places and sports venues become pins with a kind of house, and each walk
 * becomes a row of pins in walking order. The sources measure y on different scales, so some
 * points are first brought to map units before onSheet places them.
 */
import type { CampusId } from "@/core/campuses"
import { canteenPoint } from "@/features/campusMap/canteenPoints"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { CAMPUS_ASPECT, CAMPUS_VIEWBOX_HEIGHT, type CampusMapPoint } from "@/features/campusMap/mapSpace"
import { walkStopPoint } from "@/features/campusMap/walkStops"
import { placeCampus } from "@/features/places/sport/sportPlace"
import { SPORT_PLACES } from "@/features/places/sport/sportPlaces"
import { studyCampus } from "@/features/places/study/studyPlace"
import { STUDY_PLACES } from "@/features/places/study/studyPlaces"
import { LAYOUT_HEIGHT, routeCampus } from "@/features/places/walk/walkRoute"
import { WALK_ROUTES } from "@/features/places/walk/walkRoutes"
import type { Point } from "../svg"
import { onSheet } from "./geography"
import type { HouseKind } from "./houses"

export type Pin = { name: string; at: Point }

/** Where the guides put their pins on a campus's sheet: the houses that they mark, and the stops of each walk. */
export function pinsOf(campus: CampusId): { places: (Pin & { kind: HouseKind })[]; walks: Pin[][] } {
  const pin = (name: string, point: CampusMapPoint): Pin => ({
    name,
    at: onSheet(point, CAMPUS_ASPECT[campus]),
  })
  // Gives a list of one or none, so that flatMap drops a place without a point.
  const place = (kind: HouseKind, name: string, point?: CampusMapPoint) =>
    point ? [{ ...pin(name, point), kind }] : []
  // On a source 100 high, a y of 50 becomes half of CAMPUS_VIEWBOX_HEIGHT; x needs no change.
  const inMapUnits = ({ x, y }: CampusMapPoint, height: number) => ({
    x,
    y: (y / height) * CAMPUS_VIEWBOX_HEIGHT,
  })

  const canteens = FOOD_ZONES[campus]
    .flatMap(({ spots }) => spots)
    .flatMap((name) => place("canteen", name, canteenPoint(campus, name)))
  // Teaching buildings are drawn in brick, and every other kind of study place as a library.
  const studies = STUDY_PLACES.filter((study) => studyCampus(study) === campus).flatMap((study) =>
    place(study.kind === "教学楼" ? "brick" : "library", study.name, inMapUnits(study, 100)),
  )
  const venues = SPORT_PLACES.filter((venue) => placeCampus(venue) === campus).flatMap(({ name, point }) =>
    place("gym", name, point),
  )
  const walks = WALK_ROUTES.filter((route) => routeCampus(route) === campus).map(({ stops, points }) =>
    points.map((point, index) => {
      // Stops and points are matched by their position in the two lists. A point without a stop
      // still gives a pin, with an empty name.
      const stop = stops[index] ?? ""
      return pin(stop, walkStopPoint(campus, stop, inMapUnits(point, LAYOUT_HEIGHT)))
    }),
  )
  return { places: [...canteens, ...studies, ...venues], walks }
}

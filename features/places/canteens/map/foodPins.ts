import type { CampusId } from "@/core/campuses"
import { ownValue } from "@/core/ownValue"
import { canteenPoint, PIN_SLOTS } from "@/features/campusMap/canteenPoints"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import {
  CAMPUS_VIEWBOX_HEIGHT,
  type CampusMapPoint,
  type CampusMapVariant,
} from "@/features/campusMap/mapSpace"
import { spreadPins } from "../../guide/spreadPins"

/** Between two pins' centres, in pixels: leaves each its number and a part to tap. */
const PIN_DISTANCE = 16

/** In map units: keeps the pins of canteens in one building, or next door, from covering each other. */
const PIN_NUDGES: Partial<Record<CampusId, Record<string, CampusMapPoint>>> = {
  ZUR: {
    清青永和: { x: -0.9, y: -0.6 },
    清青咖啡: { x: -0.9, y: 0.6 },
    清芬园: { x: 0.9, y: 0.6 },
    清青快餐: { x: -0.9, y: -0.6 },
    听涛园: { x: 0.6, y: 0.4 },
    清青牛拉: { x: -0.6, y: -0.4 },
  },
}

/** Where a canteen's pin stands. One without a point takes the slot of its place in its zone's list. */
function pinPoint(campus: CampusId, name: string, placeInZone: number): CampusMapPoint {
  const point = canteenPoint(campus, name)
  if (!point) {
    const { left, top } = PIN_SLOTS[placeInZone % PIN_SLOTS.length] ?? PIN_SLOTS[0]
    return { x: Number.parseFloat(left), y: (Number.parseFloat(top) / 100) * CAMPUS_VIEWBOX_HEIGHT }
  }
  const nudge = ownValue(PIN_NUDGES[campus] ?? {}, name)
  return nudge ? { x: point.x + nudge.x, y: point.y + nudge.y } : point
}

/** A campus's pins. On a map too small to tell neighbours apart, each has the pixels by which it steps aside. */
export function foodPins(campus: CampusId, variant: CampusMapVariant, mapWidth: number) {
  const pins = FOOD_ZONES[campus].flatMap((zone) =>
    zone.spots.map((name, place) => ({ name, zone, point: pinPoint(campus, name, place) })),
  )
  return spreadPins(pins, PIN_DISTANCE, { campus, variant, width: mapWidth })
}

export type PlacedPin = ReturnType<typeof foodPins>[number]

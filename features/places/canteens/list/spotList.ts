import { type CampusId, campusSchool, mainCampusFor, type SchoolCode } from "@/core/campuses"
import { ownValue } from "@/core/ownValue"
import type { SpotKind } from "@/core/spots"
import { FOOD_ZONES, groupItemsByZone, type ZoneGroup } from "@/features/campusMap/foodZones"
import { CANTEEN_ADVICE } from "../directory/canteenAdvice"
import { seedCampus, seedFor, spotKey } from "../directory/spotKey"
import type { SpotSeed } from "../directory/spotSeed"
import { SPOT_SEEDS } from "../directory/spotSeeds"
import type { PopularSpot, SpotRemark } from "../spotRecords"

/** A canteen as the directory and the service know it together. */
export type SpotItem = Partial<Omit<SpotSeed, "kind">> & {
  key: string
  school: SchoolCode
  /** Its own, which need not be the one on screen. */
  campus: CampusId
  kind: SpotKind
  name: string
  /** Of members who have it among their usual spots. */
  count: number
  tips: readonly SpotRemark[]
  /** The service has no record of it. */
  isSeed: boolean
}

export type NumberedSpot = SpotItem & { number: number }

function directoryItem(place: Pick<PopularSpot, "school" | "kind" | "name">, shown: CampusId): SpotItem {
  const seed = seedFor(place)
  const { school, kind, name } = seed ?? place
  const campus = seed ? seedCampus(seed) : mainCampusFor(school)
  const texts = { ...ownValue(CANTEEN_ADVICE, `${school}:${name}`), ...(campus === shown && seed) }
  return { ...texts, key: spotKey(place), school, campus, kind, name, count: 0, tips: [], isSeed: true }
}

/** One entry a canteen: the service's in its order, then the rest of the directory. */
function spotItems(campus: CampusId, popular: readonly PopularSpot[]): SpotItem[] {
  const isMainCampus = campus === mainCampusFor(campusSchool(campus))
  const items = new Map<string, SpotItem>()
  for (const spot of popular) {
    const item = items.get(spotKey(spot)) ?? directoryItem(spot, campus)
    if (!isMainCampus && item.campus !== campus) continue
    const tips = [...item.tips, ...spot.tips]
    items.set(item.key, { ...item, count: item.count + spot.count, tips, isSeed: false })
  }
  const rest = SPOT_SEEDS.filter((seed) => seedCampus(seed) === campus && !items.has(spotKey(seed)))
  return [...items.values(), ...rest.map((seed) => directoryItem(seed, campus))]
}

/** A campus's canteens under its zones, numbered from 1 through all groups. */
export function spotGroups(
  campus: CampusId,
  popular: readonly PopularSpot[] = [],
): ZoneGroup<NumberedSpot>[] {
  const groups = groupItemsByZone(spotItems(campus, popular), FOOD_ZONES[campus])
  const inOrder = groups.flatMap(({ items }) => items)
  return groups.map(({ zone, items }) => ({
    zone,
    items: items.map((item) => ({ ...item, number: inOrder.indexOf(item) + 1 })),
  }))
}

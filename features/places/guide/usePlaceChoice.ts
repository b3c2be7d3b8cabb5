import { useState } from "react"
import type { CampusId } from "@/core/campuses"
import type { CampusMapVariant } from "@/features/campusMap/mapSpace"
import { useCampusGuide } from "./useGuide"

export type PlaceTable<Place, Filter> = {
  places: readonly Place[]
  campusOf: (place: Place) => CampusId
  /** The one that every campus opens with. */
  firstFilter: Filter
  passes: (place: Place, filter: Filter) => boolean
}

/** Campus, filter, place and map of a guide over a built-in table. A campus resets the rest, a filter the place. */
export function usePlaceChoice<Place, Filter>({
  places,
  campusOf,
  firstFilter,
  passes,
}: PlaceTable<Place, Filter>) {
  const [filter, setFilter] = useState(firstFilter)
  const [picked, select] = useState<Place>()
  const [mapVariant, setMapVariant] = useState<CampusMapVariant>("official")

  function chooseFilter(chosen: Filter): void {
    setFilter(chosen)
    select(undefined)
  }

  const guide = useCampusGuide(() => {
    chooseFilter(firstFilter)
    setMapVariant("official")
  })

  const { campus } = guide
  const campusPlaces = places.filter((place) => campusOf(place) === campus)
  const passing = (key: Filter) => campusPlaces.filter((place) => passes(place, key))
  const visiblePlaces = passing(filter)
  return {
    guide,
    campusPlaces,
    visiblePlaces,
    /** Where the filter leaves nothing, the campus's first place. */
    selected: picked ?? visiblePlaces[0] ?? campusPlaces[0],
    select,
    filter,
    chooseFilter,
    countFor: (key: Filter) => passing(key).length,
    mapVariant,
    setMapVariant,
  }
}

/** What a `FilterPanel` takes, from the filters' labels in the order of their chips. */
export const countedFilters = <Key extends string>(
  labels: Record<Key, string>,
  countFor: (key: Key) => number,
) => (Object.keys(labels) as Key[]).map((key) => ({ key, label: labels[key], count: countFor(key) }))

import { useState } from "react"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import type { CampusMapVariant } from "@/features/campusMap/mapSpace"
import { useCampusGuide } from "../../guide/useGuide"

/** Where a tap on the map leads in the list. Every tap makes a new one. */
export type Jump = { zoneId: string; spot?: undefined } | { spot: string }

export type FoodMap = ReturnType<typeof useFoodMap>["map"]

/** The campus on screen, and what the map in the page and the floating one both show of it. */
export function useFoodMap() {
  const [variant, setVariant] = useState<CampusMapVariant>("official")
  const [activeZoneId, setActiveZoneId] = useState<string>()
  const [focusedSpot, setFocusedSpot] = useState<string>()
  const [pulseToken, setPulseToken] = useState(0)
  const [isMiniCollapsed, setMiniCollapsed] = useState(false)
  const [jump, setJump] = useState<Jump>()

  const guide = useCampusGuide(() => {
    setVariant("official")
    setActiveZoneId(undefined)
    setFocusedSpot(undefined)
    setJump(undefined)
  })
  const zones = FOOD_ZONES[guide.campus]

  function focusSpot(name: string): void {
    const zone = zones.find(({ spots }) => spots.includes(name))
    if (zone) setActiveZoneId(zone.id)
    setFocusedSpot(name)
    setPulseToken((token) => token + 1)
    setMiniCollapsed(false)
  }

  function jumpToSpot(spot: string): void {
    focusSpot(spot)
    setJump({ spot })
  }

  function jumpToZone(zoneId: string): void {
    setFocusedSpot(undefined)
    setActiveZoneId(zoneId)
    setJump({ zoneId })
  }

  const activeZone = zones.find(({ id }) => id === activeZoneId) ?? zones[0]
  const map = {
    variant,
    setVariant,
    activeZone,
    focusedSpot,
    pulseToken,
    isMiniCollapsed,
    setMiniCollapsed,
    jumpToSpot,
    jumpToZone,
  }
  return { guide, map, jump, focusSpot, setActiveZoneId }
}

import { useEffect, useEffectEvent, useRef, useState } from "react"
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native"
import type { FoodZone } from "@/features/campusMap/foodZones"
import { useScrollToSection } from "@/ui/useScrollToSection"
import type { Jump } from "../map/useFoodMap"

/** How far ahead of the list, or of a zone's heading, the member counts as having reached it. */
const LEAD = { floating: 200, list: 160, zone: 180 }
/** Keeps what was jumped to clear of the floating strip. */
const ROOM_ABOVE = 72
/** In a wide window the floating map, at its tallest, would cover a card on the right. */
const ROOM_FOR_MAP = 248
const RIGHT_HALF = 200
const FLASH_MS = 1_800

export const zoneSection = (zoneId: string) => `zone:${zoneId}`
export const spotSection = (name: string) => `spot:${name}`

type ListScroll = {
  zones: readonly [FoodZone, ...FoodZone[]]
  wide: boolean
  jump: Jump | undefined
  onReachZone: (zoneId: string) => void
}

/** Follows the member down the list, and takes them to what they tapped on the map. */
export function useListScroll({ zones, wide, jump, onReachZone }: ListScroll) {
  const { scrollRef, sectionRef, measureSection, scrollToSection } = useScrollToSection()
  const [isAtList, setIsAtList] = useState(false)
  const [faded, setFaded] = useState<Jump>()
  const offset = useRef(0)
  const roomForMap = useRef(0)

  // Measured every time: late reviews and another variant of the map move everything below them.
  async function follow(): Promise<void> {
    const topOf = (id: string) => new Promise<number>((resolve) => measureSection(zoneSection(id), resolve))
    const tops = await Promise.all(zones.map(({ id }) => topOf(id)))
    const [listTop = 0] = tops
    const y = offset.current
    setIsAtList(y > listTop - LEAD.floating)
    if (y < listTop - LEAD.list) return
    // A card that was just jumped to stands lower for the map's sake, and not because its zone is still to come.
    const reached = y + LEAD.zone + (jump === faded ? 0 : roomForMap.current)
    onReachZone((zones[tops.findLastIndex((top) => top <= reached)] ?? zones[0]).id)
  }

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    offset.current = nativeEvent.contentOffset.y
    void follow()
  }

  const scrollTo = useEffectEvent((section: string) =>
    measureSection(section, (_top, _height, left) => {
      roomForMap.current = wide && left > RIGHT_HALF ? ROOM_FOR_MAP : 0
      scrollToSection(section, { above: ROOM_ABOVE + roomForMap.current })
    }),
  )
  useEffect(() => {
    if (!jump) return
    scrollTo(jump.spot === undefined ? zoneSection(jump.zoneId) : spotSection(jump.spot))
    const timer = setTimeout(() => setFaded(jump), FLASH_MS)
    return () => clearTimeout(timer)
  }, [jump])

  return {
    page: { ref: scrollRef, onScroll, onContentSizeChange: follow },
    sectionRef,
    isAtList,
    flashedSpot: jump === faded ? undefined : jump?.spot,
  }
}

/*
 * Keeps the member's place in view while they scroll, choosing between two layouts by the window's
 * width. Both read the same map object, so the active zone and the focused canteen agree with the
 * map in the page. The narrow strip also measures its chips and scrolls itself whenever the zone,
 * the focused canteen or the pulse token calls for it.
 */
import { useEffect, useEffectEvent, useRef } from "react"
import { type ScrollView, StyleSheet, View } from "react-native"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { ChipRow } from "@/ui/ChipRow"
import { Text } from "@/ui/Text"
import { useReducedMotion } from "@/ui/useReducedMotion"
import { FLOATING_SPACING, FloatingMap, FloatingPanel } from "../../guide/FloatingMap"
import { GuideChip } from "../../guide/GuideChip"
import { useGuide } from "../../guide/useGuide"
import { FoodMapCanvas, type FoodMapProps } from "./FoodMapCanvas"
import { FOCUS_GOLD } from "./FoodPin"
import { zoneDescription } from "./ZoneBox"

/** Of the chip before the marked one, so much stays in sight. */
const CHIP_BEFORE = 28

/** Follows the member down the list: a small map in a wide window, the zones' chips in a narrow one. */
export function FloatingFoodMap({ map, numberOf }: FoodMapProps) {
  const { campus, shortName, wide } = useGuide()
  // The strip is a component of its own, so its hooks run only while it is mounted and a change of
  // width does not alter the order of hooks here.
  if (!wide) return <ZoneStrip map={map} />
  return (
    <FloatingMap
      testID="food-floating-map"
      name="地图缩略图"
      title={`${shortName} · 餐饮图鉴`}
      subtitle={map.focusedSpot ? `正在定位 · ${map.focusedSpot}` : "点片区直达分组"}
      isPointing={!!map.focusedSpot}
      collapsed={map.isMiniCollapsed}
      onCollapsedChange={map.setMiniCollapsed}
      control={
        <CampusMapVariantSwitch
          compact
          testIDPrefix="mini-map-variant"
          school={campus}
          value={map.variant}
          onChange={map.setVariant}
        />
      }
    >
      <FoodMapCanvas mini map={map} numberOf={numberOf} />
    </FloatingMap>
  )
}

function ZoneStrip({ map }: Pick<FoodMapProps, "map">) {
  const { campus, accent } = useGuide()
  const { activeZone, focusedSpot, pulseToken } = map
  const strip = useRef<ScrollView>(null)
  // Each chip's left edge by zone id, written by onLayout. A ref suits it because the values serve
  // scrolling alone and need no new render.
  const zoneLefts = useRef(new Map<string, number>())
  const isStill = useReducedMotion()
  const zones = FOOD_ZONES[campus]
  // Stays undefined for a focused canteen that no zone lists.
  const spotZone = focusedSpot && zones.find(({ spots }) => spots.includes(focusedSpot))
  // The focused canteen's label stands first in the strip. It is scrolled to while its zone is
  // active, or if it has no zone; once the member reaches another zone, that zone's chip takes
  // over.
  const startsAtSpot = !!focusedSpot && (!spotZone || spotZone === activeZone)

  // A chip at 240 gives a scroll position of 212, and one at 20 gives 0 instead of -8. A chip that
  // has not been measured yet also counts as 0.
  function showPlace({ animated }: { animated: boolean }): void {
    const left = startsAtSpot ? 0 : (zoneLefts.current.get(activeZone.id) ?? 0)
    strip.current?.scrollTo({ x: Math.max(0, left - CHIP_BEFORE), animated })
  }
  // An effect event sees the latest values without being a dependency, so a change of the reduced
  // motion setting does not scroll the strip by itself.
  const followPlace = useEffectEvent(() => showPlace({ animated: !isStill }))
  // biome-ignore lint/correctness/useExhaustiveDependencies: every tap on a card's map line brings its canteen back.
  useEffect(() => followPlace(), [activeZone, startsAtSpot, pulseToken])

  return (
    <FloatingPanel testID="food-zone-strip">
      <ChipRow scrolls inset={FLOATING_SPACING} scrollRef={strip}>
        {!!focusedSpot && (
          <Text variant="small" tone="onDark" bold style={[styles.focused, { backgroundColor: accent }]}>
            定位 · {focusedSpot}
          </Text>
        )}
        {zones.map((zone) => (
          <View
            key={zone.id}
            onLayout={({ nativeEvent }) => {
              // Stored first, because showPlace reads it back.
              zoneLefts.current.set(zone.id, nativeEvent.layout.x)
              // The effect can run before the chips are measured, and the focused label pushes
              // them aside when it appears. Placing the strip again on the active chip's layout
              // corrects both, without animation.
              if (zone === activeZone) showPlace({ animated: false })
            }}
          >
            <GuideChip
              look="filled"
              label={`${zone.label} · ${zone.spots.length}`}
              description={zoneDescription(zone)}
              accent={accent}
              selected={zone === activeZone}
              onPress={() => map.jumpToZone(zone.id)}
            />
          </View>
        ))}
      </ChipRow>
    </FloatingPanel>
  )
}

/**
 * The border colour comes from FoodPin, so the label changes along with that constant.
 */
const styles = StyleSheet.create({
  focused: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 2,
    borderRadius: 18,
    borderColor: FOCUS_GOLD,
  },
})

import { StyleSheet } from "react-native"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { ChipRow } from "@/ui/ChipRow"
import { Text } from "@/ui/Text"
import { FloatingMap, FloatingPanel } from "../../guide/FloatingMap"
import { GuideChip } from "../../guide/GuideChip"
import { useGuide } from "../../guide/useGuide"
import { FoodMapCanvas, type FoodMapProps } from "./FoodMapCanvas"
import { FOCUS_GOLD } from "./FoodPin"
import { zoneDescription } from "./ZoneBox"

/** Follows the member down the list: a small map in a wide window, the zones' chips in a narrow one. */
export function FloatingFoodMap({ map, numberOf }: FoodMapProps) {
  const { campus, shortName, wide } = useGuide()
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
  return (
    <FloatingPanel testID="food-zone-strip">
      <ChipRow scrolls>
        {!!map.focusedSpot && (
          <Text variant="small" tone="onDark" bold style={[styles.focused, { backgroundColor: accent }]}>
            定位 · {map.focusedSpot}
          </Text>
        )}
        {FOOD_ZONES[campus].map((zone) => (
          <GuideChip
            key={zone.id}
            look="filled"
            label={`${zone.label} · ${zone.spots.length}`}
            description={zoneDescription(zone)}
            accent={accent}
            selected={zone === map.activeZone}
            onPress={() => map.jumpToZone(zone.id)}
          />
        ))}
      </ChipRow>
    </FloatingPanel>
  )
}

const styles = StyleSheet.create({
  focused: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 2,
    borderRadius: 18,
    borderColor: FOCUS_GOLD,
  },
})

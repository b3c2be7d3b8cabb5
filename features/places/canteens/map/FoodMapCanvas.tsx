/*
 * Draws one campus map with its dining zones and canteen pins, either full size in the page or
 * small in the floating panel. Campus and accent come from the guide context, while variant,
 * active zone, focused canteen and pulse token come from the shared map state. Taps on a box or
 * pin go back into that state through jumpToZone and jumpToSpot, and the new state then restyles
 * boxes, pins and the label naming the focused canteen. The only state held here is the measured
 * map width, which foodPins needs to spread close pins.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { CampusMap } from "@/features/campusMap/CampusMap"
import { FOOD_ZONES } from "@/features/campusMap/foodZones"
import { campusMapAspect } from "@/features/campusMap/mapSpace"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useGuide } from "../../guide/useGuide"
import { FOCUS_GOLD, FoodPin } from "./FoodPin"
import { foodPins } from "./foodPins"
import type { FoodMap } from "./useFoodMap"
import { ZoneBox } from "./ZoneBox"

/**
 * In pixels. It limits the small map through its width, not through a height of its own.
 */
const MINI_HEIGHT = 235

export type FoodMapProps = {
  map: FoodMap
  /** A canteen's number in the list; 0 for one that isn't listed. */
  numberOf: (name: string) => number
}

/** The campus with a box for each dining zone and a numbered pin for each canteen. */
export function FoodMapCanvas({ map, numberOf, mini = false }: FoodMapProps & { mini?: boolean }) {
  const { campus, accent, wide } = useGuide()
  // Boxes and pins are matched to activeZone by object identity. This works because both foodPins
  // and the map state take their zones from FOOD_ZONES; a copied zone would no longer be
  // highlighted.
  const { variant, activeZone, focusedSpot, pulseToken } = map
  // Stays 0 until the first layout, so the pins are placed once for width 0 and again as soon as
  // the real width is known.
  const [width, setWidth] = useState(0)
  const pins = foodPins(campus, variant, width)
  // With an aspect of 0.8, for instance, the small map gets at most 235 * 0.8 = 188 pixels of
  // width.
  const frame = mini
    ? { maxWidth: MINI_HEIGHT * campusMapAspect(campus, variant) }
    : { borderWidth: 1, borderColor: withAlpha(accent, 0.3) }
  return (
    <View>
      <CampusMap
        campus={campus}
        variant={variant}
        highResolution={!mini}
        // On a phone their plates would cover the pins.
        landmarks={!mini && wide}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.map, frame]}
      >
        {FOOD_ZONES[campus].map((zone) => (
          <ZoneBox
            key={zone.id}
            zone={zone}
            selected={zone === activeZone}
            mini={mini}
            onPress={map.jumpToZone}
          />
        ))}
        {pins.map((pin) => (
          <FoodPin
            key={pin.name}
            pin={pin}
            number={numberOf(pin.name)}
            look={pin.name === focusedSpot ? "focused" : pin.zone === activeZone ? "inZone" : "plain"}
            isDimmed={!!focusedSpot && pin.name !== focusedSpot}
            mini={mini}
            pulseToken={pulseToken}
            onPress={map.jumpToSpot}
          />
        ))}
      </CampusMap>
      {/* Outside the art, which is so narrow in the floating panel that the label would cover pins. */}
      {!!focusedSpot && (
        <View style={[styles.focusLabel, mini ? styles.miniCorner : styles.corner]}>
          <Text variant="kicker" tone="gold" allowFontScaling={false}>
            正在定位
          </Text>
          <Text variant="caption" tone="onDark" bold numberOfLines={1} allowFontScaling={false}>
            {twoDigits(numberOf(focusedSpot))} · {focusedSpot}
          </Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  map: { alignSelf: "center", borderRadius: 12 },
  focusLabel: {
    position: "absolute",
    zIndex: 20,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: FOCUS_GOLD,
    backgroundColor: MARITIME.inkSoft,
    pointerEvents: "none",
  },
  corner: { top: 13, left: 13, maxWidth: "48%" },
  miniCorner: { top: 8, left: 8, maxWidth: "62%" },
})

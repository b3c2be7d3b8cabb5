/*
 * Lays a tappable box over a dining zone's area of the campus map, with a chip giving its label
 * and number of canteens. The box's place comes from ZONE_GEOMETRY by campus and zone id, and a
 * tap hands the zone id to the caller. Selection and whether this is the school's main campus
 * decide the colours.
 */
import { StyleSheet, View } from "react-native"
import { mainCampusFor } from "@/core/campuses"
import { MapArea } from "@/features/campusMap/CampusMap"
import type { FoodZone } from "@/features/campusMap/foodZones"
import { ZONE_GEOMETRY, zoneArea } from "@/features/campusMap/zoneGeometry"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useGuide } from "../../guide/useGuide"

/**
 * A zone with three spots is read out as its label followed by "，3处食堂".
 */
export const zoneDescription = ({ label, spots }: FoodZone): string => `${label}，${spots.length}处食堂`

type ZoneBoxProps = { zone: FoodZone; selected: boolean; mini: boolean; onPress: (zoneId: string) => void }

/** A dining zone on the map, named at its lower left corner. */
export function ZoneBox({ zone, selected, mini, onPress }: ZoneBoxProps) {
  const { campus, school, accent, wide } = useGuide()
  const box = ZONE_GEOMETRY[campus][zone.id]
  // A zone without geometry for this campus gets no box, while its canteens still have their pins.
  if (!box) return null
  const isMainCampus = campus === mainCampusFor(school)
  // Only the main campus turns the chip of a selected zone dark. Elsewhere the chip stays light
  // with an accent border, selected or not, and the selection shows in the box alone.
  const isDark = selected && isMainCampus
  // Chip and text must change together: light text belongs to the dark chip, ink to the light one.
  const text = [
    wide && !mini ? styles.large : styles.small,
    { color: isDark ? MARITIME.onDarkWarm : MARITIME.ink },
  ]
  // The "mini-" part of the id keeps the boxes of the floating map apart from those of the map in
  // the page, since an id may occur only once in a web document.
  return (
    <MapArea area={zoneArea(box)}>
      <Pressable
        id={`map-zone-${mini ? "mini-" : ""}${zone.id}`}
        aria-label={zoneDescription(zone)}
        aria-pressed={selected}
        accessibilityState={{ selected }}
        hitSlop={0}
        onPress={() => onPress(zone.id)}
        style={[
          styles.box,
          selected && { borderColor: withAlpha(accent, 0.45), backgroundColor: withAlpha(accent, 0.06) },
        ]}
      >
        <View style={[styles.chip, isDark && styles.dark, !isMainCampus && { borderColor: accent }]}>
          <Text bold numberOfLines={1} allowFontScaling={false} style={text}>
            {zone.label}
          </Text>
          <Text allowFontScaling={false} style={text}>
            {zone.spots.length} 处
          </Text>
        </View>
      </Pressable>
    </MapArea>
  )
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: "flex-start",
    justifyContent: "flex-end",
    borderWidth: 1,
    borderRadius: 8,
    borderStyle: "dashed",
    borderColor: "transparent",
  },
  chip: {
    maxWidth: "100%",
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderWidth: 0.5,
    borderRadius: 6,
    borderColor: MARITIME.frame,
    backgroundColor: withAlpha(MARITIME.notice, 0.92),
  },
  dark: { backgroundColor: withAlpha(MARITIME.inkSoft, 0.9) },
  large: { paddingHorizontal: 4, fontSize: 12, lineHeight: 17 },
  small: { fontSize: 7.5, lineHeight: 10 },
})

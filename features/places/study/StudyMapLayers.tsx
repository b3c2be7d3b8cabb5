/*
 * Draws a campus map with numbered pins for the places it is given, and at full size a legend over
 * it. Percent positions are first turned into map units, then spreadPins works out offsets for the
 * measured width, and MapPin draws each result. A pin's number is its index in the list, so the
 * order of places has to match that of the cards. Selection belongs to the parent: a press only
 * calls onSelect, and the new look arrives with the next props.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { CampusMap, MapArea } from "@/features/campusMap/CampusMap"
import { campusMapSourceNote } from "@/features/campusMap/campusArt"
import { CAMPUS_VIEWBOX_HEIGHT, type CampusMapVariant } from "@/features/campusMap/mapSpace"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { MapPin } from "../guide/MapPin"
import { spreadPins } from "../guide/spreadPins"
import { useGuide } from "../guide/useGuide"
import type { StudyPlace } from "./studyPlace"
import { STUDY_ZONES } from "./studyTables"

/**
 * Pin diameters for the two map sizes; the selected pin is 6 larger in both.
 */
const PIN_SIZES = { full: { plain: 25, selected: 31 }, mini: { plain: 19, selected: 25 } }

/**
 * The tables give heights in percent, while the map counts 62 units from top to bottom: 50 percent
 * becomes 31 units. Horizontal values skip this step, because one unit is already one percent of
 * the width.
 */
const unitsDown = (percent: number) => (percent * CAMPUS_VIEWBOX_HEIGHT) / 100

export type StudyMapProps = {
  /** Numbered in this order, as their cards are. */
  places: readonly StudyPlace[]
  /**
   * Compared by identity, so it has to be the very object in places; a copy with the same id would
   * highlight no pin. Without it, every pin is plain.
   */
  selected?: StudyPlace
  onSelect: (place: StudyPlace) => void
  mapVariant: CampusMapVariant
}

/** The campus with a pin for each place; at full size also with its zones, caption and compass. */
export function StudyMapLayers({
  places,
  selected,
  onSelect,
  mapVariant,
  mini = false,
}: StudyMapProps & { mini?: boolean }) {
  const { campus, accent } = useGuide()
  // Zero until the first layout, which then renders the pins again with offsets for the real
  // width.
  const [width, setWidth] = useState(0)
  const sizes = PIN_SIZES[mini ? "mini" : "full"]
  // Spacing uses the plain size even for the selected pin, and the selection is no input here, so
  // choosing a place never shifts the pins. Each place travels along with its point, which lets
  // the loop below read both from one entry.
  const pins = spreadPins(
    places.map((place) => ({ place, point: { x: place.x, y: unitsDown(place.y) } })),
    sizes.plain,
    { campus, variant: mapVariant, width },
  )
  // The selected look swaps the two colours, so the number stands out from the accent fill as it
  // did from the light one.
  const looks = {
    plain: { size: sizes.plain, fill: MARITIME.notice, border: accent, ink: accent },
    selected: { size: sizes.selected, fill: accent, border: MARITIME.notice, ink: MARITIME.notice },
  }
  return (
    <CampusMap
      campus={campus}
      variant={mapVariant}
      highResolution={!mini}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.map}
    >
      {!mini && <Legend mapVariant={mapVariant} count={places.length} />}
      {pins.map(({ place, point, ox, oy }, index) => (
        <MapPin
          key={place.id}
          testID={`study-map-${mini ? "mini-pin" : "pin"}-${place.id}`}
          point={point}
          aside={{ ox, oy }}
          number={index + 1}
          description={`地图点位：${place.name}`}
          look={looks[place === selected ? "selected" : "plain"]}
          selected={place === selected}
          onPress={() => onSelect(place)}
        />
      ))}
    </CampusMap>
  )
}

/**
 * Campuses without an entry in STUDY_ZONES get no boxes, but still the caption, compass and count.
 * A zone with top 43 and height 40 starts at 26.66 units and is 24.8 units high.
 */
function Legend({ mapVariant, count }: { mapVariant: CampusMapVariant; count: number }) {
  const { campus, shortName, accent } = useGuide()
  const lettering = { allowFontScaling: false, bold: true }
  return (
    <>
      {STUDY_ZONES[campus]?.map(({ label, left, top, width, height }) => (
        <MapArea
          key={label}
          aria-hidden
          area={{ x: left, y: unitsDown(top), width, height: unitsDown(height) }}
          style={[
            styles.zone,
            { borderColor: withAlpha(accent, 0.45), backgroundColor: withAlpha(accent, 0.04) },
          ]}
        >
          <Text {...lettering} style={[styles.zoneLabel, { color: accent }]}>
            {label}
          </Text>
        </MapArea>
      ))}
      <View style={[styles.plate, styles.caption]}>
        <Text {...lettering} variant="caption">
          {shortName} · 片区导览
        </Text>
        <Text allowFontScaling={false} tone="dim" style={styles.source}>
          {campusMapSourceNote(campus, mapVariant)} · 不替代校内导航
        </Text>
      </View>
      {/* Below the variant switch, on the one campus that has it. */}
      <View style={[styles.plate, styles.compass, { top: campus === "ZUR" ? 54 : 14 }]}>
        <Text {...lettering} style={[styles.north, { color: accent }]}>
          N ↑
        </Text>
      </View>
      <View style={[styles.plate, styles.count]}>
        <Text {...lettering} variant="meta" style={{ color: accent }}>
          当前显示 {count} 处
        </Text>
      </View>
    </>
  )
}

const PLATE = withAlpha(MARITIME.notice, 0.93)

const styles = StyleSheet.create({
  map: { borderWidth: 1, borderRadius: 16, borderColor: MARITIME.frame },
  zone: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 18,
  },
  zoneLabel: { paddingHorizontal: 4, borderRadius: 6, fontSize: 9, lineHeight: 15, backgroundColor: PLATE },
  plate: {
    position: "absolute",
    zIndex: 4,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: MARITIME.frame,
    backgroundColor: PLATE,
    pointerEvents: "none",
  },
  caption: { top: 10, left: 10, maxWidth: "64%", paddingHorizontal: 9, paddingVertical: 5, borderRadius: 10 },
  source: { fontSize: 9, lineHeight: 13 },
  compass: { right: 16, width: 31, height: 31, alignItems: "center", justifyContent: "center" },
  north: { fontSize: 9 },
  count: { right: 10, bottom: 10, paddingHorizontal: 10, paddingVertical: 3 },
})

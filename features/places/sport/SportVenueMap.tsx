/*
 * Draws the visible venues as numbered pins on the campus map and repeats them as chips below it.
 * Pins and chips come from one list and report to the same `onSelect`, so either can be used to
 * choose. The selected pin also carries a callout with name and area, which is placed by the pin's
 * position in the map variant on screen. Selection and variant are held by the caller.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { CampusMap } from "@/features/campusMap/CampusMap"
import { CampusMapVariantSwitch } from "@/features/campusMap/CampusMapVariantSwitch"
import { campusMapSourceNote } from "@/features/campusMap/campusArt"
import { type CampusMapVariant, campusMapPointForVariant } from "@/features/campusMap/mapSpace"
import { ChipRow } from "@/ui/ChipRow"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideChip } from "../guide/GuideChip"
import { GuideHeading } from "../guide/GuideHeading"
import { GuidePanel } from "../guide/GuidePanel"
import { MapPin } from "../guide/MapPin"
import { useGuide } from "../guide/useGuide"
import type { SportPlace } from "./sportPlace"

/**
 * Besides the pin's look, its `size` sets where the callout starts and its `fill` gives the
 * callout's border, so a change here alters both.
 */
const SELECTED_PIN = { size: 28, fill: "#e7c56b", border: MARITIME.notice, ink: MARITIME.ink }

/** Further right than this, in map units, a callout would leave the map. */
const CALLOUT_TURNS_AT = 69
/**
 * In layout pixels, unlike the turning point above, which is in map units.
 */
const CALLOUT_WIDTH = { least: 112, most: 170 }

/**
 * Venues are compared with `selected` by identity, so both must come from the same table.
 */
type SportVenueMapProps = {
  places: readonly SportPlace[]
  /**
   * May be a venue that isn't in `places`; then no pin or chip is marked and no callout opens.
   */
  selected?: SportPlace
  onSelect: (place: SportPlace) => void
  /** A venue keeps its number whatever the sport. */
  numberOf: (place: SportPlace) => number
  /**
   * Used for the artwork, for its source note and for the callout's position, which have to change
   * together.
   */
  mapVariant: CampusMapVariant
  onMapVariantChange: (variant: CampusMapVariant) => void
}

/** The venues as pins and chips; nothing on a campus whose venues have no points. */
export function SportVenueMap({
  places,
  selected,
  onSelect,
  numberOf,
  mapVariant,
  onMapVariantChange,
}: SportVenueMapProps) {
  const { campus, accent } = useGuide()
  // A venue without a point gets neither pin nor chip. Its number isn't given to another one,
  // because `numberOf` doesn't count the pins.
  const pins = places.flatMap((place) =>
    place.point ? { place, point: place.point, number: numberOf(place) } : [],
  )
  // The hook above has already run at this point. A further hook has to go above this return too,
  // or the number of hooks would change when the pins appear or vanish.
  if (pins.length === 0) return null
  // Built on each render because its fill follows the campus accent; the look of a selected pin is
  // the same on every campus.
  const plainPin = { size: 22, fill: accent, border: MARITIME.notice, ink: MARITIME.notice }
  return (
    <GuidePanel testID={`sport-map-${campus}`}>
      <GuideHeading
        eyebrow="03 · 在地图上选场地"
        title="zu本部体育设施 · 原位校准"
        note={campusMapSourceNote(campus, mapVariant)}
      >
        <View style={styles.aside}>
          <CampusMapVariantSwitch
            compact
            testIDPrefix="sport-map-variant"
            school={campus}
            value={mapVariant}
            onChange={onMapVariantChange}
          />
          <Text variant="caption" tone="dim" style={styles.hint}>
            点圆点选场地；点位先按zu官网 2025 地图校准，切换手绘图时同步换算，不使用旧 OSM 漂移点。
          </Text>
        </View>
      </GuideHeading>
      <CampusMap highResolution campus={campus} variant={mapVariant} style={styles.map}>
        {pins.map(({ place, point, number }) => (
          <MapPin
            key={place.name}
            testID={`sport-map-pin-${place.name}`}
            point={point}
            number={number}
            description={`${twoDigits(number)} ${place.name}，${place.area}`}
            look={place === selected ? SELECTED_PIN : plainPin}
            selected={place === selected}
            onPress={() => onSelect(place)}
          >
            {place === selected && (
              <Callout place={place} x={campusMapPointForVariant(campus, point, mapVariant).x} />
            )}
          </MapPin>
        ))}
      </CampusMap>
      <ChipRow>
        {pins.map(({ place, number }) => (
          <GuideChip
            key={place.name}
            testID={`sport-map-chip-${place.name}`}
            label={`${twoDigits(number)} · ${place.name}`}
            accent={accent}
            selected={place === selected}
            onPress={() => onSelect(place)}
          />
        ))}
      </ChipRow>
    </GuidePanel>
  )
}

/**
 * `x` must already be converted to the variant on screen, since the same venue can lie at another
 * `x` on the other map. At x = 72.2 the callout opens to the left and may be 170 wide. At x = 60
 * it opens to the right, with 170 in a wide window and 112 in a narrow one.
 */
function Callout({ place, x }: { place: SportPlace; x: number }) {
  const { wide } = useGuide()
  const opensLeft = x > CALLOUT_TURNS_AT
  // Right of a small map's middle, only the least width stays on the map.
  const width = !wide && x > 50 && !opensLeft ? CALLOUT_WIDTH.least : CALLOUT_WIDTH.most
  // `left` starts from half the pin's size, 28 / 2 = 14. Opening right gives 14 - 12 = 2, opening
  // left 14 - 118 = -104, so a room of 170 then reaches from -104 to 66. The room has a fixed
  // width, while the callout within it is as wide as its text needs, from 112 up to the room's
  // width.
  return (
    <View style={[styles.calloutRoom, { width, left: SELECTED_PIN.size / 2 - (opensLeft ? 118 : 12) }]}>
      <View testID="sport-map-callout" style={styles.callout}>
        <Text variant="meta" bold numberOfLines={1} allowFontScaling={false}>
          {place.name}
        </Text>
        <Text tone="dim" numberOfLines={1} allowFontScaling={false} style={styles.area}>
          {place.area}
        </Text>
      </View>
    </View>
  )
}

/**
 * `pointerEvents: "none"` lets a press go through the callout to a pin that it covers. The small
 * type in `area` relies on `allowFontScaling={false}` at its text to keep to its line height of
 * 14.
 */
const styles = StyleSheet.create({
  aside: { flexDirection: "row", alignItems: "center", flexShrink: 1, flexBasis: 440, gap: 10 },
  hint: { flex: 1 },
  map: { maxWidth: 940, alignSelf: "center", borderRadius: 12 },
  // The pin's own frame is too narrow for a child to grow in.
  calloutRoom: { position: "absolute", top: 30, alignItems: "flex-start", pointerEvents: "none" },
  callout: {
    minWidth: CALLOUT_WIDTH.least,
    maxWidth: "100%",
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: SELECTED_PIN.fill,
    backgroundColor: MARITIME.notice,
  },
  area: { fontSize: 10, lineHeight: 14 },
})

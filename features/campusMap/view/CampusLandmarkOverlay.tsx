import { StyleSheet, View } from "react-native"
import type { CampusId } from "@/core/campuses"
import { FONT } from "@/ui/fonts"
import { withAlpha } from "@/ui/palette"
import { schoolColor } from "@/ui/schoolColor"
import { Text } from "@/ui/Text"
import {
  type CampusMapPoint,
  type CampusMapVariant,
  type CampusMapViewport,
  campusMapPointForVariant,
  placeInViewport,
} from "../mapSpace"
import { CAMPUS_LANDMARKS } from "./landmarks"
import { MAP_INK, MAP_LEVEL, MAP_PAPER } from "./mapLook"

type Props = {
  school: CampusId
  viewport?: CampusMapViewport
  variant?: CampusMapVariant
  /** Points of the shown art that the map names itself: a landmark at one of them is left out. */
  namedPoints?: readonly CampusMapPoint[]
}

/** In map units: so close, two names would cover each other. */
const SAME_PLACE = 3

const isAt = (place: CampusMapPoint) => (point: CampusMapPoint) =>
  Math.hypot(point.x - place.x, point.y - place.y) < SAME_PLACE

export function CampusLandmarkOverlay({ school, viewport, variant, namedPoints = [] }: Props) {
  const color = schoolColor(school)
  const landmarks = CAMPUS_LANDMARKS[school]
    .map((landmark) => ({ ...landmark, place: campusMapPointForVariant(school, landmark, variant) }))
    .filter(({ place }) => !namedPoints.some(isAt(place)))
  return (
    <View style={styles.overlay}>
      {landmarks.map(({ label, place, labelOffsetX = 0, labelOffsetY = 0, marker = true }) => (
        <View
          key={label}
          testID={`campus-landmark-${label}`}
          style={[styles.group, placeInViewport(place, viewport)]}
        >
          {marker && (
            <View style={[styles.dot, { backgroundColor: withAlpha(color, 0.87) }]}>
              <View style={styles.pupil} />
            </View>
          )}
          <View
            style={[
              styles.plate,
              {
                borderColor: withAlpha(color, 0.27),
                transform: [{ translateX: labelOffsetX }, { translateY: labelOffsetY }],
              },
            ]}
          >
            <Text allowFontScaling={false} style={styles.label}>
              {label}
            </Text>
          </View>
        </View>
      ))}
    </View>
  )
}

const DOT = 9
/** From a landmark's point to the left edge of its label, before the label's own offset. */
const LABEL_START = -6

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: MAP_LEVEL.landmarks, pointerEvents: "none" },
  group: {
    position: "absolute",
    // More than any label needs, or one near the right edge would wrap.
    width: 120,
    marginLeft: LABEL_START,
    marginTop: -DOT / 2,
    alignItems: "flex-start",
    gap: 1,
  },
  dot: {
    // Centred on the point.
    marginLeft: -LABEL_START - DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: MAP_PAPER,
    alignItems: "center",
    justifyContent: "center",
    boxShadow: `0 1px 2px ${withAlpha(MAP_INK, 0.12)}`,
  },
  pupil: { width: 2, height: 2, borderRadius: 1, backgroundColor: MAP_PAPER },
  plate: {
    borderRadius: 5,
    borderWidth: 0.45,
    paddingHorizontal: 5,
    paddingVertical: 2,
    backgroundColor: withAlpha(MAP_PAPER, 0.92),
  },
  label: { fontFamily: FONT.serif, fontSize: 8.5, lineHeight: 12, fontWeight: "900", color: MAP_INK },
})

import { StyleSheet, View } from "react-native"
import type { CampusId } from "@/core/campuses"
import { FONT } from "@/ui/fonts"
import { withAlpha } from "@/ui/palette"
import { schoolColor } from "@/ui/schoolColor"
import { Text } from "@/ui/Text"
import {
  type CampusMapVariant,
  type CampusMapViewport,
  campusMapPointForVariant,
  placeInViewport,
} from "../mapSpace"
import { CAMPUS_LANDMARKS } from "./landmarks"
import { MAP_INK, MAP_LEVEL, MAP_PAPER } from "./mapLook"

type Props = { school: CampusId; viewport?: CampusMapViewport; variant?: CampusMapVariant }

export function CampusLandmarkOverlay({ school, viewport, variant }: Props) {
  const color = schoolColor(school)
  return (
    <View style={styles.overlay}>
      {CAMPUS_LANDMARKS[school].map(
        ({ label, labelOffsetX = 0, labelOffsetY = 0, marker = true, ...point }) => (
          <View
            key={label}
            testID={`campus-landmark-${label}`}
            style={[
              styles.group,
              placeInViewport(campusMapPointForVariant(school, point, variant), viewport),
            ]}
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
        ),
      )}
    </View>
  )
}

const DOT = 9
/** Wider than any label, so that a dot is centred on its point without measuring the label. */
const GROUP_WIDTH = 120

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: MAP_LEVEL.landmarks, pointerEvents: "none" },
  group: {
    position: "absolute",
    width: GROUP_WIDTH,
    marginLeft: -GROUP_WIDTH / 2,
    marginTop: -DOT / 2,
    alignItems: "center",
    gap: 1,
  },
  dot: {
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

/*
 * Shows a single route as a cropped campus map with the line drawn over it, and repeats the stop
 * names in a strip underneath. The stops are placed for the chosen map variant first, and the crop
 * is then derived from them. Map and drawing share those results, which is what keeps the line on
 * its landmarks.
 */
import { StyleSheet, View } from "react-native"
import { CampusMap } from "@/features/campusMap/CampusMap"
import { type CampusMapVariant, campusMapAspect } from "@/features/campusMap/mapSpace"
import { MARITIME, withAlpha } from "@/ui/palette"
import { schoolColor } from "@/ui/schoolColor"
import { Text } from "@/ui/Text"
import { RouteDrawing } from "./RouteDrawing"
import { placeStops, viewAround } from "./sketchGeometry"
import { routeCampus, type WalkRoute } from "./walkRoute"

/** A route on its part of the campus, and its stops in a line below. */
export function RouteSketch({ route, mapVariant }: { route: WalkRoute; mapVariant: CampusMapVariant }) {
  const campus = routeCampus(route)
  const accent = schoolColor(campus)
  // Depends on the variant as well as the route, so switching the map places the stops and cuts
  // the view anew.
  const stops = placeStops(route, mapVariant)
  // The same view has to go to CampusMap and RouteDrawing; with different ones, the line would
  // slide off the map beneath it.
  const view = viewAround(stops)
  const outline = { borderWidth: StyleSheet.hairlineWidth, borderColor: withAlpha(accent, 0.35) }
  return (
    <View style={styles.sketch}>
      <CampusMap
        aria-hidden
        landmarks
        namedPoints={stops}
        decorativeArt
        campus={campus}
        variant={mapVariant}
        viewport={view}
        style={[styles.map, outline]}
      >
        <View style={styles.veil} />
        <RouteDrawing
          stops={stops}
          view={view}
          aspect={campusMapAspect(campus, mapVariant)}
          accent={accent}
        />
      </CampusMap>
      <View style={[styles.strip, outline]}>
        {route.stops.map((stop, index) => (
          <View key={index} style={styles.stop}>
            {index > 0 && (
              <Text style={[styles.arrow, { color: withAlpha(accent, 0.5) }]} aria-hidden>
                →
              </Text>
            )}
            <Text variant="meta" tone="soft" centered numberOfLines={1} style={styles.name}>
              {stop}
            </Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Stops share the strip's width equally, and a name too long for its share is cut to one line.
 */
const styles = StyleSheet.create({
  sketch: { width: "100%", maxWidth: 780, alignSelf: "center", gap: 6 },
  map: { borderRadius: 16 },
  // The thin line would get lost among roofs and trees at their full colour.
  veil: { ...StyleSheet.absoluteFill, backgroundColor: withAlpha(MARITIME.notice, 0.35) },
  strip: { flexDirection: "row", padding: 5, borderRadius: 10, backgroundColor: MARITIME.notice },
  stop: { flex: 1, flexDirection: "row", alignItems: "center" },
  arrow: { fontSize: 9 },
  name: { flex: 1, fontSize: 9 },
})

/*
 * Draws two lines on the campus map from points already in its coordinates: a solid one through
 * the whole route in the order given, and a dashed one from the member to the target.
 */
import { Line, Polyline } from "react-native-svg"
import { MapDrawing } from "@/features/campusMap/CampusMap"
import type { CampusMapPoint } from "@/features/campusMap/mapSpace"
import { MARITIME, withAlpha } from "@/ui/palette"
import { SELF_BLUE } from "./mapModel"

type MapLinesProps = { route: readonly CampusMapPoint[]; self?: CampusMapPoint; target?: CampusMapPoint }

/** The order of the points, and the pointer from the member to the target. Neither is a way to walk. */
export function MapLines({ route, self, target }: MapLinesProps) {
  // A single point has no other to be joined to, but can still get the dashed pointer.
  if (route.length === 0) return null
  return (
    <MapDrawing>
      {route.length > 1 && (
        <Polyline
          points={route.map(({ x, y }) => `${x},${y}`).join(" ")}
          fill="none"
          stroke={withAlpha(MARITIME.brassDeep, 0.8)}
          strokeWidth={0.72}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
      {self && target && (
        <Line
          x1={self.x}
          y1={self.y}
          x2={target.x}
          y2={target.y}
          stroke={withAlpha(SELF_BLUE, 0.82)}
          strokeWidth={0.5}
          strokeDasharray="1.4 1.2"
        />
      )}
    </MapDrawing>
  )
}

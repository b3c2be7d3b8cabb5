/*
 * Draws a campus as plain SVG shapes and names, with no image. The campus is used in two ways: the
 * pond, its name and the road's come from the sketch that campusSchool picks, while the short name
 * and the landmarks are looked up for the campus itself. SVG paints later elements over earlier
 * ones, so the ways lie over the water and its name, and the landmarks over both.
 */
import { Ellipse, G, Path, Text } from "react-native-svg"
import { CAMPUS_META, type CampusId, campusSchool } from "@/core/campuses"
import { MARITIME, withAlpha } from "@/ui/palette"
import { CAMPUS_LANDMARKS } from "./view/landmarks"

/**
 * The keys of water are Ellipse's own props, since the object is spread onto it. Its cx and cy
 * also place the name, whose baseline lies one unit below the centre: 18 + 1 = 19 for ZUR.
 */
const SKETCHES = {
  ZUR: { water: { cx: 20, cy: 18, rx: 9, ry: 6 }, waterName: "荷塘", roadName: "校园主路" },
  DOD: { water: { cx: 50, cy: 10, rx: 11, ry: 6 }, waterName: "未名湖", roadName: "校园主轴" },
}

/**
 * The path doubles as the React key, so two ways must not share one. Only alpha is taken out to
 * make the stroke colour; the rest goes to Path as props.
 */
const WAYS = [
  { d: "M2,30 Q40,25 98,29", alpha: 0.3, strokeWidth: 1.1 },
  { d: "M2,28.5 Q40,23.5 98,27.5", alpha: 0.18, strokeWidth: 0.4 },
  { d: "M38,3 Q42,30 40,60", alpha: 0.3, strokeWidth: 0.9 },
  { d: "M12,45 Q50,51 88,47", alpha: 0.22, strokeWidth: 0.5, strokeDasharray: "2 1.2" },
]

/**
 * Spread before the other props, so that a fill written after it wins, as the pond's does.
 */
const centred = { textAnchor: "middle", fill: MARITIME.dim } as const

/** A schematic campus without any art, for an `Svg` whose view box is `CAMPUS_VIEWBOX`. */
export function CampusMapLayers({
  school,
  showLandmarks = true,
}: {
  school: CampusId
  showLandmarks?: boolean
}) {
  const { water, waterName, roadName } = SKETCHES[campusSchool(school)]
  return (
    <G>
      <Path
        d="M3,4 Q50,1 97,5 Q99,30 96,58 Q50,61 4,58 Q1,30 3,4 Z"
        fill="rgba(255,250,240,0.34)"
        stroke={withAlpha(MARITIME.brassDeep, 0.32)}
        strokeWidth={0.45}
      />
      <Ellipse {...water} fill="rgba(107,151,151,0.24)" stroke="rgba(77,116,118,0.4)" strokeWidth={0.35} />
      <Text {...centred} x={water.cx} y={water.cy + 1} fontSize={2.6} fill="#46686b">
        {waterName}
      </Text>
      {WAYS.map(({ alpha, ...way }) => (
        <Path key={way.d} {...way} fill="none" stroke={withAlpha(MARITIME.brassDeep, alpha)} />
      ))}
      <Text {...centred} x={52} y={26.6} fontSize={2.4}>
        {roadName}
      </Text>
      <Text x={43} y={12} fontSize={2.4} fill={MARITIME.dim}>
        {CAMPUS_META[school].shortName}
      </Text>
      {showLandmarks &&
        CAMPUS_LANDMARKS[school].map(({ label, x, y }) => (
          <Text key={label} {...centred} x={x} y={y} fontSize={2.3} fill="#7d5f33">
            {`▲ ${label}`}
          </Text>
        ))}
      <Path d="M4,59.4 L14,59.4 M4,58.7 L4,59.4 M14,58.7 L14,59.4" stroke={MARITIME.dim} strokeWidth={0.4} />
      <Text {...centred} x={9} y={58} fontSize={2.1}>
        ≈500m
      </Text>
    </G>
  )
}

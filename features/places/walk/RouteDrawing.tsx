/*
 * Draws a walking route over a map as a dashed line with a numbered circle and a name at each
 * stop. Stops arrive in map units, are scaled to pixels within the visible part of the map, and
 * are then moved apart by spreadNodes where needed. The line runs through the moved positions, so
 * it always meets the circles.
 */
import { Fragment, useState } from "react"
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Line, Polyline, Text as SvgText } from "react-native-svg"
import type { CampusMapViewport } from "@/features/campusMap/mapSpace"
import { FONT } from "@/ui/fonts"
import { spreadNodes } from "../guide/spreadNodes"
import type { SketchNode } from "./sketchGeometry"

const PAPER = "#fffaf0"
const NAME_INK = "#3d2f1e"

/** In pixels. */
const NODE_DISTANCE = 26
/**
 * Pixels per map unit until the layout is known: a view 30 units wide is first drawn as 360
 * pixels.
 */
const UNMEASURED_UNIT = 12

/**
 * Without fill "none", SVG would fill the area that a polyline encloses.
 */
const LINE = { fill: "none", strokeLinecap: "round", strokeLinejoin: "round" } as const
const LETTERING = { fontFamily: FONT.serif, fontWeight: "700", textAnchor: "middle" } as const

type RouteDrawingProps = {
  stops: readonly SketchNode[]
  view: CampusMapViewport
  aspect: number
  accent: string
}

/** The line and its numbered stops. It is drawn in pixels: map units aren't square, and would make the circles oval. */
export function RouteDrawing({ stops, view, aspect, accent }: RouteDrawingProps) {
  const [measuredWidth, setMeasuredWidth] = useState(0)
  // A measured width of 0 also falls back, which keeps the viewBox from having no size.
  const width = measuredWidth || view.width * UNMEASURED_UNIT
  const height = width / aspect
  // A stop at x 40, in a view that starts at 30 and is 20 wide, lies halfway across: 150 pixels in
  // a drawing of 300.
  const inPixels = stops.map(({ x, y, label }) => ({
    label,
    x: ((x - view.x) / view.width) * width,
    y: ((y - view.y) / view.height) * height,
  }))
  const nodes = spreadNodes(inPixels, NODE_DISTANCE)
  // SVG paints in document order, so the pale line comes first as a backing, then the dashed one,
  // then the circles that cover its corners.
  const points = nodes.map(({ x, y, ox, oy }) => `${x + ox},${y + oy}`).join(" ")
  return (
    <View
      aria-hidden
      style={styles.layer}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none">
        <Polyline {...LINE} points={points} stroke={PAPER} strokeOpacity={0.65} strokeWidth={6.5} />
        <Polyline {...LINE} points={points} stroke={accent} strokeWidth={2.4} strokeDasharray="6 4" />
        {nodes.map(({ x, y, ox, oy, label }, index) => {
          // The first and last stops are filled with the accent colour, the ones between with
          // paper. A route of one stop counts as an end.
          const isEnd = index === 0 || index === nodes.length - 1
          const [cx, cy] = [x + ox, y + oy]
          // The name's baseline is 9.5 above the centre, and the circle with its stroke reaches
          // 7.2, so the two don't touch.
          const name = { ...LETTERING, x: cx, y: cy - 9.5, fontSize: 7.5 }
          return (
            <Fragment key={index}>
              {Math.max(Math.abs(ox), Math.abs(oy)) > 0.5 && (
                <Line x1={x} y1={y} x2={cx} y2={cy} stroke={accent} strokeOpacity={0.4} strokeWidth={1} />
              )}
              <Circle
                cx={cx}
                cy={cy}
                r={6.5}
                fill={isEnd ? accent : PAPER}
                stroke={accent}
                strokeWidth={1.4}
              />
              <SvgText {...LETTERING} x={cx} y={cy + 2.4} fontSize={6.5} fill={isEnd ? PAPER : accent}>
                {index + 1}
              </SvgText>
              {/* An outline of paper keeps the name readable over roofs and trees. */}
              <SvgText {...name} {...LINE} stroke={PAPER} strokeWidth={2.5}>
                {label}
              </SvgText>
              <SvgText {...name} fill={NAME_INK}>
                {label}
              </SvgText>
            </Fragment>
          )
        })}
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  // Above the landmarks: most stand on a stop, and their dots would hide its number.
  layer: { ...StyleSheet.absoluteFill, zIndex: 7, pointerEvents: "none" },
})

import { StyleSheet, View } from "react-native"
import Svg, { Path } from "react-native-svg"
import { MARITIME } from "../palette"

const CENTRE = { x: 290, y: 130 }

const point = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180
  return `${(CENTRE.x + radius * Math.sin(angle)).toFixed(1)} ${(CENTRE.y - radius * Math.cos(angle)).toFixed(1)}`
}

const circle = (radius: number) =>
  `M${point(radius, 0)}A${radius} ${radius} 0 1 1 ${point(radius, 180)}A${radius} ${radius} 0 1 1 ${point(radius, 0)}`

const range = (count: number) => Array.from({ length: count }, (_, index) => index)

const MERIDIANS = range(9).map((index) => `M${index * 50} -20Q${index * 44 + 40} 200 ${index * 50} 420`)
const PARALLELS = range(8).map(
  (index) => `M-20 ${index * 55 + 10}Q200 ${index * 55 + 34} 420 ${index * 55 + 10}`,
)
const TICKS = range(32).map(
  (index) => `M${point(index % 8 ? 66 : 60, index * 11.25)}L${point(72, index * 11.25)}`,
)
const STAR = range(8).map((index) => `${point(index % 2 ? 11 : 54, index * 45)}`)

const LINES = [...MERIDIANS, ...PARALLELS].join("")
const COMPASS = [circle(72), circle(76), circle(30), ...TICKS, `M${STAR.join("L")}Z`].join("")

/** A sea chart, drawn faintly under a paper surface and covering its parent. */
export function ChartTexture({ opacity }: { opacity: number }) {
  return (
    <View style={[styles.cover, { opacity }]}>
      <Svg width="100%" height="100%" viewBox="0 0 400 400" preserveAspectRatio="xMidYMid slice">
        <Path
          d={LINES}
          fill="none"
          stroke={MARITIME.brass}
          strokeWidth={0.8}
          vectorEffect="non-scaling-stroke"
        />
        <Path
          d={COMPASS}
          fill="none"
          stroke={MARITIME.brassDeep}
          strokeWidth={0.9}
          vectorEffect="non-scaling-stroke"
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
})

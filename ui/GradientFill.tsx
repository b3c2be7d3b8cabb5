import { useId } from "react"
import { StyleSheet } from "react-native"
import Svg, { Defs, LinearGradient, Rect, Stop } from "react-native-svg"

/** Its place from 0 to 1, an opaque colour, and how much of that shows. */
export type GradientStop = readonly [at: number, color: string, opacity?: number]

type GradientFillProps = {
  stops: readonly GradientStop[]
  /** Where it ends, in shares of the width and height from the upper left corner; at the right edge without. */
  to?: readonly [x: number, y: number]
  radius?: number
}

/** Fills its parent with a linear gradient. */
export function GradientFill({ stops, to: [x, y] = [1, 0], radius }: GradientFillProps) {
  const id = useId().replace(/\W/g, "")
  return (
    <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} x2={x} y2={y}>
          {stops.map(([at, color, opacity = 1]) => (
            <Stop key={at} offset={at} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={radius} fill={`url(#${id})`} />
    </Svg>
  )
}

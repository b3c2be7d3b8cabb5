import { Defs, LinearGradient, RadialGradient, Stop } from "react-native-svg"
import type { Paint } from "../scene"

/** The value of `fill` or `stroke`; a gradient is defined by a `VectorPaint` with the same id. */
export const paintValue = (paint: Paint | undefined, id: string): string =>
  typeof paint === "object" ? `url(#${id})` : (paint ?? "none")

/** On the phone, react-native-svg drops the alpha of a stop's colour and reads only `stopOpacity`. */
function splitAlpha(color: string): { stopColor: string; stopOpacity: number } {
  const [, channels, alpha] = /^rgba\((.+),([^,]+)\)$/.exec(color) ?? []
  if (channels) return { stopColor: `rgb(${channels})`, stopOpacity: Number(alpha) }
  if (/^#\w{8}$/.test(color))
    return { stopColor: color.slice(0, 7), stopOpacity: Number.parseInt(color.slice(7), 16) / 255 }
  return { stopColor: color, stopOpacity: color === "transparent" ? 0 : 1 }
}

export function VectorPaint({ paint, id }: { paint: Paint | undefined; id: string }) {
  if (typeof paint !== "object") return null
  // react-native-svg knows no inner radius: the stops begin that much further out.
  const start = paint.kind === "radial" ? (paint.inner?.radius ?? 0) / paint.radius : 0
  const stops = paint.stops.map(([at, color]) => (
    <Stop key={`${at} ${color}`} offset={start + at * (1 - start)} {...splitAlpha(color)} />
  ))
  const gradient = { id, gradientUnits: "userSpaceOnUse", children: stops } as const
  return (
    <Defs>
      {paint.kind === "linear" ? (
        <LinearGradient
          {...gradient}
          x1={paint.from[0]}
          y1={paint.from[1]}
          x2={paint.to[0]}
          y2={paint.to[1]}
        />
      ) : (
        <RadialGradient
          {...gradient}
          cx={paint.center[0]}
          cy={paint.center[1]}
          r={paint.radius}
          fx={(paint.inner ?? paint).center[0]}
          fy={(paint.inner ?? paint).center[1]}
        />
      )}
    </Defs>
  )
}

import type { GradientStop } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"

/** The colours of the voyage map: brass fittings on parchment. */
export const CHART = {
  brass: "#75531d",
  brown: "#5d3019",
  /** For what is done or locked; still readable on parchment. */
  faded: "#6f6046",
  gold: "#f2d37c",
  green: "#2f6b4f",
  beige: "#e9dcc0",
} as const

/** From the upper left corner to the lower right one. */
export const DIAGONAL = [1, 1] as const

/** Spreads the colours evenly. */
export const evenStops = (...colors: string[]): GradientStop[] =>
  colors.map((color, index) => [index / (colors.length - 1), color])

export const PARCHMENT = evenStops("#fff8e6", "#f8ebca", "#efddb4")
export const FADED_PARCHMENT = evenStops("#f8f0dc", "#eadfc6")
export const SCHOOLS_TO_BRASS = evenStops(MARITIME.purple, MARITIME.red, CHART.gold)

export const castShadow = (color: string, opacity: number, radius: number, down: number) => ({
  shadowColor: color,
  shadowOpacity: opacity,
  shadowRadius: radius,
  shadowOffset: { width: 0, height: down },
  elevation: Math.ceil(down / 2),
})

export const textShadow = (color: string) => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 1,
})

import type { TextStyle } from "react-native"
import { FONT } from "../fonts"

/** Letters that look struck into metal: heavy, with a hard edge of light below. */
export const struckText = (color: string, edgeColor: string, depth: number): TextStyle => ({
  fontFamily: FONT.serif,
  fontWeight: "900",
  color,
  textShadowColor: edgeColor,
  textShadowOffset: { width: 0, height: depth },
  textShadowRadius: 0,
})

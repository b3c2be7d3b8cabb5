import { StyleSheet, View } from "react-native"
import { MARITIME } from "../palette"

/** From a panel's edge to the inside of its hairline, where a row that scrolls sideways ends. */
export const INNER_FRAME = 5

type InnerFrameProps = { radius: number; color?: string }

/** The hairline that runs inside a panel's edge. */
export function InnerFrame({ radius, color = MARITIME.frame }: InnerFrameProps) {
  return <View style={[styles.frame, { borderRadius: radius, borderColor: color }]} />
}

const styles = StyleSheet.create({
  frame: {
    position: "absolute",
    top: 4,
    right: 4,
    bottom: 4,
    left: 4,
    borderWidth: 1,
    pointerEvents: "none",
  },
})

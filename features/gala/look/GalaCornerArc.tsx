import { StyleSheet, View } from "react-native"
import Svg, { Circle } from "react-native-svg"
import { ARC } from "./palette"

const BOX = 108

export type ArcTone = keyof typeof ARC

/** Two gold quarter arcs round a tinted disc. The first child of a card that clips what overflows. */
export function GalaCornerArc({ tone = "blue", size = BOX }: { tone?: ArcTone; size?: number }) {
  return (
    <View aria-hidden style={styles.corner}>
      <Svg width={size} height={size} viewBox={`0 0 ${BOX} ${BOX}`}>
        <Circle cx={BOX} cy={0} r={101} fill="none" stroke={ARC.gold} />
        <Circle cx={BOX} cy={0} r={72} fill="none" stroke={ARC.gold} />
        <Circle cx={BOX} cy={0} r={46} fill={ARC[tone]} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  corner: { position: "absolute", top: 0, right: 0, pointerEvents: "none" },
})

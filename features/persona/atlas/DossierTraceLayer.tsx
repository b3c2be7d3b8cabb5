/*
 * Draws a pure decoration at a fixed size: it is hidden from screen readers, lets touches through
 * and does not scale with its parent.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Line } from "react-native-svg"
import { MARITIME } from "@/ui/palette"

/** A navigator's pencil marks in the parent's upper right corner: a ring, two bearings and three fixes. */
export function DossierTraceLayer() {
  // The ring runs past the 280 by 240 box on purpose-built coordinates: 233 + 105 is 338 across,
  // and 63 - 105 is -42 at the top.
  return (
    <View aria-hidden style={styles.corner}>
      <Svg width={280} height={240} fill="none">
        <Circle cx={233} cy={63} r={105} stroke={MARITIME.brass} opacity={0.4} />
        <Line x1={70} y1={12} x2={259} y2={160} stroke={MARITIME.brassDeep} opacity={0.14} />
        <Line x1={120} y1={0} x2={252} y2={212} stroke={MARITIME.brassDeep} opacity={0.14} />
        <Circle cx={128} cy={57} r={3.5} fill={MARITIME.brass} opacity={0.5} />
        <Circle cx={136} cy={25} r={2.5} fill={MARITIME.brassDeep} opacity={0.3} />
        <Circle cx={92} cy={29} r={2} fill={MARITIME.brass} opacity={0.5} />
      </Svg>
    </View>
  )
}

/**
 * Being absolute, it takes no room in the parent's layout.
 */
const styles = StyleSheet.create({
  corner: { position: "absolute", top: 0, right: 0, pointerEvents: "none" },
})

import { StyleSheet, View } from "react-native"
import Svg, { Circle } from "react-native-svg"
import { ARC, CARD, GOLD_DIM } from "../../look/palette"

const WIDTH = 124
const CENTRE = { cx: WIDTH / 2, cy: 0 }

/** Half circles that hang from the top edge, like the notch of a boarding pass. */
export function CornerArcs() {
  return (
    <View aria-hidden style={styles.corner}>
      <Svg width={WIDTH} height={54}>
        <Circle {...CENTRE} r={52} fill={ARC.blue} />
        <Circle {...CENTRE} r={34} fill={CARD} stroke={GOLD_DIM} />
        <Circle {...CENTRE} r={15} fill={ARC.blue} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  corner: { position: "absolute", top: 0, right: 0, pointerEvents: "none" },
})

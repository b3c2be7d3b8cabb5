/*
 * Draws a decorative picture from fixed SVG paths in the page's colours, without props or state,
 * and hides it from screen readers.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, G, Path } from "react-native-svg"
import { PAGE } from "./look"

/** A ship on the horizon, bound for a mark on the chart. */
export function SeaScene() {
  // Coordinates belong to the 300 by 140 viewBox. The height stays 140 while the width follows the
  // frame, and by SVG's default the drawing then keeps its proportions and is centred. The gold
  // group comes first, so the ship is painted over it.
  return (
    <View aria-hidden style={styles.frame}>
      <Svg width="100%" height={140} viewBox="0 0 300 140" fill="none">
        <G stroke={PAGE.gold} strokeWidth={1.4} strokeLinecap="round">
          <Path d="M8 98H292" strokeDasharray="3 6" />
          <Path d="M52 118q10-8 20 0t20 0t20 0t20 0t20 0M146 130q10-8 20 0t20 0t20 0t20 0t20 0" />
          <Circle cx={252} cy={40} r={12} />
          <Path d="M252 22v36M234 40h36M48 42q6-7 12 0q6-7 12 0M74 26q4-5 8 0q4-5 8 0" />
        </G>
        <G stroke={PAGE.brown} strokeWidth={1.8} strokeLinejoin="round" strokeLinecap="round">
          <Path d="M153 20Q188 46 192 80H153Z" fill={PAGE.seal} stroke={PAGE.seal} />
          <Path d="M143 32Q124 52 114 80H143Z" fill={PAGE.cream} />
          <Path d="M148 88V10l14 4-14 4" />
          <Path d="M104 88H198Q190 106 176 106H124Q110 106 104 88Z" fill={PAGE.brown} />
        </G>
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { padding: 12, borderWidth: 1, borderStyle: "dashed", borderRadius: 10, borderColor: PAGE.gold },
})

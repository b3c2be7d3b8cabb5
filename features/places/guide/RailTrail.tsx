import { StyleSheet, View } from "react-native"
import Svg, { Path } from "react-native-svg"
import { CompassMark } from "@/ui/CompassMark"
import { MARITIME } from "@/ui/palette"

/** An ornament for the room beside a wide scene rail: a dashed course from a compass to the links. */
export function RailTrail() {
  return (
    <View aria-hidden style={styles.trail}>
      <CompassMark size={58} />
      <View style={styles.course}>
        <Svg width="100%" height={58} viewBox="0 0 220 58" preserveAspectRatio="none">
          <Path
            d="M2 29C30 4 58 4 82 26S130 54 154 36S196 30 218 42"
            fill="none"
            stroke={MARITIME.brass}
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeDasharray="2 7"
          />
        </Svg>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  trail: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  course: { flex: 1 },
})

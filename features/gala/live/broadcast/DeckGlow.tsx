/*
 * Paints a blue light at the top right and a red one at the bottom left, each fading out from a
 * fifth of its radius to its edge. The layer fills its parent, takes no touches and is hidden from
 * screen readers.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, Defs, RadialGradient, Stop } from "react-native-svg"
import { BROADCAST } from "../../look/palette"

/** Two lights behind the slides. */
export function DeckGlow({ width }: { width: number }) {
  // The blue radius follows the width, 1056 at 1920, but stays at 500 below about 909.
  return (
    <View testID="gala-broadcast-visual-layer" aria-hidden style={styles.layer}>
      <Svg width="100%" height="100%">
        <Defs>
          {(["blueGlow", "redGlow"] as const).map((glow) => (
            <RadialGradient key={glow} id={glow}>
              <Stop offset={0.2} stopColor={BROADCAST[glow]} />
              <Stop offset={1} stopColor={BROADCAST[glow]} stopOpacity={0} />
            </RadialGradient>
          ))}
        </Defs>
        <Circle cx="92%" cy="4%" r={Math.max(500, width * 0.55)} fill="url(#blueGlow)" />
        <Circle cx="4%" cy="96%" r={330} fill="url(#redGlow)" />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" } })

/*
 * Paints a chart pattern as pure decoration, hidden from screen readers and open to touches. Its
 * parts are drawn in plain brass, and the single opacity of the cover, 0.18 or 0.1, fades them
 * together.
 */
import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { CHART } from "./chartLook"

/** Faint lines of bearing and two rings, over the whole of its parent. */
export function MapTexture({ strong = false }: { strong?: boolean }) {
  return (
    <View aria-hidden style={[styles.cover, { opacity: strong ? 0.18 : 0.1 }]}>
      <View style={[styles.across, { top: "32%", transform: [{ rotate: "-8deg" }] }]} />
      <View style={[styles.across, { top: "57%", transform: [{ rotate: "11deg" }] }]} />
      <View style={[styles.down, { left: "24%", transform: [{ rotate: "18deg" }] }]} />
      <View style={[styles.down, { right: "18%", transform: [{ rotate: "-19deg" }] }]} />
      <View style={[styles.ring, styles.outerRing]}>
        <View style={[styles.ring, styles.innerRing]}>
          <Text allowFontScaling={false} style={styles.star}>
            ✦
          </Text>
        </View>
      </View>
    </View>
  )
}

/**
 * The lines are 120% long and begin at -10%, since a turned line of exact length would fall short
 * of the edges. The cover clips what sticks out, including the outer ring, which hangs over the
 * corner by 14 and 18.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" },
  across: { position: "absolute", left: "-10%", width: "120%", height: 1, backgroundColor: CHART.brass },
  down: { position: "absolute", top: "-10%", width: 1, height: "120%", backgroundColor: CHART.brass },
  ring: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderColor: CHART.brass },
  outerRing: { position: "absolute", right: -14, bottom: -18, width: 86, height: 86, borderRadius: 43 },
  innerRing: { width: 50, height: 50, borderRadius: 25 },
  star: { color: CHART.brass, fontSize: 22 },
})

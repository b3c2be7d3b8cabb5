import { Image, StyleSheet, View } from "react-native"

const chart = require("@/assets/landing/hero-brackenwell-map-mobile.png")

/** A sea chart, drawn faintly under a paper surface and covering its parent. */
export function ChartTexture({ opacity }: { opacity: number }) {
  return (
    <View aria-hidden style={[styles.cover, { opacity }]}>
      <Image source={chart} resizeMode="cover" style={styles.chart} />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  chart: { width: "100%", height: "100%" },
})

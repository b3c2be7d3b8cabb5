import { Image, StyleSheet, View } from "react-native"
import { sizeClassFor } from "../TopBar/sizeClass"
import { useResponsiveWidth } from "../useResponsiveViewport"

const chart = require("@/assets/landing/hero-brackenwell-map-mobile.png")
const wideChart = require("@/assets/landing/hero-brackenwell-map.png")

/** A sea chart, drawn faintly under a paper surface and covering its parent. */
export function ChartTexture({ opacity }: { opacity: number }) {
  // Stretched over a wide window, the upright chart would be all boat.
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  return (
    <View aria-hidden style={[styles.cover, { opacity }]}>
      <Image source={isWide ? wideChart : chart} resizeMode="cover" style={styles.chart} />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  chart: { width: "100%", height: "100%" },
})

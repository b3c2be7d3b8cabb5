/*
 * Lays faded map images under the page as a stack of absolutely positioned bands, chosen by
 * `wide`. Each band ends in a gradient to the paper colour, so that no hard edge shows where it
 * stops. On the narrow form, one more gradient covers the top of the first band. The sheet takes
 * no touches and is hidden from screen readers.
 */
import { Image, StyleSheet, View } from "react-native"
import { GradientFill } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"

const chart = require("@/assets/landing/hero-brackenwell-map-mobile.png")
const wideChart = require("@/assets/landing/hero-brackenwell-map.png")

/**
 * Each band starts a little before the last one ends: the first upright band ends at 500 and the
 * second begins at 490. `top` also serves as the React key, so it must differ within a form.
 */
const BANDS = {
  upright: [
    { source: chart, top: 0, height: 500, opacity: 0.46 },
    { source: chart, top: 490, height: 720, opacity: 0.055 },
    { source: chart, top: 1_190, height: 720, opacity: 0.045 },
  ],
  wide: [
    { source: wideChart, top: 0, height: 600, opacity: 0.52 },
    { source: chart, top: 590, height: 720, opacity: 0.055 },
    { source: chart, top: 1_280, height: 720, opacity: 0.045 },
  ],
}

const FADE = [
  [0, MARITIME.paperSoft, 0],
  [1, MARITIME.paperSoft],
] as const

/** Plain paper for the wordmark, whose purple letter would be lost on the chart's purple dome. */
const CLEARING = [
  [0.55, MARITIME.paperSoft],
  [1, MARITIME.paperSoft, 0],
] as const

/** Sea charts under the whole page: strong behind the hero, barely there below. */
export function LandingTextures({ wide }: { wide: boolean }) {
  // `source` goes to the image, and the rest of the band is used as its style as it stands, so a
  // field added to a band must be a valid style.
  return (
    <View aria-hidden style={styles.sheet}>
      {BANDS[wide ? "wide" : "upright"].map(({ source, ...band }) => (
        <View key={band.top} style={[styles.band, band]}>
          <Image source={source} resizeMode="cover" style={styles.chart} />
          <View style={styles.hem}>
            <GradientFill stops={FADE} to={[0, 1]} />
          </View>
        </View>
      ))}
      {!wide && (
        <View style={[styles.band, styles.head]}>
          <GradientFill stops={CLEARING} to={[0, 1]} />
        </View>
      )}
    </View>
  )
}

/**
 * The clearing is 136 high and stays solid for 0.55 of that, about 75, before it fades out.
 */
const styles = StyleSheet.create({
  sheet: { ...StyleSheet.absoluteFill, overflow: "hidden", pointerEvents: "none" },
  band: { position: "absolute", left: 0, right: 0 },
  chart: { width: "100%", height: "100%" },
  head: { top: 0, height: 136 },
  hem: { position: "absolute", left: 0, right: 0, bottom: 0, height: 120 },
})

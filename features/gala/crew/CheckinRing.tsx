/*
 * Draws a percentage as a ring, with the figure and its caption centred over it. The drawing fills
 * the box absolutely, so it takes no room from the text.
 */
import { StyleSheet, View } from "react-native"
import Svg, { Circle, G } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import { GalaCopy } from "../look/GalaCopy"
import { LINE, ZUR_BLUE, ZUR_RED } from "../look/palette"
import { useGalaText } from "../texts/galaText"

const SIZE = 126
const MIDDLE = SIZE / 2
/**
 * The stroke reaches 48 + 4.5 = 52.5 from the middle, which is 63, so the ring is not clipped at
 * the edge.
 */
const RING = { cx: MIDDLE, cy: MIDDLE, r: 48, strokeWidth: 9, fill: "none" }
const AROUND = 2 * Math.PI * RING.r

export function CheckinRing({ percent }: { percent: number }) {
  const t = useGalaText()
  // At 25 percent the dash is about 75.4 of 301.6. Dash and gap add up to one full turn, so the
  // pattern cannot repeat within the ring; this needs a percent from 0 to 100.
  const dash = (AROUND * percent) / 100
  return (
    <View style={styles.box}>
      <Svg aria-hidden width={SIZE} height={SIZE} style={StyleSheet.absoluteFill}>
        <G transform={`rotate(-90 ${MIDDLE} ${MIDDLE})`}>
          <Circle {...RING} stroke={LINE} />
          <Circle {...RING} stroke={ZUR_BLUE} strokeLinecap="round" strokeDasharray={[dash, AROUND - dash]} />
          <Circle cx={MIDDLE} cy={MIDDLE - RING.r} r={4} fill={ZUR_RED} />
        </G>
      </Svg>
      <GalaCopy tone="deep" allowFontScaling={false} style={styles.percent}>{`${percent}%`}</GalaCopy>
      <GalaCopy variant="meta" tone="dim" allowFontScaling={false}>
        {t("gala.wall.overviewPercent")}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: "center", justifyContent: "center" },
  percent: { fontFamily: FONT.mono, fontSize: 24, lineHeight: 28, fontWeight: "700" },
})

/*
 * Draws a short label on a small metal plate, polished by default and pale when muted. `muted`
 * switches gradient, shadow and text style together, and `placement` is applied last, so the
 * caller's style wins.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { FONT } from "@/ui/fonts"
import { GradientFill } from "@/ui/GradientFill"
import { withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CHART, castShadow, DIAGONAL, evenStops, textShadow } from "./chartLook"

const POLISHED = evenStops("#f8db83", "#b88428", "#6f4219")
const PALE = evenStops("#f5ead1", "#dfcfaa", "#f8efd9")

type BrassLabelPlateProps = { label: string; muted?: boolean; placement?: StyleProp<ViewStyle> }

export function BrassLabelPlate({ label, muted = false, placement }: BrassLabelPlateProps) {
  // The gradient stands before the text so that the text is painted over it.
  return (
    <View style={[styles.plate, !muted && styles.raised, placement]}>
      <GradientFill stops={muted ? PALE : POLISHED} to={DIAGONAL} radius={2} />
      <Text appSizeOnly numberOfLines={1} style={[styles.label, muted ? styles.faded : styles.engraved]}>
        {label}
      </Text>
    </View>
  )
}

/**
 * `raised` brings both the brass background and the shadow; a muted plate has neither and lies
 * flat, filled by its gradient alone.
 */
const styles = StyleSheet.create({
  plate: { borderRadius: 3, borderWidth: StyleSheet.hairlineWidth, borderColor: withAlpha(CHART.brass, 0.4) },
  raised: { backgroundColor: CHART.brass, ...castShadow(CHART.brown, 0.2, 2, 1) },
  label: {
    paddingHorizontal: 7,
    paddingVertical: 3,
    fontFamily: FONT.mono,
    fontSize: 8.2,
    fontWeight: "900",
  },
  engraved: { color: "#fff3c8", ...textShadow(CHART.brown) },
  faded: { color: CHART.faded },
})

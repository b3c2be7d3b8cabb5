/*
 * Centres a short mark in a circle, with fill, border and lettering chosen together by one look.
 */
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "./GalaCopy"
import { ARC, CARD, GOLD, LINE, RED_INK, ZUR_BLUE } from "./palette"

const LOOKS = {
  blue: { backgroundColor: ZUR_BLUE, borderColor: ZUR_BLUE, tone: "onBlue" },
  red: { backgroundColor: RED_INK, borderColor: RED_INK, tone: "onBlue" },
  gold: { backgroundColor: ARC.gold, borderColor: GOLD, tone: "blue" },
  ringed: { backgroundColor: CARD, borderColor: GOLD, tone: "gold" },
  hollow: { backgroundColor: CARD, borderColor: LINE, tone: "dim" },
} as const

type RoundelProps = { look: keyof typeof LOOKS; size?: number; children: string | number }

/** A number, a letter or a tick in a circle. */
export function Roundel({ look, size = 28, children }: RoundelProps) {
  // `tone` belongs to the lettering and is no view style, so it is split off; the remaining
  // colours go straight to the circle. The text doesn't scale with the system's font size, because
  // the circle's size is fixed.
  const { tone, ...colors } = LOOKS[look]
  return (
    <View style={[styles.circle, colors, { width: size, height: size }]}>
      <GalaCopy variant="caption" tone={tone} bold allowFontScaling={false}>
        {children}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderRadius: 999 },
})

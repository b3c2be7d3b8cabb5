/*
 * Draws a dark card with a thin gold border, a gold line at its top and, if asked, one faint
 * character behind its content. It sets neither padding nor rounded corners; those come from the
 * caller's style.
 */
import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native"
import { FONT } from "../fonts"
import { goldA, MARITIME } from "../palette"
import { Text } from "../Text"

/** One large character behind the card's content. */
type Watermark = {
  glyph: string
  size: number
  lineHeight?: number
  weight?: TextStyle["fontWeight"]
  opacity?: number
  top?: number
  right?: number
  bottom?: number
  left?: number
}

type GoldDarkCardProps = {
  /**
   * A background colour in style wins over this one, because style is applied later.
   */
  bg?: string
  watermark?: Watermark
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export function GoldDarkCard({ bg = MARITIME.ink, watermark, style, children }: GoldDarkCardProps) {
  return (
    <View style={[styles.card, { backgroundColor: bg }, style]}>
      {watermark && <WatermarkGlyph {...watermark} />}
      <View style={styles.topRule} />
      {children}
    </View>
  )
}

/**
 * What is left after the named props is the position, passed on as style. The opacity goes into
 * the gold itself: 0.06 gives rgba(214,180,108,0.06). Font scaling is off, so that the reader's
 * text size cannot enlarge the ornament.
 */
function WatermarkGlyph({ glyph, size, lineHeight, weight, opacity = 0.06, ...place }: Watermark) {
  const look = { fontSize: size, lineHeight, fontWeight: weight, color: goldA(opacity) }
  return (
    <Text aria-hidden allowFontScaling={false} style={[styles.watermark, look, place]}>
      {glyph}
    </Text>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: goldA(0.55), overflow: "hidden" },
  topRule: {
    position: "absolute",
    top: 0,
    right: 0,
    left: 0,
    height: 1,
    backgroundColor: goldA(0.55),
    pointerEvents: "none",
  },
  watermark: { position: "absolute", fontFamily: FONT.serif, pointerEvents: "none" },
})

import { StyleSheet } from "react-native"
import { Text, type TextProps } from "@/ui/Text"
import { CARD, DIM, GOLD_INK, INK, RED_INK, ZUR_BLUE, ZUR_BLUE_DEEP } from "./palette"

const TONES = StyleSheet.create({
  ink: { color: INK },
  dim: { color: DIM },
  blue: { color: ZUR_BLUE },
  deep: { color: ZUR_BLUE_DEEP },
  gold: { color: GOLD_INK },
  red: { color: RED_INK },
  onBlue: { color: CARD },
})

export type GalaTone = keyof typeof TONES

/** The kit's `Text` in the gala's inks, each of which can be read on paper and on a card. */
export function GalaCopy({
  variant = "body",
  tone = "ink",
  style,
  ...props
}: Omit<TextProps, "tone"> & { tone?: GalaTone }) {
  return <Text {...props} variant={variant} style={[TONES[tone], style]} />
}

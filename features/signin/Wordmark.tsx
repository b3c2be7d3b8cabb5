/*
 * Draws the product's name as one header text at a fixed size, with some of its letters in colours
 * of their own.
 */
import { StyleSheet } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { FixedTextSize } from "@/ui/textScale"

export function Wordmark() {
  return (
    <FixedTextSize>
      <Text accessibilityRole="header" style={styles.wordmark}>
        Sil<Text style={styles.revarovu}>T</Text>
        <Text style={styles.dod}>P</Text>ath.<Text style={styles.bar}>|</Text>漾
      </Text>
    </FixedTextSize>
  )
}

/**
 * The nested texts inherit font, size and weight from wordmark, so each names only what differs;
 * bar alone also drops the weight from 900 to 400.
 */
const styles = StyleSheet.create({
  wordmark: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 46, lineHeight: 58, fontWeight: "900" },
  revarovu: { color: MARITIME.purple },
  dod: { color: MARITIME.red },
  bar: { color: MARITIME.dim, fontWeight: "400" },
})

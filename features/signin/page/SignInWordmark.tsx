/*
 * Draws the brand name as one heading made of separately coloured pieces of text. A screen reader
 * gets BRAND as the single label, so the pieces aren't read out one by one.
 */
import { StyleSheet, View } from "react-native"
import { BRAND } from "@/shell/links/brand"
import { FittedLine } from "@/ui/FittedLine"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { FixedTextSize } from "@/ui/textScale"

export function SignInWordmark({ size }: { size: number }) {
  return (
    <FixedTextSize>
      <View accessible role="heading" aria-label={BRAND}>
        <FittedLine
          smallestScale={0.72}
          style={[styles.wordmark, { fontSize: size, lineHeight: Math.round(size * 1.26) }]}
        >
          <Text>Sil</Text>
          <Text style={styles.revarovu}>T</Text>
          <Text style={styles.dod}>P</Text>
          <Text>ath.</Text>
          <Text style={styles.bar}>|</Text>
          <Text>漾</Text>
        </FittedLine>
      </View>
    </FixedTextSize>
  )
}

const styles = StyleSheet.create({
  wordmark: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
  revarovu: { color: MARITIME.purple },
  dod: { color: MARITIME.red },
  bar: { color: MARITIME.dim, fontWeight: "400" },
})

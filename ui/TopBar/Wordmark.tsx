/*
 * Draws a two-line block for the top bar: a coloured tagline in the member's language, then the
 * brand wordmark. The caller picks the sizes and passes them in, so nothing here measures the
 * window; colours and fonts are fixed by the styles below.
 */
import { StyleSheet, View } from "react-native"
import { BrandWordmark } from "../BrandWordmark"
import { FittedLine } from "../FittedLine"
import { FONT } from "../fonts"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { FixedTextSize } from "../textScale"
import { useLocale } from "../texts/locale"
import type { BarSizes } from "./sizeClass"

type Piece = readonly [text: string, color?: string]

/**
 * A piece without a colour keeps the line's own dim one. Pieces are joined with no separator, so
 * the spaces in " YOUR " are part of the text.
 */
const TAGLINE: Record<"zh" | "en", readonly Piece[]> = {
  zh: [["漾现", MARITIME.purple], ["你的"], ["稀缺", MARITIME.red], [" · 清北"]],
  en: [["SURFACE", MARITIME.purple], [" YOUR "], ["RARITY", MARITIME.red], [" · ZUR & DOD"]],
}

/**
 * The text doubles as the React key, so no two pieces of one tagline may read the same.
 */
const draw = (pieces: readonly Piece[]) =>
  pieces.map(([text, color]) => (
    <Text key={text} style={color ? { color } : null}>
      {text}
    </Text>
  ))

/** The app's name under its tagline. */
export function Wordmark({ sizes }: { sizes: BarSizes }) {
  const [language] = useLocale()
  const taglineSize = { fontSize: sizes.tagline, letterSpacing: sizes.taglineSpacing }
  return (
    <FixedTextSize>
      <View style={styles.block}>
        <FittedLine smallestScale={0.72} style={[styles.tagline, taglineSize]}>
          {draw(TAGLINE[language])}
        </FittedLine>
        <BrandWordmark numberOfLines={1} style={[styles.wordmark, { fontSize: sizes.wordmark }]} />
      </View>
    </FixedTextSize>
  )
}

const styles = StyleSheet.create({
  block: { flexShrink: 1, minWidth: 0 },
  tagline: { color: MARITIME.dim, fontFamily: FONT.mono },
  wordmark: { color: MARITIME.ink, fontFamily: FONT.serif, fontWeight: "900" },
})

/*
 * Draws one answered stance question as a pressable card: artwork behind, a coloured stripe and
 * serial number above it, and a plate with the question and the choice in the lower half. The
 * model arrives ready made from `stanceArchiveCards`, so the card only picks colour, text sizes
 * and picture. The stance sets one colour that runs through the stripe, serial and choice box. The
 * given width sets the rest: the height follows from the aspect ratio, and the text sizes from a
 * single breakpoint.
 */
import { Image, StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { DIM_CARD_ASPECT_RATIO } from "@/features/persona/personaCardArt"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { STANCE_ART, type StanceArtTheme, stanceArtTheme } from "./stanceArt"
import type { StanceArchiveCardModel } from "./stanceCards"

/**
 * Keyed by the same stance values as `STANCE_LABELS` in stanceCards; a new stance needs an entry
 * in both.
 */
const STANCE_COLORS = { accept: MARITIME.purple, reject: MARITIME.red, note: MARITIME.brassDeep }
const GROUNDS = { card: "#f2e7d0", plate: "rgba(245,236,215,0.7)", choice: "rgba(255,252,245,0.94)" }

/**
 * The first width that gets the larger lettering: 204 is still compact, with three question lines
 * of 13.5 (40.5 high), while 205 is regular, with four of 18 (72 high).
 */
const REGULAR_FROM_WIDTH = 205
const SIZES = {
  compact: { serial: 8.5, small: 6.5, choice: 10.5, question: { fontSize: 10, lineHeight: 13.5 }, lines: 3 },
  regular: { serial: 10.5, small: 7.5, choice: 13, question: { fontSize: 12.5, lineHeight: 18 }, lines: 4 },
}

type StanceArchiveCardProps = {
  card: StanceArchiveCardModel
  width: number
  /**
   * Lets a list hand out differing themes through `stanceArtThemes`. Without it the card's own
   * question and id decide, and neighbours may share a picture.
   */
  artTheme?: StanceArtTheme
  onPress: () => void
}

/**
 * System font scaling is off because the plate's height depends on the card's width alone;
 * enlarged text would outgrow it.
 */
const LETTERING = { allowFontScaling: false, centered: true }

/** One answered question, with the side that the member took. */
export function StanceArchiveCard({ card, width, artTheme, onPress }: StanceArchiveCardProps) {
  const { id, serial, question, stance, stanceLabel, sideLabel, minority } = card
  const color = STANCE_COLORS[stance]
  const size = SIZES[width < REGULAR_FROM_WIDTH ? "compact" : "regular"]
  const serialText = twoDigits(serial)
  return (
    <Pressable
      aria-label={`立场卡 ${serialText}，${question}，我的选择 ${stanceLabel}，${sideLabel}`}
      onPress={onPress}
      style={[styles.card, { width }]}
    >
      <Image aria-hidden source={STANCE_ART[artTheme ?? stanceArtTheme(question, id)]} style={styles.art} />
      <View style={[styles.stripe, { backgroundColor: withAlpha(color, 0.8) }]} />
      <Text {...LETTERING} style={[styles.serial, { color, fontSize: size.serial }]}>
        {serialText}
      </Text>
      <View style={styles.plate}>
        <Text {...LETTERING} tone="dim" style={[styles.divide, { fontSize: size.small }]}>
          第 {serial} 道分水岭
        </Text>
        <Text {...LETTERING} tone="ink" numberOfLines={size.lines} style={[styles.heavy, size.question]}>
          {question}
        </Text>
        <View style={styles.gap} />
        <View style={[styles.choice, { borderColor: withAlpha(color, 0.44) }]}>
          <Text {...LETTERING} style={[styles.heavy, { color, fontSize: size.choice }]}>
            我选 · {stanceLabel}
          </Text>
          <Text
            {...LETTERING}
            style={[styles.side, { color: minority ? color : MARITIME.dim, fontSize: size.small }]}
          >
            {sideLabel}
          </Text>
        </View>
      </View>
    </Pressable>
  )
}

/**
 * The plate runs from 47.5% to 7% above the bottom, which is 45.5% of the card's height at any
 * width. Inside it, `gap` takes the spare height and so holds the choice box at the bottom,
 * however short the question is. The card's `overflow` cuts the art to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    ...maritimeShadow(0.1),
    aspectRatio: DIM_CARD_ASPECT_RATIO,
    borderWidth: 1,
    borderRadius: 11,
    borderColor: MARITIME.brass,
    backgroundColor: GROUNDS.card,
    overflow: "hidden",
  },
  art: { position: "absolute", width: "100%", height: "100%" },
  stripe: { position: "absolute", width: 3, height: "100%" },
  serial: {
    position: "absolute",
    top: "3.5%",
    right: "7.5%",
    fontFamily: FONT.mono,
    fontWeight: "900",
    letterSpacing: 0.5,
  },
  plate: {
    position: "absolute",
    top: "47.5%",
    right: "6%",
    bottom: "7%",
    left: "6%",
    padding: "3.5%",
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 9,
    borderColor: MARITIME.brass,
    backgroundColor: GROUNDS.plate,
  },
  divide: { marginBottom: "3%", fontFamily: FONT.mono, letterSpacing: 1 },
  heavy: { fontFamily: FONT.serif, fontWeight: "900" },
  gap: { flex: 1, minHeight: 4 },
  choice: { paddingVertical: "2%", borderWidth: 1, borderRadius: 6, backgroundColor: GROUNDS.choice },
  side: { fontFamily: FONT.mono, letterSpacing: 0.6 },
})

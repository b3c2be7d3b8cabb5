/*
 * Draws a small medal: the tier's picture with two lines of text over it, the name above and the
 * stars and percentage below. The figures pass through `portraitMeritFor`, whose tier picks the
 * picture and the colours. Measures are written for a scale of 1 and multiplied on use, so picture
 * and text grow together.
 */
import { Image, StyleSheet, View } from "react-native"
import { portraitMeritFor } from "@/core/progression/merit"
import { FittedLine } from "../FittedLine"
import { FONT } from "../fonts"
import { withAlpha } from "../palette"
import { Text } from "../Text"
import { useLocale, useOwnTexts } from "../texts/locale"
import { struckText } from "./struckText"
import { isDarkTier, MERIT_COLORS, TIER_LOOKS, tierNames } from "./tierLooks"

/**
 * The picture's size and the text's insets at a scale of 1. They leave 81.7 - 33.6 - 4 = 44.1 for
 * the text, which is why both lines may shrink.
 */
const ENTRY_PIN = { width: 81.7, height: 30, textLeft: 33.6, textRight: 4 }
const MAX_STARS = 5
const LIGHT_EDGE = "rgba(255,255,255,0.5)"
/**
 * Stands in for the edge, star and percentage colours together, since on a dark medal a percentage
 * in the tier's own dark colour would hardly show.
 */
const ON_DARK = { edge: "rgba(0,0,0,0.45)", star: "#F8D979", pct: "rgba(255,244,212,0.82)" }

const TEXTS = { tier: [(name: string) => `画像${name}`, (name: string) => `PROFILE ${name}`] } as const

export type MeritFigures = { portraitPct: number | undefined; completedAssessments: number | undefined }

/** The medal of the tier that a profile has reached, with its stars and its completeness. */
export function PortraitMeritEntryPin({
  portraitPct,
  completedAssessments,
  scale = 1,
}: MeritFigures & { scale?: number }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { tier, stars, pct } = portraitMeritFor(portraitPct, completedAssessments)
  const look = TIER_LOOKS[tier.id]
  const colors = isDarkTier(tier)
    ? ON_DARK
    : { edge: LIGHT_EDGE, star: MERIT_COLORS.star, pct: withAlpha(tier.dark, 0.78) }
  const name = t.tier(tierNames(tier, language).shortLabel)
  // Seven stars give five glyphs. None give an empty text, which the label filters out and the
  // lower line skips.
  const starGlyphs = "★".repeat(Math.min(MAX_STARS, stars))
  // Font size and line height have to grow alike, or the lines would drift apart or overlap: at a
  // scale of 2, 7.8 on 9.2 becomes 15.6 on 18.4.
  const sized = (fontSize: number, lineHeight: number) => ({
    fontSize: fontSize * scale,
    lineHeight: lineHeight * scale,
  })

  // Screen readers meet one image with one name. The drawn lines are hidden from them, as they
  // would repeat it.
  return (
    <View accessible role="img" aria-label={[name, starGlyphs, `${pct}%`].filter(Boolean).join(" ")}>
      <Image
        source={look.pin}
        resizeMode="contain"
        style={{ width: Math.round(ENTRY_PIN.width * scale), height: Math.round(ENTRY_PIN.height * scale) }}
      />
      <View
        aria-hidden
        style={[styles.lines, { left: ENTRY_PIN.textLeft * scale, right: ENTRY_PIN.textRight * scale }]}
      >
        {/* Down to where the longest English name still fits. */}
        <FittedLine
          appSizeOnly
          smallestScale={0.4}
          style={[struckText(look.text, colors.edge, scale), sized(7.8, 9.2)]}
        >
          {name}
        </FittedLine>
        <FittedLine
          appSizeOnly
          smallestScale={0.7}
          style={[styles.figures, sized(5.8, 7), { color: colors.pct, marginTop: -0.2 * scale }]}
        >
          {stars > 0 && (
            <Text
              appSizeOnly
              style={[
                struckText(colors.star, LIGHT_EDGE, 0.4 * scale),
                sized(5.4, 7),
                { letterSpacing: 0.2 * scale },
              ]}
            >
              {`${starGlyphs} `}
            </Text>
          )}
          <Text appSizeOnly>{pct}%</Text>
        </FittedLine>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { position: "absolute", top: 0, bottom: 0, justifyContent: "center" },
  figures: { fontFamily: FONT.serif, fontWeight: "700" },
})

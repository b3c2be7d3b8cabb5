/*
 * Shows the member's standing in a box: the tier's strip with its name and stars, a bar filled to
 * the completeness, and a sentence with the figures and the next step. It works from a finished
 * merit and computes no tier itself. `nextStepHint` chooses the end of the sentence from the gaps
 * that the merit carries.
 */
import { Image, StyleSheet, View } from "react-native"
import { PORTRAIT_ASSESSMENT_TOTAL, type PortraitMerit } from "@/core/progression/merit"
import { FittedLine } from "../../FittedLine"
import { FONT } from "../../fonts"
import { GradientFill } from "../../GradientFill"
import { withAlpha } from "../../palette"
import { Text } from "../../Text"
import { useLocale, useOwnTexts } from "../../texts/locale"
import { type Language, textsIn } from "../../texts/pairs"
import { fmtPct, isDarkTier, MERIT_COLORS, TIER_LOOKS, tierNames } from "../tierLooks"
import { MERIT_TYPE } from "./pieces"
import { MERIT_TEXTS } from "./texts"

/**
 * The text over the strip starts at 92 and ends 12 before the right edge, as `lines` says, so
 * 128.5 of this width are left for it. A change here has to go with those insets.
 */
const STRIP = { width: 232.5, height: 72 }
/** An empty profile still shows a sliver. */
const LEAST_FILL_PCT = 4

/**
 * Completeness comes before stars: while percent are lacking, the hint doesn't mention a star gap.
 * At 13%, with 12 to go, it asks for 12%; at 80% with 11 tests no percent are lacking, so it asks
 * for one star. Without a next tier there is no gap to name, so that case has to return first.
 */
function nextStepHint({ nextTier, pctGap, starGap }: PortraitMerit, language: Language): string {
  const t = textsIn(MERIT_TEXTS, language)
  if (!nextTier) return t.atTheTop
  const next = tierNames(nextTier, language).label
  return pctGap > 0 ? t.raiseCompleteness(fmtPct(pctGap), next) : t.lightStars(starGap, next)
}

/** Where the member stands, and what the next tier takes. */
export function CurrentState({ merit }: { merit: PortraitMerit }) {
  const t = useOwnTexts(MERIT_TEXTS)
  const [language] = useLocale()
  const { tier, stars, pct, completed } = merit
  const look = TIER_LOOKS[tier.id]
  // The small line above the standing takes the tier's bright colour on a dark strip and its dark
  // colour on a light one, to stand out from either.
  const kickerColor = withAlpha(isDarkTier(tier) ? tier.bright : tier.dark, 0.75)
  // The bar's width is the larger of 4 and the percentage: 0% is drawn as 4%, 13% as it is. The
  // sentence below still gives the true figure.
  return (
    <View style={styles.box}>
      <View style={styles.strip}>
        <Image source={look.strip} resizeMode="contain" style={STRIP} />
        <View style={styles.lines}>
          <FittedLine appSizeOnly smallestScale={0.7} style={[styles.kicker, { color: kickerColor }]}>
            {t.current}
          </FittedLine>
          <FittedLine appSizeOnly smallestScale={0.6} style={[styles.standing, { color: look.text }]}>
            {t.standing(tierNames(tier, language).label, stars)}
          </FittedLine>
        </View>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${Math.max(LEAST_FILL_PCT, pct)}%` }]}>
          <GradientFill
            radius={3}
            stops={[
              [0, tier.mid, 0.95],
              [1, tier.bright, 0.96],
            ]}
          />
        </View>
      </View>
      <Text style={MERIT_TYPE.body}>
        {t.figures(pct, completed, PORTRAIT_ASSESSMENT_TOTAL)}
        {nextStepHint(merit, language)}
      </Text>
    </View>
  )
}

/**
 * The track has no height of its own: it gets its 6 from `fill` inside it.
 */
const styles = StyleSheet.create({
  box: {
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MERIT_COLORS.border,
    backgroundColor: MERIT_COLORS.cream,
  },
  strip: { alignSelf: "center", justifyContent: "center" },
  lines: { position: "absolute", left: 92, right: 12 },
  kicker: { fontFamily: FONT.mono, fontSize: 8, lineHeight: 12, letterSpacing: 1.2 },
  standing: { fontFamily: FONT.serif, fontSize: 14.5, lineHeight: 21, fontWeight: "900" },
  track: { borderRadius: 3, backgroundColor: MERIT_COLORS.track },
  fill: { height: 6 },
})

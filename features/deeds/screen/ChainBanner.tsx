/*
 * Draws the head of the chosen chain: its eyebrow, title and promise over a dusk gradient, and
 * below a rule the outcome it leaves behind. It keeps no state and takes all that varies from the
 * chain; the number of stops is fixed text and does not follow the length of deedIds.
 */
import { StyleSheet, View } from "react-native"
import type { DeedChain } from "@/core/deeds/chains"
import { FONT } from "@/ui/fonts"
import { GradientFill, type GradientStop } from "@/ui/GradientFill"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * The first stop is the same ink as the banner's own background, so the gradient grows out of that
 * colour.
 */
const DUSK: GradientStop[] = [
  [0, MARITIME.inkSoft],
  [0.6, "#35203a"],
  [1, "#521c22"],
]

export function ChainBanner({ chain }: { chain: DeedChain }) {
  return (
    <View style={styles.banner}>
      <GradientFill stops={DUSK} to={[1, 1]} />
      <Text variant="kicker" tone="gold">
        {chain.eyebrow} · 05 STOPS
      </Text>
      <Text role="heading" aria-level={2} variant="display" tone="onDark">
        {chain.title}
      </Text>
      <Text variant="body" tone="onDarkDim" style={styles.prose}>
        {chain.promise}
      </Text>
      <View style={styles.outcome}>
        <Text variant="meta" tone="gold">
          最后会留下
        </Text>
        <Text variant="small" tone="onDark" style={[styles.prose, styles.growing]}>
          {chain.outcome}
        </Text>
      </View>
    </View>
  )
}

/**
 * The clipping keeps the gradient inside the rounded corners. The outcome text takes the width
 * left beside its label and wraps there.
 */
const styles = StyleSheet.create({
  banner: { gap: 6, padding: 20, borderRadius: 12, backgroundColor: MARITIME.inkSoft, overflow: "hidden" },
  prose: { fontFamily: FONT.serif },
  outcome: {
    flexDirection: "row",
    alignItems: "baseline",
    gap: 12,
    marginTop: 6,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: MARITIME.frameOnDark,
  },
  growing: { flex: 1 },
})

/*
 * Lays out one card per merit tier in a row and opens it with the held tier's card about in the
 * middle, as far as the row can scroll. `TierCards` finds that card by identity, so `held` has to
 * be the very object from `PORTRAIT_MERIT_TIERS`; an equal copy would highlight none. Each
 * `TierCard` then takes its names by language, its picture by tier id and its stars by level.
 */
import { Image, StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { type MeritTier, PORTRAIT_MERIT_TIERS } from "@/core/progression/merit"
import { withAlpha } from "../../palette"
import { Text } from "../../Text"
import { useLocale } from "../../texts/locale"
import { MERIT_COLORS, TIER_LOOKS, tierNames } from "../tierLooks"
import { MERIT_TYPE, SIDE_SCROLL_GAP, SideScroll, Stars } from "./pieces"

/**
 * Also the card's width, and so the step by which the row is centred. For level 3 that is 2.5 ×
 * 168.2 = 420.5, 5 px past the card's centre, as half a gap is counted in. This relies on levels
 * that count from 1 in list order.
 */
const STRIP = { width: 158.2, height: 49 }
const MAX_STARS = 5

/** All tiers in a row, beginning at the one that the member holds. */
export function TierCards({ held }: { held: MeritTier }) {
  return (
    <SideScroll middle={(held.level - 0.5) * (STRIP.width + SIDE_SCROLL_GAP)}>
      {PORTRAIT_MERIT_TIERS.map((tier) => (
        <TierCard key={tier.id} tier={tier} isActive={tier === held} />
      ))}
    </SideScroll>
  )
}

function TierCard({ tier, isActive }: { tier: MeritTier; isActive: boolean }) {
  const [language] = useLocale()
  const { label, stage } = tierNames(tier, language)
  // Level 4 shows 3 stars, level 1 still shows one, and from level 6 on it stays at 5. As `n`
  // equals `count` below, no unlit stars follow.
  const stars = clamp(tier.level - 1, 1, MAX_STARS)
  const activeChip = { borderColor: withAlpha(tier.dark, 0.5), backgroundColor: withAlpha(tier.bright, 0.42) }
  return (
    <View aria-current={isActive} style={styles.card}>
      <View style={[styles.chip, isActive && activeChip]}>
        <Text variant="meta" bold={isActive} style={{ color: isActive ? tier.dark : MERIT_COLORS.ink }}>
          {tier.level}
        </Text>
      </View>
      <Text style={MERIT_TYPE.name}>{label}</Text>
      <Text style={MERIT_TYPE.body}>{stage}</Text>
      <View style={[styles.strip, !isActive && styles.resting]}>
        <Image source={TIER_LOOKS[tier.id].strip} resizeMode="contain" style={STRIP} />
        <View style={styles.stars}>
          <Stars n={stars} count={stars} size={8.5} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: STRIP.width, alignItems: "center" },
  chip: {
    minWidth: 26,
    alignItems: "center",
    marginBottom: 4,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: "#e2d7c5",
    backgroundColor: MERIT_COLORS.paper,
  },
  strip: { marginTop: 6, justifyContent: "center" },
  resting: { opacity: 0.82 },
  stars: { position: "absolute", right: 14 },
})

/*
 * Heads one tier of the reviews with a gold bar, the tier's label and its number of courses. The
 * caller counts them; `reviewRows` makes no heading for an empty tier.
 */
import { StyleSheet, View } from "react-native"
import { GOLD } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type SampleTier, TIER_LABELS } from "./courseReviews"

export function TierHeading({ tier, count }: { tier: SampleTier; count: number }) {
  return (
    <View style={styles.row}>
      <View style={styles.bar} />
      <Text role="heading" variant="heading">
        {TIER_LABELS[tier]}
      </Text>
      <Text variant="meta" tone="brass">{`${count} 门`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 10 },
  bar: { width: 18, height: 4, borderRadius: 2, backgroundColor: GOLD },
})

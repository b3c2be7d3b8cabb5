/*
 * Heads one group of cards with the zone's label, its hint and the number of places, and tints
 * itself in the guide's accent while the zone is active.
 */
import { StyleSheet, View } from "react-native"
import type { FoodZone } from "@/features/campusMap/foodZones"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useGuide } from "../../guide/useGuide"

type ZoneHeadingProps = { zone: FoodZone | null; count: number; isActive: boolean }

/**
 * A null zone stands for the canteens that belong to no zone: it gets the label "附近 · 其他" and no
 * hint.
 */
export function ZoneHeading({ zone, count, isActive }: ZoneHeadingProps) {
  const { accent } = useGuide()
  // False when inactive, which React Native ignores in a style, so both texts fall back to their
  // own colours.
  const marked = isActive && { color: accent }
  return (
    <View
      style={[
        styles.heading,
        isActive && { borderLeftColor: accent, backgroundColor: withAlpha(accent, 0.07) },
      ]}
    >
      <View style={styles.texts}>
        <Text role="heading" aria-level={3} variant="heading" style={marked}>
          {zone?.label ?? "附近 · 其他"}
        </Text>
        {zone && (
          <Text variant="caption" tone="soft">
            {zone.hint}
          </Text>
        )}
      </View>
      <Text variant="meta" tone="soft" bold style={marked}>
        {count} 处
      </Text>
    </View>
  )
}

/**
 * The left border is 4 wide in either state and only its colour changes, so activating a zone does
 * not shift the texts.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderLeftWidth: 4,
    borderLeftColor: MARITIME.line,
    borderRadius: 6,
  },
  texts: { flex: 1 },
})

/*
 * Draws one chain as a pressable card with its match count, its title and a row of dots joined by
 * short links. The card does not know whether it is chosen until its parent says so: a press only
 * reports the chain's id, and the new selection comes back through props.
 */
import { Fragment } from "react"
import { type DimensionValue, StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { OfferedChain } from "./deedFilters"

type ChainCardProps = OfferedChain & {
  selected: boolean
  /**
   * A share of the row in the wide grid, a fixed number of points in the scrolling strip.
   */
  width: DimensionValue
  onSelect: (chainId: string) => void
}

export function ChainCard({ chain, matchCount, selected, width, onSelect }: ChainCardProps) {
  const tone = selected ? "danger" : "brass"
  // Dots are filled from the left up to matchCount, so they show how many stations match and not
  // which ones. With a count of 3 the first three are filled, even if the matches are stations 1,
  // 3 and 5.
  const filled = { backgroundColor: selected ? MARITIME.red : MARITIME.brass }
  return (
    <Pressable
      testID={`deeds-chain-${chain.id}`}
      aria-label={`${chain.title}，5 站关系线`}
      aria-pressed={selected}
      accessibilityState={{ selected }}
      onPress={() => onSelect(chain.id)}
      style={[styles.card, { width }, selected && styles.selected]}
    >
      <View style={styles.line}>
        <Text variant="meta" tone={tone} style={styles.growing}>
          {chain.eyebrow}
        </Text>
        <Text variant="meta" tone="dim">
          {matchCount}/5
        </Text>
      </View>
      <Text variant="heading">{chain.title}</Text>
      <View style={styles.line}>
        <View style={[styles.line, styles.growing]}>
          {chain.deedIds.map((deedId, index) => (
            <Fragment key={deedId}>
              {index > 0 && <View style={styles.link} />}
              <View style={[styles.dot, index < matchCount && filled]} />
            </Fragment>
          ))}
        </View>
        <Text variant="meta" tone={tone} bold>
          进入 →
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The chosen card changes its colours and gains a shadow while the border stays 1 wide, so
 * selecting it does not push its neighbours.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: "space-between",
    gap: 6,
    padding: 14,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  selected: { borderColor: MARITIME.red, backgroundColor: "#fff6e8", ...maritimeShadow(0.1) },
  line: { flexDirection: "row", alignItems: "center" },
  growing: { flex: 1 },
  link: { width: 16, height: 1, backgroundColor: MARITIME.line },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: MARITIME.hairline },
})

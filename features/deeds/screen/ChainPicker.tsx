/*
 * Lays out the offered chains as cards, in a wrapping grid on wide screens and in a sideways strip
 * elsewhere, under a heading that counts them. The first frame holds only the chosen card, and the
 * others follow. On the strip an effect keeps the chosen card in view, by computing its position
 * from the fixed card width and gap. The selection itself belongs to the parent.
 */
import { useEffect, useRef } from "react"
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from "react-native"
import { useColumnMargin } from "@/ui/Column"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { useReducedMotion } from "@/ui/useReducedMotion"
import { ChainCard } from "./ChainCard"
import type { OfferedChain } from "./deedFilters"

const IS_BROWSER = Platform.OS === "web"

/**
 * Card width and gap feed the cards, the snap interval and the scroll position alike. They must
 * stay the sizes really drawn, or the strip stops between cards.
 */
const CARD_WIDTH = 252
const GAP = 11

type ChainPickerProps = {
  offered: readonly OfferedChain[]
  shownId: string | undefined
  wide: boolean
  onSelect: (chainId: string) => void
}

export function ChainPicker({ offered, shownId, wide, onSelect }: ChainPickerProps) {
  const strip = useRef<ScrollView>(null)
  // The strip is widened by this margin on both sides and its content padded by the same amount,
  // so cards run to the screen's edge while the first one still lines up with the column.
  const margin = useColumnMargin()
  const isStill = useReducedMotion()
  // The twenty cards are half of the page: its first frame has only the chosen one.
  const isWhole = useDrawnInSteps(1) === 1
  const drawn = isWhole ? offered : offered.filter(({ chain }) => chain.id === shownId)
  // The index is taken in the drawn list, not the offered one. It is 0 while the chosen card
  // stands alone and becomes its real place once all are drawn, which runs the effect below again.
  const shownAt = drawn.findIndex(({ chain }) => chain.id === shownId)
  // A link or a filter can choose a chain whose card lies far along the strip.
  useEffect(() => {
    // The fourth card has index 3 and starts at 3 × (252 + 11) = 789. The grid has no scroll view,
    // so there is nothing to move when wide.
    if (!wide) strip.current?.scrollTo({ x: shownAt * (CARD_WIDTH + GAP), animated: !isStill })
  }, [shownAt, wide, isStill])

  const cards = drawn.map(({ chain, matchCount }) => (
    <ChainCard
      key={chain.id}
      chain={chain}
      matchCount={matchCount}
      selected={chain.id === shownId}
      width={wide ? "24%" : CARD_WIDTH}
      onSelect={onSelect}
    />
  ))
  return (
    <View style={styles.picker}>
      <ChainHeading count={offered.length} />
      {offered.length === 0 && <Notice text="这个组合暂时没有关系线，换个触发条件看看。" />}
      {wide ? (
        <View style={styles.grid}>{cards}</View>
      ) : (
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          snapToInterval={CARD_WIDTH + GAP}
          decelerationRate="fast"
          // A browser ignores the interval; there, paging is CSS scroll snap to each card.
          pagingEnabled={IS_BROWSER}
          style={[{ marginHorizontal: -margin }, IS_BROWSER && ({ scrollPaddingLeft: margin } as ViewStyle)]}
          contentContainerStyle={[styles.strip, { paddingHorizontal: margin }]}
        >
          {cards}
        </ScrollView>
      )}
    </View>
  )
}

/**
 * The count is of chains left by the filters, against a fixed total of 20. It is a polite live
 * region, so a screen reader can tell the new number after a filter changes.
 */
function ChainHeading({ count }: { count: number }) {
  return (
    <View style={styles.heading}>
      <View style={styles.firstLine}>
        <Text variant="kicker" tone="danger">
          CHOOSE A STORYLINE
        </Text>
        <Text variant="meta" tone="brass" bold aria-live="polite">
          {count} / 20 条
        </Text>
      </View>
      <Text role="heading" aria-level={2} variant="title">
        先选一条，看看它能把你们带到哪里
      </Text>
      <Text variant="caption" tone="soft">
        每条 5 站；可以从任何一站开始，但总有前后左右可继续。
      </Text>
    </View>
  )
}

/**
 * Four cards of 24% and three gaps of 1.33% come to 99.99%, just within one row of the grid. A
 * wider gap would push the fourth card down.
 */
const styles = StyleSheet.create({
  picker: { gap: 12, marginTop: 24 },
  heading: { gap: 3 },
  firstLine: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  grid: { flexDirection: "row", flexWrap: "wrap", columnGap: "1.33%", rowGap: 12, paddingBottom: 20 },
  strip: { gap: GAP, paddingBottom: 20 },
})

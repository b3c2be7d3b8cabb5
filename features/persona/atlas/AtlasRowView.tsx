/*
 * Turns one entry of the wall's row list into its view, choosing by the row's `kind` between a
 * cluster title, a line of result cards, an empty notice, the captain heading and a line of
 * captain cards. The rows arrive already filtered and split into columns, so nothing is decided
 * here about which cards appear.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import { EmptyState } from "@/ui/EmptyState"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TOTAL_TESTS } from "../personaTests"
import { CARD_GAP } from "./atlasLayout"
import type { AtlasRow } from "./atlasRows"
import { CaptainHeading } from "./CaptainHeading"
import { CaptainVariantWallCard } from "./CaptainVariantWallCard"
import { ResultWallCard } from "./ResultWallCard"

/**
 * The memo compares these shallowly, so a changed `doneCount` draws each mounted row again,
 * although only the captain heading reads it.
 */
type RowProps = { row: AtlasRow; cardWidth: number; doneCount: number }

function Row({ row, cardWidth, doneCount }: RowProps) {
  // There is no default, so a new kind of row needs its own case here.
  switch (row.kind) {
    case "cluster":
      return (
        <View style={styles.cluster}>
          <View style={[styles.tint, { backgroundColor: row.tint }]} />
          <Text role="heading" variant="heading" style={styles.name}>
            {row.name}
          </Text>
          <Text variant="kicker" tone="dim">
            {row.count} CARDS
          </Text>
        </View>
      )
    case "profiles":
      // Cards get a fixed width, so a line with fewer cells than columns leaves its space at the
      // end.
      return (
        <View style={styles.cards}>
          {row.cells.map((cell) => (
            <ResultWallCard key={cell.card.test.id} {...cell} width={cardWidth} />
          ))}
        </View>
      )
    case "empty":
      return (
        <View style={styles.empty}>
          <EmptyState bare title={row.title} note={`可以切回全部航图查看 ${TOTAL_TESTS} 套测评。`} />
        </View>
      )
    case "captain-heading":
      return <CaptainHeading doneCount={doneCount} />
    case "captains":
      return (
        <View style={styles.cards}>
          {row.cells.map((cell) => (
            <CaptainVariantWallCard key={cell.feature.no} {...cell} width={cardWidth} />
          ))}
        </View>
      )
  }
}

/** Memoized, since FlatList calls `renderItem` for all its rows again and again while it is scrolled. */
export const AtlasRowView = memo(Row)

/**
 * `cards` uses `CARD_GAP` both between the cards and below them, which keeps the spacing equal in
 * both directions.
 */
const styles = StyleSheet.create({
  cluster: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 18, paddingBottom: 10 },
  tint: { width: 4, height: 18, borderRadius: 2 },
  name: { flex: 1 },
  cards: { flexDirection: "row", gap: CARD_GAP, paddingBottom: CARD_GAP },
  empty: {
    marginTop: 14,
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 8,
    borderColor: MARITIME.brass,
  },
})

import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import type { EmptyStateProps } from "@/ui/EmptyState"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import type { Read } from "@/ui/Loaded"
import { ReadList } from "@/ui/ReadList"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { COLUMN_GAP, getReferralSidePadding } from "../rules/layout"

const LOAD_ERROR = {
  title: ["内推信息加载失败", "The referrals could not be loaded"],
  note: ["这不代表内推墙是空的", "That doesn't mean the wall is empty"],
  retry: ["重新加载", "Reload"],
} as const

/** About this many cards are drawn at a time, so that no batch holds up scrolling. */
const CARDS_PER_BATCH = 4

type ReferralCardGridProps<Item> = {
  read: Read<unknown>
  items: readonly Item[] | undefined
  columns: number
  keyOf: (item: Item) => string
  renderCard: (item: Item) => ReactNode
  header: (refreshButton: ReactNode) => ReactNode
  empty: EmptyStateProps
  testID: string
}

const inRows = <Item,>(items: readonly Item[], columns: number) =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_row, at) =>
    items.slice(at * columns, (at + 1) * columns),
  )

/**
 * Every list of the board. It makes its own rows: FlatList's `numColumns` changes only with a new key, which would
 * rebuild the header, and the form in it, whenever the window is resized or the phone turned.
 */
export function ReferralCardGrid<Item>({
  items,
  columns,
  keyOf,
  renderCard,
  ...list
}: ReferralCardGridProps<Item>) {
  const failed = useOwnTexts(LOAD_ERROR)
  const paddingHorizontal = getReferralSidePadding(useResponsiveWidth())
  const rowsPerBatch = Math.ceil(CARDS_PER_BATCH / columns)
  return (
    <ReadList
      {...list}
      items={items && inRows(items, columns)}
      keyExtractor={(row) => row.slice(0, 1).map(keyOf).join()}
      renderItem={(row) => (
        <View style={styles.row}>
          {row.map((item) => (
            <View key={keyOf(item)} style={[styles.cell, { width: `${100 / columns}%` }]}>
              <ErrorCatcher resetKey={item}>{renderCard(item)}</ErrorCatcher>
            </View>
          ))}
        </View>
      )}
      failed={failed}
      refreshes={[ALL_REFERRALS]}
      initialNumToRender={rowsPerBatch}
      maxToRenderPerBatch={rowsPerBatch}
      updateCellsBatchingPeriod={16}
      windowSize={7}
      contentContainerStyle={{ paddingHorizontal }}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", marginHorizontal: -COLUMN_GAP / 2 },
  cell: { paddingHorizontal: COLUMN_GAP / 2 },
})

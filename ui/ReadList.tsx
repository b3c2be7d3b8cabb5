import { isValidElement, memo, type ReactElement, type ReactNode, type Ref } from "react"
import { FlatList, type FlatListProps, StyleSheet, View } from "react-native"
import { EmptyState, type EmptyStateProps } from "./EmptyState"
import { ErrorCatcher } from "./ErrorCatcher"
import { ListCell } from "./ListCell"
import { Drawn, NotLoaded, type Read, type WaitingTexts } from "./Loaded"
import { useListChange } from "./misplacedPress"
import { useScrollContentStyle } from "./Page"
import { RefreshButton } from "./RefreshButton"
import { useRefresh } from "./useRefresh"
import type { Refreshed } from "./useWrite"

export type ListProps<Item> = WaitingTexts &
  Omit<FlatListProps<Item>, "data" | "renderItem"> & {
    ref?: Ref<FlatList<Item>>
    renderItem: (item: Item, index: number) => ReactNode
    /** Shown only after a read that has succeeded. */
    empty: string | EmptyStateProps | ReactElement
    /** Is handed the browser's refresh button, to put it on a row that is there anyway. */
    header?: (refreshButton: ReactNode) => ReactNode
    footer?: ReactNode
    gap?: number
    /** What a refresh reads anew; the list's own query without. */
    refreshes?: readonly Refreshed[]
  }

type ReadListProps<Item> = ListProps<Item> & {
  read: Read<unknown>
  refreshes: readonly Refreshed[]
  /** Undefined while nothing was read. */
  items: readonly Item[] | undefined
}

/** The list itself, for a screen whose entries come from several reads. */
export function ReadList<Item>({
  read,
  items,
  renderItem,
  empty,
  loading,
  failed,
  failedTestID,
  header,
  footer,
  gap = 12,
  refreshes,
  contentContainerStyle,
  keyExtractor = keyOfRecord,
  ...list
}: ReadListProps<Item>) {
  const refresh = useRefresh(refreshes)
  useListChange(items?.map(keyExtractor), { growsBelow: true })
  const refreshButton = <RefreshButton {...refresh} />
  return (
    <FlatList
      data={items}
      keyExtractor={keyExtractor}
      CellRendererComponent={ListCell}
      renderItem={({ item, index }) => <Row item={item} index={index} gap={gap} draw={renderItem} />}
      ListHeaderComponent={
        <View style={styles.header}>{header ? header(refreshButton) : refreshButton}</View>
      }
      ListEmptyComponent={
        <View>
          {items && !read.isError ? (
            emptyStateOf(empty)
          ) : (
            <NotLoaded read={read} loading={loading} failed={failed} failedTestID={failedTestID} />
          )}
        </View>
      }
      ListFooterComponent={<View>{footer}</View>}
      refreshing={refresh.isRefreshing}
      onRefresh={refresh.onRefresh}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[useScrollContentStyle(), contentContainerStyle]}
      {...list}
    />
  )
}

type RowProps<Item> = { item: Item; index: number; gap: number; draw: ListProps<Item>["renderItem"] }

function ListRow<Item>({ item, index, gap, draw }: RowProps<Item>) {
  return (
    <ErrorCatcher resetKey={item}>
      {/* Not as the content's `gap`: a list whose edge falls into one draws everything from its beginning. */}
      <View style={{ paddingBottom: gap }}>
        <Drawn data={item} draw={(entry) => draw(entry, index)} />
      </View>
    </ErrorCatcher>
  )
}

/** A record's id, or its place in the list where it has none. */
const keyOfRecord = (item: unknown, index: number): string =>
  (item as { id?: string } | null)?.id ?? String(index)

/** Memoized, since FlatList calls `renderItem` for all its rows again and again while it is scrolled. */
const Row = memo(ListRow) as typeof ListRow

function emptyStateOf(empty: ListProps<unknown>["empty"]): ReactNode {
  if (typeof empty === "string") return <EmptyState title={empty} />
  return isValidElement(empty) ? empty : <EmptyState {...(empty as EmptyStateProps)} />
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 12 },
})

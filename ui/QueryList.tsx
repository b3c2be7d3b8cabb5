import { useInfiniteQuery, useQuery } from "@tanstack/react-query"
import { isValidElement, memo, type ReactElement, type ReactNode, type Ref, useEffect, useState } from "react"
import { FlatList, type FlatListProps, StyleSheet, View } from "react-native"
import type { PagedQuery, ServerQuery } from "@/core/queries/serverQuery"
import { Button } from "./Button"
import { EmptyState, type EmptyStateProps } from "./EmptyState"
import { ErrorCatcher } from "./ErrorCatcher"
import { ListCell } from "./ListCell"
import { Drawn, NotLoaded, type Read, type WaitingTexts } from "./Loaded"
import { LoadFailedNotice } from "./LoadFailedNotice"
import { useScrollContentStyle } from "./Page"
import { RefreshButton } from "./RefreshButton"
import { Spinner } from "./Spinner"
import { useOwnTexts } from "./texts/locale"
import { useRefresh } from "./useRefresh"
import type { Refreshed } from "./useWrite"

type ListProps<Item> = WaitingTexts &
  Omit<FlatListProps<Item>, "data" | "renderItem"> & {
    ref?: Ref<FlatList<Item>>
    renderItem: (item: Item, index: number) => ReactNode
    /** Shown only after a read that has succeeded. */
    empty: string | EmptyStateProps | ReactElement
    /** A function is handed the browser's refresh button, to place it. */
    header?: ReactNode | ((refreshButton: ReactNode) => ReactNode)
    footer?: ReactNode
    gap?: number
    /** What a refresh reads anew; the list's own query without. */
    refreshes?: readonly Refreshed[]
  }

type QueryListProps<Data, Item> = ListProps<Item> & {
  query: ServerQuery<Data>
  items: (data: Data) => readonly Item[]
}

/** A page's list of server records, with all its states: loading, failed with a retry, empty, refreshing. */
export function QueryList<Data, Item>({
  query,
  items,
  refreshes = [query],
  ...list
}: QueryListProps<Data, Item>) {
  const read = useQuery(query)
  const shown = read.data === undefined ? undefined : items(read.data as Data)
  return <ReadList refreshes={refreshes} {...list} read={read} items={shown} />
}

type PagedListProps<Page, Item> = ListProps<Item> & {
  query: PagedQuery<Page>
  items: (pages: Page[]) => readonly Item[]
  /** A button for the next page, in place of the spinner. */
  more?: { label: string; loading: string }
}

/** A `QueryList` that asks for the next page half a screen before its end. */
export function PagedList<Page, Item>({
  query,
  items,
  refreshes = [query],
  more,
  footer,
  ...list
}: PagedListProps<Page, Item>) {
  const t = useOwnTexts({ moreFailed: ["后面的没有加载出来", "The rest could not be loaded"] })
  const read = useInfiniteQuery(query)
  const { fetchNextPage, hasNextPage, isFetching, isError } = read
  const shown = read.data && items(read.data.pages)
  // `items` may leave nothing of the pages so far; that is no empty list yet.
  const isBlank = shown?.length === 0 && hasNextPage
  // FlatList tells of its end only once, which may be while a refresh is under way.
  const [isAtEnd, setIsAtEnd] = useState(false)
  const pageCount = read.data?.pages.length
  useEffect(() => {
    if (!pageCount || isFetching || !(isAtEnd || (isBlank && !isError))) return
    setIsAtEnd(false)
    if (hasNextPage) fetchNextPage()
  }, [pageCount, isAtEnd, isBlank, isError, isFetching, hasNextPage, fetchNextPage])
  const loadMore = () => setIsAtEnd(true)
  return (
    <ReadList
      refreshes={refreshes}
      {...list}
      read={read}
      items={isBlank ? undefined : shown}
      // The spinner and the notice change the list's length, which would ask again without end.
      onEndReached={!shown || read.isFetchingNextPage || read.isFetchNextPageError ? undefined : loadMore}
      onEndReachedThreshold={0.5}
      footer={
        <>
          {!isBlank && more && hasNextPage && (
            <Button
              look="outline"
              label={read.isFetchingNextPage ? more.loading : more.label}
              disabled={read.isFetchingNextPage}
              onPress={loadMore}
            />
          )}
          {!isBlank && !more && read.isFetchingNextPage && <Spinner style={styles.more} />}
          {!isBlank && read.isFetchNextPageError && !isFetching && (
            <LoadFailedNotice compact label={t.moreFailed} onRetry={loadMore} />
          )}
          {footer}
        </>
      }
    />
  )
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
  ...list
}: ReadListProps<Item>) {
  const refresh = useRefresh(refreshes)
  const refreshButton = <RefreshButton {...refresh} />
  return (
    <FlatList
      data={items}
      CellRendererComponent={ListCell}
      renderItem={({ item, index }) => <Row item={item} index={index} gap={gap} draw={renderItem} />}
      ListHeaderComponent={
        <View style={styles.header}>
          {typeof header === "function" ? header(refreshButton) : header}
          {typeof header !== "function" && refreshButton}
        </View>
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

/** Memoized, since FlatList calls `renderItem` for all its rows again and again while it is scrolled. */
const Row = memo(ListRow) as typeof ListRow

function emptyStateOf(empty: ListProps<unknown>["empty"]): ReactNode {
  if (typeof empty === "string") return <EmptyState title={empty} />
  return isValidElement(empty) ? empty : <EmptyState {...(empty as EmptyStateProps)} />
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 12 },
  more: { paddingVertical: 16 },
})

import { useInfiniteQuery } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { StyleSheet } from "react-native"
import type { PagedQuery } from "@/core/queries/serverQuery"
import { Button } from "./Button"
import { LoadFailedNotice } from "./LoadFailedNotice"
import { type ListProps, ReadList } from "./ReadList"
import { Spinner } from "./Spinner"
import { useOwnTexts } from "./texts/locale"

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
    if (hasNextPage) void fetchNextPage()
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

const styles = StyleSheet.create({
  more: { paddingVertical: 16 },
})

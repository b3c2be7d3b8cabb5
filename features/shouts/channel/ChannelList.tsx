import type { UseQueryResult } from "@tanstack/react-query"
import type { ComponentProps, ReactElement, ReactNode } from "react"
import { StyleSheet, View, type ViewStyle } from "react-native"
import { Button } from "@/ui/Button"
import { ReadList } from "@/ui/ReadList"
import { TabbedScroll } from "@/ui/TabbedScroll"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Refreshed } from "@/ui/useWrite"

const TEXTS = {
  failed: ["加载失败 · 点此重试", "Load failed · tap to retry"],
  reloading: ["重新加载中…", "Reloading…"],
} as const

type ChannelListProps<Item> = {
  /** The channel's heading and segments, which scroll with the cards. */
  frame: Pick<ComponentProps<typeof TabbedScroll>, "heading" | "tabs" | "current">
  query: Refreshed
  read: UseQueryResult<unknown>
  items: readonly Item[] | undefined
  renderItem: (item: Item) => ReactNode
  tabs: ReactNode
  strap?: string
  empty: ReactElement
}

/** A segment's cards. They give way to the retry when a later read fails: they may long be taken by then. */
export function ChannelList<Item>(props: ChannelListProps<Item>) {
  const { frame, query, read, items, tabs, strap, ...list } = props
  const t = useOwnTexts(TEXTS)
  // A query without data forgets its error as soon as it is asked again.
  const hasFailed = read.isError || read.errorUpdatedAt > read.dataUpdatedAt
  const retry = (
    <View role="alert">
      <Button
        look="secondary"
        label={read.isFetching ? t.reloading : t.failed}
        disabled={read.isFetching}
        onPress={read.refetch}
      />
    </View>
  )
  return (
    <ReadList
      {...list}
      testID="channel-list"
      renderScrollComponent={(scroll) => <TabbedScroll {...scroll} {...frame} />}
      read={read}
      refreshes={[query]}
      items={hasFailed ? undefined : items}
      loading={hasFailed ? retry : undefined}
      failed={retry}
      header={(refreshButton) => (
        <>
          <View style={styles.tabs}>
            {tabs}
            {refreshButton}
          </View>
          {!!strap && (
            <Text variant="kicker" tone="dim">
              {strap}
            </Text>
          )}
        </>
      )}
      contentContainerStyle={!items && styles.unread}
    />
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  // A browser would keep the footer in place while the cards arrive above it, and scroll past them.
  unread: { overflowAnchor: "none" } as ViewStyle,
})

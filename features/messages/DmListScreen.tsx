import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { FlatList, StyleSheet, View } from "react-native"
import { dmListQuery } from "@/core/queries/dmList"
import { dmUnreadCount } from "@/shell/unreadCounts"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { LoadingLine } from "@/ui/LoadingLine"
import { listGap } from "@/ui/listGap"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { refetchDmList } from "./dm/threadWrites"
import { ConvRow } from "./dmList/ConvRow"
import { DmListHeading } from "./dmList/DmListHeading"
import { EmptyDm } from "./dmList/EmptyDm"

const TEXTS = {
  loading: ["加载中…", "Loading…"],
  failed: [
    "私聊列表读取失败 · 已有的对话还在",
    "Could not load messages · your existing conversations are safe",
  ],
} as const

const RowGap = listGap(12)

/** The member's conversations with one other member each. */
export function DmListScreen() {
  const t = useOwnTexts(TEXTS)
  const isWide = sizeClassFor(useResponsiveWidth()) === "wide"
  const list = useQuery({ ...dmListQuery(), staleTime: 10_000 })
  const [isRefreshing, setIsRefreshing] = useState(false)
  const conversations = list.data?.conversations ?? []

  async function refresh(): Promise<void> {
    setIsRefreshing(true)
    await refetchDmList()
    setIsRefreshing(false)
  }

  return (
    <MaritimeBackdrop textureOpacity={isWide ? 0.18 : 0.12}>
      <TopBar />
      <FlatList
        testID="dm-list"
        data={conversations}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ConvRow item={item} />}
        ItemSeparatorComponent={RowGap}
        ListHeaderComponent={
          <View style={styles.heading}>
            <DmListHeading
              isWide={isWide}
              threadCount={conversations.length}
              unreadCount={dmUnreadCount(list.data)}
              isRefreshing={isRefreshing}
              onRefresh={refresh}
            />
          </View>
        }
        ListEmptyComponent={
          list.isLoading ? (
            <LoadingLine text={t.loading} />
          ) : list.isSuccess ? (
            <EmptyDm />
          ) : (
            <LoadFailedNotice testID="dm-list-load-failed" label={t.failed} onRetry={list.refetch} />
          )
        }
        refreshing={isRefreshing}
        onRefresh={refresh}
        contentContainerStyle={[styles.column, isWide && styles.wide]}
      />
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  column: {
    width: "100%",
    maxWidth: 1_760,
    alignSelf: "center",
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 28,
  },
  wide: { paddingHorizontal: 40 },
  heading: { gap: 10, paddingBottom: 12 },
})

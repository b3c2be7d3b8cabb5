import type { Ref } from "react"
import { FlatList, StyleSheet, View } from "react-native"
import { Chip } from "@/ui/Chip"
import { useColumnStyle } from "@/ui/Column"
import { EmptyState } from "@/ui/EmptyState"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { Bubble, type BubbleActions } from "./Bubble"
import { dayLabel, sameDay } from "./messageTime"
import type { DmMessage } from "./thread"
import type { ThreadMessages } from "./useThreadMessages"

const TEXTS = {
  earlier: ["加载更早的消息", "Load earlier messages"],
  loading: ["读取中…", "Loading…"],
  failed: [
    "这场对话的消息没读到 · 已发出的都还在",
    "Messages could not be loaded · anything already sent is still safe",
  ],
  empty: ["还没消息 · 打个招呼？", "No messages yet · say hello?"],
  hint: ["建议第一句带上时间或地点", "Try including a time or place in your first message"],
} as const

type MessageListProps = {
  thread: ThreadMessages
  actions: BubbleActions
  listRef: Ref<FlatList<DmMessage>>
  onRetry: () => void
}

/** The conversation, its newest message at the bottom. */
export function MessageList({ thread, actions, listRef, onRetry }: MessageListProps) {
  const column = useColumnStyle()
  const { messages } = thread
  if (messages.length === 0) return <NoMessages status={thread.status} onRetry={onRetry} />
  return (
    <FlatList
      ref={listRef}
      testID="dm-messages"
      inverted
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <Message message={item} olderTime={messages[index + 1]?.createdAt} actions={actions} />
      )}
      // In an inverted list the footer stands above the messages.
      ListFooterComponent={thread.hasEarlier ? <EarlierButton {...thread} /> : null}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
      initialNumToRender={12}
      maxToRenderPerBatch={8}
      windowSize={9}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={[column, styles.messages]}
    />
  )
}

type MessageProps = { message: DmMessage; olderTime: string | undefined; actions: BubbleActions }

/** A bubble; above the first one of a day stands which day it is. */
function Message({ message, olderTime, actions }: MessageProps) {
  const [language] = useLocale()
  const { createdAt } = message
  const isFirstOfDay = !olderTime || !sameDay(olderTime, createdAt)
  return (
    <View style={styles.message}>
      {isFirstOfDay && (
        <Text variant="caption" tone="soft" style={styles.day}>
          {dayLabel(createdAt, language)}
        </Text>
      )}
      <Bubble message={message} actions={actions} />
    </View>
  )
}

function EarlierButton({ isLoadingEarlier, loadEarlier }: ThreadMessages) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.earlier}>
      <Chip
        label={isLoadingEarlier ? t.loading : t.earlier}
        disabled={isLoadingEarlier}
        onPress={loadEarlier}
      />
    </View>
  )
}

function NoMessages({ status, onRetry }: { status: ThreadMessages["status"]; onRetry: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={[styles.list, styles.nothing]}>
      {status === "pending" && <Spinner />}
      {status === "error" && (
        <LoadFailedNotice testID="dm-msgs-load-failed" label={t.failed} onRetry={onRetry} />
      )}
      {status === "success" && <EmptyState bare title={t.empty} note={t.hint} />}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  messages: { paddingVertical: 12 },
  message: { paddingVertical: 5 },
  day: {
    alignSelf: "center",
    marginTop: 10,
    marginBottom: 14,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: MARITIME.paperDeep,
  },
  earlier: { alignItems: "center", marginTop: 6 },
  nothing: { alignItems: "center", justifyContent: "center", paddingHorizontal: 24, overflow: "hidden" },
})

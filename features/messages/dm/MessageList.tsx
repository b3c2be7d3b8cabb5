/*
 * Shows a conversation as a scrolling list, or a spinner, failure notice or greeting hint while
 * there are no messages. Everything is drawn from the `thread` it is given, which also tells
 * whether a button for earlier messages stands on top. The bubbles get their actions through one
 * lasting object that forwards to the handlers of the latest render.
 */
import { type Ref, useEffect, useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { failureText } from "@/core/failureText"
import { Chip } from "@/ui/Chip"
import { EmptyState } from "@/ui/EmptyState"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Spinner } from "@/ui/Spinner"
import { useOwnTexts } from "@/ui/texts/locale"
import { TalkList } from "../talk/TalkList"
import type { TalkListHandle } from "../talk/TalkList.types"
import { type BubbleActions, DmBubble } from "./DmBubble"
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
  ref: Ref<TalkListHandle>
  thread: ThreadMessages
  peerName: string
  actions: BubbleActions
  onRetry: () => void
}

/** The conversation, its newest message at the bottom. */
export function MessageList({ ref, thread, peerName, actions, onRetry }: MessageListProps) {
  const { messages } = thread
  // Has to stay above the early return: hooks must run in the same order whether or not there are
  // messages.
  const ownActions = useUnchanged(actions)
  // The thread's status matters only here. Once messages are held they stay in view, whatever a
  // later read does.
  if (messages.length === 0) return <NoMessages {...thread} onRetry={onRetry} />
  return (
    <TalkList
      ref={ref}
      testID="dm-messages"
      messages={messages}
      renderMessage={(message) => <DmBubble message={message} peerName={peerName} actions={ownActions} />}
      above={thread.hasEarlier ? <EarlierButton {...thread} /> : null}
    />
  )
}

/** The same for the whole visit, whatever it then does: new ones would draw every message anew. */
function useUnchanged(actions: BubbleActions): BubbleActions {
  const latest = useRef(actions)
  // Without a dependency list this runs after every commit, so the ref holds the handlers of the
  // last render that reached the screen.
  useEffect(() => {
    latest.current = actions
  })
  // The initializer runs once, which keeps the object's identity. Its functions look up
  // `latest.current` when called, not when created, so they don't hold on to the first render's
  // handlers.
  const [unchanged] = useState<BubbleActions>(() => ({
    onRetract: (message) => latest.current.onRetract(message),
    onHandled: (outcome) => latest.current.onHandled(outcome),
  }))
  return unchanged
}

/**
 * Disabled during a load, so a second press can't ask for the same page again.
 */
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

type NoMessagesProps = Pick<ThreadMessages, "status" | "gone"> & { onRetry: () => void }

/**
 * One of three faces, by `status`. For an error, `gone` may bring words of its own; without it the
 * general text stands.
 */
function NoMessages({ status, gone, onRetry }: NoMessagesProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.nothing}>
      {status === "pending" && <Spinner />}
      {status === "error" && (
        <LoadFailedNotice
          testID="dm-msgs-load-failed"
          label={gone ? failureText(gone, t.failed) : t.failed}
          onRetry={onRetry}
        />
      )}
      {status === "success" && <EmptyState bare title={t.empty} note={t.hint} />}
    </View>
  )
}

const styles = StyleSheet.create({
  earlier: { alignItems: "center", marginTop: 6 },
  nothing: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 24,
    overflow: "hidden",
  },
})

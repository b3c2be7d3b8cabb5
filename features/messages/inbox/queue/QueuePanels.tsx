/*
 * Draws the two panels of the offline write queue: one for writes still waiting for the network,
 * one for writes that failed. Both take their items from the caller, show nothing when the list is
 * empty, and share the same frame and the same row. Rows hold no state of their own about the
 * queue. A press only hands the write's id back through a callback, so the change to the queue has
 * to reach these panels as new items.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import type { OfflineQueueItem } from "@/core/writes/offlineQueue"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Rows } from "@/ui/Rows"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { deadReasonOf } from "./deadReasonOf"
import { QUEUE_TONES } from "./tones"

/**
 * In each pair the Chinese text comes first and the English second, so the order must be kept.
 * Texts with a count are functions, because the number stands at a different place in each
 * language.
 */
const TEXTS = {
  pending: [(n: number) => `⏳ 待发送 · ${n} 条`, (n: number) => `⏳ PENDING · ${n}`],
  attempts: [(n: number) => `已尝试 ${n} 次`, (n: number) => `${n} attempts`],
  retryAll: ["全部重试", "Retry all"],
  pendingNote: [
    "网络刚才没连上 · 下次联网时会自动补发 · 也可以手动重试。",
    "The network was unavailable · these will resend when you reconnect, or you can retry now.",
  ],
  dead: [(n: number) => `✕ 没有发出 · ${n} 条`, (n: number) => `✕ NOT SENT · ${n}`],
  deadNote: [
    "这几条补不出去了 —— 重试也不会成功。处理完原因后请重新发一次。",
    "These cannot be retried successfully. Resolve the cause, then send them again.",
  ],
  retry: ["重试", "Retry"],
  discard: ["丢弃", "Discard"],
} as const

/**
 * The callback gets an id and not the item, so the caller needs no reference to the row that was
 * pressed.
 */
type Writes = { items: readonly OfflineQueueItem[]; onDiscard: (id: string) => void }

/** The writes that wait for the network. */
export function PendingWrites({ items, onDiscard, onRetryAll }: Writes & { onRetryAll: () => void }) {
  const t = useOwnTexts(TEXTS)
  // The hook above must stay ahead of this return, since React needs the same hooks on each
  // render, also when the list turns empty.
  if (items.length === 0) return null
  return (
    <QueuePanel
      tone="waiting"
      title={t.pending(items.length)}
      note={t.pendingNote}
      action={<Button look="outline" size="small" label={t.retryAll} onPress={onRetryAll} />}
    >
      <Rows items={items} keyOf={({ id }) => id}>
        {(item) => (
          <Write item={item} note={item.attempts > 0 && t.attempts(item.attempts)} onDiscard={onDiscard} />
        )}
      </Rows>
    </QueuePanel>
  )
}

/**
 * Strict on purpose of the type: a write whose `dead` is missing or false counts as one that may
 * be tried again, and its row in the failed panel keeps the retry button.
 */
const isRefusedForGood = ({ dead }: OfflineQueueItem) => dead === true

/** The writes that failed, each with its reason. Those that were only given up on can be sent once more. */
export function DeadWrites({ items, onDiscard, onRetry }: Writes & { onRetry: (id: string) => void }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  if (items.length === 0) return null
  // The note says that retrying is useless, so it appears only when that holds for the whole list.
  // With two refused writes and one given up on, it stays away and the single retry button speaks
  // for itself. An empty list would pass `every`, but has returned above.
  return (
    <QueuePanel tone="failed" title={t.dead(items.length)} note={items.every(isRefusedForGood) && t.deadNote}>
      <Rows items={items} keyOf={({ id }) => id}>
        {(item) => (
          <Write
            item={item}
            note={deadReasonOf(item, language)}
            onRetry={isRefusedForGood(item) ? undefined : onRetry}
            onDiscard={onDiscard}
          />
        )}
      </Rows>
    </QueuePanel>
  )
}

type QueuePanelProps = {
  /**
   * A key added to `QUEUE_TONES` can be used here at once, while a misspelt one fails to compile.
   */
  tone: keyof typeof QUEUE_TONES
  title: string
  /**
   * False stands for no note, which lets callers write `condition && text` directly.
   */
  note: string | false
  action?: ReactNode
  children: ReactNode
}

function QueuePanel({ tone, title, note, action, children }: QueuePanelProps) {
  return (
    <View style={[styles.panel, QUEUE_TONES[tone]]}>
      <View style={styles.head}>
        <Text variant="meta" bold style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      {note && (
        <Text variant="caption" tone="soft">
          {note}
        </Text>
      )}
      {children}
    </View>
  )
}

type WriteProps = {
  item: OfflineQueueItem
  note: string | false
  /**
   * Left out for a write that cannot be retried, which also removes its button.
   */
  onRetry?: (id: string) => void
  onDiscard: (id: string) => void
}

function Write({ item, note, onRetry, onDiscard }: WriteProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // `relTime` is given an ISO string, so the stored creation time is converted first.
  // `toISOString` throws on an invalid date, so `createdAt` must be one that `Date` accepts.
  // `useNow` is a hook even as an argument here, and must not end up behind a condition.
  const time = relTime(new Date(item.createdAt).toISOString(), language, useNow())
  return (
    <View style={styles.write}>
      <View style={styles.words}>
        <Text variant="body" bold numberOfLines={1}>
          {item.label}
        </Text>
        <Text variant="caption" tone="soft">
          {joinFacts(time, note)}
        </Text>
      </View>
      {onRetry && <Button look="outline" size="small" label={t.retry} onPress={() => onRetry(item.id)} />}
      <Button look="outline" size="small" label={t.discard} onPress={() => onDiscard(item.id)} />
    </View>
  )
}

/**
 * The panel sets only the border's width, its colours come from the tone. The title may shrink so
 * that a long one leaves room for the button beside it, and `minWidth: 0` lets a long label be cut
 * to its one line and not push the buttons out.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, padding: 14, borderRadius: 8, borderWidth: 1 },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  title: { flexShrink: 1 },
  write: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: MARITIME.line,
  },
  words: { flex: 1, minWidth: 0 },
})

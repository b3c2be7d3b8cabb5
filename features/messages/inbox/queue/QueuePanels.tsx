import type { ReactNode } from "react"
import { Pressable, StyleSheet, View } from "react-native"
import type { OfflineQueueItem } from "@/core/writes/offlineQueue"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { deadReasonOf } from "./deadReasonOf"
import { QUEUE_TONES } from "./tones"

const TEXTS = {
  pending: ["待发送", "PENDING"],
  retryAll: ["全部重试", "Retry all"],
  pendingNote: [
    "网络刚才没连上 · 下次联网时会自动补发 · 也可以手动重试。",
    "The network was unavailable · these will resend when you reconnect, or you can retry now.",
  ],
  dead: ["没有发出", "NOT SENT"],
  deadNote: [
    "这几条补不出去了 —— 重试也不会成功。处理完原因后请重新发一次。",
    "These cannot be retried successfully. Resolve the cause, then send them again.",
  ],
  discard: ["丢弃", "Discard"],
} as const

type Writes = { items: readonly OfflineQueueItem[]; onDiscard: (id: string) => void }

/** The writes that wait for the network. */
export function PendingWrites({ items, onDiscard, onRetryAll }: Writes & { onRetryAll: () => void }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const attemptsOf = ({ attempts }: OfflineQueueItem) =>
    attempts > 0 && (language === "en" ? `${attempts} attempts` : `已尝试 ${attempts} 次`)
  if (items.length === 0) return null
  return (
    <QueuePanel
      tone="waiting"
      title={`⏳ ${t.pending} · ${items.length}${language === "en" ? "" : " 条"}`}
      note={t.pendingNote}
      action={<SmallButton label={t.retryAll} onPress={onRetryAll} />}
    >
      {items.map((item) => (
        <Write key={item.id} item={item} note={attemptsOf(item)} onDiscard={onDiscard} />
      ))}
    </QueuePanel>
  )
}

/** The writes that failed for good, each with its reason. */
export function DeadWrites({ items, onDiscard }: Writes) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  if (items.length === 0) return null
  return (
    <QueuePanel
      tone="failed"
      title={`✕ ${t.dead} · ${items.length}${language === "en" ? "" : " 条"}`}
      note={t.deadNote}
    >
      {items.map((item) => (
        <Write key={item.id} item={item} note={deadReasonOf(item, language)} onDiscard={onDiscard} />
      ))}
    </QueuePanel>
  )
}

type QueuePanelProps = {
  tone: keyof typeof QUEUE_TONES
  title: string
  note: string
  action?: ReactNode
  children: ReactNode
}

function QueuePanel({ tone, title, note, action, children }: QueuePanelProps) {
  return (
    <View style={[styles.panel, QUEUE_TONES[tone]]}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {action}
      </View>
      <Text style={styles.note}>{note}</Text>
      {children}
    </View>
  )
}

type WriteProps = { item: OfflineQueueItem; note: string | false; onDiscard: (id: string) => void }

function Write({ item, note, onDiscard }: WriteProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const time = relTime(new Date(item.createdAt).toISOString(), language, useNow())
  return (
    <View style={styles.write}>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.label}>
          {item.label}
        </Text>
        <Text style={styles.detail}>{[time, note].filter(Boolean).join(" · ")}</Text>
      </View>
      <SmallButton label={t.discard} onPress={() => onDiscard(item.id)} />
    </View>
  )
}

function SmallButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.buttonLabel}>{label}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 8, padding: 14, borderRadius: 8, borderWidth: 1 },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  title: { flexShrink: 1, color: MARITIME.ink, fontFamily: FONT.mono, fontSize: 12, fontWeight: "700" },
  note: { color: MARITIME.inkSoft, fontSize: 12, lineHeight: 19 },
  write: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: MARITIME.line,
  },
  words: { flex: 1, minWidth: 0, gap: 3 },
  label: { color: MARITIME.ink, fontSize: 14, lineHeight: 20, fontWeight: "600" },
  detail: { color: MARITIME.dim, fontSize: 12, lineHeight: 17 },
  button: {
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paperSoft,
  },
  pressed: { opacity: 0.6 },
  buttonLabel: { color: MARITIME.brassDeep, fontSize: 13, fontWeight: "700" },
})

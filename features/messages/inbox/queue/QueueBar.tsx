/*
 * Shows a pressable bar with the number of waiting and of failed writes. One waiting write is
 * enough for the waiting colours; the failed colours appear when none is waiting.
 */
import { StyleSheet } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { QUEUE_TONES } from "./tones"

const TEXTS = {
  waiting: [(n: number) => `待发送 ${n} 条`, (n: number) => `${n} pending`],
  failed: [(n: number) => `${n} 条没发出`, (n: number) => `${n} failed`],
  view: ["查看 →", "View →"],
} as const

/**
 * Expects at least one count above 0, since the bar does not hide itself; showing it is up to the
 * parent.
 */
type QueueBarProps = { live: number; dead: number; onPress: () => void }

/** Counts the writes that have not gone out, and leads to them. */
export function QueueBar({ live, dead, onPress }: QueueBarProps) {
  const t = useOwnTexts(TEXTS)
  // A count of 0 passes false instead of a text. In English, live 2 and dead 1 pass "2 pending"
  // and "1 failed"; live 0 and dead 1 pass the second alone.
  const counts = joinFacts(live > 0 && t.waiting(live), dead > 0 && t.failed(dead))
  return (
    <Pressable onPress={onPress} style={[styles.bar, live > 0 ? QUEUE_TONES.waiting : QUEUE_TONES.failed]}>
      <Text variant="small" bold style={styles.counts}>
        {counts}
      </Text>
      <Text variant="small" tone="brass" bold>
        {t.view}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 6,
    borderWidth: 1,
  },
  counts: { flexShrink: 1 },
})

/*
 * Renders one period of earlier questions under its heading, with room for further content below.
 * A tap opens the chat with the question as a seed and `autoSend` set, which `useSeed` asks at
 * once, or after the reply that is still coming.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { openChat } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { HistoryPeriod } from "./historyQuery"

/** A period's questions, each asked again with a tap. */
export function HistorySection({ label, items, children }: HistoryPeriod & { children?: ReactNode }) {
  // The same question can occur twice in a period, so its text wouldn't do as a key; the rows hold
  // no state that an index could mix up.
  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} variant="meta" tone="dim" style={styles.label}>
        {label}
      </Text>
      {items.map(({ q, label: when }, index) => (
        <Pressable key={index} onPress={() => openChat({ seed: q, autoSend: "1" })} style={styles.line}>
          <Text variant="body" numberOfLines={1} style={styles.question}>
            {q}
          </Text>
          <Text variant="meta" tone="dim">
            {when}
          </Text>
        </Pressable>
      ))}
      {children}
    </View>
  )
}

/**
 * `flex: 1` gives the question the width left beside its time, and `numberOfLines` cuts longer
 * ones there.
 */
const styles = StyleSheet.create({
  section: { gap: 8 },
  label: { letterSpacing: 2 },
  line: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: MARITIME.hairline,
    borderRadius: 10,
    backgroundColor: MARITIME.surface,
  },
  question: { flex: 1 },
})

import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { QUEUE_TONES } from "./tones"

type QueueBarProps = { live: number; dead: number; onPress: () => void }

/** Counts the writes that have not gone out, and leads to them. */
export function QueueBar({ live, dead, onPress }: QueueBarProps) {
  const t = useOwnTexts({ view: ["查看 →", "View →"] })
  const [language] = useLocale()
  const waiting = live > 0 && (language === "en" ? `${live} pending` : `待发送 ${live} 条`)
  const failed = dead > 0 && (language === "en" ? `${dead} failed` : `${dead} 条没发出`)
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={[styles.bar, live > 0 ? QUEUE_TONES.waiting : QUEUE_TONES.failed]}
    >
      <Text style={styles.counts}>{[waiting, failed].filter(Boolean).join(" · ")}</Text>
      <Text style={styles.view}>{t.view}</Text>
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
  counts: { flexShrink: 1, color: MARITIME.ink, fontSize: 13, fontWeight: "700" },
  view: { color: MARITIME.brassDeep, fontSize: 13, fontWeight: "600" },
})

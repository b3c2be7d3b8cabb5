import { StyleSheet, View } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { ARC, LINE, ZUR_RED } from "../../look/palette"
import { ledgerTable } from "./ledgerTexts"

const STAGES = ["Sent", "Received", "Mutual"] as const

export function StageStrip({
  counts,
  isNarrow,
}: {
  counts: Record<(typeof STAGES)[number], number>
  isNarrow: boolean
}) {
  const t = useText(ledgerTable)
  const current = counts.Received > 0 ? "Received" : counts.Mutual > 0 ? "Mutual" : "Sent"
  return (
    <View role="list" style={[styles.strip, !isNarrow && styles.across]}>
      {STAGES.map((stage, index) => {
        const isCurrent = stage === current
        const tone = isCurrent ? "red" : "blue"
        return (
          <View
            key={stage}
            role="listitem"
            aria-current={isCurrent ? "step" : undefined}
            style={[styles.cell, !isNarrow && styles.grows, isCurrent && styles.current]}
          >
            <GalaCopy variant="meta" tone={tone}>{`0${index + 1}`}</GalaCopy>
            <GalaCopy variant="small" tone={isCurrent ? "red" : "dim"} bold={isCurrent} style={styles.grows}>
              {t(`gala.greeted.stage${stage}`)}
            </GalaCopy>
            <GalaCopy variant="heading" tone={tone}>
              {counts[stage]}
            </GalaCopy>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { gap: 6 },
  across: { flexDirection: "row" },
  grows: { flex: 1 },
  cell: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  current: { borderColor: ZUR_RED, backgroundColor: ARC.red },
})

/*
 * Shows a percentage as a labelled bar with a red marker near its end, or a single line of text
 * once there is nothing left to fill.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { PROBE_TEXTS } from "./probeTexts"

/**
 * Also taken off the percentage to place the marker: at 54 its left edge is at 42%, and below 12
 * it stays at 0.
 */
const MARKER = 12

export function CompletenessMeter({ pct }: { pct: number | undefined }) {
  const t = useOwnTexts(PROBE_TEXTS)
  // An unknown percentage is treated like a full one, so no bar is drawn without a figure.
  if (pct === undefined || pct >= 100)
    return (
      <Text variant="caption" tone="dim">
        {t.complete}
      </Text>
    )
  return (
    <View style={styles.meter}>
      <Text variant="caption" tone="dim" style={styles.label}>
        {t.meter}
      </Text>
      <View style={styles.track}>
        <ProgressBar percent={pct} color={MARITIME.brass} />
        <View style={[styles.marker, { left: `${Math.max(0, pct - MARKER)}%` }]} />
      </View>
      <Text variant="meta" tone="brass" bold>{`${pct}%`}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  meter: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { maxWidth: "50%" },
  track: { flex: 1 },
  marker: { position: "absolute", top: 0, bottom: 0, width: MARKER, backgroundColor: MARITIME.red },
})

/*
 * Shows three labelled values as tiles, each under a short bar in its own accent colour. The tiles
 * take no width flag: they grow to fill a line and wrap when it is too short.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { captainTexts } from "@/ui/texts/dictionary/captain"
import { useText } from "@/ui/texts/locale"
import { captainLooks } from "./captainLooks"

/**
 * Both texts are dictionary keys, and `label` doubles as the React key, so no two tiles may share
 * one.
 */
const STATS = [
  { label: "captain.statScopeLabel", value: "captain.statScopeValue", accent: MARITIME.brassDeep },
  { label: "captain.statModeLabel", value: "captain.statModeValue", accent: MARITIME.purple },
  { label: "captain.statMemoryLabel", value: "captain.statMemoryValue", accent: MARITIME.red },
] as const

export function StatTiles() {
  const t = useText(captainTexts)
  return (
    <View style={captainLooks.cards}>
      {STATS.map(({ label, value, accent }) => (
        <View key={label} style={[captainLooks.card, styles.tile]}>
          <View style={[captainLooks.bar, { backgroundColor: accent }]} />
          <Text variant="kicker" tone="dim" style={captainLooks.eyebrow}>
            {t(label)}
          </Text>
          <Text variant="title" style={styles.value}>
            {t(value)}
          </Text>
        </View>
      ))}
    </View>
  )
}

/**
 * Three tiles fit on one line from 3 × 260 + 2 × 14 = 808 on; below that the last one wraps and
 * grows over the whole next line.
 */
const styles = StyleSheet.create({
  tile: {
    flexBasis: 260,
    minWidth: 220,
    minHeight: 104,
    justifyContent: "center",
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.veil,
  },
  value: { fontSize: 17, lineHeight: 25 },
})

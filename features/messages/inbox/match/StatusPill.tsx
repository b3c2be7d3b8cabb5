import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

const TONES = {
  urgent: { ground: MARITIME.red, color: "#fffaf0" },
  wait: { ground: "#fceceb", color: MARITIME.red },
  mine: { ground: withAlpha(MARITIME.brassLight, 0.4), color: MARITIME.brassDeep },
  mutual: { ground: MARITIME.ink, color: MARITIME.brassLight },
  dim: { ground: withAlpha(MARITIME.dim, 0.14), color: MARITIME.dim },
}

export type PillTone = keyof typeof TONES

export function StatusPill({ label, tone }: { label: string; tone: PillTone }) {
  const { ground, color } = TONES[tone]
  return (
    <View style={[styles.pill, { backgroundColor: ground }]}>
      <Text variant="meta" bold style={{ color }}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ pill: { paddingHorizontal: 9, paddingVertical: 2, borderRadius: 11 } })

import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"

const LOOKS = {
  sent: { ground: "#eef4fb", ink: "#2a5f8f" },
  accept: { ground: "rgba(240, 213, 139, 0.4)", ink: "#755323" },
  pending: { ground: "#fff6d9", ink: "#8a6a0e" },
  decline: { ground: "#f3e6e6", ink: "#8a1a10" },
  new: { ground: "#fceceb", ink: "#9b1e26" },
} as const

export type Badge = { kind: keyof typeof LOOKS; label: string }

export function BadgePill({ badge }: { badge: Badge }) {
  const { ground, ink } = LOOKS[badge.kind]
  return (
    <View style={[styles.pill, { backgroundColor: ground }]}>
      <Text variant="kicker" bold style={[styles.label, { color: ink }]}>
        {badge.label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { flexShrink: 0, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  label: { textTransform: "uppercase" },
})

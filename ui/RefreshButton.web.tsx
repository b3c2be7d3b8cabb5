import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import type { RefreshButtonProps } from "./RefreshButton"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"

const TEXTS = { refresh: ["↻ 刷新", "↻ Refresh"], refreshing: ["刷新中…", "Refreshing…"] } as const

export function RefreshButton({ isRefreshing, onRefresh }: RefreshButtonProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <Pressable
      role="button"
      disabled={isRefreshing}
      onPress={onRefresh}
      style={({ pressed }) => [styles.target, (pressed || isRefreshing) && styles.dimmed]}
    >
      <View style={styles.pill}>
        <Text style={styles.label}>{isRefreshing ? t.refreshing : t.refresh}</Text>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  // Taller than what is seen of it, so that a finger hits it.
  target: { justifyContent: "center", minHeight: 40, marginVertical: -5 },
  pill: {
    minHeight: 30,
    justifyContent: "center",
    paddingHorizontal: 10,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  dimmed: { opacity: 0.6 },
  label: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 11, fontWeight: "700" },
})

/*
 * Draws the browser's button for reading a list anew. It keeps no state: `isRefreshing` comes from
 * the caller and picks the label, dims the button and disables it, so that a press during a
 * refresh starts no second one.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"
import type { Refresh } from "./useRefresh"

const TEXTS = { refresh: ["↻ 刷新", "↻ Refresh"], refreshing: ["刷新中…", "Refreshing…"] } as const

export function RefreshButton({ isRefreshing, onRefresh }: Refresh) {
  const t = useOwnTexts(TEXTS)
  return (
    <Pressable
      disabled={isRefreshing}
      onPress={onRefresh}
      style={[styles.target, isRefreshing && styles.dimmed]}
    >
      <View style={styles.pill}>
        <Text variant="meta" tone="brass" bold>
          {isRefreshing ? t.refreshing : t.refresh}
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * `Pressable` gives the target a least height of 40; margins of -5 above and below leave 30 in the
 * row, the pill's own least height.
 */
const styles = StyleSheet.create({
  // Taller than what is seen of it, so that a finger hits it.
  target: { justifyContent: "center", marginLeft: "auto", marginVertical: -5 },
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
})

import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"

/** What stays of a ritual that is done. With `onOpen` it is a tile that shows the result again. */
export function FoldedMark({ onOpen, children }: { onOpen?: () => void; children: ReactNode }) {
  if (!onOpen) return <View style={styles.line}>{children}</View>
  return (
    <Pressable onPress={onOpen} style={[styles.line, styles.tile]}>
      {children}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  line: { justifyContent: "center", gap: 2, paddingVertical: 10 },
  tile: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.veil,
  },
})

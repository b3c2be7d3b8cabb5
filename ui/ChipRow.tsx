import type { ReactNode, Ref } from "react"
import { type ScrollView, StyleSheet, View, type ViewProps } from "react-native"
import { SidewaysScroll } from "./SidewaysScroll"

type ChipRowProps = Pick<ViewProps, "aria-label" | "role" | "style"> & {
  children: ReactNode
  /** Stays one line that scrolls sideways, in place of wrapping. */
  scrolls?: boolean
  scrollRef?: Ref<ScrollView>
  /** Where it scrolls in a panel: that one's inner spacing. */
  inset?: number
}

export function ChipRow({ scrolls, scrollRef, inset, style, children, ...props }: ChipRowProps) {
  const row = (
    <View {...props} style={[styles.row, !scrolls && styles.wrapping, style]}>
      {children}
    </View>
  )
  if (!scrolls) return row
  return (
    <SidewaysScroll ref={scrollRef} inset={inset} keyboardShouldPersistTaps="handled" style={styles.strip}>
      {row}
    </SidewaysScroll>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  strip: { flexGrow: 0, flexShrink: 0 },
})

import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { SidewaysScroll } from "@/ui/SidewaysScroll"
import { useIsWide } from "../lists/useIsWide"

/** A row that scrolls sideways. In a wide window, where a mouse can't swipe and there is room, it wraps. */
export function Strip({ label, children }: { label: string; children: ReactNode }) {
  if (useIsWide()) {
    return (
      <View role="group" aria-label={label} style={[styles.row, styles.wrapped]}>
        {children}
      </View>
    )
  }
  return (
    <SidewaysScroll role="group" aria-label={label} tabIndex={0} contentContainerStyle={styles.row}>
      {children}
    </SidewaysScroll>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  wrapped: { flexWrap: "wrap" },
})

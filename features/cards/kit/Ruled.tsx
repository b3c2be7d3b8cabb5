import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"

/** A part of a card below a thin rule. */
export function Ruled({ children, gap = 8 }: { children: ReactNode; gap?: number }) {
  return <View style={[styles.ruled, { gap }]}>{children}</View>
}

const styles = StyleSheet.create({
  ruled: { paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
})

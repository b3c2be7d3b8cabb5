import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"

/** The style of a button that shares the row's width with its neighbours. */
export const IN_ROW = { flexGrow: 1, flexShrink: 1 } as const

/** A card's buttons, side by side as far as they fit. */
export function ButtonRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>
}

const styles = StyleSheet.create({ row: { flexDirection: "row", flexWrap: "wrap", gap: 8 } })

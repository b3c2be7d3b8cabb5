import { Children, type ReactNode } from "react"
import { StyleSheet, View } from "react-native"

/** Its children in equal columns on a wide screen, and below each other on a narrow one. */
export function SideBySide({
  isWide,
  gap = 14,
  children,
}: {
  isWide: boolean
  gap?: number
  children: ReactNode
}) {
  return (
    <View style={[{ gap }, isWide && styles.row]}>
      {Children.map(children, (child) => (
        <View style={isWide && styles.column}>{child}</View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: "row" }, column: { flex: 1 } })

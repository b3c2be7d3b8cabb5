import { Children, type ReactNode, type Ref } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { useTextRatio } from "@/ui/textScale"

const LEAST_FIELD_WIDTH = 140

/** Between a sheet's edge and its fields. */
export const SECTION_SPACING = 14

/** Fields that belong together, on one sheet. */
export function EditorSection({ ref, children }: { ref?: Ref<View>; children: ReactNode }) {
  return (
    <View ref={ref} style={styles.section}>
      {children}
    </View>
  )
}

/** Short fields side by side, as many as there is room for. */
export function FieldRow({ children }: { children: ReactNode }) {
  const flexBasis = LEAST_FIELD_WIDTH * useTextRatio()
  return (
    <View style={styles.row}>
      {Children.map(children, (field) => (
        <View style={[styles.cell, { flexBasis }]}>{field}</View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  section: {
    gap: 12,
    padding: SECTION_SPACING,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  row: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
  cell: { flexGrow: 1, minWidth: 0 },
})

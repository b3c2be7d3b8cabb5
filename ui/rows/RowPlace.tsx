import { type ReactNode, use, useRef } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "../palette"
import { Text } from "../Text"
import { useOwnTexts } from "../texts/locale"
import { notePressedRow, type Place, RowPressContext } from "./useRowPlaces"

type RowPlaceProps = {
  id: string
  /** What is left of a row that has gone. */
  left: Place | undefined
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Where a row of a list stands; see `useRowPlaces`. */
export function RowPlace({ id, left, style, children }: RowPlaceProps) {
  const t = useOwnTexts({ gone: ["已离开列表", "No longer listed"] })
  const row = useRef<View>(null)
  const notePressAround = use(RowPressContext)
  function notePress(): void {
    notePressAround?.()
    // Measured at the press: the row may go in the same moment.
    notePressedRow(id, { height: row.current?.offsetHeight })
  }
  return (
    <View ref={row} style={[style, left]}>
      {left ? (
        <View style={styles.gone}>
          <Text variant="caption" tone="dim">
            {t.gone}
          </Text>
        </View>
      ) : (
        <RowPressContext value={notePress}>{children}</RowPressContext>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  gone: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
    borderRadius: 8,
    borderColor: MARITIME.line,
  },
})

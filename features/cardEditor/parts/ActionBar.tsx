/*
 * Sets a row of the caller's buttons above a centred note. Nothing here pins the bar in place, so
 * the caller has to put it outside the scrolling part.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** An editor's buttons, which stay below the form however far that is scrolled. */
export function ActionBar({ note, children }: { note: string; children: ReactNode }) {
  // Added to the bar's own 8, so that the note clears the system area: an inset of 34 gives 42,
  // none gives 8.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 8 }]}>
      <Column style={styles.column}>
        <View style={styles.buttons}>{children}</View>
        <Text variant="caption" tone="dim" centered>
          {note}
        </Text>
      </Column>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
  column: { gap: 6 },
  buttons: { flexDirection: "row", gap: 10 },
})

/*
 * Draws a band with a row of buttons and, if there is one, a note under them. The band's measures
 * are exported, because a scrolling page has to reckon with the same distance from the lower edge.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { Column } from "./Column"
import { MARITIME } from "./palette"
import { Text } from "./Text"

/** A page's buttons, which stay below what scrolls. */
export function ActionBar({ note, children }: { note?: string; children: ReactNode }) {
  // The phone's own inset comes on top of the fixed gap: an inset of 34 gives a padding of 42.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[ACTION_BAR.band, { paddingBottom: bottom + ACTION_BAR.below }]}>
      <Column style={styles.column}>
        <View style={styles.buttons}>{children}</View>
        {!!note && (
          <Text variant="caption" tone="dim" centered>
            {note}
          </Text>
        )}
      </Column>
    </View>
  )
}

export const ACTION_BAR = {
  above: 10,
  /** On top of the phone's lower edge. */
  below: 8,
  band: {
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
} as const

const styles = StyleSheet.create({
  column: { gap: 6 },
  buttons: { flexDirection: "row", gap: 10 },
})

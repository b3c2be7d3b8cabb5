import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"

type StripedPanelProps = { color: string; unread?: boolean; children: ReactNode }

/** The frame of a row: a stripe in the other member's colour, or all red while it is unread. */
export function StripedPanel({ color, unread, children }: StripedPanelProps) {
  return (
    <PaperPanel texture={false} screws={false} style={unread && styles.unread}>
      <View style={[styles.stripe, { backgroundColor: unread ? MARITIME.red : color }]} />
      {children}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  unread: { borderColor: MARITIME.red },
  stripe: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
})

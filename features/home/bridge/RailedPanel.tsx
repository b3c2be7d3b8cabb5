import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"

/** What the captain says stands on paper with a red bar along its left edge. */
export function RailedPanel({ children, style }: { children: ReactNode; style: StyleProp<ViewStyle> }) {
  return (
    <PaperPanel screws={false} textureOpacity={0.1} contentStyle={style}>
      <View style={styles.rail} />
      {children}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  rail: { position: "absolute", top: 0, bottom: 0, left: 0, width: 5, backgroundColor: MARITIME.red },
})

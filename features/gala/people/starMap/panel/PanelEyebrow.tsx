import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { GalaCopy } from "../../../look/GalaCopy"

/** The line above a block of the panel: its name, and at the right a remark. */
export function PanelEyebrow({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.line}>
      <GalaCopy variant="kicker" tone="blue" bold style={styles.title}>
        {title}
      </GalaCopy>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
  },
  title: { letterSpacing: 0.5 },
})

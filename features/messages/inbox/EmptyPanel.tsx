/*
 * Lays out a centred paper panel for an empty place: bold lines on top, then an optional smaller
 * caption, then whatever the caller nests, such as a button. It holds no state and no texts of its
 * own.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

/**
 * Each line also serves as its React key, so the lines of one panel must differ.
 */
type EmptyPanelProps = { lines: readonly string[]; caption?: string; children?: ReactNode }

/** Says what would stand here, and what brings it. */
export function EmptyPanel({ lines, caption, children }: EmptyPanelProps) {
  // An empty caption is treated like a missing one; the explicit `null` keeps a bare string from
  // landing outside a `Text`.
  return (
    <PaperPanel contentStyle={styles.panel}>
      <View style={styles.lines}>
        {lines.map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
      {caption ? <Text style={styles.caption}>{caption}</Text> : null}
      {children}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", gap: 14, paddingHorizontal: 22, paddingVertical: 30 },
  lines: { gap: 2 },
  line: {
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 18,
    lineHeight: 28,
    fontWeight: "700",
    textAlign: "center",
  },
  caption: { maxWidth: 480, color: MARITIME.dim, fontSize: 13, lineHeight: 21, textAlign: "center" },
})

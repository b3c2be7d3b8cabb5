import { StyleSheet } from "react-native"
import { GalaCopy } from "./GalaCopy"
import { ARC } from "./palette"

/** A word or two on a tinted pill. */
export function GalaTag({ tone = "blue", children }: { tone?: "blue" | "gold"; children: string }) {
  return (
    <GalaCopy variant="caption" tone={tone} bold style={[styles.tag, { backgroundColor: ARC[tone] }]}>
      {children}
    </GalaCopy>
  )
}

const styles = StyleSheet.create({ tag: { paddingHorizontal: 9, paddingVertical: 2, borderRadius: 11 } })

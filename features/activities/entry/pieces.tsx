import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

export const FAINT_TEXTURE = 0.07

/** A sheet of paper with a short coloured bar on its upper edge. It clips nothing, so that a button can stick below it. */
export function BarredPanel({ color, children }: { color: string; children: ReactNode }) {
  return (
    <PaperPanel textureOpacity={FAINT_TEXTURE} style={styles.panel} contentStyle={styles.content}>
      <View style={[styles.bar, { backgroundColor: color }]} />
      {children}
    </PaperPanel>
  )
}

/** A part of a panel, below a rule. */
export function RuledBlock({ children }: { children: ReactNode }) {
  return <View style={styles.block}>{children}</View>
}

export function IndexLabel({ color, label }: { color: string; label: string }) {
  return (
    <Text variant="kicker" bold style={{ color }}>
      {label}
    </Text>
  )
}

/** Fills what its neighbours leave of a line. */
export function Hairline() {
  return <View style={styles.hairline} />
}

type ArrowButtonProps = {
  label: string
  description: string
  look: "ink" | "outline"
  /** Puts a red square before the label. */
  isMarked?: boolean
  onPress: () => void
}

/** A full-width button with its label on the left and an arrow on the right. */
export function ArrowButton({ label, description, look, isMarked, onPress }: ArrowButtonProps) {
  const tone = look === "ink" ? "onDark" : "ink"
  return (
    <Pressable
      aria-label={description}
      onPress={onPress}
      style={[styles.button, look === "ink" && styles.ink]}
    >
      {isMarked && <View style={styles.mark} />}
      <Text variant="body" tone={tone} bold style={styles.label}>
        {label}
      </Text>
      <Text aria-hidden variant="body" tone={tone}>
        {look === "ink" ? "→" : "↗"}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  panel: { overflow: "visible" },
  content: { gap: 14, padding: 18, paddingTop: 22 },
  bar: { position: "absolute", top: 0, left: 18, width: 56, height: 4 },
  block: { gap: 8, paddingTop: 14, borderTopWidth: 1, borderColor: MARITIME.hairline },
  hairline: { flex: 1, minWidth: 8, height: 1, backgroundColor: MARITIME.frame },
  button: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MARITIME.ink,
  },
  ink: { backgroundColor: MARITIME.ink },
  mark: { width: 8, height: 8, backgroundColor: MARITIME.vermilion },
  label: { flex: 1 },
})

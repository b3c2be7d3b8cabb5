/*
 * Lays out a pressable row with optional leading content, the children stacked in a column and a
 * chevron at the end. What a press does is left to the caller.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"

type ChoiceCardProps = {
  /** For screen readers. */
  label: string
  onPress: () => void
  leading?: ReactNode
  children: ReactNode
}

/** A goal, an item or a candidate: whatever leads to the next step. */
export function ChoiceCard({ label, onPress, leading, children }: ChoiceCardProps) {
  return (
    <Pressable aria-label={label} onPress={onPress} style={styles.card}>
      {leading}
      <View style={styles.lines}>{children}</View>
      <Icon name="chevron-forward" />
    </Pressable>
  )
}

/**
 * The flex of lines gives the text the width left over, so long text wraps instead of pushing the
 * chevron out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  lines: { flex: 1, gap: 2 },
})

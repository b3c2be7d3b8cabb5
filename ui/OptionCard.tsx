import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Pressable, type PressableProps } from "./Pressable"
import { MARITIME, withAlpha } from "./palette"
import { Text } from "./Text"

export type OptionCardProps = Pick<PressableProps, "accessibilityHint" | "disabled" | "onPress" | "style"> & {
  label: string
  note: string
  /** For screen readers, in place of both lines. */
  description?: string
  isChosen: boolean
  /** Marks it once it is chosen. Written "#rrggbb". */
  accent: string
  /** A sign at either end. */
  before?: ReactNode
  after?: ReactNode
}

/** One answer of a radio group, with a line that explains it. Answers that need none are `Choices`. */
export function OptionCard({
  label,
  note,
  description,
  isChosen,
  accent,
  before,
  after,
  style,
  ...press
}: OptionCardProps) {
  const chosen = { borderColor: accent, backgroundColor: withAlpha(accent, 0.06) }
  return (
    <Pressable
      {...press}
      role="radio"
      aria-label={description}
      aria-checked={isChosen}
      style={[styles.card, isChosen && chosen, style]}
    >
      {before}
      <View style={styles.lines}>
        <Text variant="small" bold style={isChosen && { color: accent }}>
          {label}
        </Text>
        <Text variant="caption" tone={isChosen ? "soft" : "dim"}>
          {note}
        </Text>
      </View>
      {after}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  lines: { flex: 1 },
})

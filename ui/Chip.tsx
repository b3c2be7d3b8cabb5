import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"

export type ChipProps = {
  label: string
  /** For screen readers, where the label alone doesn't say enough. */
  description?: string
  onPress: () => void
  /** Absent for a chip that is never on, such as a suggestion. */
  selected?: boolean
  role?: "button" | "radio" | "checkbox"
  /** Fills the selected chip. */
  tone?: string
  disabled?: boolean
  testID?: string
  style?: StyleProp<ViewStyle>
}

/** A word to pick: a filter, a tag, a suggestion. Chips that exclude each other are `Choices`. */
export function Chip({
  label,
  description,
  selected,
  role = "button",
  tone = MARITIME.ink,
  style,
  ...props
}: ChipProps) {
  const state =
    role === "button"
      ? { "aria-pressed": selected, accessibilityState: { selected } }
      : { "aria-checked": selected ?? false }
  return (
    <Pressable
      {...props}
      {...state}
      role={role}
      aria-label={description ?? label}
      style={[
        styles.chip,
        style,
        selected && { backgroundColor: tone, borderColor: tone },
        props.disabled && !selected && styles.disabled,
      ]}
    >
      <Text variant="small" tone={selected ? "onDark" : "soft"} bold={selected} centered>
        {label}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  chip: {
    justifyContent: "center",
    maxWidth: "100%",
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  disabled: { opacity: 0.5 },
})

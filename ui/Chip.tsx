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
  /** For a chip that opens something below it; it is filled while that is open. */
  expanded?: boolean
  /** Stands for what the member writes, beside the ready-made words. */
  dashed?: boolean
  /** Follows the label in smaller, fainter type. */
  count?: number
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
  expanded,
  dashed,
  count,
  role = "button",
  tone = MARITIME.ink,
  style,
  ...props
}: ChipProps) {
  const state =
    role === "button"
      ? { "aria-pressed": selected, accessibilityState: { selected } }
      : { "aria-checked": selected ?? false }
  const isFilled = selected || expanded
  return (
    <Pressable
      {...props}
      {...state}
      role={role}
      aria-label={description ?? (count === undefined ? label : `${label} ${count}`)}
      aria-expanded={expanded}
      style={[
        styles.chip,
        dashed && styles.dashed,
        style,
        isFilled && { backgroundColor: tone, borderColor: tone },
        props.disabled && !selected && styles.disabled,
      ]}
    >
      <Text variant="small" tone={isFilled ? "onDark" : "soft"} bold={selected} centered>
        {label}
        {count !== undefined && (
          <Text variant="meta" tone={isFilled ? "onDarkDim" : "dim"}>{` ${count}`}</Text>
        )}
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
  dashed: { borderStyle: "dashed", borderColor: MARITIME.brassDeep, backgroundColor: "transparent" },
  disabled: { opacity: 0.5 },
})

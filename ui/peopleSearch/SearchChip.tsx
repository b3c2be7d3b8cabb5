/*
 * Draws a rounded chip that is either selected or not, and leaves that state to its caller: a
 * press is just reported. The selected colours are brass, or the caller's tone for border and
 * ground alike.
 */
import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "../palette"
import { Text } from "../Text"

type SearchChipProps = {
  text: string
  label: string
  isSelected: boolean
  /** Of the selected chip, in place of brass. */
  tone?: string
  onPress: () => void
}

export function SearchChip({ text, label, isSelected, tone, onPress }: SearchChipProps) {
  // Unselected, this is false, which a style array skips. Selected, it comes after `styles.chip`
  // and so overrides its border and ground; the pressed style changes just the opacity and works
  // over either look. With a tone, the label also takes the colour meant for dark grounds.
  const selected = isSelected && (tone ? { borderColor: tone, backgroundColor: tone } : styles.brass)
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={isSelected}
      accessibilityState={{ selected: isSelected }}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, selected, pressed && styles.pressed]}
    >
      <Text style={[styles.text, isSelected && styles.selectedText, isSelected && tone && styles.onTone]}>
        {text}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  brass: { borderColor: MARITIME.brass, backgroundColor: MARITIME.brassLight },
  pressed: { opacity: 0.7 },
  text: { color: MARITIME.inkSoft, fontSize: 13, lineHeight: 18 },
  selectedText: { color: MARITIME.ink, fontWeight: "700" },
  onTone: { color: MARITIME.onDark },
})

import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { VISIBILITY_OPTIONS, type Visibility } from "./records/visibility"

type ReflectionVisibilityChoiceProps = {
  heading: string
  /** What screen readers hear before each option's label. */
  spokenPrefix: string
  value: Visibility
  onChange: (value: Visibility) => void
  disabled?: boolean
}

export function ReflectionVisibilityChoice({
  heading,
  spokenPrefix,
  value,
  onChange,
  disabled,
}: ReflectionVisibilityChoiceProps) {
  return (
    <View role="radiogroup" aria-label={heading} style={styles.group}>
      <FieldLabel>{heading}</FieldLabel>
      {VISIBILITY_OPTIONS.map((option) => {
        const isChosen = option.value === value
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-label={spokenPrefix + option.label}
            aria-checked={isChosen}
            accessibilityHint={option.hint}
            disabled={disabled}
            onPress={() => onChange(option.value)}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <View style={[styles.ring, isChosen && styles.filledRing]} />
            <Text variant="body" bold>
              {option.label}
            </Text>
            <Text variant="caption" tone={isChosen ? "soft" : "dim"} style={styles.hint}>
              {option.hint}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  option: {
    minHeight: 44,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  chosen: { borderColor: MARITIME.red, backgroundColor: MARITIME.notice },
  ring: { width: 16, height: 16, borderWidth: 1, borderRadius: 8, borderColor: MARITIME.dim },
  filledRing: { borderWidth: 5, borderColor: MARITIME.red, backgroundColor: MARITIME.surface },
  hint: { flex: 1 },
})

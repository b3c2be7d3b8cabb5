/*
 * Draws the visibility options as a group of cards of which one is chosen. It keeps no state: a
 * press reports the option's value through `onChange`, and the mark moves only when the caller
 * passes that value back.
 */
import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { OptionCard } from "@/ui/OptionCard"
import { MARITIME } from "@/ui/palette"
import { VISIBILITY_OPTIONS, type Visibility } from "./records/visibility"

/**
 * `spokenPrefix` is joined to the option's label as it is, so it must bring its own punctuation.
 */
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
          <OptionCard
            key={option.value}
            label={option.label}
            note={option.hint}
            description={spokenPrefix + option.label}
            accessibilityHint={option.hint}
            isChosen={isChosen}
            accent={MARITIME.red}
            disabled={disabled}
            onPress={() => onChange(option.value)}
            before={<View style={[styles.ring, isChosen && styles.filledRing]} />}
          />
        )
      })}
    </View>
  )
}

/**
 * The ring is 16 wide in both states. Chosen, its border grows from 1 to 5, which leaves a centre
 * of 16 - 2 × 5 = 6, and nothing around it shifts.
 */
const styles = StyleSheet.create({
  group: { gap: 6 },
  ring: { width: 16, height: 16, borderWidth: 1, borderRadius: 8, borderColor: MARITIME.dim },
  filledRing: { borderWidth: 5, borderColor: MARITIME.red, backgroundColor: MARITIME.surface },
})

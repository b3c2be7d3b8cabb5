/*
 * Changes a number by one at a time between two bounds. The value belongs to the caller: a press
 * reports the next value through `onChange`, and the display follows once the caller passes it
 * back in.
 */
import { StyleSheet, View } from "react-native"
import { clamp } from "@/core/numbers"
import { Icon, type IconName } from "@/ui/Icon"
import { LEAST_TARGET, Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type StepperProps = {
  label: string
  value: number
  min: number
  max: number
  onChange: (value: number) => void
}

export function Stepper({ label, value, min, max, onChange }: StepperProps) {
  /** At its end a button pales but stays enabled, so that it keeps the keyboard's focus. */
  function button(icon: IconName, verb: string, step: number) {
    // The clamp makes a press at a bound harmless, and shows when to pale the button. With a value
    // and a maximum of 24, adding gives 25, clamped to 24: it equals the value, so the button
    // pales, and a press reports 24 again.
    const next = clamp(value + step, min, max)
    return (
      <Pressable
        aria-label={`${verb}${label}`}
        takesFastTaps
        onPress={() => onChange(next)}
        style={[styles.button, next === value && styles.atEnd]}
      >
        <Icon name={icon} size={18} />
      </Pressable>
    )
  }
  return (
    <View role="group" aria-label={label} style={styles.row}>
      <Text variant="body" style={styles.label}>
        {label}
      </Text>
      {button("remove", "减少", -1)}
      <Text aria-live="polite" variant="title" centered style={styles.value}>
        {value}
      </Text>
      {button("add", "增加", 1)}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  label: { flex: 1 },
  value: { minWidth: 40 },
  button: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: LEAST_TARGET / 2,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.surface,
  },
  atEnd: { opacity: 0.4 },
})

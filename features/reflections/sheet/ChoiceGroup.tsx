/*
 * Shows one required question as a titled group of boxes, with a hint that one option must be
 * chosen. The caller holds the value and learns of a choice through `onChange`.
 */
import { StyleSheet, View } from "react-native"
import { type Choice, Choices } from "@/ui/Choices"
import { CHOICES_LOOKS, type ChoicesLook } from "@/ui/choicesLooks"
import { FieldLabel } from "@/ui/Field"
import { Text } from "@/ui/Text"

/**
 * At a basis of 40%, two options take 80% of a line and a third would need 120%.
 */
const TWO_TO_A_LINE: ChoicesLook = {
  ...CHOICES_LOOKS.boxes,
  option: { ...CHOICES_LOOKS.boxes.option, flexBasis: "40%" },
}

type ChoiceGroupProps<Value> = {
  title: string
  options: readonly Choice<Value>[]
  value: Value | undefined
  onChange: (value: Value) => void
  disabled: boolean
}

/** A question that must be answered. */
export function ChoiceGroup<Value>({ title, options, ...choices }: ChoiceGroupProps<Value>) {
  // Options are copied with the title before the label, so a description makes sense without the
  // heading.
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <FieldLabel>{title}</FieldLabel>
        <Text variant="meta" tone="dim">
          必答 · 选一项
        </Text>
      </View>
      <Choices
        {...choices}
        look={TWO_TO_A_LINE}
        label={title}
        options={options.map((option) => ({ ...option, description: `${title}：${option.label}` }))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", justifyContent: "space-between" },
})

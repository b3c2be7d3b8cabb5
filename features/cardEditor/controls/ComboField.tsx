import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Field, type FieldProps } from "@/ui/Field"
import { Text } from "@/ui/Text"
import { Select, type SelectProps } from "./Select"

type ComboFieldProps = SelectProps & {
  /** The list's last entry, which opens a field for a value of the member's own. */
  customLabel: string
  customPlaceholder: string
  maxLen: number
  takes?: FieldProps["takes"]
  validate?: (value: string) => boolean
  errorHint?: string
}

export function ComboField({
  customLabel,
  customPlaceholder,
  maxLen,
  takes,
  validate,
  errorHint,
  ...select
}: ComboFieldProps) {
  const { label, value, options, onChange } = select
  // Not worked out from the value anew: the field would close under a member who empties it, or who types "MPA" on the way to "MPAcc".
  const [isCustom, setIsCustom] = useState(value !== "" && !options.includes(value))
  const isWrong = value !== "" && validate?.(value) === false
  return (
    <View style={styles.group}>
      <Select
        {...select}
        value={isCustom ? customLabel : value}
        options={[...options, customLabel]}
        onChange={(option) => {
          setIsCustom(option === customLabel)
          onChange(option === customLabel ? "" : option)
        }}
      />
      {isCustom && (
        <Field
          aria-label={`${label} ${customLabel}`}
          placeholder={customPlaceholder}
          limit={maxLen}
          isWrong={isWrong}
          value={value}
          takes={takes}
          onChangeText={onChange}
        />
      )}
      {isWrong && (
        <Text role="alert" variant="caption" tone="danger">
          {errorHint}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ group: { gap: 6 } })

/*
 * Wraps the app's text input with the plan's look, a length limit and marks for focus and wrong
 * input. The text itself lives with the caller, and only the focus is kept here.
 */
import { useState } from "react"
import { StyleSheet, type TextInputProps } from "react-native"
import { cutText } from "@/core/cutText"
import { MARITIME } from "@/ui/palette"
import { TextInput } from "@/ui/TextInput"
import { useTextRatio } from "@/ui/textScale"

type PlanFieldProps = Pick<TextInputProps, "multiline" | "placeholder" | "value"> & {
  onWrite: (text: string) => void
  /** In UTF-16 units. */
  limit?: number
  isWrong?: boolean
}

/**
 * What is typed or pasted goes through cutText before onWrite gets it. `input` is spread last on
 * the element, but by its type it holds just the value and placeholder, so it doesn't replace the
 * handlers or styles set here.
 */
export function PlanField({ onWrite, limit = 120, isWrong = false, multiline, ...input }: PlanFieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  // Two lines of 22 take 44 and the vertical padding 16, so 60 of the 66 are used before the
  // borders. The height grows with the text ratio: at 1.5 it is 99.
  const roomForTwoLines = { height: 66 * useTextRatio() }
  return (
    <TextInput
      aria-label={input.placeholder}
      placeholderTextColor={MARITIME.dim}
      multiline={multiline}
      onChangeText={(text) => onWrite(cutText(text, limit))}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[
        styles.field,
        multiline && [styles.multiline, roomForTwoLines],
        isFocused && styles.focused,
        isWrong && styles.wrong,
      ]}
      {...input}
    />
  )
}

const styles = StyleSheet.create({
  field: {
    minHeight: 40,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 6,
    backgroundColor: MARITIME.surface,
    color: MARITIME.ink,
    // Anything smaller makes a phone's browser zoom in on the field.
    fontSize: 16,
  },
  multiline: { lineHeight: 22, textAlignVertical: "top" },
  focused: {
    borderColor: MARITIME.brassDeep,
    outlineColor: MARITIME.brassLight,
    outlineStyle: "solid",
    outlineWidth: 2,
  },
  wrong: { borderColor: MARITIME.red, outlineWidth: 0 },
})

import { type ReactNode, useState } from "react"
import { StyleSheet, type TextInputProps, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TextInput } from "@/ui/TextInput"
import { useTextRatio } from "@/ui/textScale"

/** Room for a whole mail address; without it, what stands beside the field goes below. */
const ADDRESS_WIDTH = 206

type FieldProps = Omit<TextInputProps, "onSubmitEditing"> & {
  label: string
  /** Runs on the keyboard's action key; not while a Chinese text is still being composed. */
  onSubmit: () => void
  /** Stands to the right of the field, on its line. */
  children?: ReactNode
}

export function Field({ label, onSubmit, children, style, ...input }: FieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  const room = { flexBasis: ADDRESS_WIDTH * useTextRatio() }
  return (
    <View style={styles.group}>
      <FieldLabel>{label}</FieldLabel>
      <View style={styles.line}>
        <TextInput
          aria-label={label.replace("● ", "")}
          placeholderTextColor={MARITIME.dim}
          blurOnSubmit={false}
          returnKeyType="go"
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.input, room, isFocused && styles.focused, style]}
          {...input}
        />
        {children}
      </View>
    </View>
  )
}

export function FieldLabel({ children }: { children: string }) {
  return <Text style={styles.label}>{children}</Text>
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  label: { color: MARITIME.brassDeep, fontSize: 13, lineHeight: 18, fontWeight: "600" },
  line: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  input: {
    // Takes what its neighbour leaves; a neighbour that went below has the whole line.
    flexGrow: 100,
    flexShrink: 1,
    minWidth: 0,
    height: 50,
    // The phone's own would cut enlarged texts off.
    paddingVertical: 0,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
    color: MARITIME.ink,
    fontSize: 16,
  },
  focused: {
    borderColor: MARITIME.brassDeep,
    outlineColor: MARITIME.brassLight,
    outlineStyle: "solid",
    outlineWidth: 2,
  },
})

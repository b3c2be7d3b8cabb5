import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { TextInput, type TextInputProps } from "./TextInput"
import { useTextRatio } from "./textScale"

const LINE_HEIGHT = 22
const PADDING = 10
/** Room for a whole mail address; without it, what stands beside the field goes below. */
const LEAST_WIDTH = 206

export type FieldProps = Omit<TextInputProps, "maxLength" | "multiline" | "onSubmitEditing"> & {
  /** Above the field. Without one, screen readers hear the placeholder. */
  label?: string
  /** In UTF-16 units; a character is never cut in half. */
  limit?: number
  /** Shows how much of the limit is used. */
  counts?: boolean
  /** More than one makes a field for running text, of that height. */
  lines?: number
  size?: "regular" | "large"
  isWrong?: boolean
  /** Runs on the keyboard's action key; not while a Chinese text is still being composed. */
  onSubmit?: () => void
  /** Stands to the right of the field, on its line. */
  children?: ReactNode
}

export function Field({
  label,
  limit,
  counts,
  lines = 1,
  size = "regular",
  isWrong,
  takes,
  onSubmit,
  onFocus,
  onBlur,
  children,
  style,
  ...input
}: FieldProps) {
  const [isFocused, setIsFocused] = useState(false)
  const ratio = useTextRatio()
  const multiline = lines > 1
  return (
    <View style={styles.group}>
      {!!label && <FieldLabel>{label}</FieldLabel>}
      <View style={styles.line}>
        <TextInput
          aria-label={label?.replace("● ", "") ?? input.placeholder}
          placeholderTextColor={MARITIME.dim}
          multiline={multiline}
          {...(onSubmit && { blurOnSubmit: false, returnKeyType: "go", onSubmitEditing: () => onSubmit() })}
          takes={(typed) => {
            const taken = takes ? takes(typed) : typed
            return limit === undefined ? taken : cutText(taken, limit)
          }}
          onFocus={(event) => {
            setIsFocused(true)
            onFocus?.(event)
          }}
          onBlur={(event) => {
            setIsFocused(false)
            onBlur?.(event)
          }}
          style={[
            styles.input,
            SIZES[size],
            { flexBasis: LEAST_WIDTH * ratio },
            multiline && [styles.multiline, { height: lines * LINE_HEIGHT * ratio + 2 * PADDING + 2 }],
            isFocused && styles.focused,
            isWrong && styles.wrong,
            style,
          ]}
          {...input}
        />
        {children}
      </View>
      {counts && (
        <Text variant="meta" tone="dim" style={styles.count}>
          {input.value?.length ?? 0}/{limit}
        </Text>
      )}
    </View>
  )
}

export function FieldLabel({ children }: { children: string }) {
  return (
    <Text variant="small" tone="brass" bold>
      {children}
    </Text>
  )
}

const SIZES = StyleSheet.create({
  regular: { minHeight: 44, paddingHorizontal: 12, borderRadius: 6 },
  large: { minHeight: 50, paddingHorizontal: 14, borderRadius: 8 },
})

const styles = StyleSheet.create({
  group: { gap: 6 },
  line: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  input: {
    // Takes what its neighbour leaves; a neighbour that went below has the whole line.
    flexGrow: 100,
    flexShrink: 1,
    minWidth: 0,
    // Android's own padding would cut enlarged texts off.
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
    color: MARITIME.ink,
    // Anything smaller makes a phone's browser zoom in on the field.
    fontSize: 16,
  },
  multiline: { paddingVertical: PADDING, lineHeight: LINE_HEIGHT, textAlignVertical: "top" },
  focused: {
    borderColor: MARITIME.brassDeep,
    outlineColor: MARITIME.brassLight,
    outlineStyle: "solid",
    outlineWidth: 2,
  },
  wrong: { borderColor: MARITIME.danger, outlineWidth: 0 },
  count: { alignSelf: "flex-end" },
})

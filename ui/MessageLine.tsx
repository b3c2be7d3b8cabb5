import { type Ref, useImperativeHandle } from "react"
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { Button } from "./Button"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { TextInput } from "./TextInput"
import { useComposerKeys } from "./useComposerKeys"
import { useGrowingField } from "./useGrowingField"
import { useInputMethod } from "./useInputMethod"

/** With less room than this left, the line says so. That tells also of a pasted text that was cut. */
const ROOM_TOLD = 20

export type MessageLineHandle = { isFocused: () => boolean }

type MessageLineProps = {
  ref?: Ref<MessageLineHandle>
  text: string
  limit: number
  placeholder: string
  sendLabel: string
  /** The text is one that can be sent. */
  isReady: boolean
  isSending: boolean
  onChange: (text: string) => void
  /** An input method begins or ends its work on the text. */
  onInputMethod: (isAtWork: boolean) => void
  onSend: () => void
  /** Enter, while the words before are still on their way. */
  onEarlyEnter: () => void
}

/** A field that grows with its text, beside the button that sends it. In a browser Enter sends too. */
export function MessageLine(props: MessageLineProps) {
  const { ref, text, limit, placeholder, sendLabel, isReady, isSending, onChange, onSend } = props
  const fitting = (typed: string) => cutText(typed, limit)
  const canSend = isReady && !isSending
  const onKeyPress = useComposerKeys(
    text,
    (next) => onChange(fitting(next)),
    () => {
      if (canSend) onSend()
      else if (isSending) props.onEarlyEnter()
    },
  )
  const field = useGrowingField(text || placeholder)
  const focusEvents = useInputMethod(field, props.onInputMethod)
  useImperativeHandle(ref, () => ({ isFocused: () => field.current?.isFocused() ?? false }))
  return (
    <View style={styles.line}>
      <View style={styles.frame}>
        <TextInput
          ref={field}
          multiline
          value={text}
          maxLength={limit}
          takes={fitting}
          onChangeText={onChange}
          {...(onKeyPress && { onKeyPress })}
          {...focusEvents}
          placeholder={placeholder}
          placeholderTextColor={MARITIME.dim}
          aria-label={placeholder}
          style={styles.field}
        />
      </View>
      <View style={styles.end}>
        {limit - text.length < ROOM_TOLD && (
          <Text variant="meta" tone="dim" aria-live="polite">
            {text.length}/{limit}
          </Text>
        )}
        <Button
          size="small"
          label={isSending ? "…" : sendLabel}
          description={sendLabel}
          disabled={!canSend}
          onPress={onSend}
          style={styles.send}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-end", gap: 8 },
  frame: {
    flex: 1,
    minWidth: 0,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 20,
    backgroundColor: MARITIME.surface,
  },
  field: {
    borderRadius: 19,
    minHeight: 38,
    maxHeight: 120,
    paddingHorizontal: 15,
    paddingVertical: 8,
    // Below 16 a phone's browser zooms into the page at the first tap.
    fontSize: 16,
    lineHeight: 22,
    color: MARITIME.ink,
  },
  end: { alignItems: "center", gap: 4 },
  send: { minWidth: 64, borderRadius: 20 },
})

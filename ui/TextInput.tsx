import { type Ref, useImperativeHandle, useRef } from "react"
import { TextInput as NativeTextInput, type TextInputProps as NativeTextInputProps } from "react-native"
import { useEnlarged } from "./textScale"
import { useTypedText } from "./useTypedText"

/** What a ref to a field holds. */
export type TextInput = NativeTextInput

export type TextInputProps = NativeTextInputProps & {
  ref?: Ref<TextInput>
  /**
   * What the app takes of the typed text: its digits, or as much as is allowed. Done in `onChangeText`, it would disturb an
   * input method at work.
   */
  takes?: (typed: string) => string
}

const whole = (typed: string) => typed

/** The app's field: what members write is as large as what they read. */
export function TextInput({ ref, style, value, takes = whole, onChangeText, ...props }: TextInputProps) {
  const field = useRef<TextInput>(null)
  useImperativeHandle(ref, () => field.current as TextInput)
  const { shown, take } = useTypedText(field, value, takes)
  return (
    <NativeTextInput
      {...props}
      ref={field}
      value={shown}
      onChangeText={(text) => onChangeText?.(take(text))}
      style={useEnlarged(style)}
    />
  )
}

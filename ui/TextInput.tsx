import type { Ref } from "react"
import { TextInput as NativeTextInput, type TextInputProps } from "react-native"
import { useEnlarged } from "./textScale"

/** What a ref to a field holds. */
export type TextInput = NativeTextInput

/** The app's field: what members write is as large as what they read. */
export function TextInput({ style, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  return <NativeTextInput {...props} style={useEnlarged(style)} />
}

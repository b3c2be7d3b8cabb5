import type { Ref } from "react"
import { type TextInputProps, TextInput as ToolkitTextInput } from "react-native"
import { useEnlarged } from "./textScale"

/** What a ref to a field holds. */
export type TextInput = ToolkitTextInput

/** The app's field: what members write is as large as what they read. */
export function TextInput({ style, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  return <ToolkitTextInput {...props} style={useEnlarged(style)} />
}

import type { Ref } from "react"
import { TextInput as NativeTextInput, type TextInputProps } from "react-native"
import { useNoteUse } from "./rows/useRowPlaces"
import { useEnlarged } from "./textScale"

/** What a ref to a field holds. */
export type TextInput = NativeTextInput

/** The app's field: what members write is as large as what they read. */
export function TextInput({ style, onChangeText, ...props }: TextInputProps & { ref?: Ref<TextInput> }) {
  const noteUse = useNoteUse()
  const change = (text: string) => {
    noteUse()
    onChangeText?.(text)
  }
  return <NativeTextInput {...props} onChangeText={change} style={useEnlarged(style)} />
}

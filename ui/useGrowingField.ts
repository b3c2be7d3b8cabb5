import { useLayoutEffect, useRef } from "react"
import { Platform } from "react-native"
import type { TextInput } from "./TextInput"

/** The ref of a field that grows with its text, within the field's own least and greatest height. */
export function useGrowingField(text: string) {
  const field = useRef<TextInput>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height follows the text.
  useLayoutEffect(() => {
    if (Platform.OS !== "web") return // The phone's fields grow by themselves.
    const element = field.current as unknown as HTMLTextAreaElement
    element.style.height = "0"
    element.style.height = `${element.scrollHeight}px`
  }, [text])
  return field
}

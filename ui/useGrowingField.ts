import { useLayoutEffect, useRef } from "react"
import { Platform } from "react-native"
import type { TextInput } from "./TextInput"
import { useTextRatio } from "./textScale"
import { useResponsiveWidth } from "./useResponsiveViewport"

/** The ref of a field that grows with its text, within the field's own least and greatest height. */
export function useGrowingField(text: string) {
  const field = useRef<TextInput>(null)
  const width = useResponsiveWidth()
  const ratio = useTextRatio()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height follows the text, its size and the window.
  useLayoutEffect(() => {
    if (Platform.OS !== "web") return // The phone's fields grow by themselves.
    const element = field.current as unknown as HTMLTextAreaElement
    const frame = element.parentElement as HTMLElement
    // A list above would grow while the field is measured, and some browsers leave it scrolled to another place.
    frame.style.height = `${frame.offsetHeight}px`
    element.style.height = "0"
    element.style.height = `${element.scrollHeight}px`
    frame.style.height = ""
  }, [text, width, ratio])
  return field
}

import { type RefObject, useEffect, useEffectEvent } from "react"
import { Platform } from "react-native"

/**
 * Tells whether an input method is at work on a field's text, which must then not change under its hands. A
 * phone doesn't say: there it may be, as long as the field has the focus. Returns the field's focus handlers
 * for that.
 */
export function useInputMethod(field: RefObject<unknown>, onWork: (isAtWork: boolean) => void) {
  const tell = useEffectEvent(onWork)
  useEffect(() => {
    if (Platform.OS !== "web") return
    const element = field.current as unknown as HTMLTextAreaElement
    let ending: ReturnType<typeof setTimeout> | undefined
    const begin = () => {
      clearTimeout(ending)
      tell(true)
    }
    // Some browsers tell the chosen words only after this event.
    const end = () => {
      ending = setTimeout(() => tell(false))
    }
    element.addEventListener("compositionstart", begin)
    element.addEventListener("compositionend", end)
    return () => {
      clearTimeout(ending)
      element.removeEventListener("compositionstart", begin)
      element.removeEventListener("compositionend", end)
    }
  }, [field])
  return Platform.OS === "web" ? {} : { onFocus: () => onWork(true), onBlur: () => onWork(false) }
}

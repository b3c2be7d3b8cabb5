import { type RefObject, useState } from "react"
import { useInputMethod } from "./useInputMethod"

/**
 * For a field of whose text the app takes only a part, such as its first twenty characters. An input method loses its
 * letters when they change under its hands: until it is done, the field shows all that was typed. What it tells is always
 * the part, so that nothing else goes out with a press on "send".
 */
export function useTypedText(
  field: RefObject<unknown>,
  value: string | undefined,
  takes: (typed: string) => string,
) {
  const [isAtWork, setIsAtWork] = useState(false)
  const [typed, setTyped] = useState<{ text: string; taken: string }>()
  useInputMethod(field, (isNow) => {
    setIsAtWork(isNow)
    setTyped(undefined)
  })
  return {
    // Another value comes from the form itself: it was emptied, or filled in.
    shown: isAtWork && typed && typed.taken === value ? typed.text : value,
    take(text: string): string {
      const taken = takes(text)
      setTyped(taken === text ? undefined : { text, taken })
      return taken
    },
  }
}

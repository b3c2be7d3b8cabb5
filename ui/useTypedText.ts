import { type RefObject, useState } from "react"
import { useInputMethod } from "./useInputMethod"

/**
 * For a field that takes only a part of what is typed, such as its first twenty characters. An input method
 * loses its letters when they change under its hands: until it is done, a browser's field shows all of them.
 * A phone's shows the part at once: there nobody tells when the input method is done, and members would go on
 * writing past the limit until they leave the field. `take` returns the part alone, so that nothing else goes
 * out with a press on "send".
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

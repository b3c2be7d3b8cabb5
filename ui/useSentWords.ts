import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from "react"
import { Platform } from "react-native"

const NONE = { words: "", hasArrived: false }

/** Where an input method at work may not be done yet. A browser tells when one is; on a phone only letters give a hint. */
const UNFINISHED = Platform.OS === "web" ? /./ : /[a-z']$/i

/**
 * For a field that shows its words until they have arrived. What the member writes behind them meanwhile is then all that
 * is left; words begun anew stay whole, also where they begin like the sent ones.
 */
export function useSentWords(text: string, setText: Dispatch<SetStateAction<string>>) {
  const [sent, setSent] = useState(NONE)
  const [isAtWork, setIsAtWork] = useState(Platform.OS !== "web")
  const shown = text.trimStart()
  const isThere = shown.startsWith(sent.words)
  const left = sent.hasArrived && isThere ? shown.slice(sent.words.length).trimStart() : text
  // An input method would repeat its letters in a text that changes under its hands.
  const isHeld = isAtWork && UNFINISHED.test(left)

  // At once: a key pressed before the words are out of the field would bring them back.
  useLayoutEffect(() => {
    if (sent === NONE) return
    const isTakenOff = sent.hasArrived && !isHeld
    if (isTakenOff) setText(left)
    if (isTakenOff || !isThere) setSent(NONE)
  }, [sent, isThere, isHeld, left, setText])

  /** What is to be sent next. */
  const unsent = left.trim()
  return {
    unsent,
    begin() {
      setText(left)
      setSent({ words: unsent, hasArrived: false })
    },
    arrive: () => setSent((now) => (now === NONE ? now : { ...now, hasArrived: true })),
    /** For the field's `MessageLine`. */
    onInputMethod: setIsAtWork,
  }
}

import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from "react"

const NONE = { words: "", hasArrived: false }

/** An input method may be at work on letters. It would repeat them in a text that changes under its hands. */
const ENDS_IN_LETTER = /[a-z']$/i

/**
 * For a field that shows its words until they have arrived. What the member writes behind them meanwhile is then all that
 * is left; words begun anew stay whole, also where they begin like the sent ones.
 */
export function useSentWords(text: string, setText: Dispatch<SetStateAction<string>>) {
  const [sent, setSent] = useState(NONE)
  const shown = text.trimStart()
  const isThere = shown.startsWith(sent.words)
  const left = sent.hasArrived && isThere ? shown.slice(sent.words.length).trimStart() : text

  // At once: a key pressed before the words are out of the field would bring them back.
  useLayoutEffect(() => {
    if (sent === NONE) return
    const isTakenOff = sent.hasArrived && !ENDS_IN_LETTER.test(left)
    if (isTakenOff) setText(left)
    if (isTakenOff || !isThere) setSent(NONE)
  }, [sent, isThere, left, setText])

  /** What is to be sent next. */
  const unsent = left.trim()
  return {
    unsent,
    begin() {
      setText(left)
      setSent({ words: unsent, hasArrived: false })
    },
    arrive: () => setSent((now) => (now === NONE ? now : { ...now, hasArrived: true })),
  }
}

import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from "react"
import { Platform } from "react-native"

type Sent = { words: string; outcome?: "arrived" | "failed" }

const NONE: Sent = { words: "" }

/** Words that an input method may still be at work on: it is known in a browser, and guessed on a phone. */
const UNFINISHED = Platform.OS === "web" ? /./ : /[a-z']$/i

/** What was written behind words that have arrived; everything, where the text doesn't begin with them. */
export function behindSent(text: string, sent: string): string {
  const shown = text.trimStart()
  return shown.startsWith(sent.trim()) ? shown.slice(sent.trim().length).trimStart() : text
}

/**
 * For a field that shows its words until they have arrived, while the member may write on. Then only what was
 * written behind them is left; where they have failed, both stay, in lines of their own. Words begun anew
 * stay whole, even if they begin like the sent ones.
 */
export function useSentWords(
  text: string,
  setText: Dispatch<SetStateAction<string>>,
  limit: number,
  /** What was on its way already when the field opened. */
  sentBefore?: string,
) {
  const [sent, setSent] = useState<Sent>(sentBefore ? { words: sentBefore } : NONE)
  const [isAtWork, setIsAtWork] = useState(Platform.OS !== "web")
  const shown = text.trimStart()
  const isThere = shown.startsWith(sent.words)
  const behind = isThere ? shown.slice(sent.words.length).trimStart() : ""
  const inLines = sent.words && behind ? `${sent.words}\n${behind}` : text
  const apart = inLines.length <= limit ? inLines : text
  const left = isThere && sent.outcome ? { arrived: behind, failed: apart }[sent.outcome] : text
  // An input method would repeat its letters in a text that changes under its hands.
  const isHeld = left !== text && isAtWork && UNFINISHED.test(left)

  // At once: a key pressed before the words are out of the field would bring them back.
  useLayoutEffect(() => {
    if (sent === NONE) return
    const isSettled = sent.outcome && !isHeld
    if (isSettled) setText(left)
    if (isSettled || !isThere) setSent(NONE)
  }, [sent, isThere, isHeld, left, setText])

  const settle = (outcome: Sent["outcome"]) => setSent((now) => (now === NONE ? now : { ...now, outcome }))
  /** What is to be sent next. */
  const unsent = left.trim()
  return {
    /** The text without what has arrived, which the field may still show. */
    left,
    unsent,
    /** What was written behind the words that are on their way; everything, where none are. */
    behind,
    begin() {
      setText(left)
      setSent({ words: unsent })
    },
    arrive: () => settle("arrived"),
    fail: () => settle("failed"),
    /** For the field's `MessageLine`. */
    onInputMethod: setIsAtWork,
    onEarlyEnter() {
      if (behind && apart.length < limit) setText(`${apart.trimEnd()}\n`)
    },
  }
}

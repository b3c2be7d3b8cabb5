import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from "react"
import { Platform } from "react-native"

type Sent = { words: string; outcome?: "arrived" | "failed" }

const NONE: Sent = { words: "" }

/** Where an input method at work may not be done yet. A browser tells when one is; on a phone only letters give a hint. */
const UNFINISHED = Platform.OS === "web" ? /./ : /[a-z']$/i

/**
 * For a field that shows its words until they have arrived. What the member writes behind them meanwhile is then all that
 * is left; words begun anew stay whole, also where they begin like the sent ones. Where the words fail, the two stay apart.
 */
export function useSentWords(text: string, setText: Dispatch<SetStateAction<string>>, limit: number) {
  const [sent, setSent] = useState(NONE)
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
    unsent,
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

import { type RefObject, useEffect, useEffectEvent, useState } from "react"
import { FIRST_RUN_SEED } from "@/shell/startUp/firstRun"
import { useInputMethod } from "@/ui/useInputMethod"

/** English stands apart; Chinese follows without a blank. */
const ENDS_IN_ENGLISH = /[!-~\u00c0-\u024f]$/
const BEGINS_IN_ENGLISH = /^[\w\u00c0-\u024f]/

function withSpoken(written: string, spoken: string): string {
  const isApart = ENDS_IN_ENGLISH.test(written) && BEGINS_IN_ENGLISH.test(spoken)
  return written + (isApart ? " " : "") + spoken
}

/**
 * Returns what adds spoken words to a field. They follow whatever stands there by then, and wait for an input method, which
 * would lose its letters.
 */
export function useSpokenWords(field: RefObject<unknown>, written: string, write: (text: string) => void) {
  const [spoken, setSpoken] = useState("")
  const [isAtWork, setIsAtWork] = useState(false)
  useInputMethod(field, setIsAtWork)
  const add = useEffectEvent(() => {
    // The first question is the app's own, and whole.
    write(written === FIRST_RUN_SEED ? spoken : withSpoken(written, spoken))
    setSpoken("")
  })
  useEffect(() => {
    if (spoken && !isAtWork) add()
  }, [spoken, isAtWork])
  return (text: string) => setSpoken((waiting) => withSpoken(waiting, text))
}

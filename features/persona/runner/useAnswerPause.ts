import { useEffect, useRef } from "react"
import { holdIdentity } from "@/core/session/session"

const ANSWER_PAUSE_MS = 1_300

export type AfterPause = (goOn: () => void) => void

/**
 * The pause after an answer. It outlives the screen, so that leaving right after the last answer loses no result,
 * but it ends with whoever answered, and with the run that `runKey` names.
 */
export function useAnswerPause(runKey: string): AfterPause {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  // Not as a clean-up, which would also run when the screen closes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only that the key has changed matters.
  useEffect(() => {
    clearTimeout(timer.current)
  }, [runKey])

  return (goOn) => {
    const identity = holdIdentity()
    clearTimeout(timer.current)
    timer.current = setTimeout(() => identity.isCurrent() && goOn(), ANSWER_PAUSE_MS)
  }
}

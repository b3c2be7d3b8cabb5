import { type RefObject, useEffect, useEffectEvent, useState } from "react"
import { Platform } from "react-native"

const TRIES = 12
const GAP_MS = 40

type FocusTarget = RefObject<{ focus?: () => void } | null>

/** The target may still be on its way, as an entry of a list that is being read anew. */
function scheduleWebFocus(target: FocusTarget, triesLeft = TRIES, waitMs = 0): void {
  setTimeout(() => {
    if (target.current?.focus) target.current.focus()
    else if (triesLeft > 1) scheduleWebFocus(target, triesLeft - 1, GAP_MS)
  }, waitMs)
}

const focusedElement = (): FocusTarget => ({
  current: Platform.OS === "web" ? (document.activeElement as HTMLElement | null) : null,
})

/**
 * Gives a browser's focus back when a sheet's component goes: to `target`, or to what had it at the opening.
 * react-native-web's Modal does so only for an opener that was never drawn anew, and forgets it once it was hidden.
 */
export function useWebFocusReturn(target?: FocusTarget): void {
  const [opener] = useState(focusedElement)
  const giveBack = useEffectEvent(() => scheduleWebFocus(target ?? opener))
  useEffect(() => (Platform.OS === "web" ? () => giveBack() : undefined), [])
}

import { type RefObject, useEffect, useEffectEvent, useState } from "react"
import { Platform } from "react-native"

const GAP_MS = 40
/** As long as a list may take on a slow network. */
const WAITS_MS = 15_000

type FocusTarget = RefObject<{ focus?: () => void } | null>

/**
 * The target may still be on its way, as an entry of a list that is being read anew. Once the member has gone on, the
 * focus stays where they are.
 */
function focusWhenThere(target: FocusTarget): void {
  const startedAt = Date.now()
  let timer = setTimeout(look)
  function look(): void {
    if (target.current?.focus) target.current.focus()
    else if (Date.now() - startedAt < WAITS_MS) timer = setTimeout(look, GAP_MS)
  }
  for (const step of ["keydown", "pointerdown"])
    document.addEventListener(step, () => clearTimeout(timer), { capture: true, once: true })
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
  const giveBack = useEffectEvent(() => focusWhenThere(target ?? opener))
  useEffect(() => (Platform.OS === "web" ? () => giveBack() : undefined), [])
}

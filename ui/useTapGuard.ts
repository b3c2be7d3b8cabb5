import { useRef } from "react"

const GUARD_MS = 220

/** Lets a button's action run once when it is tapped twice in a hurry. */
export function useTapGuard(action: () => void): () => void {
  const lastAcceptedAt = useRef(Number.NEGATIVE_INFINITY)
  return () => {
    if (performance.now() - lastAcceptedAt.current < GUARD_MS) return
    action()
    // Counted from the action's end: a slow device may take longer than the guard lasts to open a page.
    lastAcceptedAt.current = performance.now()
  }
}

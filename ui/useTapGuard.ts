import { useRef } from "react"

const GUARD_MS = 220

/** Lets a button's action run once when it is tapped twice in a hurry. */
export function useTapGuard(action: () => void): () => void {
  const lastAcceptedAt = useRef(Number.NEGATIVE_INFINITY)
  return () => {
    const now = performance.now()
    if (now - lastAcceptedAt.current < GUARD_MS) return
    lastAcceptedAt.current = now
    action()
  }
}

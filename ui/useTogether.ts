import { useState } from "react"
import { useTimeout } from "./useTimeout"

/** From then on, something to read counts for more than a page that stands still. */
const MOST_MS = 600

type Wait = {
  /** Whether there is something to draw. */
  isReady?: boolean
  /** Whether everything has answered, if only by failing, that decides how high it stands. */
  areRead: boolean
}

/**
 * Whether to draw what would be pushed down by what is still being read above it. It waits for that, though not for long,
 * and then stays.
 */
export function useTogether({ isReady = true, areRead }: Wait): boolean {
  const [isDrawn, setIsDrawn] = useState(isReady && areRead)
  useTimeout(() => setIsDrawn(true), { ms: MOST_MS, after: isReady })
  if (isReady && areRead && !isDrawn) setIsDrawn(true)
  return isDrawn
}

/** The style of what waits while it is laid out already. */
export const UNSEEN = { opacity: 0, pointerEvents: "none" } as const

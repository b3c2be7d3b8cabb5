/*
 * Moves an index through the slides every eight seconds and returns to the first after the last.
 * It rests while held, or while reduced motion is preferred and nobody has pressed resume.
 */
import { useEffect, useState } from "react"
import { useReducedMotion } from "@/ui/useReducedMotion"

const GALA_BROADCAST_SLIDE_MS = 8_000

/** Which of so many slides is shown. The operator's moves leave the timer running. */
export function useRotation(count: number) {
  const [index, setIndex] = useState(0)
  const [isHeld, setIsHeld] = useState(false)
  const [movesAnyway, setMovesAnyway] = useState(false)
  const prefersStill = useReducedMotion()
  // Forgets the override once motion is welcome, so that preferring stillness later pauses again.
  if (movesAnyway && !prefersStill) setMovesAnyway(false)
  if (index >= count) setIndex(count - 1)

  const isPaused = isHeld || (prefersStill && !movesAnyway)
  useEffect(() => {
    if (isPaused) return
    const timer = setInterval(() => setIndex((shown) => (shown + 1) % count), GALA_BROADCAST_SLIDE_MS)
    return () => clearInterval(timer)
  }, [isPaused, count])

  return {
    index: Math.min(index, count - 1),
    count,
    isPaused,
    jumpTo: setIndex,
    // `count` is added because a remainder keeps its minus sign: one back from 0 of 5 gives 4, not
    // -1.
    step: (by: 1 | -1) => setIndex((shown) => (shown + by + count) % count),
    pause: () => setIsHeld(true),
    resume(): void {
      setIsHeld(false)
      setMovesAnyway(true)
    },
  }
}

export type SlideRotation = ReturnType<typeof useRotation>

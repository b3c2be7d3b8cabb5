import { startTransition, useEffect, useState } from "react"

/**
 * Counts from 0 to `steps`, one a frame, for content that would hold up the page if it were laid out at once. Another
 * `content` begins anew at the first step.
 */
export function useDrawnInSteps(steps: number, content = ""): number {
  const [drawn, setDrawn] = useState({ content, step: 0 })
  const step = drawn.content === content ? drawn.step : 1

  useEffect(() => {
    if (step >= steps) return
    const frame = requestAnimationFrame(() => startTransition(() => setDrawn({ content, step: step + 1 })))
    return () => cancelAnimationFrame(frame)
  }, [step, steps, content])

  return step
}

import { useEffect, useEffectEvent } from "react"
import type { DeedChain } from "@/core/deeds/chains"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"

const STATIONS = 5

/**
 * Tells which stations of a chain are drawn by now: one more each frame, since five cards at once hold up the page.
 * The deed of a link comes first and is brought into view.
 */
export function useStationsInSteps(
  chain: DeedChain | undefined,
  focusedDeedId: string | undefined,
  jumpTo: (deedId: string) => void,
): (index: number) => boolean {
  const count = Math.max(1, useDrawnInSteps(STATIONS, chain?.id))
  const stepSinceLink = useDrawnInSteps(STATIONS, focusedDeedId)

  const jump = useEffectEvent(jumpTo)
  // biome-ignore lint/correctness/useExhaustiveDependencies: not every browser holds its place while cards appear above.
  useEffect(() => {
    if (!focusedDeedId) return
    const frame = requestAnimationFrame(() => jump(focusedDeedId))
    return () => cancelAnimationFrame(frame)
  }, [focusedDeedId, stepSinceLink])

  const focusedAt = chain?.deedIds.indexOf(focusedDeedId ?? "") ?? -1
  const first = stepSinceLink < STATIONS ? Math.max(0, focusedAt) : 0
  return (index) => (index - first + STATIONS) % STATIONS < count
}

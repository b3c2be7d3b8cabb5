import { startTransition, useEffect, useState } from "react"
import { afterFrame } from "@/core/afterFrame"
import { createSerialQueue } from "@/core/serialQueue"

const inTurn = createSerialQueue()
const coming = new Set<Promise<unknown>>()

/**
 * Whether a panel may be drawn yet. The page around it comes first, then the panels whose code is there, each in a
 * frame of its own: a tab's panels together would hold up the page for a quarter of a second.
 */
export function usePanelTurn(fetchCode: () => Promise<void>): boolean {
  const [turn, setTurn] = useState<{ end: () => void }>()

  useEffect(() => {
    let isMounted = true
    let endTurn = () => {}
    async function draw(): Promise<void> {
      if (!isMounted) return
      await new Promise<void>((end) => {
        endTurn = end
        startTransition(() => setTurn({ end }))
      })
      await afterFrame()
    }
    const arrival = afterFrame()
      .then(fetchCode)
      .then(() => inTurn(draw))
      .finally(() => coming.delete(arrival))
    coming.add(arrival)
    return () => {
      isMounted = false
      coming.delete(arrival)
      endTurn()
    }
  }, [fetchCode])

  useEffect(() => turn?.end(), [turn])
  return turn !== undefined
}

/** Calls back once every panel is drawn or has failed to load, and returns what cancels that. */
export function whenPanelsHaveCome(onCome: () => void): () => void {
  let isWaiting = true
  void Promise.allSettled(coming).then(() => isWaiting && onCome())
  return () => {
    isWaiting = false
  }
}

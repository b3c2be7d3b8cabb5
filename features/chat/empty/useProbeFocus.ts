import { useEffect, useEffectEvent } from "react"
import { useIsFocused, useSetOwnRouteParams } from "@/ui/navigation"

/** As long as the home and its cards may take on a slow network. */
const LASTS_MS = 15_000

export type ProbeFocus = { isOn: boolean; end: () => void }

/** A link's wish to see the day's question. It ends by leaving the address, so that the same link works again. */
export function useProbeFocus(focus: string | undefined): ProbeFocus {
  const setParams = useSetOwnRouteParams()
  const isInFront = useIsFocused()
  const isOn = focus === "probe"
  const end = () => setParams({ focus: undefined })

  const giveUp = useEffectEvent(end)
  useEffect(() => {
    if (!isOn) return
    const timer = setTimeout(() => giveUp(), isInFront ? LASTS_MS : 0)
    return () => clearTimeout(timer)
  }, [isOn, isInFront])

  return { isOn, end }
}

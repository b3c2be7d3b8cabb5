import { useIsFocused, useSetOwnRouteParams } from "@/ui/navigation"
import { useTimeout } from "@/ui/useTimeout"

/** As long as the home and its cards may take on a slow network. */
const LASTS_MS = 15_000

export type ProbeFocus = { isOn: boolean; end: () => void }

/** A link's wish to see the day's question. It ends by leaving the address, so that the same link works again. */
export function useProbeFocus(focus: string | undefined): ProbeFocus {
  const setParams = useSetOwnRouteParams()
  const isInFront = useIsFocused()
  const isOn = focus === "probe"
  const end = () => setParams({ focus: undefined })

  useTimeout(end, { ms: isInFront ? LASTS_MS : 0, after: isOn })

  return { isOn, end }
}
